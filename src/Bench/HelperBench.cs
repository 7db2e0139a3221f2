using Orvane.Engine;

namespace Orvane.Bench;

/// <summary>One step of the helper that hunts alone, among 200 monsters and 50 things on the ground: he goes on with his target.</summary>
static class HelperBench
{
    const int MONSTERS = 200, THINGS = 50, STEPS = 1000, LEFT = 175, TOP = 115;

    static ushort target;

    public static void Run()
    {
        Stage.StartWorld();
        App.RunFrame();
        MapLoader.Load(0);
        WebSocketClient.MakeLine = client => new MemoryLine(new(client), end => end.Accept(), act => act());
        new SceneObject("NetworkManager").Add<NetworkManager>();
        _ = NetworkManager.Instance!.Connect("ws://bench/");
        Frame();
        BringMonsters();

        var hero = Hero.Figure!;
        hero.TeleportToTile(187, 125);
        PacketRouter.Route([0xC1, 13, 0xBF, 0x51, 0, 0, 0, 0, 0, 0, 0, 0, 0]);
        Step();
        target = (ushort)hero.AttackTargetId;

        Stage.Print("helper.us", 1000 * Stage.Measure(Step, STEPS), "µs");
        // The median: a summary is logged now and then.
        var bytes = new double[STEPS];
        for (int i = 0; i < STEPS; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            Step();
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Stage.Print("helper.bytes", Stage.Median(bytes), "B");
        if (!RynHelper.Running || target == 0 || hero.AttackTargetId != target)
            throw new InvalidOperationException($"The helper does not go on: {Status.Last}");
        App.Stop();
    }

    static void Step()
    {
        Clock.TurnByHand(0.21);
        Clock.Advance();
        // A target that loses no life would be given up.
        RynHelper.OnTargetHit(target, 1);
        RynHelper.Step();
    }

    /// <summary>In 20 columns around the hero. What lies there is nothing that he wants.</summary>
    static void BringMonsters()
    {
        var message = new List<byte> { 0xC2, 0, 0, 0x13, MONSTERS };
        for (int i = 0; i < MONSTERS; i++)
        {
            byte x = (byte)(LEFT + i % 20), y = (byte)(TOP + i / 20 * 2);
            message.AddRange([1, (byte)i, 0, 2, x, y, x, y, 0, 0]);
        }
        PacketRouter.Route([.. message]);
        for (int i = 0; i < THINGS; i++)
            GroundItems.Add((ushort)(1000 + i), fresh: false, LEFT + i % 10 * 2, TOP + i / 10 * 4, new() { Group = i % 12, Number = i % 5, Raw = new byte[12] }, zen: false, 0);
        if (WorldEntityManager.GetOrCreate().All.Count != MONSTERS)
            throw new InvalidOperationException("Monsters are missing.");
    }

    static void Frame()
    {
        Clock.TurnByHand(1 / 60.0);
        App.RunFrame();
    }
}
