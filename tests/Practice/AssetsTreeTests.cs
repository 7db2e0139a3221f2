/*
 * Makes a complete tree of sample assets and checks it against the game's own tables, so that
 * whatever the game looks up by name or number is there. SampleTree is the shared fixture: it
 * builds the tree once with seed 7 in the folder a, and deletes everything after the last test.
 * Most checks only read that tree and collect what is missing, so a failure names the culprits.
 * Others go into the content: the brightness of light pictures, the ground one can walk on and the
 * banks of the water.
 */
using System.Buffers.Binary;
using System.Security.Cryptography;
using Orvane.Practice;
using SkiaSharp;

namespace Orvane.Tests;

/// <summary>A whole tree, made once for all tests of the class.</summary>
public sealed class SampleTree : IDisposable
{
    public string Root { get; } = Directory.CreateTempSubdirectory("orvane").FullName;

    public string First => Path.Combine(Root, "a");

    public SampleTree()
    {
        // What a killed run left behind must not end up in the tree.
        Directory.CreateDirectory(First + ".nuevo/resto");
        // Seed 7 must match the one used for the second tree, or their digests would differ.
        SampleAssets.Make(First, 7, _ => { });
    }

    public void Dispose() => Directory.Delete(Root, recursive: true);
}

[Trait("speed", "slow")]
public class AssetsTreeTests(SampleTree tree) : IClassFixture<SampleTree>
{
    [Fact]
    public void Equal_seeds_give_equal_trees_and_a_finished_one_stays()
    {
        string second = Path.Combine(tree.Root, "b");
        var lines = new List<string>();

        SampleAssets.Make(second, 7, _ => { });
        // The second call finds a finished tree and must return without a message.
        SampleAssets.Make(second, 7, lines.Add);

        Assert.Empty(lines);
        Assert.Equal(Digests(tree.First), Digests(second));
        // Working folders beside the trees, such as a.nuevo, must be gone.
        Assert.Equal(["a", "b"], Directory.GetDirectories(tree.Root).Select(Path.GetFileName).Order());
    }

    [Fact]
    public void A_folder_with_other_files_is_left_alone()
    {
        string folder = Directory.CreateDirectory(Path.Combine(tree.First, "ajena")).FullName, file = Path.Combine(folder, "mío.txt");
        File.WriteAllText(file, "");

        Assert.Throws<InvalidOperationException>(() => SampleAssets.Make(folder, 7, _ => { }));
        Assert.True(File.Exists(file));
        // The foreign folder lies inside the shared tree, so it has to be removed or the
        // comparison of digests would find an extra file.
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Everybody_in_the_world_has_a_name()
    {
        string names = File.ReadAllText(Path.Combine(tree.First, "Local", "Eng", "NpcName_Eng.txt"), System.Text.Encoding.Latin1);
        // The line break and the tab enclose the number, so that type 4 is not found within 14.
        // Traps need no name.
        Assert.Empty(new PracticeServer().World.Creatures.Where(one => !one.IsTrap && !names.Contains($"\n{one.Type}\t")).Select(one => one.Type).Distinct());
    }

    [Fact]
    public void Skills_on_foot_are_no_two_the_same_motion()
    {
        int[] skills = [19, 20, 21, 22, 23, 41, 42, 43, 44, 47, 48, 56, 57, 60, 62, 63, 214, 215, 216, 217, 223, 230, 232, 236, 237, 260, 261, 262, 263, 264, 265, 266, 267];
        // Files are numbered one above the action. Their whole text is compared, so two numbers
        // with the same motion count as a repetition too.
        var clips = skills.Select(skill => CharacterModelFactory.SkillActionBase(skill, RynAppearance.Empty(4)).Action + 1)
            .Select(number => File.ReadAllText(Path.Combine(tree.First, "Player", "anims", $"player_{number}.smd"))).ToArray();
        Assert.Equal(clips.Length, clips.Distinct().Count());
    }

    [Fact]
    public void Every_picture_that_a_model_names_exists()
    {
        // Only the bare file names are kept, because a model names its picture without a folder.
        var pictures = Directory.GetFiles(tree.First, "*", SearchOption.AllDirectories).Select(Path.GetFileName).ToHashSet();

        var missing = Directory.GetFiles(tree.First, "*.smd", SearchOption.AllDirectories).Where(file => !file.Contains("anims")).AsParallel()
            .SelectMany(file => File.ReadLines(file).Where(line => line.EndsWith(".jpg") || line.EndsWith(".tga")).Distinct().Where(name => !pictures.Contains(name)).Select(name => $"{Path.GetFileName(file)}: {name}"));

        Assert.Empty(missing);
    }

    /// <summary>Else their square shows in the air.</summary>
    [Fact]
    public void Lights_are_black_at_their_corners()
    {
        foreach (string file in Directory.GetFiles(Path.Combine(tree.First, "Effect"), "*.jpg").Where(file => !UnboundedLights.Any(Path.GetFileName(file)!.StartsWith)))
        {
            using var picture = SKBitmap.Decode(file);
            // The limit is 24 and not 0, since JPEG compression does not keep black exact.
            foreach (var (x, y) in new[] { (0, 0), (picture.Width - 1, 0), (0, picture.Height - 1), (picture.Width - 1, picture.Height - 1) })
                Assert.True(picture.GetPixel(x, y) is { Red: < 24, Green: < 24, Blue: < 24 }, $"{Path.GetFileName(file)}: {picture.GetPixel(x, y)}");
        }
    }

    /// <summary>They cover whole models or the edge of a blade.</summary>
    static readonly string[] UnboundedLights = ["Chrome", "bab2", "lava", "eff_lighting", "motion_", "pedrusco", "hielo", "espectro", "velo", "remolino", "pluma-hueso"];

    [Fact]
    public void Everything_that_the_game_knows_by_name_has_a_model()
    {
        string[] items = [.. ItemModelTable.Items.Values.Concat(ItemModelTable.ClassVariants.Values).Select(entry => $"{entry.Folder["Data/".Length..]}{entry.File}")];
        // Numbers have at least two digits: 7 becomes Monster07.
        string[] monsters = [.. NpcModelTable.MonsterFiles.Values.Concat(NpcModelTableExt.MonsterFiles.Values).Select(number => $"Monster/Monster{number:00}")];

        string[] missing = [.. items.Concat(monsters).Distinct().Where(name => !File.Exists(Path.Combine(tree.First, name + ".smd")))];
        Assert.Empty(missing);
    }

    [Fact]
    public void All_monsters_of_the_practice_world_are_heard()
    {
        int[] doubles = [404, 405];
        var types = new PracticeServer().World.Creatures.Where(creature => creature.IsMonster).Select(creature => creature.Type)
            .Concat(Orvane.Practice.Boss.All.Select(boss => boss.Type)).Concat(Invaders.All.Select(group => group.Type)).Concat(doubles);
        // The main table is asked first and the extended one only for types it lacks.
        var models = types.Select(type => NpcModelTable.MonsterFiles.TryGetValue(type, out int model) ? model : NpcModelTableExt.MonsterFiles.GetValueOrDefault(type));
        // Negative entries stand for no sound and are skipped.
        var sounds = models.Distinct().SelectMany(model => RynSoundTable.Monster.GetValueOrDefault(model, [])).Where(sound => sound >= 0).Distinct().Select(sound => RynSoundTable.Files.GetValueOrDefault(sound)).OfType<string>();
        string missing = string.Join(' ', sounds.Where(sound => !File.Exists(Path.Combine(tree.First, sound + ".wav"))));
        Assert.True(missing.Length == 0, missing);
    }

    [Fact]
    public void All_matches_have_their_music()
    {
        var tracks = Enumerable.Range(0, 256).Where(EventMatch.IsPlayedOn).Select(map => EventMusic.TryGet(map, out string? track, out _) ? track : null).OfType<string>().ToArray();
        // Without this, an empty list would pass the next check.
        Assert.NotEmpty(tracks);
        Assert.All(tracks, track => Assert.True(File.Exists(Path.Combine(tree.First, "Music", track + ".ogg")), track));
    }

    [Fact]
    public void Every_skill_has_a_picture_where_the_game_looks_for_it()
    {
        using var tables = new OwnTables();
        tables.Write("Eng/skill_eng.bmd", SkillTable.Write());
        // The tables must be written before the reset, so that the game data is read again from
        // them.
        RynGameData.Reset();

        foreach (var skill in SkillTable.All)
        {
            var (sheet, left, top) = SkillBar.SkillIconCell(skill.Number);
            using var picture = SKBitmap.Decode(Path.Combine(tree.First, "Interface", sheet));
            // The cell is 20 pixels wide and 28 high, counted row by row: 45 is column 5 of row 2.
            var cell = Enumerable.Range(0, 20 * 28).Select(i => picture.GetPixel(left + i % 20, top + i / 20));
            // One pixel with a sum above 300 of the possible 765 is enough to tell a picture from
            // an empty cell.
            Assert.True(cell.Any(colour => colour.Red + colour.Green + colour.Blue > 300), $"{skill.Number} {skill.Name}: {sheet} {left}, {top}");
        }
    }

    [Fact]
    public void Weapons_have_the_parts_that_shine()
    {
        foreach (var (item, entry) in ItemModelTable.Items)
        {
            // No value or a negative one means that the weapon has no shining part.
            if (ItemGlow.WeaponBlendMesh(item) is >= 0 and var mesh)
            {
                // A mesh number is the place of its picture among the distinct ones in order of
                // appearance, so mesh 1 is the second. With too few pictures, the fallback text
                // makes the check fail and names the file.
                var textures = File.ReadLines(Path.Combine(tree.First, $"{entry.Folder["Data/".Length..]}{entry.File}.smd")).Where(line => line.EndsWith(".jpg")).Distinct();
                Assert.StartsWith("aura", textures.ElementAtOrDefault(mesh) ?? $"{entry.File}: {mesh}");
            }
        }
    }

    /// <summary>Of all maps but the first, which has names of its own.</summary>
    [Fact]
    public void Everything_that_stands_on_a_map_has_a_model()
    {
        foreach (string list in Directory.GetFiles(tree.First, "*.jbo", SearchOption.AllDirectories).Where(list => !list.EndsWith("EncTerrain1.jbo")))
        {
            string number = Path.GetFileNameWithoutExtension(list)["EncTerrain".Length..];
            var file = File.ReadAllBytes(list);
            // The number of objects stands at byte 2, and records of 30 bytes begin at byte 4. Two
            // objects therefore make a file of 64 bytes.
            int count = BinaryPrimitives.ReadInt16LittleEndian(file.AsSpan(2));
            var types = Enumerable.Range(0, count).Select(i => BinaryPrimitives.ReadInt16LittleEndian(file.AsSpan(4 + i * 30))).Distinct();

            Assert.Equal(4 + count * 30, file.Length);
            // Types count from 0 and files from 1, so type 0 needs Object01.
            Assert.All(types, type => Assert.True(File.Exists(Path.Combine(tree.First, $"Object{number}/Object{type + 1:00}.smd")), $"{number}: {type}"));
        }
    }

    /// <summary>
    /// Each map appears once, however many warps lead to it.
    /// </summary>
    public static TheoryData<int> Lands => [.. WarpTable.All.Select(warp => warp.Map).Distinct()];

    /// <summary>Wherever one arrives, all monsters and gates can be reached on foot, but not the edge of the map.</summary>
    [Theory, MemberData(nameof(Lands))]
    public void Nobody_walks_out_of_the_world(int map)
    {
        // CLOSED joins the bits 4 and 8, and either of them bars a tile.
        const int SIDE = MapFiles.SIDE, EDGE = 8, CLOSED = 12;
        byte[] tiles = File.ReadAllBytes(Path.Combine(tree.First, $"World{map + 1}", $"EncTerrain{map + 1}.tta"));
        var reached = new HashSet<(int X, int Y)>();
        var waiting = new Stack<(int X, int Y)>(WarpTable.All.Where(warp => warp.Map == map).Select(warp => (warp.X, warp.Y)));
        while (waiting.TryPop(out var at))
        {
            // The bounds are tested first, as the index would be wrong outside the map. Adding
            // comes last, so that only open tiles count as reached and each is expanded once.
            if (at.X is < 0 or >= SIDE || at.Y is < 0 or >= SIDE || (tiles[4 + 2 * (at.X + SIDE * at.Y)] & CLOSED) != 0 || !reached.Add(at))
                continue;
            // Covers the 3 by 3 square around the tile, diagonals included. Its middle, at i = 4,
            // is rejected later as already reached.
            for (int i = 0; i < 9; i++)
                waiting.Push((at.X + i % 3 - 1, at.Y + i / 3 - 1));
        }

        // The distance to the nearest border counts: a reached tile at x 7 fails, one at x 8
        // passes.
        Assert.DoesNotContain(reached, at => Math.Min(Math.Min(at.X, SIDE - 1 - at.X), Math.Min(at.Y, SIDE - 1 - at.Y)) < EDGE);
        // Some monsters stand below a tree.
        (int X, int Y)[] places = [.. new PracticeServer().World.Creatures.Where(one => one.Map == map && one.IsMonster).Select(one => (one.X, one.Y)), .. Gates.All.Where(gate => gate.Map == map).Select(gate => ((gate.X1 + gate.X2) / 2, (gate.Y1 + gate.Y2) / 2))];
        // A place counts as reachable when some reached tile lies within two tiles of it, also
        // diagonally.
        Assert.All(places, place => Assert.Contains(reached, at => Math.Max(Math.Abs(at.X - place.X), Math.Abs(at.Y - place.Y)) <= 2));
    }

    /// <summary>Tiles of water are whole: without something thick over their edges, a bank has square steps.</summary>
    [Theory]
    [InlineData(1, 8, 8, 247, 247)]     // the town's river and lake
    [InlineData(34, 96, 50, 158, 90)]   // the wood's brook
    [InlineData(38, 96, 50, 160, 110)]  // the canal
    public void Banks_cover_the_edges_of_the_water(int number, int left, int bottom, int right, int top)
    {
        // The rectangle must begin at 1 or higher, because each corner also looks at the tiles to
        // its left and below.
        const int SIDE = MapFiles.SIDE, THICK = 200;
        byte[] layers = File.ReadAllBytes(Path.Combine(tree.First, $"World{number}", $"EncTerrain{number}.pam"));
        bool IsWater(int x, int y) => layers[2 + x + SIDE * y] == GroundArt.WATER;
        // Two bytes of header are followed by three layers of equal size. The third, read here, is
        // the opacity of the cover.
        int Thickness(int x, int y) => layers[2 + 2 * MapFiles.CELLS + x + SIDE * y];

        // Four tiles meet in each corner.
        var edges = Enumerable.Range(left, right - left).SelectMany(x => Enumerable.Range(bottom, top - bottom).Select(y => (X: x, Y: y)))
            .Where(at => new[] { IsWater(at.X, at.Y), IsWater(at.X - 1, at.Y), IsWater(at.X, at.Y - 1), IsWater(at.X - 1, at.Y - 1) }.Distinct().Count() == 2).ToArray();
        // An area without any shore would make the next check meaningless.
        Assert.NotEmpty(edges);
        Assert.DoesNotContain(edges, at => Thickness(at.X, at.Y) < THICK);
    }

    /// <summary>
    /// Paths are taken relative to the folder, so that trees in different places can be compared.
    /// </summary>
    static SortedDictionary<string, string> Digests(string folder) => new(Directory.GetFiles(folder, "*", SearchOption.AllDirectories)
        .ToDictionary(file => Path.GetRelativePath(folder, file), file => Convert.ToHexString(MD5.HashData(File.ReadAllBytes(file)))));
}
