using Orvane.Engine;

namespace Orvane;

/// <summary>F8 opens three windows in the world, in both looks, to try on them what all windows can do. One is taller than the screen.</summary>
sealed class SampleWindows : Component
{
    readonly GameWindow[] samples = [new TallSample(), new ClassicSample(), new FlatSample()];
    readonly WindowStack stack;

    public SampleWindows() => stack = new([.. samples.Select(sample => (GameWindow[])[sample])]);

    protected override void OnCreate() => GuiDepth = -10; // in front of the HUD

    protected override void OnUpdate()
    {
        if (!Input.WasPressed(Key.F8))
            return;
        bool open = !Array.Exists(samples, sample => sample.IsOpen);
        foreach (var sample in samples)
            sample.IsOpen = open;
    }

    protected override void OnGui() => stack.Run();

    /// <summary>They are designed for a screen that is 720 high.</summary>
    static WindowPlace At(float x, float y, float width, float height, float zoom)
    {
        float scale = MathF.Max(1, Screen.Height / 720f);
        return new(x * scale, y * scale, width, height, scale * zoom);
    }

    sealed class ClassicSample() : GameWindow("sample.classic")
    {
        protected override WindowPlace UsualPlace(float zoom) => At(330, 150, 250, 320, zoom);

        protected override void Draw()
        {
            Classic.Stone(Area, withTitlePlate: true);
            Classic.Title(new(0, 8, Area.Width, 24), "Ventana clásica", 13);
            Classic.Table(new(24, 70, Area.Width - 48, 74), 0.6f);
            Classic.Label(new(34, 74, Area.Width - 68, 66), "Se mueve por cualquier parte y cambia de tamaño por la esquina.",
                Classic.Style(12, Color.White, TextAlign.MiddleCentre));
            if (Classic.Button(new(45, 166, 160, 32), Classic.Sprite.Empty, "Cambiar de personaje", 12))
                Ask("¿Volver a la selección de personajes?", () => AutoReconnect.ChangeCharacter());
            if (Classic.Button(new(45, 208, 160, 32), Classic.Sprite.Empty, "Volver al login", 12))
                AutoReconnect.LogoutToLogin();
        }
    }

    sealed class FlatSample() : GameWindow("sample.flat")
    {
        int volume = 30;

        protected override WindowPlace UsualPlace(float zoom) => At(530, 230, 300, 230, zoom);

        protected override void Draw()
        {
            Flat.Window(Area, "Ventana plana");
            Flat.RankBadge(new(14, 56, 60, 44), "7");
            Flat.Text(new(90, 56, Area.Width - 104, 44), $"Valor: {volume}", 14, Flat.White, TextAlign.MiddleLeft);
            volume = Flat.Slider(new(14, 120, Area.Width - 28, 18), volume, 100, 14);
            if (Flat.Button(new(14, 166, 120, 34), "A cero", 14, Flat.GreenBg, Flat.Green, Flat.White))
                volume = 0;
        }
    }

    sealed class TallSample() : GameWindow("sample.tall")
    {
        protected override WindowPlace UsualPlace(float zoom) => At(60, 0, 230, 867, zoom);

        protected override void Draw()
        {
            Classic.MsgBox(Area, (int)((Area.Height - Classic.MsgTop - Classic.MsgBot) / Classic.MsgMid));
            Classic.Title(new(0, 10, Area.Width, 24), "Más alta que la pantalla", 12);
            var style = Classic.Style(12, Color.White, TextAlign.MiddleLeft);
            for (int row = 1; row <= 24; row++)
                Classic.Label(new(30, 40 + 31 * row, Area.Width - 60, 20), $"Fila {row}", style);
        }
    }
}
