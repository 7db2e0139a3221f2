/*
 * Paints a full-screen menu and runs the entry that was tapped. ToggleMenu flips IsMenuOpen, and
 * while it is set DrawMenu paints the ground, the rows of entries and the cross in each pass.
 * Painting and hit testing happen together: DrawRow returns the tapped entry, DrawEntries passes
 * it up, and DrawMenu closes the menu before running its action. A tap anywhere else closes the
 * menu too.
 */
using Orvane.Engine;

namespace Orvane;

// The menu over the whole screen, through which every window can be reached.
partial class MobileHud
{
    /// <summary>
    /// The 15 window entries make rows of 7, 7 and 1.
    /// </summary>
    const int MENU_COLUMNS = 7;

    sealed record MenuEntry(string Label, HudIcon Icon, Action Run);

    /// <summary>
    /// The lambdas read HudWindows.Now at the tap, not when this table is built, so they reach the
    /// windows that are current then.
    /// </summary>
    static readonly MenuEntry[] windowEntries =
    [
        new("Personaje",   HudIcon.Helmet,    static () => HudWindows.Now.Character.Toggle()),
        new("Inventario",  HudIcon.Chest,     static () => HudWindows.Now.Bag.Toggle()),
        new("Move",        HudIcon.Arch,      static () => HudWindows.Now.Warp.Toggle()),
        new("Skills",      HudIcon.Book,      static () => HudWindows.Now.MasterTree.Toggle()),
        new("RYN Helper",  HudIcon.Helper,    static () => HudWindows.Now.Helper.Toggle()),
        new("Guild",       HudIcon.Banner,    static () => HudWindows.Now.Guild.Toggle()),
        new("Quest",       HudIcon.Scroll,    static () => HudWindows.Now.Quests.Toggle()),
        new("Tienda X",    HudIcon.Cart,      static () => HudWindows.Now.CashShop.Toggle()),
        new("Mi tienda",   HudIcon.Scales,    PlayerShops.ToggleMyShop),
        new("VIP J",       HudIcon.Vip,       static () => HudWindows.Now.Vip.Toggle()),
        new("Comandos D",  HudIcon.Command,   static () => HudWindows.Now.Commands.Toggle()),
        new("Eventos H",   HudIcon.Hourglass, static () => HudWindows.Now.Countdown.Toggle()),
        new("Bosses",      HudIcon.Skull,     static () => HudWindows.Now.Bosses.Toggle()),
        new("Pase",        HudIcon.Diamonds,  static () => HudWindows.Now.BattlePass.Toggle()),
        new("Emociones",   HudIcon.Party,     static () => HudWindows.Now.Emotes.Toggle()),
    ];

    /// <summary>
    /// Must stay above systemEntries, which must stay above withoutHelp: static fields are
    /// initialised in the order of the text, and a later one would still be null when used.
    /// </summary>
    static readonly MenuEntry help = new("Ayuda", HudIcon.Book, Guide.OpenPanel);

    static readonly MenuEntry[] systemEntries =
    [
        new("Opciones",          HudIcon.Gear,    static () => HudWindows.Now.Options.Open()),
        new("Elegir servidor",   HudIcon.Servers, AutoReconnect.LogoutToLogin),
        new("Avisos",            HudIcon.Scroll,  News.ShowAgain),
        help,
        new("Cambiar personaje", HudIcon.Helmets, AutoReconnect.ChangeCharacter),
        new("Salir del juego",   HudIcon.Door,    App.Quit),
    ];

    static readonly MenuEntry[] withoutHelp = [.. systemEntries.Where(static entry => entry != help)];

    public static bool IsMenuOpen { get; private set; }

    /// <summary>The two windows that lie above the menu would hide half of it.</summary>
    static void ToggleMenu()
    {
        // Both windows are closed on opening and on closing alike. An entry that opens one of them
        // is not undone by this, since DrawMenu clears IsMenuOpen directly and runs the entry
        // afterwards.
        IsMenuOpen = !IsMenuOpen;
        HudWindows.Now.Countdown.IsOpen = HudWindows.Now.Options.IsOpen = false;
    }

    /// <summary>Above all windows but the options and the events.</summary>
    public static void DrawMenu()
    {
        if (!On || !IsMenuOpen)
            return;
        var screen = new Rect(0, 0, Screen.Width, Screen.Height);
        using (Pane.Begin("phone menu", screen))
        {
            DrawMenuGround(screen);
            var entry = DrawEntries(screen);
            // CloseMenuCross has to come first because it also paints the cross; further right,
            // the short-circuit would skip it whenever an entry was tapped. The test of the whole
            // screen comes last, as it covers everything else.
            if (CloseMenuCross() || entry is not null || Ui.Clicked(screen))
                IsMenuOpen = false;
            entry?.Run();
        }
    }

    static void DrawMenuGround(Rect screen)
    {
        Gui.Fill(screen, new(0.07f, 0.065f, 0.06f, 0.97f));
        // Bands 0, 2 and 4 are lightened, each a sixth of the height: on 900 pixels they start at
        // 0, 300 and 600.
        for (int band = 0; band < 6; band += 2)
            Gui.Fill(new(0, screen.Height * band / 6, screen.Width, screen.Height / 6), Color.White.WithAlpha(0.012f));
        Gui.Fill(screen with { Height = 3 }, darkGold);
        Gui.Fill(screen with { Y = screen.Height - 3, Height = 3 }, darkGold);
    }

    /// <summary>The one that was tapped, or null.</summary>
    static MenuEntry? DrawEntries(Rect screen)
    {
        // At a height of 900, with Dense and TouchSize both 1, icon is 46.8 and size 24.3. A row
        // then takes 18 + 58.3 + 93.6, about 170 pixels, and the lower bounds only matter on small
        // screens.
        float icon = MathF.Max(24 * Dense, 0.052f * screen.Height) * Maths.Clamp(TouchSize, 0.9f, 1.2f), size = MathF.Max(0.027f * screen.Height, 14);
        float row = 0.02f * screen.Height + 2.4f * size + 2 * icon, y = 0.09f * screen.Height;
        MenuEntry? tapped = null;
        // A tap does not end the loop, as the remaining rows still have to be painted; the ??
        // keeps the earlier hit when a later row has none.
        for (int first = 0; first < windowEntries.Length; first += MENU_COLUMNS, y += row)
            tapped = DrawRow(windowEntries.AsSpan(first, Math.Min(MENU_COLUMNS, windowEntries.Length - first)), y, icon, size) ?? tapped;
        Gui.Fill(new(0.22f * screen.Width, y, 0.56f * screen.Width, 2), darkGold);
        return DrawRow(Guide.IsEnabled ? systemEntries : withoutHelp, y + 0.02f * screen.Height, icon, size) ?? tapped;
    }

    static MenuEntry? DrawRow(ReadOnlySpan<MenuEntry> entries, float y, float icon, float size)
    {
        // Each row is centred by its own count. On a width of 1600 an entry takes 200, so seven
        // start at 100 and a single one at 700.
        float width = MathF.Min(0.125f * Screen.Width, 330), x = (Screen.Width - entries.Length * width) / 2;
        MenuEntry? tapped = null;
        foreach (var entry in entries)
        {
            var centre = new GuiPoint(x + width / 2, y + icon);
            HudShapes.Disc(centre, 1.02f * icon, Color.White.WithAlpha(0.04f));
            HudIcons.Draw(entry.Icon, centre, 0.9f * icon);
            // The help label is asked for at each painting, so the text in its entry is not what
            // is shown here.
            FittedText.Draw(new(x + 4, y + 2 * icon + 6, width - 8, 2.4f * size), entry == help ? Guide.TextOf("ui.menu") : entry.Label, size, new(0.92f, 0.92f, 0.92f));
            // The area spans icon and label with a small margin, and is 8 pixels narrower than the
            // column so that neighbours never overlap.
            if (Ui.Clicked(new(x + 4, y - 4, width - 8, 2 * icon + 2.4f * size + 12)))
                tapped = entry;
            x += width;
        }
        return tapped;
    }

    /// <summary>
    /// The radius is at least 24 dense pixels, above MinHit's 23, so the hit area is just the
    /// square round the visible circle.
    /// </summary>
    static bool CloseMenuCross()
    {
        var safe = Ui.SafeArea;
        float radius = MathF.Max(24 * Dense, 0.034f * Screen.Height);
        var button = new RoundButton(new(safe.Right - radius - 18 * U, safe.Y + 14 * U + radius), radius);
        DrawFace(button, false);
        HudIcons.Draw(HudIcon.Cross, button.Centre, 0.6f * radius);
        return Ui.Clicked(button.HitArea);
    }
}
