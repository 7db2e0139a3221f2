/*
 * Draws the options in the classic look, on a panel of 190 by 508 units with rows at fixed
 * heights. DrawClassic hands each control the current value and puts what it gives back into the
 * draft, which Draw stores afterwards. The rows of DrawClassicGraphics don't go through the draft
 * but act on the settings directly. The small helpers at the end join a row's point, name and
 * control; the notes, the button names and the colour inEffect are shared with the plain look.
 */
using Orvane.Engine;

namespace Orvane;

partial class OptionsWindow
{
    static readonly Color markColor = new(1, 0.85f, 0.3f);
    static readonly GuiStyle
        rowStyle = Classic.Style(6.6f, Color.White, TextAlign.MiddleLeft),
        smallStyle = Classic.Style(5.4f, new(0.8f, 0.8f, 0.8f)),
        valueStyle = Classic.Style(5.4f, new(1, 0.85f, 0.45f), TextAlign.MiddleRight);

    void DrawClassic(ref Draft draft)
    {
        DrawPanel();
        Name(44, "Gráficos");
        // Buttons gives null unless one was clicked, and then the old quality stays. The note
        // below is chosen by the new value, so each quality name needs an entry in qualityNotes.
        draft.Quality = Buttons(61, GameSettings.QualityNames, 22, 50, 46, draft.Quality, height: 17) ?? draft.Quality;
        Note(new(22, 80, 148, 22), qualityNotes[draft.Quality]);

        Line(104);
        // Called on each pass, but the scale changes only when the tick does; the branch below
        // then already follows the new state.
        draft.SetAutomaticScale(Check(108, "Resolución automática", draft.IsAutomaticScale));
        if (draft.IsAutomaticScale)
            Classic.Label(new(33, 126, 137, 16), $"{Percent(GameSettings.RenderScale)} % (solo teléfono)", smallStyle);
        else
            draft.RenderScale = Volume(126, "Resolución", draft.RenderScale, 0.5f, 1);

        Line(146);
        draft.Music = Volume(150, "Música", draft.Music, 0, 1);
        draft.Effects = Volume(168, "Efectos", draft.Effects, 0, 1);
        draft.Touch = Volume(186, "Botones", draft.Touch, 0.7f, 1.6f);

        Line(206);
        draft.Names = Check(210, "Nombres de jugadores", draft.Names);
        draft.ItemNames = Check(228, "Nombres de ítems", draft.ItemNames);
        draft.MusicLoop = Check(246, "Música en bucle", draft.MusicLoop);
        draft.Sound3D = Check(264, "Sonido por distancia", draft.Sound3D);
        Note(new(22, 283, 148, 20), LOOP_NOTE);

        Line(305);
        Classic.Label(new(22, 309, 148, 16), $"Servidor: {ServerListClient.SelectedName}", rowStyle);
        DrawClassicGraphics();
        // The single | evaluates both sides, so the lower button is drawn and handled even when
        // the cross was clicked.
        if (Classic.Close(new(146, 4, 36, 29)) | Classic.Button(new(68, 468, 54, 30), Classic.Sprite.Close, expand: true))
            Close();
    }

    void DrawClassicGraphics()
    {
        // Choose gets the state of the tick on each pass, not only after a click.
        EnhancedGraphics.Choose(Check(327, EnhancedGraphics.IsHere ? "Gráficos mejorados (activo)" : "Gráficos mejorados", EnhancedGraphics.IsOn));

        ShortName(345, GraphicsLevel.Here > 0 ? "Remaster*" : "Remaster");
        // A level of -1 matches no button, so nothing is marked. Gold marks the player's own
        // choice, blue a level that is merely in effect.
        var (level, isChosen) = MarkedRemaster;
        if (Buttons(345, GraphicsLevel.Names, 76, 32, 30, level, isChosen ? markColor : inEffect) is { } remaster)
            ChooseRemaster(remaster);

        ShortName(363, "Interfaz");
        if (Buttons(363, hudNames, 76, 40, 38, GameSettings.HudMobile ? 1 : 0) is { } hud)
            ChooseHud(hud == 1);

        ShortName(381, DayAndNight.IsOn ? "Día/noche*" : "Día/noche");
        if (Buttons(381, dayNames, 76, 44, 42, GameSettings.AlwaysDay ? 1 : 0) is { } day)
            GameSettings.SetAlwaysDay(day == 1);

        ShortName(399, "Restablecer");
        if (Classic.Button(new(76, 399, 44, 16), Classic.Sprite.EmptySmall, "Cámara", 5.4f))
            CameraController.ResetView();
        if (Classic.Button(new(122, 399, 44, 16), Classic.Sprite.EmptySmall, "Chat", 5.4f))
        {
            Chat.ResetWindow();
            Status.Show("Chat: tamaño y posición restablecidos.");
        }

        ShortName(417, "Bordes suaves");
        if (Buttons(417, GameSettings.MsaaNames, 76, 32, 30, GameSettings.MsaaIndex) is { } samples)
            GameSettings.SetMsaa(samples);

        // The mark stays on 60 when the game has fallen back; only the name tells of the 30.
        ShortName(435, GameSettings.Fps60 && GameSettings.Fps60Fallback ? "FPS (30)" : "FPS");
        if (Buttons(435, frameRates, 76, 32, 30, GameSettings.Fps60 ? 1 : 0) is { } rate)
            GameSettings.SetFps60(rate == 1);
    }

    void DrawPanel()
    {
        Classic.Picture(Area, "newui_msgbox_back.jpg");
        Classic.Picture(new(0, 0, 190, 64), "newui_option_top.tga");
        // The sides are tiled in strips of 10; from 64 to 463 that makes 40, the last one at 454
        // only 9 high.
        for (float y = 64; y < 463; y += 10)
        {
            float height = MathF.Min(10, 463 - y);
            Classic.Picture(new(0, y, 21, height), "newui_option_back06(L).tga");
            Classic.Picture(new(169, y, 21, height), "newui_option_back06(R).tga");
        }
        Classic.Picture(new(0, 463, 190, 45), "newui_item_back03.tga");
        Classic.Title(new(0, 8, 190, 16), "Opciones", 9);
    }

    /// <summary>Where the screen is so dense that nobody could read it, it stands beside the window.</summary>
    static void Note(Rect area, string text)
    {
        const float least = 9, edge = 4;
        float size = Ui.Dp(least);
        // The text stays in the window unless a phone needs a larger size than that of smallStyle
        // to reach 9 Dp.
        if (!Device.IsPhone || size <= smallStyle.Size)
        {
            Classic.Label(area, text, smallStyle);
            return;
        }
        var style = smallStyle with { Size = size };
        // The window is 190 wide, so 194 puts the plate just right of it. Its height comes from
        // the text wrapped to the width less both edges.
        var plate = new Rect(194, area.Y, Ui.Dp(190), style.HeightOf(text, Ui.Dp(190) - 2 * edge) + 2 * edge);
        Gui.Fill(plate, Color.Black.WithAlpha(0.8f));
        Classic.Label(plate.Inset(edge), text, style);
    }

    static void Line(float y) => Classic.Picture(new(18, y, 154, 2), "newui_option_line.jpg");

    static void Point(float y) => Classic.Picture(new(20, y + 3, 10, 10), "newui_option_point.tga");

    static void Name(float y, string text)
    {
        Point(y);
        Classic.Label(new(33, y, 130, 16), text, rowStyle);
    }

    /// <summary>Beside buttons there is less room.</summary>
    static void ShortName(float y, string text)
    {
        Point(y);
        Classic.Label(new(32, y, 44, 16), text, rowStyle with { Size = 6, Wrap = false });
    }

    static bool Check(float y, string text, bool on)
    {
        Name(y, text);
        // The whole row takes the click, and the picture below already shows the new state.
        if (Ui.Clicked(new(18, y, 154, 16)))
            on = !on;
        Classic.State(new(150, y + 0.5f, 15, 15), "newui_option_check.tga", on ? 0 : 1, 2);
        return on;
    }

    static float Volume(float y, string text, float value, float min, float max)
    {
        Name(y, text);
        // Values are parts of 1, so the range 0.7 to 1.6 reads as 70 % to 160 %.
        value = Classic.Slider(new(84, y + 2, 62, 12), value, min, max);
        Classic.Label(new(146, y, 24, 16), $"{Percent(value)} %", valueStyle);
        return value;
    }

    /// <summary>A row of buttons with a mark under one of them; gives the one that was clicked.</summary>
    static int? Buttons(float y, string[] names, float x, float step, float width, int marked, Color? mark = null, float height = 16)
    {
        int? clicked = null;
        for (int i = 0; i < names.Length; i++)
        {
            float left = x + step * i;
            // "Off" must fit a narrow button.
            string name = names[i] == "Apagado" ? "No" : names[i];
            if (Classic.Button(new(left, y, width, height), Classic.Sprite.EmptySmall, name, 5.4f))
                clicked = i;
            // Drawn after its button so that the button doesn't cover it.
            if (i == marked)
                Classic.Fill(new(left + 2, y + 15, width - 4, 1.5f), mark ?? markColor);
        }
        return clicked;
    }
}
