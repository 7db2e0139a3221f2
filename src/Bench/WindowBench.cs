using Orvane.Engine;

namespace Orvane.Bench;

/// <summary>What open windows cost: the time of one GUI event, and the memory of a frame in which nothing changes.</summary>
static class WindowBench
{
    const int FRAMES = 1000;

    // A name for the figures, and what opens the windows in a world without a server.
    static readonly (string Name, Action Open)[] rows =
    [
        ("windows", OpenSamples),
        ("hud",     OpenHud),
        ("bag",     OpenBag),
        ("chat",    OpenChat),
        ("talk",    OpenTalk),
        ("phone",   OpenPhone),
        ("bosses",  OpenBosses),
        ("shop",    OpenShop),
        ("sheet",   OpenSheet),
        ("helper.window", OpenHelper),
        ("heads",   OpenHeads),
        ("guild",   OpenGuild),
        ("guide",   OpenGuide),
    ];

    public static void Run(Func<string, bool> wants)
    {
        foreach (var (name, open) in rows)
        {
            if (wants(name))
                Measure(name, open);
        }
    }

    static void Measure(string name, Action open)
    {
        Stage.StartWorld();
        App.RunFrame();
        open();
        // A frame without input sends two events, layout and repaint.
        Stage.Print(name + ".ms", Stage.Measure(RunEvents, FRAMES) / 2, "ms");

        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < FRAMES; i++)
            RunEvents();
        double bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        Stage.Print(name + ".bytes", bytes / FRAMES, "B");
        App.Stop();
    }

    static void RunEvents()
    {
        Clock.TurnByHand(1 / 30.0);
        Clock.Advance();
        GuiBench.RunEvents();
    }

    /// <summary>The classic bar with skills, the column of shortcuts, and both maps with a party on them.</summary>
    static void OpenHud()
    {
        GameSettings.SetHudMobile(false);
        GameHud.EnsureExists();
        HudMaps.BigMapOpen = true;
        JoinParty();
        PacketRouter.Route([0xC1, 0x12, 0xF3, 0x11, 3, 0, 0, 20, 0, 1, 1, 21, 0, 1, 2, 22, 0, 1]);
    }

    /// <summary>The bag beside a vault with its extension: 300 things, a third of them excellent.</summary>
    static void OpenBag()
    {
        GameSettings.SetHudMobile(false);
        GameHud.EnsureExists();
        Dealings.OnNpcWindow([0xC3, 4, 0x30, 2]);
        Dealings.OnStoreItems(Things(0, 240));
        Hero.OnInventory(Things(BagItems.FirstBagSlot, 60), 5);
        // Until all have their pictures.
        for (int i = 0; i < 60; i++)
            App.RunFrame();
    }

    /// <summary>The character's sheet with everything that the server can tell.</summary>
    static void OpenSheet()
    {
        GameHud.EnsureExists();
        OpenBag();
        Dealings.CloseNpc();
        PacketRouter.Route([0xC2, 0, 11, 0xE8, 0x09, 1, 2, 0, 0, 0x20, 0x41]);
        HudWindows.Now.Character.IsOpen = true;
        App.RunFrame();
    }

    /// <summary>What is seen of the chat while its window is closed.</summary>
    static void OpenTalk()
    {
        OpenChat();
        Chat.CloseInput();
    }

    /// <summary>The helper's first page with a panel beside it.</summary>
    static void OpenHelper()
    {
        GameSettings.SetHudMobile(false);
        GameHud.EnsureExists();
        HudWindows.Now.Helper.IsOpen = true;
        App.RunFrame();
        HudWindows.Now.Helper.ShowPotions();
    }

    /// <summary>The chat window with all the lines that it keeps, each of them three rows long.</summary>
    static void OpenChat()
    {
        GameHud.EnsureExists();
        for (int i = 0; i < 200; i++)
            Chat.Receive("Iria", $"{i}: {string.Concat(Enumerable.Repeat("quien escribe mucho llena la ventana entera ", 7))}", false);
        Chat.OpenInput();
    }

    /// <summary>Rings, potions and jewels: each takes one cell.</summary>
    static byte[] Things(int firstSlot, int count)
    {
        const int ring = 13, potion = 14;
        byte[] packet = new byte[6 + 13 * count];
        packet[5] = (byte)count;
        for (int i = 0; i < count; i++)
        {
            bool isRing = i % 3 == 0;
            byte[] item = [(byte)(isRing ? 8 + i % 2 : i % 9), (byte)(isRing ? i % 14 << 3 : 0), 20, (byte)(isRing ? 4 : 0), 0, (byte)((isRing ? ring : potion) << 4), 0, 255, 255, 255, 255, 255];
            packet[6 + 13 * i] = (byte)(firstSlot + i);
            item.CopyTo(packet, 7 + 13 * i);
        }
        return packet;
    }

    /// <summary>The phone's HUD with all that it shows in a fight.</summary>
    static void OpenPhone()
    {
        GameSettings.SetHudMobile(true);
        GameHud.EnsureExists();
        TouchControls.EnsureExists();
        PacketRouter.Route([0xC1, 0x12, 0xF3, 0x11, 3, 0, 0, 20, 0, 1, 1, 21, 0, 1, 2, 22, 0, 1]);
        foreach (var (slot, group, number) in ((byte, byte, byte)[])[(0, 0, 5), (20, 14, 3), (21, 14, 6)])
            Hero.PutItem(StoreItem.ReadClassic([number, 9 << 3, 40, 0, 0, (byte)(group << 4), 0, 255, 255, 255, 255, 255], 0, slot));
        // Icons of items are made between frames.
        for (int i = 0; i < 5; i++)
            App.RunFrame();
    }

    /// <summary>Sixty players around the hero, each with a name and the mark of one of eight guilds.</summary>
    static void OpenHeads()
    {
        const int PLAYERS = 60, GUILDS = 8;
        for (byte guild = 1; guild <= GUILDS; guild++)
        {
            PacketRouter.Route(
            [
                0xC1, 57, 0x66, 0, guild, 0, 0, 0, 0, .. "Gremio"u8, (byte)('0' + guild), 0,
                .. new byte[8], .. Enumerable.Repeat((byte)(guild << 4 | 3), 32),
            ]);
        }
        var middle = Hero.Figure!.Owner.Position;
        for (byte i = 0; i < PLAYERS; i++)
        {
            var player = new SceneObject("Player").Add<NetEntity>();
            (player.ServerId, player.DisplayName) = (i, "Jugador" + i);
            player.Owner.Position = middle + new System.Numerics.Vector3(i % 10 * 60 - 270, 0, i / 10 * 80 - 200);
            PacketRouter.Route([0xC2, 0, 17, 0x65, 1, (byte)(1 + i % GUILDS), 0, 0, 0, (byte)(i % 20 == 0 ? 0x80 : 0), 0, 0, 0, i, 0, 0, 0]);
        }
        new SceneObject("Heads").Add<Heads>();
    }

    /// <summary>A guild of forty members in both windows, a party of five and a duel.</summary>
    static void OpenGuild()
    {
        const byte MEMBERS = 40;
        GameSettings.SetHudMobile(false);
        GameHud.EnsureExists();
        PacketRouter.Route([0xC2, 4, 0xB5, 0xEC, MEMBERS, .. Enumerable.Range(10, MEMBERS).SelectMany(static i => (byte[])
            [.. "Socio"u8, (byte)('0' + i / 10), (byte)('0' + i % 10), 0, 0, 0, 0, (byte)(i % 2), 8, 0, 200, 0, 3, 0, 2, 0, 0, 0, (byte)i, 0, 0, 0, 0, 0, 0, 0])]);
        JoinParty();
        PacketRouter.Route([0xC1, 10, 0xAA, 4, 0, 0, 0, 0, 1, 2]);
        HudWindows.Now.Guild.IsOpen = HudWindows.Now.GuildMembers.IsOpen = true;
    }

    static void JoinParty()
    {
        const byte PARTY = 5;
        PacketRouter.Route([0xC1, 125, 0x42, 1, PARTY, .. Enumerable.Range(0, PARTY).SelectMany(static i => (byte[])
            [.. "Amigo"u8, (byte)('0' + i), 0, 0, 0, 0, (byte)i, 0, 130, 121, 0, 0, (byte)(20 * i), 0, 0, 0, 100, 0, 0, 0])]);
    }

    /// <summary>A step about three things at once.</summary>
    static void OpenGuide()
    {
        GameSettings.SetHudMobile(true);
        new SceneObject("Guide").Add<GuideDrawing>();
        Guide.Play(new("tour", new Guide.Step("tour.menu", Square(100), Square(400), Square(700))));

        static Guide.Spot Square(float x) => new(() => new(x, 100, 80, 80), IsRound: x < 200);
    }

    /// <summary>Three cards with living monsters.</summary>
    static void OpenBosses()
    {
        GameSettings.SetHudMobile(false);
        GameHud.EnsureExists();
        HudWindows.Now.Bosses.Toggle();
        App.RunFrame();
        List<byte> list = [0xC2, 0, 0, 0xED, 0xFF, 1, 0, 3];
        foreach (byte monster in (byte[])[18, 38, 49])
            list.AddRange([monster, monster, 0, 60, 0, 0, 20, 0, 0, 240, 0, 0, 0, 1, 0, 3, 0, 120, 0, 0, 0, 1, 1, 255, 255, 255, 255, 0, 4, .. "Boss"u8, 4, .. "Mapa"u8]);
        PacketRouter.Route([.. list]);
    }

    /// <summary>A full page of goods.</summary>
    static void OpenShop()
    {
        GameSettings.SetHudMobile(false);
        GameHud.EnsureExists();
        HudWindows.Now.CashShop.Toggle();
        // Until all have their pictures.
        for (int i = 0; i < 20; i++)
            App.RunFrame();
    }

    /// <summary>Thirty windows with 1,500 pictures and 360 texts.</summary>
    static void OpenSamples() => new SceneObject("Windows").Add<FullWindows>();
}

sealed class FullWindows : Component
{
    const int WINDOWS = 30, PICTURES = 50, TEXTS = 12;

    static readonly Texture[] pictures = [.. Enumerable.Range(0, 40).Select(GuiBench.MakePicture)];

    readonly WindowStack stack = new([.. Enumerable.Range(0, WINDOWS).Select(number => (GameWindow[])[new FullGameWindow(number) { IsOpen = true }])]);

    protected internal override void OnGui() => stack.Run();

    sealed class FullGameWindow(int number) : GameWindow("bench" + number)
    {
        protected override WindowPlace UsualPlace(float zoom) => new(20 + number % 6 * 310, 20 + number / 6 * 200, 300, 190, zoom);

        protected override void Draw()
        {
            Flat.Window(Area);
            for (int i = 0; i < PICTURES; i++)
                Gui.Picture(new(4 + i % 10 * 29, 4 + i / 10 * 16, 28, 15), pictures[(i + number) % pictures.Length]);
            var style = Ui.Text(10, Color.White);
            for (int i = 0; i < TEXTS; i++)
                Gui.Label(new(4 + i % 2 * 146, 86 + i / 2 * 14, 146, 14), $"Ventana {number}, línea {i:N0}", style);
        }
    }
}

sealed class GuideDrawing : Component
{
    protected internal override void OnGui() => Guide.Draw();
}

sealed class Heads : Component
{
    protected internal override void OnGui() => HeadStack.Draw();
}
