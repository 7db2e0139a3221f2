using Orvane.Engine;

namespace Orvane;

/// <summary>The player's options, in both looks. What is changed counts at once.</summary>
sealed partial class OptionsWindow() : GameWindow(new("options", 0.6f, 1))
{
    const string LOOP_NOTE = "Música en bucle apagada = como el PC: cada tema suena una vez al entrar al mapa.";

    static readonly string[] qualityNotes =
    [
        "Sin sombras, menos distancia, 45 % de partículas, 4 luces, sin nubes.",
        "Sombras simples, distancia media, 75 % de partículas, 8 luces.",
        "Sombras, distancia completa, todas las partículas y 16 luces (como el PC).",
    ];

    static readonly string[] hudNames = ["PC", "Móvil"], dayNames = ["Auto", "Siempre día"], frameRates = ["30", "60"];

    /// <summary>The options that are stored together. A render scale of 0 is automatic.</summary>
    record struct Draft(int Quality, float Music, float Effects, float Touch, bool Names, bool ItemNames, bool MusicLoop, bool Sound3D, float RenderScale)
    {
        public static Draft Now => new(GameSettings.Quality, GameSettings.MusicVolume, GameSettings.SfxVolume, GameSettings.TouchScale,
            GameSettings.ShowNames, GameSettings.ShowItemNames, GameSettings.MusicLoop, GameSettings.Sound3D, GameSettings.RenderScaleOverride);

        public readonly bool IsAutomaticScale => RenderScale <= 0;

        /// <summary>By hand it begins with the scale in effect, so that the picture stays until the slider moves.</summary>
        public void SetAutomaticScale(bool on)
        {
            if (on != IsAutomaticScale)
                RenderScale = on ? 0 : GameSettings.RenderScale;
        }

        public readonly void Store()
        {
            if (this == Now)
                return;
            GameSettings.Set(Quality, Music, Effects, Touch, Names, ItemNames, MusicLoop, Sound3D, RenderScale);
        }
    }

    protected override bool CanMove => Classic.IsOn;
    protected override bool CanZoom => Classic.IsOn;
    protected override Rect CloseCross => default; // each look has its own
    protected override Rect ZoomButtons => Classic.IsOn ? new(8, 8, 36, 16) : default;

    protected override WindowPlace UsualPlace(float zoom)
    {
        float unit = MathF.Max(1, Screen.Height / 720f);
        if (!Classic.IsOn)
            return WindowPlace.Centred(420, 630, unit) with { Y = MathF.Max(10, (Screen.Height - 630 * unit) / 2) };
        float scale = MathF.Min(unit * 420 / 190, (Screen.Height - 16 * unit) / 508) * zoom;
        return WindowPlace.Centred(190, 508, scale) with { Y = MathF.Max(8 * unit, (Screen.Height - 508 * scale) / 2) };
    }

    protected override void Draw()
    {
        var draft = Draft.Now;
        if (Classic.IsOn)
            DrawClassic(ref draft);
        else
            DrawPlain(ref draft);
        draft.Store();
    }

    /// <summary>The phone's HUD comes at once; who leaves it is asked first.</summary>
    void ChooseHud(bool mobile)
    {
        if (mobile)
            GameSettings.SetHudMobile(true);
        else if (GameSettings.HudMobile)
            Ask("¿Cambiar a interfaz PC? Se ocultará el HUD móvil (retrato, botones y menú). Puedes volver en Opciones > Interfaz > Móvil.",
                () => GameSettings.SetHudMobile(false));
    }

    /// <summary>A click on the chosen level leaves the choice to the game again.</summary>
    static void ChooseRemaster(int level) => GraphicsLevel.Choose(level == GraphicsLevel.Chosen ? -1 : level);

    /// <summary>The level to mark, and whether the player chose it; -1 for none.</summary>
    static (int Level, bool IsChosen) MarkedRemaster =>
        GraphicsLevel.Chosen >= 0 ? (GraphicsLevel.Chosen, true) : (GraphicsLevel.Here > 0 ? GraphicsLevel.Here : -1, false);

    static int Percent(float part) => Maths.Round(part * 100);
}
