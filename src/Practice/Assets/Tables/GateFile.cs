using System.Buffers.Binary;

namespace Orvane.Practice;

/// <summary>An area of tiles, limits included, and the gate to which it leads.</summary>
readonly record struct Gate(bool Entrance, byte Map, byte X1, byte Y1, byte X2, byte Y2, ushort Target, ushort Level);

/// <summary>Writes "Gate.bmd". A gate's number is its place in the file.</summary>
static class GateFile
{
    const int RECORD = 14;

    public static byte[] Write(ReadOnlySpan<Gate> gates)
    {
        var file = new MemoryStream();
        foreach (var gate in gates)
        {
            var record = new byte[RECORD];
            byte[] area = [(byte)(gate.Entrance ? 1 : 2), gate.Map, gate.X1, gate.Y1, gate.X2, gate.Y2];
            area.CopyTo(record.AsSpan());
            BinaryPrimitives.WriteUInt16LittleEndian(record.AsSpan(6), gate.Target);
            BinaryPrimitives.WriteUInt16LittleEndian(record.AsSpan(10), gate.Level);
            file.Write(DataTable.Scramble(record));
        }
        return file.ToArray();
    }
}
