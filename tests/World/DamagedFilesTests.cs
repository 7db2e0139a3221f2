/*
 * Damages one asset file at a time and checks that the game reports it once and can still be
 * played. WriteSecondMap builds a complete map 1 out of map 0, and Spoil then removes or alters
 * the chosen file. The test loads map 0, then map 1, puts down two monsters and lets the hero
 * walk. In the end it compares the map, the hero's place and the number of log lines.
 */
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class DamagedFilesTests
{
    /// <summary>
    /// A skeleton of one bone and two frames, in which the bone moves by 1 along its third axis.
    /// </summary>
    const string CLIP = "nodes\n0 \"base\" -1\nend\nskeleton\ntime 0\n0 0 0 0 0 0 0\ntime 1\n0 0 0 1 0 0 0\nend\n";

    /// <summary>
    /// Missing deletes the file, Cut keeps its first three quarters, and Scribbled keeps the length
    /// but overwrites some bytes.
    /// </summary>
    public enum Damage { Missing, Cut, Scribbled }

    /// <summary>The hero comes from a good map to one with a bad file.</summary>
    [Theory]
    // file, damage, the map on which the hero then stands, the line that tells it once
    [InlineData("World2/EncTerrain2.pam",    Damage.Missing,   0, "[Mapa] No hay archivos convertidos para el mapa 1")]
    [InlineData("World2/EncTerrain2.pam",    Damage.Cut,       0, "[Mapa] No hay archivos convertidos para el mapa 1")]
    [InlineData("World2/TerrainHeight.bmp",  Damage.Cut,       0, "[Mapa] No hay archivos convertidos para el mapa 1")]
    [InlineData("World2/EncTerrain2.tta",    Damage.Missing,   1, "EncTerrain2.tta: sin zona segura")]
    [InlineData("World2/EncTerrain2.tta",    Damage.Cut,       1, "EncTerrain2.tta está cortado")]
    [InlineData("World2/EncTerrain2.jbo",    Damage.Missing,   1, "EncTerrain2.jbo")]
    [InlineData("World2/EncTerrain2.jbo",    Damage.Cut,       1, "EncTerrain2.jbo está cortado: 1 de 2 objetos")]
    [InlineData("World2/TerrainLight.jpg",   Damage.Cut,       1, "[Textura] TerrainLight")]
    [InlineData("Object2/Object01.smd",      Damage.Missing,   1, "2 con modelo conocido pero sin archivo convertido")]
    [InlineData("Object2/Object01.smd",      Damage.Cut,       1, "Object01.smd está cortado")]
    [InlineData("Object2/Object01.smd",      Damage.Scribbled, 1, "[SMD] No se pudo leer")]
    [InlineData("Object2/hoja.tga",          Damage.Missing,   1, "la textura 'hoja.tga'")]
    [InlineData("Object2/hoja.tga",          Damage.Cut,       1, "[Textura] hoja")]
    [InlineData("Monster/Monster03.smd",     Damage.Missing,   1, "Monster03.smd")]
    [InlineData("Monster/Monster03.smd",     Damage.Scribbled, 1, "Monster03.smd")]
    [InlineData("Monster/piel.tga",          Damage.Scribbled, 1, "[Textura] piel")]
    [InlineData("Monster/anims/Monster03_1.smd", Damage.Missing,   1, "Monster03_1.smd")]
    [InlineData("Monster/anims/Monster03_1.smd", Damage.Cut,       1, "Monster03_1.smd está cortado")]
    [InlineData("Monster/anims/Monster03_1.smd", Damage.Scribbled, 1, "Monster03_1.smd")]
    public void A_bad_file_is_told_once_and_leaves_a_world_to_play(string file, Damage damage, int map, string line)
    {
        using var game = new RunningGame("GameScene");
        using var files = new SmallMap();
        // The order matters: SmallMap provides the World1 that is copied here, and Spoil can only
        // read a file that has been written. Both come before the first load.
        WriteSecondMap();
        Spoil(Path.Combine(ClientConfig.AssetsRoot, file), damage);
        // Models also name the pictures that they lack.
        game.Expect(line, "[TexFalta]");

        // Map 0 is loaded first so that there is a good map to stay on when map 1 is refused.
        MapLoader.Load(0);
        MapLoader.Load(1);
        var hero = Hero.Figure!;
        hero.TeleportToTile(60, 30);
        var world = WorldEntityManager.GetOrCreate();
        // Two monsters of one type need the same files, so a complaint made per monster would
        // appear twice and fail the last check.
        for (ushort id = 1; id <= 2; id++)
            world.SpawnOrUpdateNpc(id, 2, 62, 30 + id, 62, 30 + id, 1);
        // Four tiles in four seconds: reaching x 64 shows that the hero can still move after the
        // damage.
        hero.WalkTo(64, 30);
        game.Seconds(4);

        // Both maps are flat at height 15, so the same height is right whichever of them is
        // loaded.
        Assert.Equal((map, 64, 15), (MapLoader.LoadedMap, hero.TileX, (int)MathF.Round(hero.Owner.Position.Y)));
        Assert.Single(game.Lines, text => text.Contains(line));
    }

    /// <summary>The same ground as map 0, with two trees and a monster's model.</summary>
    static void WriteSecondMap()
    {
        string root = ClientConfig.AssetsRoot, world = Directory.CreateDirectory(Path.Combine(root, "World2")).FullName;
        // Only names with EncTerrain1 in them change; the others are the same in both folders.
        foreach (string path in Directory.GetFiles(Path.Combine(root, "World1")))
            File.Copy(path, Path.Combine(world, Path.GetFileName(path).Replace("EncTerrain1", "EncTerrain2")));
        File.WriteAllBytes(Path.Combine(world, "TerrainHeight.bmp"), MapFiles.Heights([.. Enumerable.Repeat(15f, MapFiles.CELLS)]));
        // Two objects, so that a file cut to three quarters still holds one whole object: "1 de 2
        // objetos".
        File.WriteAllBytes(Path.Combine(world, "EncTerrain2.jbo"), MapFiles.Objects([new(0, 5000, 5000, 15, 0, 0, 0, 1), new(0, 5200, 5000, 15, 0, 0, 0, 1)]));
        var picture = Picture.Paint(16, 16, (u, v) => new(u, v, 1, 1));
        File.WriteAllBytes(Path.Combine(world, "TerrainLight.jpg"), picture.Jpeg());

        foreach (var (folder, name, texture) in new[] { ("Object2", "Object01", "hoja.tga"), ("Monster", "Monster03", "piel.tga") })
        {
            string place = Directory.CreateDirectory(Path.Combine(root, folder)).FullName;
            // The tree and the monster share one model text, with just the texture's name put in.
            File.WriteAllText(Path.Combine(place, name + ".smd"), string.Format(SmallMap.MODEL, texture));
            File.WriteAllBytes(Path.Combine(place, texture), Tga.Plain(picture));
        }
        Directory.CreateDirectory(Path.Combine(root, "Monster", "anims"));
        // Only these clip numbers exist for the monster. Clip 1 is the one that the cases above
        // damage.
        foreach (int clip in new[] { 1, 3, 4, 6, 7 })
            File.WriteAllText(Path.Combine(root, "Monster", "anims", $"Monster03_{clip}.smd"), CLIP);
        // The files changed on disk, so paths looked up earlier must not be used again.
        AssetPaths.Forget();
    }

    static void Spoil(string path, Damage damage)
    {
        byte[] content = File.ReadAllBytes(path);
        // Missing needs nothing more than this; the other two write the file anew from the bytes
        // read before.
        File.Delete(path);
        // Whole-number division rounds down: 10 bytes leave 7. Otherwise the first three bytes and
        // each character '0' become 'x', which ruins a header as well as the numbers in a text
        // file.
        if (damage == Damage.Cut)
            File.WriteAllBytes(path, content[..(content.Length * 3 / 4)]);
        else if (damage == Damage.Scribbled)
            File.WriteAllBytes(path, [.. content.Select((value, i) => value is (byte)'0' || i < 3 ? (byte)'x' : value)]);
        AssetPaths.Forget();
    }
}
