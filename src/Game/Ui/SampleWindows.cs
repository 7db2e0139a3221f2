using Orvane.Engine;

namespace Orvane;

/// <summary>F8 opens three windows in the world, in both drawing kits, to try on them what all windows can do. One is taller than the screen.</summary>
sealed class SampleWindows : Component
{
    const float SMALLEST = 0.6f, LARGEST = 1.6f;

    /// <summary>A window is designed for a screen that is 720 high; the place is that of its top left corner there.</summary>
    sealed record Sample(string Id, Rect Design, Action<Rect, float> Draw)
    {
        public bool IsOpen { get; set; }
    }

    readonly Sample[] samples;
    readonly List<Sample> backToFront;
    readonly Comparison<Sample> byDepth = (a, b) => WinDrag.Z(a.Id).CompareTo(WinDrag.Z(b.Id));

    int volume = 30;

    public SampleWindows()
    {
        samples =
        [
            new("sample.tall",    new(60, 0, 230, 867),    DrawTall),
            new("sample.classic", new(330, 150, 250, 320), DrawClassic),
            new("sample.flat",    new(530, 230, 300, 230), DrawFlat),
        ];
        backToFront = [.. samples];
    }

    protected override void OnCreate() => GuiDepth = -10; // in front of the HUD

    protected override void OnUpdate()
    {
        if (!Input.WasPressed(Key.F8))
            return;
        bool open = !Array.Exists(samples, sample => sample.IsOpen);
        foreach (var sample in samples)
            sample.IsOpen = open;
    }

    protected override void OnGui()
    {
        backToFront.Sort(byDepth);
        foreach (var sample in backToFront)
        {
            if (sample.IsOpen)
                DrawWindow(sample);
        }
        WinDrag.Unmask();
    }

    /// <summary>The order matters: whoever comes first may take the press.</summary>
    static void DrawWindow(Sample sample)
    {
        float screen = MathF.Max(1, Screen.Height / 720f), k = screen * WinDrag.Scale(sample.Id, SMALLEST, LARGEST);
        var design = sample.Design;
        var window = WinDrag.Apply(sample.Id, new(design.X * screen, design.Y * screen, design.Width * k, design.Height * k), Screen.Width, Screen.Height);
        WinDrag.VScroll(sample.Id, window, Screen.Width, Screen.Height, 20 * k);
        WinDrag.ScaleGrip(sample.Id, window, Screen.Width, Screen.Height, SMALLEST, LARGEST);

        sample.Draw(window, k);
        if (WinDrag.CloseX(new(window.Right - 30 * k, window.Y + 10 * k, 18 * k, 18 * k)))
            sample.IsOpen = false;
        WinDrag.Handle(sample.Id, window with { Height = 40 * k });
        WinDrag.Body(sample.Id, window);
        if (Gui.Event.Kind is GuiEventKind.Press or GuiEventKind.Release && window.Contains(Gui.Event.Position))
            Gui.Event.Use();
        WinDrag.DrawGrip(sample.Id);
    }

    void DrawClassic(Rect window, float k)
    {
        PcFrame.Stone(window, top04: true);
        PcFrame.Title(window with { Y = window.Y + 8 * k, Height = 24 * k }, "Ventana clásica", 13 * k);
        PcFrame.Table(new(window.X + 24 * k, window.Y + 70 * k, window.Width - 48 * k, 74 * k), 0.6f, 14 * k);
        PcFrame.Label(new(window.X + 34 * k, window.Y + 74 * k, window.Width - 68 * k, 66 * k), "Se mueve por cualquier parte y cambia de tamaño por la esquina.",
            PcFrame.Text(12 * k, Color.White, TextAlign.MiddleCentre, false));

        var button = new Rect(window.X + 45 * k, window.Y + 166 * k, window.Width - 90 * k, 32 * k);
        if (PcFrame.Button(button, PcFrame.Btn.Empty, "Cambiar de personaje", 12 * k))
            AutoReconnect.ChangeCharacter();
        if (PcFrame.Button(button.Moved(0, 42 * k), PcFrame.Btn.Empty, "Volver al login", 12 * k))
            AutoReconnect.LogoutToLogin();
    }

    void DrawFlat(Rect window, float k)
    {
        Ui2.Box(window, Ui2.Panel, Ui2.Gold, k);
        Ui2.Fill(window with { Height = 40 * k }, Ui2.Head);
        Ui2.Txt(new(window.X + 14 * k, window.Y, window.Width, 40 * k), "Ventana plana", 15 * k, Ui2.GoldT, TextAlign.MiddleLeft, bold: true);
        Ui2.Rango(new(window.X + 14 * k, window.Y + 56 * k, 60 * k, 44 * k), "7", k);
        Ui2.Txt(new(window.X + 90 * k, window.Y + 56 * k, window.Width - 104 * k, 44 * k), $"Valor: {volume}", 14 * k, Ui2.White, TextAlign.MiddleLeft);
        volume = Ui2.Slider(new(window.X + 14 * k, window.Y + 120 * k, window.Width - 28 * k, 18 * k), volume, 100, 14 * k, k);
        if (Ui2.Btn(new(window.X + 14 * k, window.Y + 166 * k, 120 * k, 34 * k), "A cero", 14 * k, Ui2.GreenBg, Ui2.Green, Ui2.White))
            volume = 0;
    }

    static void DrawTall(Rect window, float k)
    {
        PcFrame.MsgBox(window, (int)((window.Height / k - PcFrame.MsgTop - PcFrame.MsgBot) / PcFrame.MsgMid));
        PcFrame.Title(window with { Y = window.Y + 10 * k, Height = 24 * k }, "Más alta que la pantalla", 12 * k);
        for (int row = 1; row <= 24; row++)
            PcFrame.Label(new(window.X + 30 * k, window.Y + (40 + 31 * row) * k, window.Width - 60 * k, 20 * k), "Fila " + row, PcFrame.Text(12 * k, Color.White, TextAlign.MiddleLeft, false));
    }
}
