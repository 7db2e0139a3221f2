using System.Buffers.Binary;

namespace Orvane.Practice;

/// <summary>Where monsters can walk: the server reads the same files as the game. Without them, everywhere.</summary>
sealed class Grounds(string? assets = null)
{
    const ushort CLOSED = 4 | 8;

    readonly Dictionary<int, byte[]?> files = [];

    public bool IsFree(int map, int x, int y)
    {
        if (assets is null)
            return true;
        if (!files.TryGetValue(map, out byte[]? file))
        {
            string path = Path.Combine(assets, $"World{map + 1}", $"EncTerrain{map + 1}.tta");
            files[map] = file = File.Exists(path) ? File.ReadAllBytes(path) : null;
        }
        int at = 4 + 2 * (x + 256 * y);
        return file is null || (uint)x < 256 && (uint)y < 256 && (BinaryPrimitives.ReadUInt16LittleEndian(file.AsSpan(at)) & CLOSED) == 0;
    }
}
