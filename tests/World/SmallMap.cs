using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>An asset tree with one map, number 0: flat, 15 high, with a wall at x = 20 that has a gap at y = 40.</summary>
sealed class SmallMap : IDisposable
{
    readonly string root = Directory.CreateTempSubdirectory("orvane").FullName;

    public SmallMap()
    {
        ClientConfig.Reset();
        Preferences.Set("zk.assets", root);
        string world = Path.Combine(root, "World1");
        Directory.CreateDirectory(world);
        File.WriteAllBytes(Path.Combine(world, "TerrainHeight.bmp"), [.. new byte[100], .. Enumerable.Repeat((byte)10, 65536)]);
        File.WriteAllBytes(Path.Combine(world, "EncTerrain1.pam"), [0, 0, .. new byte[65536], .. Enumerable.Repeat((byte)255, 65536), .. new byte[65536]]);
        var tiles = new byte[4 + 65536];
        for (int y = 0; y < 256; y++)
            tiles[4 + 20 + 256 * y] = (byte)(y == 40 ? 0 : 4);
        tiles[4 + 30 + 256 * 30] = 8;
        File.WriteAllBytes(Path.Combine(world, "EncTerrain1.tta"), tiles);
    }

    public void Dispose()
    {
        Preferences.Reset();
        Directory.Delete(root, recursive: true);
    }
}
