/*
 * Writes map files in the scrambled classic form, converts them and checks the result, or the
 * message for a file that is refused. Scramble puts its files under de/World1, Convert reads from
 * there and writes to a/World1, and Converted reads the outcome. Attribute files are wrapped
 * twice, by Masked and then by Scramble, so the converter has to undo both in reverse order.
 */
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class ClassicMapsTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("clásicos").FullName;
    readonly List<string> told = [];

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Classic_maps_become_those_that_the_game_reads()
    {
        ushort[] tiles = [.. Enumerable.Range(0, MapFiles.CELLS).Select(i => (ushort)(i * 7))];
        // The three layers differ, so an exchange of two of them would be noticed.
        byte[] ground = [.. tiles.Select(tile => (byte)tile)], cover = [.. ground.Reverse()], opacity = [.. ground.Select(tile => (byte)(tile ^ 85))];
        MapObject[] objects = [new(3, 12800, 500.5f, -7, 0, 90, 0, 1.5f), new(115, 1, 2, 3, 4, 5, 6, 7)];
        // Files of version 3 have 15 more bytes behind each record.
        byte[] plain = MapFiles.Objects(objects), longer = [3, .. plain[1..34], .. new byte[15], .. plain[34..], .. new byte[15]];
        Scramble("EncTerrain1.att", Masked(MapFiles.Attributes(tiles), 0, 0, 255, 255));
        Scramble("EncTerrain1.map", MapFiles.Layers(ground, cover, opacity));
        Scramble("EncTerrain1.obj", longer);

        Assert.True(Convert(), string.Join('\n', told));

        Assert.Equal(MapFiles.Attributes(tiles), Converted("EncTerrain1.tta"));
        Assert.Equal(MapFiles.Layers(ground, cover, opacity), Converted("EncTerrain1.pam"));
        // The result equals the short form: the 15 extra bytes per record are gone and the version
        // is that of the plain file.
        Assert.Equal(plain, Converted("EncTerrain1.jbo"));
    }

    [Theory]
    [InlineData("largo.map", 196611, "Tamano de archivo .map inesperado. Esperado 196610, recibido 196611.")]
    [InlineData("corto.att", 65539, "Tamano de archivo .att inesperado. Esperado 65540 (legacy) o 131076 (extendido), recibido 65539.")]
    [InlineData("tile.att", 65540, "Valor invalido en tile .att indice 9: 128 (esperado 0-127).")]
    [InlineData("versión.obj", 4, "Formato no confirmado: version de .obj 6 no existe en la fuente de referencia (solo 0-5 estan documentadas).")]
    [InlineData("cortado.obj", 33, "Archivo .obj cortado: 33 bytes para 1 objetos.")]
    public void What_is_no_map_file_is_named(string name, int length, string reason)
    {
        // Zeros are valid content, so each case breaks just one rule. An object file with one
        // record needs 34 bytes, and 33 is one too few.
        byte[] content = new byte[length];
        if (name.EndsWith(".att"))
        {
            content = Masked(content, 0, 0, 255, 255);
            // Flipping a bit after masking flips the same bit of the plain value, so tile 9,
            // behind the header of 4, reads as 128.
            content[4 + 9] ^= 128;
        }
        else if (name.EndsWith(".obj"))
        {
            (content[0], content[2]) = ((byte)(length == 4 ? 6 : 0), 1);
        }
        Scramble(name, content);

        Assert.False(Convert());
        Assert.Equal([Path.Combine("World1", name) + ": " + reason], told);
    }

    bool Convert() => ClassicMaps.Convert(Path.Combine(folder, "de"), Path.Combine(folder, "a"), told.Add);

    byte[] Converted(string name) => File.ReadAllBytes(Path.Combine(folder, "a", "World1", name));

    /// <summary>
    /// The header is written into the given array, while the masked bytes are returned in a new
    /// one.
    /// </summary>
    static byte[] Masked(byte[] file, params byte[] header)
    {
        header.CopyTo(file, 0);
        return [.. file.Select((value, i) => (byte)(value ^ Operator.Xor3[i % 3]))];
    }

    void Scramble(string name, byte[] plain)
    {
        byte[] key = Operator.Bytes("mapkey"), chain = Operator.Bytes("mapchain"), file = new byte[plain.Length];
        byte before = chain[0];
        for (int i = 0; i < plain.Length; i++)
        {
            // The sum wraps at 256 before the key is applied: 250 and 10 give 4.
            file[i] = (byte)((plain[i] + before) ^ key[i % key.Length]);
            // Each byte depends on the scrambled one before it, so this must follow the line
            // above.
            before = (byte)(file[i] + chain[1]);
        }
        Directory.CreateDirectory(Path.Combine(folder, "de", "World1"));
        File.WriteAllBytes(Path.Combine(folder, "de", "World1", name), file);
    }
}
