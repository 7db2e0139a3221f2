/*
 * Draws all the flat interface over the scene. OnGui paints name plates first, then the buttons,
 * then hints, the open panel and the message, so later parts lie on top. An open panel disables
 * the lower buttons and hides the way back. Sizes are written for a 640 by 480 design and
 * multiplied by Scale; most helpers get that factor as s. UiConfig.PcFrames switches plates,
 * buttons and boxes between two looks.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Orvane.Engine;

namespace Orvane;

partial class CharSelect3D
{
    static readonly Color gold = new(1, 0.82f, 0.3f);

    /// <summary>Against a design of 640 x 480.</summary>
    static float Scale => MathF.Min(Screen.Height / 480f, Screen.Width / 640f);

    /// <summary>
    /// Takes a size in design units and scales it here, while B expects a size already multiplied.
    /// On a 1920 by 1080 screen Scale is 2.25, so size 11 becomes 25.
    /// </summary>
    static GuiStyle TextStyle(float size, Color color) => Gui.Skin.Label with
    {
        Align = TextAlign.MiddleCentre, Bold = true, Size = Math.Max(6, Maths.Round(Scale * size)), TextColor = color,
    };

    protected override void OnGui()
    {
        // Leaves before GuiBegin, so that GuiBegin and GuiEnd always run as a pair, the second
        // with the value of the first.
        if (!cam.Alive())
            return;
        bool wasDown = RynAudio.GuiBegin();
        float s = Scale, row = Screen.Height - 30 * s;
        // Stands and list entries are matched by index, but the list can change before the stands
        // are rebuilt, so both counts limit the loop.
        for (int i = 0; i < chars.Count && i < Characters.Count; i++)
            DrawPlate(i, s);
        DrawButtons(s, row);

        // The hint shares its area with the message line, so it appears only when there is no
        // message.
        if (selected < 0 && panel == Panel.None && message == "")
            Say(new(0, row - 34 * s, Screen.Width, 16 * s), GameStateManager.AwaitsCharacters ? "Buscando tus personajes..." : "Toca un personaje para elegirlo", TextStyle(11, Color.White));
        if (panel == Panel.None)
            DrawWayBack(s);
        if (panel == Panel.Delete)
            DrawDelete(s);
        else if (panel == Panel.Create)
            DrawCreate();
        // The create panel has a message line of its own and covers this area.
        if (message != "" && panel != Panel.Create)
            Say(new(0.2f * Screen.Width, row - 46 * s, 0.6f * Screen.Width, 22 * s), message, TextStyle(11, new(1, 0.85f, 0.4f)) with { Wrap = true });
        RynAudio.GuiEnd(wasDown);
    }

    /// <summary>Name, guild role, class and level above a character's head.</summary>
    void DrawPlate(int index, float s)
    {
        var (point, depth) = cam!.ToScreen(chars[index].Position + new Vector3(0, PLATE_HEIGHT, 0));
        // A depth of zero or less means that the point is behind the camera, where its screen
        // position has no use.
        if (depth <= 0 || !Gui.Event.IsRepaint)
            return;

        var character = Characters[index];
        bool isChosen = index == selected;
        string className = ClassNames.Of(character.ServerClass);
        var (x, y) = point.ToGui();
        if (UiConfig.PcFrames)
        {
            // The plate is 118 by 54 units of r and stands on the projected point. Text keeps at
            // least 11 pixels: with s = 1, r is 1.3 and px is 11.7.
            float r = 1.3f * s, px = MathF.Max(11, 9 * r);
            var plate = new Rect(x - 59 * r, y - 54 * r, 118 * r, 54 * r);
            var color = Gui.Color;
            Gui.Color = isChosen ? new(1, 0.9f, 0.55f) : Color.White;
            Classic.Picture(plate, "character_ex.tga");
            // Puts back the tint found on entry, so it colours the plate but not the text or later
            // controls.
            Gui.Color = color;
            Line(6, character.Name, px, NameColor(character.CtlCode, isChosen ? new(1, 0.95f, 0.6f) : Color.White), true);
            Line(20, GuildText(character.GuildRole), px, Color.White, false);
            Line(34, $"{className} {character.Level}", 0.95f * px, new(1, 0.78f, 0.35f), false);

            // top counts in the plate's own 54 units, so the lines keep their place when the plate
            // is scaled.
            void Line(float top, string text, float size, Color textColor, bool bold) =>
                Classic.Label(new(plate.X, plate.Y + top * r, plate.Width, 14 * r), text, Classic.Style(size, textColor, TextAlign.MiddleCentre, bold));
            return;
        }

        var box = new Rect(x - 70 * s, y - 40 * s, 140 * s, 40 * s);
        DrawBordered(box, Color.Black.WithAlpha(0.6f), isChosen ? gold.WithAlpha(0.9f) : new(0.6f, 0.5f, 0.3f, 0.7f));
        Gui.Label(box with { Y = y - 39 * s, Height = 13 * s }, character.Name, TextStyle(11, isChosen ? Color.White : new(0.85f, 0.85f, 0.85f)));
        Gui.Label(box with { Y = y - 27 * s, Height = 12 * s }, GuildText(character.GuildRole), TextStyle(10, gold));
        Gui.Label(box with { Y = y - 15 * s, Height = 12 * s }, $"{className}  Lv.{character.Level}", TextStyle(10, gold));
    }

    void DrawButtons(float s, float row)
    {
        bool isFree = panel == Panel.None;
        // Enabled is shared by all controls, so it is set again for the enter button and returned
        // to true at the end; otherwise the panels drawn next would be dead.
        Gui.Enabled = isFree;
        if (B(new(10 * s, row, 70 * s, 22 * s), "Create", 9 * s))
            OpenCreate();
        if (B(new(Screen.Width - 80 * s, row, 70 * s, 22 * s), "Delete", 9 * s))
            OpenDelete();

        bool isEntering = CharSelectSceneController.Entering, canEnter = isFree && HasSelection && !isEntering;
        // HasSelection guards the index into Characters.
        string label = isEntering ? "Entrando..." : HasSelection ? "Entrar con " + Characters[selected].Name : "Entrar";
        Gui.Enabled = canEnter;
        if (canEnter)
            Gui.Color = new(1, 0.85f, 0.4f);
        // onConnect gets no index; the owner already learned the choice through onSelect.
        if (B(new(Screen.Width / 2f - 75 * s, Screen.Height - 40 * s, 150 * s, 34 * s), label, 12 * s))
            onConnect();
        Gui.Color = Color.White;
        Gui.Enabled = true;
    }

    /// <summary>In a corner, or below the words about what went wrong.</summary>
    static void DrawWayBack(float s)
    {
        // A missing network manager does not count as a lost connection, since the pattern does
        // not match null. When both troubles hold, the lost connection is the one named.
        bool isLost = NetworkManager.Instance is { IsConnected: false }, isTrouble = isLost || GameStateManager.AreCharactersLate;
        float y = 0.08f * Screen.Height;
        if (isTrouble)
            Say(new(0, y, Screen.Width, 18 * s), isLost ? "Se perdió la conexión con el servidor." : "El servidor no responde.", TextStyle(11, new(1, 0.5f, 0.4f)));
        // In trouble the button moves from the top left corner to the middle, 20 units below the
        // line of text.
        if (!B(isTrouble ? new(Screen.Width / 2f - 60 * s, y + 20 * s, 120 * s, 24 * s) : new(10 * s, 10 * s, 100 * s, 22 * s), "Volver al login", 9 * s))
            return;
        // A lost connection goes straight to the login state; otherwise the logout goes through
        // AutoReconnect.
        if (isLost)
            GameStateManager.Instance?.TransitionTo(GameState.Login);
        else
            AutoReconnect.LogoutToLogin();
    }

    /// <summary>With a shadow: the ground behind it may be as bright as the text.</summary>
    static void Say(Rect area, string text, in GuiStyle style)
    {
        // At least one pixel, so the shadow still shows when Scale is below 1. It is drawn first,
        // so the text covers it.
        float shift = MathF.Max(1, Scale);
        Gui.Label(area.Moved(shift, shift), text, style with { TextColor = Color.Black.WithAlpha(0.85f) });
        Gui.Label(area, text, style);
    }

    /// <summary>A button in the look that is on.</summary>
    static bool B(Rect area, string label, float size, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) =>
        UiConfig.PcFrames
            ? Classic.Button(area, Classic.Sprite.Empty, label, size, Gui.Enabled, expand: true, file: file, line: line)
            : Gui.Button(area, label, Gui.Skin.Button with { Size = Math.Max(6, Maths.Round(size)), Bold = true }, file, line);

    static void Box(Rect area)
    {
        if (UiConfig.PcFrames)
            Classic.Table(area, 0.85f, 14);
        else
            DrawBordered(area, Color.Black.WithAlpha(0.85f), gold.WithAlpha(0.9f));
    }

    static void DrawBordered(Rect area, Color back, Color edge)
    {
        // The border comes after the fill, which would otherwise hide it.
        Gui.Fill(area, back);
        StartUi.Border(area, edge, 1);
    }
}
