/*
 * Three readers turn the classic client's map files into plain arrays and objects, which
 * ClassicMaps then writes in the game's own form. Each fetches the bytes through ClassicMaps.Read,
 * unscrambles them with RynFileCryptor and checks the length before it takes anything apart. What
 * does not fit ends in an exception, which ClassicMaps.Convert reports for that file before it
 * goes on to the next.
 */
using System.Buffers.Binary;

namespace Orvane.Practice;

/// <summary>Reads ".att" files: what may be done on each tile.</summary>
static class AttReader
{
    /// <summary>
    /// The length alone tells the two forms apart: one byte for each tile in the older, two in the
    /// extended.
    /// </summary>
    const int HEADER = 4, LEGACY = HEADER + MapFiles.CELLS, EXTENDED = HEADER + 2 * MapFiles.CELLS;

    public static ushort[] ReadAtt(string path)
    {
        byte[] source = ClassicMaps.Read(path, "ATT\u0001"u8), file = RynFileCryptor.Decrypt(source);
        if (file.Length is not (LEGACY or EXTENDED))
            throw new InvalidDataException($"Tamano de archivo .att inesperado. Esperado {LEGACY} (legacy) o {EXTENDED} (extendido), recibido {file.Length}.");
        // A second layer of scrambling lies over the whole file, header included, with a key that
        // repeats every three bytes. It must come off before the header is checked below.
        for (int i = 0; i < file.Length; i++)
            file[i] ^= Operator.Xor3[i % 3];
        if (file[0] != 0)
            throw new InvalidDataException($"Version de .att desconocida: {file[0]} (esperado 0).");
        if (file[2] != 255 || file[3] != 255)
            throw new InvalidDataException($"Tamano de grilla .att invalido: {file[2]}x{file[3]} (esperado 255x255).");

        var cells = new ushort[MapFiles.CELLS];
        for (int i = 0; i < cells.Length; i++)
        {
            // An extended cell is taken as it is, with its low byte first. A legacy cell must be
            // below 128, and a single greater one rejects the whole file.
            if (file.Length == EXTENDED)
                cells[i] = BinaryPrimitives.ReadUInt16LittleEndian(file.AsSpan(HEADER + 2 * i));
            else if (file[HEADER + i] is < 128 and var cell)
                cells[i] = cell;
            else
                throw new InvalidDataException($"Valor invalido en tile .att indice {i}: {file[HEADER + i]} (esperado 0-127).");
        }
        return cells;
    }
}

/// <summary>Reads ".map" files: the two layers of ground, and how much the upper one covers.</summary>
static class MapReader
{
    const int HEADER = 2, LENGTH = HEADER + 3 * MapFiles.CELLS;

    public static (byte[] Layer1, byte[] Layer2, byte[] Alpha) ReadMap(string path)
    {
        byte[] file = RynFileCryptor.Decrypt(ClassicMaps.Read(path, "MAP\u0001"u8));
        if (file.Length != LENGTH)
            throw new InvalidDataException($"Tamano de archivo .map inesperado. Esperado {LENGTH}, recibido {file.Length}.");
        // The three layers lie one after another behind the header. A range of an array is a copy,
        // so the results share no memory with the file or each other.
        byte[] Grid(int number) => file[(HEADER + number * MapFiles.CELLS)..(HEADER + (number + 1) * MapFiles.CELLS)];
        return (Grid(0), Grid(1), Grid(2));
    }
}

/// <summary>Reads ".obj" files: what is placed on a map.</summary>
static class ObjReader
{
    /// <summary>
    /// A record is a number of 2 bytes and seven floats of 4: 2 + 7 * 4 = 30.
    /// </summary>
    const int HEADER = 4, RECORD = 30;

    /// <summary>How many bytes follow each record, by the file's version.</summary>
    static readonly int[] extra = [0, 2, 3, 15, 16, 24];

    public static List<MapObject> ReadObj(string path)
    {
        byte[] file = RynFileCryptor.Decrypt(ClassicMaps.Read(path));
        if (file.Length < HEADER)
            throw new InvalidDataException($"Archivo .obj cortado: {file.Length} bytes.");
        int version = file[0], count = BinaryPrimitives.ReadInt16LittleEndian(file.AsSpan(2));
        var objects = new List<MapObject>();
        // Comes before the check of the version, so a file without objects gives an empty list
        // whatever its version is. The count is signed, and a negative one counts as none.
        if (count <= 0)
            return objects;
        if (version >= extra.Length)
            throw new NotSupportedException($"Formato no confirmado: version de .obj {version} no existe en la fuente de referencia (solo 0-5 estan documentadas).");
        if (file.Length < HEADER + count * (RECORD + extra[version]))
            throw new InvalidDataException($"Archivo .obj cortado: {file.Length} bytes para {count} objetos.");

        for (int i = 0; i < count; i++)
        {
            // The extra bytes are stepped over but not read. In version 3 a record takes 30 + 15 =
            // 45 bytes, so the one at index 2 begins at 4 + 2 * 45 = 94.
            var record = file.AsMemory(HEADER + i * (RECORD + extra[version]), RECORD);
            float Number(int place) => BinaryPrimitives.ReadSingleLittleEndian(record.Span[(2 + 4 * place)..]);
            objects.Add(new(BinaryPrimitives.ReadInt16LittleEndian(record.Span), Number(0), Number(1), Number(2), Number(3), Number(4), Number(5), Number(6)));
        }
        return objects;
    }
}
