/*
 * Draws the same options in the plain look, with ordinary GUI controls in a window of 420 by 630
 * units. DrawPlain and DrawPlainScale change the draft and leave storing it to Draw, while
 * DrawPlainGraphics applies its choices to the settings directly. Slider and Toggle return the
 * value as it stands after this pass; Choice returns the clicked index, or null when nothing was
 * clicked.
 */
using Orvane.Engine;

namespace Orvane;

partial class OptionsWindow
{
    /// <summary>
    /// LEFT + WIDTH is 404, which leaves the same margin of 16 at the right of a window of 420.
    /// </summary>
    const float LEFT = 16, WIDTH = 388, ROW = 30, TOP = 38;

    /// <summary>
    /// The first tints what the player picked, the second a remaster level that is in effect
    /// without being picked.
    /// </summary>
    static readonly Color chosen = new(1, 0.85f, 0.4f), inEffect = new(0.6f, 0.8f, 1);
    static readonly GuiStyle
        labelStyle = Ui.Text(13, Color.White, TextAlign.MiddleLeft),
        noteStyle = Ui.Text(11, new(0.8f, 0.8f, 0.8f), wrap: true);

    void DrawPlain(ref Draft draft)
    {
        // Three layers darken what lies behind.
        for (int i = 0; i < 3; i++)
            Gui.Box(Area);
        Gui.Label(new(0, 8, Area.Width, 24), "Opciones", Ui.Text(16, new(1, 0.85f, 0.45f), TextAlign.MiddleCentre, bold: true));

        // Without a click Choice gives null and the quality stays.
        draft.Quality = Choice(TOP, "Gráficos", GameSettings.QualityNames, 120, 92, 86, draft.Quality) ?? draft.Quality;
        Gui.Label(new(LEFT, TOP + 30, WIDTH, 34), qualityNotes[draft.Quality], noteStyle);
        DrawPlainScale(TOP + 66, ref draft);

        draft.Music = Slider(TOP + 100, "Música", draft.Music, 0, 1);
        draft.Effects = Slider(TOP + 130, "Efectos", draft.Effects, 0, 1);
        draft.Touch = Slider(TOP + 160, "Botones táctiles", draft.Touch, 0.7f, 1.6f);

        draft.Names = Toggle(LEFT, TOP + 194, draft.Names, " Nombres de jugadores");
        draft.ItemNames = Toggle(LEFT + 194, TOP + 194, draft.ItemNames, " Nombres de ítems");
        draft.MusicLoop = Toggle(LEFT, TOP + 224, draft.MusicLoop, " Música en bucle");
        draft.Sound3D = Toggle(LEFT + 194, TOP + 224, draft.Sound3D, " Sonido por distancia");
        Gui.Label(new(LEFT, TOP + 254, WIDTH, 34), LOOP_NOTE, noteStyle);

        DrawPlainGraphics();
        Gui.Label(new(LEFT, TOP + 470, WIDTH, ROW), $"Servidor: {ServerListClient.SelectedName}", labelStyle);
        if (Gui.Button(new(140, 590, 140, 30), "Cerrar", Gui.Skin.Button with { Size = 13 }))
            Close();
    }

    static void DrawPlainScale(float y, ref Draft draft)
    {
        // Ticking sets 0. Unticking takes over the scale in effect, and the test below then shows
        // the slider in the same pass.
        draft.SetAutomaticScale(Toggle(LEFT, y, draft.IsAutomaticScale, " Resolución automática"));
        if (draft.IsAutomaticScale)
        {
            Gui.Label(new(LEFT + 210, y + 6, 178, ROW), $"{Percent(GameSettings.RenderScale)} % (solo teléfono)", noteStyle);
            return;
        }
        draft.RenderScale = Gui.Slider(new(LEFT + 210, y + 10, 118, 20), draft.RenderScale, 0.5f, 1);
        Gui.Label(new(LEFT + 334, y, 60, ROW), $"{Percent(draft.RenderScale)} %", labelStyle);
    }

    void DrawPlainGraphics()
    {
        string graphics = EnhancedGraphics.IsHere ? " Gráficos mejorados (activo en este mapa)" : " Gráficos mejorados";
        // Like the rows below, this bypasses the draft; Choose is called on each pass with the
        // toggle's state.
        EnhancedGraphics.Choose(Gui.Toggle(new(LEFT, TOP + 290, WIDTH, 26), EnhancedGraphics.IsOn, graphics));

        var (level, isChosen) = MarkedRemaster;
        // With no level chosen or in effect, level is -1 and no button is tinted.
        if (Choice(TOP + 320, GraphicsLevel.Here > 0 ? "Remaster (activo)" : "Remaster", GraphicsLevel.Names, 140, 82, 76, level, isChosen ? chosen : inEffect) is { } remaster)
            ChooseRemaster(remaster);
        if (Choice(TOP + 350, "Interfaz", hudNames, 120, 92, 86, GameSettings.HudMobile ? 1 : 0) is { } hud)
            ChooseHud(hud == 1);
        if (Choice(TOP + 380, DayAndNight.IsOn ? "Día/noche (activo)" : "Día/noche", dayNames, 140, 112, 106, GameSettings.AlwaysDay ? 1 : 0) is { } day)
            GameSettings.SetAlwaysDay(day == 1);
        if (Choice(TOP + 410, "Bordes suaves (MSAA)", GameSettings.MsaaNames, 150, 82, 76, GameSettings.MsaaIndex) is { } samples)
            GameSettings.SetMsaa(samples);
        // The fallback matters only while 60 is chosen; the tint stays on 60 and the name alone
        // tells of the 30.
        bool fellBack = GameSettings.Fps60 && GameSettings.Fps60Fallback;
        if (Choice(TOP + 440, fellBack ? "FPS (bajó a 30)" : "FPS", frameRates, 150, 82, 76, GameSettings.Fps60 ? 1 : 0) is { } rate)
            GameSettings.SetFps60(rate == 1);
    }

    /// <summary>A row of buttons behind a name; gives the one that was clicked.</summary>
    static int? Choice(float y, string name, string[] names, float x, float step, float width, int marked, Color? mark = null)
    {
        int? clicked = null;
        var style = Gui.Skin.Button with { Size = 13 };
        Gui.Label(new(LEFT, y, x + 20, 26), name, labelStyle);
        for (int i = 0; i < names.Length; i++)
        {
            // The tint is global GUI state: without putting it back, later buttons and controls
            // would take it too.
            var before = Gui.BackgroundColor;
            if (i == marked)
                Gui.BackgroundColor = mark ?? chosen;
            if (Gui.Button(new(LEFT + x + step * i, y, width, 26), names[i], style))
                clicked = i;
            Gui.BackgroundColor = before;
        }
        return clicked;
    }

    static float Slider(float y, string name, float value, float min, float max)
    {
        Gui.Label(new(LEFT, y, 130, ROW), name, labelStyle);
        // The percentage below uses the new value, so it keeps up with the drag.
        float now = Gui.Slider(new(LEFT + 130, y + 10, WIDTH - 200, 20), value, min, max);
        Gui.Label(new(LEFT + WIDTH - 60, y, 70, ROW), $"{Percent(now)} %", labelStyle);
        return now;
    }

    /// <summary>
    /// Two of these fill a row: 194 + 194 = WIDTH.
    /// </summary>
    static bool Toggle(float x, float y, bool on, string text) => Gui.Toggle(new(x, y, 194, 26), on, text);
}
