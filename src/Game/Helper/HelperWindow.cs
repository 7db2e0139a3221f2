using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// How the helper hunts: four pages, and panels beside them for what has no room there. What is changed counts at once; the server
/// learns of it when the player saves.
/// </summary>
sealed partial class HelperWindow() : GameWindow(new("helper", 0.6f, 1.6f, "helper.scale", usualZoom: 0.85f, grain: 0.05f))
{
    const float WIDTH = 190, HEIGHT = 429, HEAD = 72, FOOT = 43, EDGE = 10;

    enum Page { Hunt, Loot, Other, Offline }

    static readonly Color plate = new(0.07f, 0.2f, 0.36f, 0.85f), sky = new(0, 0.71f, 1), orange = new(1, 0.71f, 0), faint = new(0.7f, 0.7f, 0.7f);

    Page page;

    static string L(string spanish, string english) => RynHelper.L(spanish, english);

    protected override Rect CloseCross => new(158, 5, 19, 19);
    protected override Rect ZoomButtons => new(96, 27, 34, 16);

    /// <summary>At the right edge, above the bar. What does not fit there is scrolled.</summary>
    protected override WindowPlace UsualPlace(float zoom)
    {
        var safe = Ui.SafeArea;
        float room = safe.Height - ClassicBar.BarHeight - 10;
        float scale = MathF.Min(zoom * MathF.Min(room, 0.9f * Screen.Height) / HEIGHT, 0.36f * Screen.Width / WIDTH * MathF.Max(1, zoom / 0.85f));
        return new(safe.Right - WIDTH * scale - 6, safe.Y + 4, WIDTH, MathF.Min(HEIGHT, room / scale), scale);
    }

    public override void Close()
    {
        LeaveEntry();
        CloseBeside();
        base.Close();
    }

    /// <summary>The guide turns the pages.</summary>
    public void ShowPage(int number) => Show((Page)number);

    /// <summary>A part of the open page in pixels.</summary>
    public Rect PageToScreen(Rect part) => ToScreen(part.Moved(0, -scroller.Place));

    /// <summary>Opens one of the pages, as a tap on its tab does.</summary>
    void Show(Page next)
    {
        LeaveEntry();
        CloseBeside();
        page = next;
    }

    protected override void Draw()
    {
        FollowKeyboard();
        Classic.Stone(Area, withTitlePlate: false);
        DrawHead();
        DrawPage();
        DrawFoot();
        DrawClock(new(WIDTH - 66, Area.Height - 13, 64, 12));
        DrawPicker();
        DrawPanel();
    }

    void DrawHead()
    {
        Gui.Label(new(0, 8, WIDTH, 14), L("RYN Helper Oficial", "Official RYN Helper"), Text(9, Color.White, TextAlign.TopCentre, bold: true));
        if (PlateButton(new(10, 27, 30, 16), RynHelper.IsSpanish ? "ES" : "EN", Color.White, sky))
            RynHelper.IsSpanish = !RynHelper.IsSpanish;
        Tab(Page.Hunt, L("Caza", "Hunt"));
        Tab(Page.Loot, L("Botin", "Loot"));
        Tab(Page.Other, L("Otros", "Other"));
        Tab(Page.Offline, "Offline");
    }

    void Tab(Page of, string name)
    {
        // The picture is wider than the tab.
        const float SEEN = 41 / 56f;
        float x = 10 + 43 * (int)of;
        if (Ui.Clicked(new(x, 44, 41, 28)))
            Show(of);
        if (!Gui.Event.IsRepaint)
            return;
        if (Classic.Texture("newui_guild_tab04.tga") is { } picture)
            Gui.PicturePart(new(x, 48, 41, 22), picture, new(0, page == of ? 0 : 0.5f, SEEN, 0.5f));
        Write(new(x + 2, 48, 37, 22), name, page == of ? Color.White : faint, TextAlign.MiddleCentre);
    }

    void DrawPage()
    {
        bool isInput = Gui.Event.RawKind is not (GuiEventKind.Layout or GuiEventKind.Repaint);
        scroller.Begin(new(EDGE, HEAD, WIDTH - 2 * EDGE, Area.Height - HEAD - FOOT), HEIGHT - HEAD - FOOT);

        // The pages are laid out in the units of the whole window.
        var inView = Gui.Matrix;
        var inWindow = Matrix4x4.CreateTranslation(-EDGE, -HEAD, 0) * inView;
        Gui.Matrix = inWindow;
        // A text field is painted over the page, but gets the pointer before it scrolls.
        if (isInput)
            RunEntry();
        Gui.Matrix = inView;
        scroller.Drag();
        Gui.Matrix = inWindow;
        switch (page)
        {
            case Page.Hunt: DrawHunt(RynHelper.Cfg); break;
            case Page.Loot: DrawLoot(RynHelper.Cfg); break;
            case Page.Other: DrawOther(RynHelper.Cfg); break;
            default: DrawOffline(); break;
        }
        if (!isInput)
            RunEntry();
        scroller.End();
    }

    void DrawFoot()
    {
        float y = Area.Height - 41;
        if (Classic.Button(new(20, y, 36, 29), Classic.Sprite.Exit))
            Close();
        if (ShopLook.Button(new(65, y, 52, 26), L("Reiniciar", "Reset")))
        {
            DropEntry();
            RynHelper.UseDefaults();
            Status.Show(L("Configuracion reiniciada (sin guardar).", "Settings reset (not saved)."));
        }
        if (ShopLook.Button(new(120, y, 52, 26), L("Guardar", "Save")))
        {
            LeaveEntry();
            RynHelper.Save();
        }
    }

    /// <summary>How long the present hunt has taken.</summary>
    static void DrawClock(Rect area)
    {
        Gui.Fill(area, new(0, 0, 0, 0.85f));
        Gui.Fill(area with { Height = Ui.Pixels(1) }, new(0.7f, 0.55f, 0.1f));
        Gui.Label(area, $"{Numbers.Clock(RynHelper.RunningSeconds)}", Text(9, new(1, 0.85f, 0.3f), TextAlign.MiddleCentre, bold: true));
    }
}
