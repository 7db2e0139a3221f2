/*
 * Times a crowded map: loading, path finding, parsing models, spawning players and running frames.
 * Run builds a temporary asset tree, starts the world on it and takes the measurements that the
 * filter wants, in a fixed order. They share one running world, so the order matters: the loads
 * come before the hero is placed, and the crowd of an earlier measurement is cleared before the
 * empty frames are timed. The temporary tree is deleted at the end, also when a measurement
 * throws.
 */
using System.Buffers.Binary;
using System.Diagnostics;
using System.Text;
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Bench;

/// <summary>The sample town with 3,000 objects, and a crowd in it.</summary>
static class WorldBench
{
    /// <summary>
    /// The object file is HEAD bytes, with the count as a signed 16-bit number at offset 2, then
    /// records of RECORD bytes. OBJECTS must therefore stay below 32,768.
    /// </summary>
    const int OBJECTS = 3000, RECORD = 30, HEAD = 4, FRAMES = 500;

    public static void Run(Func<string, bool> wants, bool details)
    {
        string town = MakeTown();
        try
        {
            Shader.AddFrom(typeof(GameStart).Assembly);
            Stage.StartWorld(town);
            App.RunFrame();
            if (wants("map"))
                MeasureLoading();
            // Done whether or not loading was timed, because what follows needs the hero in the
            // middle of the crowd's tiles.
            GoToCrowd();
            if (wants("path"))
                MeasurePaths();
            if (wants("parse"))
                MeasureParsing();
            if (wants("spawn"))
                MeasureSpawning();
            if (wants("world"))
                MeasureFrames();
            if (wants("tiers"))
            {
                BringCrowd();
                TierBench.Run();
                LateBench.Run();
                // What follows is measured as without it.
                App.Stop();
                Stage.StartWorld(town);
                App.RunFrame();
                GoToCrowd();
            }
            if (wants("crowd"))
                MeasureCrowd(details);
            if (wants("auras"))
                AuraBench.Run();
            if (wants("arrival"))
                ArrivalBench.Run();
            if (wants("monsters"))
                MonsterBench.Run();
            App.Stop();
        }
        finally
        {
            // Takes away the links to the sample folders, not the folders they point to.
            Directory.Delete(town, recursive: true);
        }
    }

    static void GoToCrowd()
    {
        MapLoader.Load(0);
        Hero.Figure!.TeleportToTile(130, 112);
    }

    /// <summary>The sample tree, with objects of the town standing twice until there are enough.</summary>
    static string MakeTown()
    {
        SampleAssets.Make(ProjectFolder.Assets, seed: 1, Console.Error.WriteLine);
        string root = Directory.CreateTempSubdirectory("orvane").FullName;
        foreach (string folder in Directory.GetDirectories(ProjectFolder.Assets))
        {
            // World1 gets real copies instead, because its object file is rewritten below, and
            // through a link that would change the sample assets themselves.
            if (Path.GetFileName(folder) != "World1")
                Directory.CreateSymbolicLink(Path.Combine(root, Path.GetFileName(folder)), folder);
        }
        string world = Directory.CreateDirectory(Path.Combine(root, "World1")).FullName;
        foreach (string file in Directory.GetFiles(Path.Combine(ProjectFolder.Assets, "World1")))
            File.Copy(file, Path.Combine(world, Path.GetFileName(file)));

        string objects = Path.Combine(world, "EncTerrain1.jbo");
        byte[] data = File.ReadAllBytes(objects);
        int count = BinaryPrimitives.ReadInt16LittleEndian(data.AsSpan(2));
        Array.Resize(ref data, HEAD + OBJECTS * RECORD);
        // Each new record copies the one standing count places earlier, so the source runs on into
        // copies and the town repeats as often as needed. With 1,000 objects, record 1,000 comes
        // from 0 and record 2,000 from 1,000, which is 0 again.
        for (int i = count; i < OBJECTS; i++)
            Array.Copy(data, HEAD + (i - count) * RECORD, data, HEAD + i * RECORD, RECORD);
        BinaryPrimitives.WriteInt16LittleEndian(data.AsSpan(2), OBJECTS);
        File.WriteAllBytes(objects, data);
        return root;
    }

    static void MeasureLoading()
    {
        var (first, again) = (new double[7], new double[15]);
        for (int i = 0; i < first.Length; i++)
        {
            // Nothing is known of the files any more.
            SmdModelLoader.Reset();
            RynTextures.Reset();
            first[i] = LoadOnce();
        }
        // Without a reset, these loads find what the loads before them left behind.
        for (int i = 0; i < again.Length; i++)
            again[i] = LoadOnce();
        Stage.Print("map.first.ms", Stage.Median(first), "ms");
        Stage.Print("map.again.ms", Stage.Median(again), "ms");
    }

    static double LoadOnce()
    {
        long start = Stopwatch.GetTimestamp();
        MapLoader.Load(0);
        double taken = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        // Runs after the time is taken, so the frame between two loads counts for neither.
        App.RunFrame();
        return taken;
    }

    static void MeasurePaths()
    {
        var dice = new Dice(1);
        var ways = new List<(int X, int Y, int U, int V)>();
        while (ways.Count < 100)
        {
            int x = dice.Range(60, 200), y = dice.Range(60, 200);
            var (u, v) = (x + (dice.Chance(0.5f) ? 40 : -40), y + dice.Range(-20, 20));
            // The ends lie 40 tiles apart in x, and asking for 40 entries drops short and empty
            // results. The loop ends only at 100 ways, so the map must offer that many.
            if (MapAttributes.IsWalkable(x, y) && MapAttributes.IsWalkable(u, v) && MapAttributes.FindPath(x, y, u, v, 6000).Count >= 40)
                ways.Add((x, y, u, v));
        }
        Stage.Print("path.ms", Stage.Measure(() =>
        {
            foreach (var (x, y, u, v) in ways)
                MapAttributes.FindPath(x, y, u, v, 6000);
        }, 50), "ms");
    }

    static void MeasureParsing()
    {
        const int BYTES = 10_000_000;
        byte[] model = File.ReadAllBytes(new DirectoryInfo(Path.Combine(ProjectFolder.Assets, "Player")).GetFiles("*.smd").MaxBy(file => file.Length)!.FullName);
        // Rounded down, so that about BYTES are parsed whichever model is the largest: 3,000,000
        // bytes give 3 rounds. A model must not be longer than BYTES, or there would be none.
        int times = BYTES / model.Length;
        Stage.Print("parse.ms", Stage.Measure(() =>
        {
            for (int i = 0; i < times; i++)
                new SmdReader(model).ReadModel();
        }, 20), "ms");
    }

    static void MeasureSpawning()
    {
        var world = WorldEntityManager.GetOrCreate();
        byte[] message = Arrivals(20);
        Stage.Print("spawn.ms", Stage.Measure(() =>
        {
            // Without the clearing after it, the next round would meet the same twenty ids again
            // instead of an empty world.
            PacketRouter.Route(message);
            world.ClearAll();
            Scenes.EndFrame();
        }, 60), "ms (leaving included)");
    }

    /// <summary>A classic message: each player with its look, name and place.</summary>
    static byte[] Arrivals(int count)
    {
        // Five bytes of head, then 36 for each player: 4 for id and place, 18 for the look, 10 for
        // the name and 4 at the end. Twenty players make 725 bytes. The count has one byte, so 255
        // is the limit.
        var message = new List<byte> { 0xC2, 0, 0, 0x12, (byte)count };
        for (int i = 0; i < count; i++)
        {
            byte x = (byte)(122 + i % 10 * 2), y = (byte)(108 + i / 10 * 3);
            message.AddRange([2, (byte)i, x, y]);
            // A dark knight in the armour of its first set, a sword in one hand, a shield in the other.
            message.AddRange([0x20, 3, 2, 0x11, 0x11, 0x13, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0]);
            message.AddRange(Encoding.ASCII.GetBytes($"Amigo{i:00000}"));
            message.AddRange([x, y, 0x10, 0]);
        }
        return [.. message];
    }

    static void MeasureFrames()
    {
        BringCrowd();
        for (int i = 0; i < 50; i++)
            GroundItems.Add((ushort)(1000 + i), fresh: false, 115 + i % 10 * 3, 101 + i / 10 * 4, new() { Group = i % 12, Number = i % 5, Raw = new byte[12] }, zen: false, 0);

        Stage.Print("world.ms", Stage.MeasureFrames(FRAMES), "ms");
        Stage.Print("world.bytes", Stage.RunFrames(FRAMES).Bytes, "B");
        Stage.Print("world.draws", RenderCounts.Draws, "draws");

        // Measured again just before the change, so that both sides of the difference have the
        // same crowd and items.
        double without = Stage.MeasureFrames(FRAMES);
        Air.Start = () => MapLoader.OwnAir() with { Shadow = 0.5f };
        Stage.Print("world.shadows.ms", Stage.MeasureFrames(FRAMES) - without, "ms");
        // Later measurements share this setting, so it goes back to the map's own air.
        Air.Start = MapLoader.OwnAir;
    }

    /// <summary>Two hundred dressed players, whose gear shines as much as it is worth.</summary>
    static void BringCrowd()
    {
        var world = WorldEntityManager.GetOrCreate();
        for (int i = 0; i < 200; i++)
        {
            // The properties repeat with different periods, which mixes the looks. Player 27 gets
            // look 24, set 7, Weapon0 7, Weapon1 3079 because 27 divides by 3, and level 3, and
            // stands at (124, 102).
            var look = RynAppearance.Empty(4 * (i % 7));
            int set = i % 10;
            (look.Helm, look.Armor, look.Pants, look.Gloves, look.Boots) = (3584 + set, 4096 + set, 4608 + set, 5120 + set, 5632 + set);
            (look.Weapon0, look.Weapon1) = (i % 20, i % 3 == 0 ? 3072 + i % 10 : -1);
            Array.Fill(look.Levels, i % 8);
            world.SpawnOrUpdateCharacter((ushort)(500 + i), 110 + i % 20 * 2, 100 + i / 20 * 2, 110 + i % 20 * 2, 100 + i / 20 * 2, i % 8 + 1, $"Amigo{i}", look);
        }
    }

    /// <summary>What the crowd adds to a frame while all of them walk about.</summary>
    static void MeasureCrowd(bool details)
    {
        var world = WorldEntityManager.GetOrCreate();
        // An earlier measurement may have left its crowd, which would count as part of the empty
        // frame.
        world.ClearAll();
        double empty = Stage.MeasureFrames(FRAMES);
        if (details)
            FramePhases.Print("without the crowd");
        int draws = RenderCounts.Draws;
        BringCrowd();
        var dice = new Dice(1);
        double full = Stage.Measure(() =>
        {
            KeepWalking();
            Stage.RunFrame();
        }, FRAMES);
        Stage.Print("crowd.ms", full - empty, "ms");
        Stage.Print("crowd.draws", RenderCounts.Draws - draws, "draws");
        if (details)
            FramePhases.Print("crowd", KeepWalking);

        void KeepWalking()
        {
            foreach (var one in world.All)
            {
                // Only those who have arrived get a new goal. It lies within the tiles the crowd
                // was set out on, so they stay around the hero.
                if (!one.IsWalking)
                    one.WalkTo(dice.Range(112, 148), dice.Range(100, 118));
            }
        }
    }
}
