using System.Numerics;
using Orvane.Engine;

namespace Orvane.Demo;

/// <summary>The bar that opens and closes the windows over the plaza, and the page of samples.</summary>
sealed class WindowBar : Component
{
    static readonly string[] titles = ["Bolsa", "Cofre", "Joyas", "Pociones", "Monedas", "Estrellas", "Libros", "Mercado", "Taller", "Regalos"];

    readonly SampleWindow[] windows = new SampleWindow[titles.Length];

    public SamplePage? Page { get; set; }

    protected override void OnSetUp()
    {
        var items = Enumerable.Range(0, 40).Select(PaintedPictures.Item).ToArray();
        var panel = PaintedPictures.Panel(new(0.15f, 0.12f, 0.17f, 0.86f), new(0.80f, 0.65f, 0.42f, 0.9f));
        for (int i = 0; i < windows.Length; i++)
        {
            var window = windows[i] = new SceneObject(titles[i], Owner).Add<SampleWindow>();
            window.Panel = panel;
            window.Items = [.. Enumerable.Range(i * 7, items.Length).Select(n => items[n % items.Length])];
            // Five at each side, so that the plaza stays in view. A phone has room for one at a time.
            window.Corner = Device.IsPhone ? new(60 + i * 14, 10 + i * 8) : new(i < 5 ? 8 : Screen.Width - SampleWindow.WIDTH - 8, 6 + i % 5 * (SampleWindow.HEIGHT + 3));
            window.Enabled = !Device.IsPhone;
        }
    }

    protected override void OnGui()
    {
        string help = Device.IsPhone ? "Arrastra para mirar, separa dos dedos para acercarte" : "Arrastra para mirar, camina con W A S D o las flechas";
        Gui.Box(new(Screen.Width / 2 - 190, 8, 380, 24), help);

        const float width = 38, height = 34;
        var place = new Rect((Screen.Width - width * windows.Length) / 2 - 50, Screen.Height - height - 8, width, height);
        foreach (var window in windows)
        {
            Gui.Color = window.Enabled ? Color.White : Color.White.WithAlpha(0.55f);
            if (Gui.Button(place, ""))
                window.Show(!window.Enabled);
            Gui.Picture(place.Inset(6), window.Items[0], PictureFit.KeepAspect);
            place.X += width;
        }
        Gui.Color = Color.White;
        if (Gui.Button(new(place.X + 6, place.Y, 94, height), "Muestras"))
            Page?.Enabled = true;
    }
}

/// <summary>A window with things in it. Drag it by its title, close it with the cross.</summary>
sealed class SampleWindow : Component
{
    public const float WIDTH = 196, HEIGHT = 138;

    const float TITLE = 21, CELL_WIDTH = 23, CELL_HEIGHT = 19;
    const int COLUMNS = 8;

    static readonly string[] counts = ["12", "7", "99", "3", "1", "45", "8", "25"];

    static int lowestDepth;

    public Texture? Panel { get; set; }
    public Texture[] Items { get; set; } = [];
    public GuiPoint Corner { get; set; }

    /// <summary>Opens it in front of the others, or closes it.</summary>
    public void Show(bool open)
    {
        Enabled = open;
        GuiDepth = --lowestDepth;
    }

    protected override void OnGui()
    {
        // Its title stays within reach, also when the screen gets smaller.
        Corner = new(Maths.Clamp(Corner.X, 40 - WIDTH, Screen.Width - 40), Maths.Clamp(Corner.Y, 0, Screen.Height - TITLE));
        var area = new Rect(Corner.X, Corner.Y, WIDTH, HEIGHT);
        Gui.BeginScope(Owner.Name);
        Gui.NinePart(area, Panel, new(8));
        Gui.BeginGroup(area);
        Gui.Label(new(8, 0, WIDTH - 30, TITLE), Owner.Name, Gui.Skin.Label with { Bold = true, Align = TextAlign.MiddleLeft, TextColor = new(1, 0.87f, 0.6f) });
        if (Gui.Button(new(WIDTH - 22, 2, 18, 18), "×"))
            Enabled = false;
        DrawItems();
        DrawFacts();
        Gui.EndGroup();
        Drag(area with { Height = TITLE });
        KeepPress(area);
        Gui.EndScope();
    }

    void DrawItems()
    {
        for (int i = 0; i < Items.Length; i++)
            Gui.Picture(new(7 + i % COLUMNS * CELL_WIDTH, TITLE + i / COLUMNS * CELL_HEIGHT, 18, 18), Items[i]);

        var small = Gui.Skin.Label with { Size = 10, Bold = true, Align = TextAlign.BottomRight };
        for (int i = 0; i < counts.Length; i++)
            Gui.Label(new(7 + i * CELL_WIDTH, TITLE, 19, 19), counts[i], small);
    }

    /// <summary>Texts that change with every frame are written into a buffer, so that nothing is allocated.</summary>
    void DrawFacts()
    {
        Span<char> text = stackalloc char[32];
        var style = Gui.Skin.Label with { Size = 11, TextColor = new(0.8f, 0.85f, 0.9f) };
        text.TryWrite(Cultures.Player, $"{Clock.Game:N2} s", out int length);
        Gui.Label(new(8, HEIGHT - 19, 90, 16), text[..length], style);
        text.TryWrite(Cultures.Player, $"imagen {Clock.Frame:N0}", out length);
        Gui.Label(new(96, HEIGHT - 19, 92, 16), text[..length], style with { Align = TextAlign.TopRight });
    }

    /// <summary>Holds the pointer from the press to the release.</summary>
    void Drag(Rect handle)
    {
        int id = Gui.ControlId();
        var now = Gui.Event;
        switch (Gui.KindFor(id))
        {
            case GuiEventKind.Press when handle.Contains(now.Position):
                Gui.HotControl = id;
                break;
            case GuiEventKind.Drag when Gui.HotControl == id:
                Corner += now.Movement;
                now.Use();
                break;
        }
    }

    /// <summary>A press brings the window to the front. What lies behind it gets neither presses nor the wheel.</summary>
    void KeepPress(Rect area)
    {
        if (Gui.Event.Kind is not (GuiEventKind.Press or GuiEventKind.Wheel) || !area.Contains(Gui.Event.Position))
            return;
        if (Gui.Event.Kind == GuiEventKind.Press)
            GuiDepth = --lowestDepth;
        Gui.Event.Use();
    }
}
