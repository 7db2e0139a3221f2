/*
 * Draws the panel for a new character and sends the request to the server. OpenCreate resets the
 * fields and opens the panel; from then on DrawCreate runs in each GUI event and lays out three
 * columns: the turning preview, the class list, and the description above the name field and
 * buttons. Clicks in the list change newClass, and the other parts read it back through Chosen.
 * Sending does not close the panel: ShowCreateError reports a refusal in it, while Cancel or
 * ShowMessage closes it.
 */
using System.Text.RegularExpressions;
using Orvane.Engine;

namespace Orvane;

partial class CharSelect3D
{
    const int DARK_KNIGHT = 4, NAME_LENGTH = 10;

    /// <summary>
    /// Static, because ShowCreateError may be called with no screen alive. The error flag only
    /// picks the text colour, so it matters only while the text is not empty.
    /// </summary>
    static string createMsg = "";
    static bool createMsgErr;

    string newName = "";
    /// <summary>
    /// Holds a class code, not an index into Classes.
    /// </summary>
    int newClass = DARK_KNIGHT;

    /// <summary>
    /// Code 12 gives index 3, Magic Gladiator. The clamp keeps an odd code from reading outside the
    /// table.
    /// </summary>
    ClassRow Chosen => Classes[Math.Clamp(newClass / 4, 0, Classes.Length - 1)];

    /// <summary>Why the server did not create a character.</summary>
    public static void ShowCreateError(string text)
    {
        // The text is kept for the create panel in either case. When that panel is not open it
        // also goes to the line above the buttons, which OnGui hides only while creating.
        createMsg = text;
        createMsgErr = true;
        if (current.Alive() && current.panel != Panel.Create)
            message = text;
    }

    void OpenCreate()
    {
        if (Characters.Count >= MOST_CHARACTERS)
        {
            message = "La cuenta ya tiene 5 personajes.";
            return;
        }
        newName = message = createMsg = "";
        newClass = DARK_KNIGHT;
        panel = Panel.Create;
    }

    void DrawCreate()
    {
        // The panel wants 1600 by 720 units but shrinks to leave a margin on small screens. The
        // columns take shares of the width, and the right one gets whatever remains.
        float u = StartUi.U, width = MathF.Min(1600 * u, Screen.Width - 40 * u), height = MathF.Min(720 * u, Screen.Height - 90 * u);
        var frame = new Rect((Screen.Width - width) / 2, 18 * u + (Screen.Height - height) / 2, width, height);
        StartUi.Frame(frame, "Crear personaje");

        var preview = new Rect(frame.X + 28 * u, frame.Y + 46 * u, 0.32f * width, height - 74 * u);
        DrawPreview(preview, u);
        var list = preview with { X = preview.Right + 28 * u, Width = 0.27f * width };
        DrawClasses(list, u);
        float left = list.Right + 28 * u;
        var right = new Rect(left, frame.Y, frame.Right - 28 * u - left, height);
        DrawDescription(right, u);
        DrawNameAndButtons(right, u);
    }

    void DrawPreview(Rect box, float u)
    {
        StartUi.Vg(box, new(0.02f, 0.02f, 0.03f, 0.9f), new(0.09f, 0.08f, 0.06f, 0.95f));
        StartUi.Border(box, StartUi.Gold.WithAlpha(0.5f), MathF.Max(1, 1.5f * u));
        // Pictures are drawn only on repaint. The glow must come before the preview, whose camera
        // clears to transparent and so lets the glow show behind the model. The tint is set back
        // to white in between, or it would colour the model too.
        if (Gui.Event.IsRepaint)
        {
            Gui.Color = new(1, 0.85f, 0.5f, 0.1f);
            Gui.Picture(new(box.X, box.Y + 0.45f * box.Height, box.Width, 0.55f * box.Height), StartUi.Glow());
            Gui.Color = Color.White;
            Gui.Picture(box.Inset(4 * u), previewRT, PictureFit.KeepAspect);
        }
        StartUi.Label(new(box.X, box.Y + 8 * u, box.Width, 40 * u), Chosen.Name, 30, Chosen.Color, TextAlign.MiddleCentre, bold: true, shadow: true);
    }

    void DrawClasses(Rect list, float u)
    {
        // The 48 units are the six gaps of 8 between seven rows, so an eighth class needs 56. With
        // a list 526 units high, a row gets (526 - 48) / 7, about 68 units, instead of the full
        // 78.
        float height = MathF.Min(78 * u, (list.Height - 48 * u) / Classes.Length);
        for (int i = 0; i < Classes.Length; i++)
        {
            var row = new Rect(list.X, list.Y + i * (height + 8 * u), list.Width, height);
            DrawClass(row, Classes[i], u);
            if (!StartUi.Hit(row))
                continue;
            // A click on a locked class explains why and leaves newClass alone, so a locked class
            // is never chosen here. A click on a free one also wipes the previous message.
            createMsgErr = Classes[i].IsLocked;
            createMsg = createMsgErr ? "Clase bloqueada: se desbloquea subiendo de nivel otro personaje de la cuenta." : "";
            if (!createMsgErr)
                newClass = Classes[i].Code;
        }
    }

    void DrawClass(Rect row, ClassRow shown, float u)
    {
        // Only paints; DrawClasses tests the click for the same rectangle itself, so leaving early
        // on other events loses no input.
        if (!Gui.Event.IsRepaint)
            return;
        bool isChosen = shown.Code == newClass, isLocked = shown.IsLocked;
        if (isChosen)
        {
            StartUi.Vg(row, new(0.93f, 0.77f, 0.40f, 0.95f), new(0.70f, 0.52f, 0.18f, 0.95f));
            StartUi.Border(row, new(1, 0.92f, 0.6f), MathF.Max(1, 2.5f * u));
        }
        else
        {
            float alpha = isLocked ? 0.6f : 0.95f;
            StartUi.Vg(row, new(0.16f, 0.17f, 0.21f, alpha), new(0.07f, 0.08f, 0.11f, alpha));
            StartUi.Border(row, StartUi.Gold.WithAlpha(isLocked ? 0.2f : 0.45f), MathF.Max(1, 1.2f * u));
        }

        float radius = 0.36f * row.Height, middle = row.Centre.Y;
        // The badge starts 12 units in and is 2 * radius wide; the class name starts at 26 units
        // plus that width, which leaves a gap of 14.
        var badge = new Rect(row.X + 12 * u, middle - radius, 2 * radius, 2 * radius);
        Gui.Color = new(0.03f, 0.03f, 0.04f, 0.95f);
        Gui.Picture(badge.Inset(-2 * u), StartUi.Circle());
        Gui.Color = shown.Color.WithAlpha(isLocked ? 0.35f : 0.85f);
        Gui.Picture(badge, StartUi.Circle());
        Gui.Color = Color.White;
        StartUi.Label(badge, shown.Short, shown.Short.Length < 3 ? 22 : 17, new(0.06f, 0.05f, 0.03f), TextAlign.MiddleCentre, bold: true);
        StartUi.Label(new(row.X + 26 * u + 2 * radius, row.Y, row.Width - 2 * radius - 70 * u, row.Height), shown.Name, 26,
            isChosen ? new(0.17f, 0.11f, 0.03f) : isLocked ? StartUi.Dim : StartUi.Txt, bold: true);
        if (isLocked)
            StartUi.Icon(new(row.Right - 46 * u, middle - 16 * u, 32 * u, 32 * u), lockIcon: true);
    }

    void DrawDescription(Rect column, float u)
    {
        StartUi.Label(new(column.X, column.Y + 50 * u, column.Width, 36 * u), Chosen.Name, 30, StartUi.GoldLight, bold: true);
        var style = Gui.Skin.Label with { Wrap = true, Size = Math.Max(8, Maths.Round(23 * u)), TextColor = StartUi.Txt };
        // The wrapped height depends on the text and the column width, so it is measured first and
        // the stats start below it.
        float textHeight = style.HeightOf(Chosen.Description, column.Width);
        Gui.Label(new(column.X, column.Y + 92 * u, column.Width, textHeight), Chosen.Description, style);

        float y = column.Y + 106 * u + textHeight;
        StartUi.Label(new(column.X, y, column.Width, 30 * u), "Stats iniciales", 22, StartUi.Gold, bold: true);
        y += 32 * u;
        for (int i = 0; i < StatNames.Length; i++)
        {
            int value = Chosen.Stats[i];
            // A zero stat takes no line, so Comando shows only for Dark Lord. y moves on only
            // after a drawn stat, which leaves no hole.
            if (value <= 0)
                continue;
            StartUi.Label(new(column.X, y, 0.45f * column.Width, 28 * u), StatNames[i], 22, StartUi.Dim);
            StartUi.Bar(new(column.X + 0.42f * column.Width, y + 9 * u, 0.4f * column.Width, 10 * u), value / STRONGEST, Chosen.Color);
            StartUi.Label(new(column.X + 0.84f * column.Width, y, 0.16f * column.Width, 28 * u), value.ToString(), 22, StartUi.Txt, TextAlign.MiddleRight, bold: true);
            y += 30 * u;
        }
    }

    void DrawNameAndButtons(Rect column, float u)
    {
        // Laid out upwards from the bottom of the column: buttons at y, the message 54 units
        // above, the field 106 and its caption 136. The description grows down from the top of the
        // same column.
        float y = column.Bottom - 92 * u, half = (column.Width - 16 * u) / 2;
        StartUi.Label(new(column.X, y - 136 * u, column.Width, 28 * u), "Nombre (4 a 10 letras o números)", 21, StartUi.Dim);

        // Checks the text as it stood before this event's typing. The border, the hint and the
        // button share this one result, and the trimmed form is what gets sent.
        string input = newName.Trim();
        bool isValid = IsName(input);
        var box = new Rect(column.X, y - 106 * u, column.Width, 50 * u);
        StartUi.Fill(box, new(0.02f, 0.02f, 0.03f, 0.9f));
        StartUi.Border(box, input == "" ? StartUi.Gold.WithAlpha(0.6f) : isValid ? new(0.45f, 0.85f, 0.45f) : new(1, 0.35f, 0.3f), MathF.Max(1, 2 * u));

        var white = new GuiLook(Color.White);
        float side = Maths.Round(12 * u);
        string typed = Gui.TextField(box, newName, NAME_LENGTH, Gui.Skin.TextField with
        {
            Size = Math.Max(8, Maths.Round(26 * u)), Normal = white, Hover = white, Active = white, Padding = new(side, 0, side, 0), Border = default,
        });
        // Typing clears the last message, so an old refusal does not stand beside a changed name.
        if (typed != newName)
            createMsg = "";
        newName = typed;

        // A set message wins over the hint. Otherwise "Ana" is all letters and so must be too
        // short, since the field stops at 10, while "Ana!" has the length but a forbidden sign.
        var (text, isError) = createMsg != "" || input == "" || isValid ? (createMsg, createMsgErr)
            : (input.All(char.IsAsciiLetterOrDigit) ? "Mínimo 4 caracteres." : "Solo letras y números, sin espacios ni símbolos.", true);
        Gui.Label(new(column.X, y - 54 * u, column.Width, 52 * u), text, Gui.Skin.Label with
        {
            Size = Math.Max(8, Maths.Round(20 * u)), Wrap = true, Padding = default, Align = TextAlign.MiddleLeft, TextColor = isError ? new(1, 0.5f, 0.45f) : new(0.6f, 0.9f, 0.6f),
        });

        // The request goes out only on a click with a valid name and a network manager present.
        // The class travels as its code times 4: Dark Knight, 4, is sent as 16, and the highest
        // code, 24, as 96, which still fits a byte. If Send returns false, the panel and its
        // message stay as they were.
        if (StartUi.GoldButton(new(column.X, y, half, 60 * u), "Crear", 28, isValid && NetworkManager.Instance is not null)
            && Payment.Send(Request.Of(0xF3, 0x01).Ascii(input, 10).Byte(newClass * 4), new Reply(0xF3, 0x01)))
        {
            createMsg = "Creando personaje...";
            createMsgErr = false;
            Log.Info($"[CharSelect] CreateCharacter {input} clase {newClass}");
        }
        if (StartUi.DarkButton(new(column.X + half + 16 * u, y, half, 60 * u), "Cancelar", 26))
        {
            panel = Panel.None;
            message = createMsg = "";
        }
    }

    static bool IsName(string text) => NamePattern().IsMatch(text);

    /// <summary>
    /// ASCII letters and digits only, so accented letters fail. \z demands the very end of the
    /// text, where $ would also accept a trailing line break.
    /// </summary>
    [GeneratedRegex(@"\A[a-zA-Z0-9]{4,10}\z")]
    private static partial Regex NamePattern();
}
