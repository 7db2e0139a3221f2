/*
 * Lets the player found a guild: he types a name and paints a square mark, and "Crear" hands both
 * to Guilds.Create. The mark is a byte array of indices into Guilds.MarkColors, row after row,
 * where 0 means an empty cell. Guilds.IsCreating decides whether the window is open, so a
 * successful answer from the server closes it. The preview is a separate texture, so UpdatePreview
 * has to follow a change to the array.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Founds a guild and paints its mark.</summary>
sealed class GuildEditorWindow() : FixedWindow("geditor")
{
    const float WIDTH = 276, MARGIN = 16, CELL = 18, SWATCH = 22, COLORS_X = 168;
    const int SIDE = Guilds.MARK_SIDE, LONGEST = 8, WHITE = 3, MIDDLES = 6;

    static readonly Rect canvas = new(MARGIN, 50, CELL * SIDE, CELL * SIDE);
    static readonly Color empty = new(0.25f, 0.25f, 0.25f);

    readonly byte[] mark = new byte[Guilds.MARK_CELLS];
    Texture? preview;
    string name = "";
    int paint = WHITE;

    /// <summary>
    /// Assigning has no effect here: the state lives in Guilds, and Close changes it through
    /// CancelCreation.
    /// </summary>
    public override bool IsOpen { get => Guilds.IsCreating; set { } }

    public override void Close() => Guilds.CancelCreation();

    /// <summary>
    /// The upper limit of 8 comes from the text field. The letters are plain ASCII, so "Ñu" is
    /// refused although it has two characters.
    /// </summary>
    bool IsNameGood => name.Length >= 2 && !name.AsSpan().ContainsAnyExcept(letters);

    static readonly System.Buffers.SearchValues<char> letters =
        System.Buffers.SearchValues.Create("ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789");

    protected override WindowPlace UsualPlace(float zoom)
    {
        // The height keeps the box's proportions, and the scale holds it to 86% of the screen at
        // most. With the top at 12%, the bottom edge stays within 98%.
        float height = Classic.MsgBoxHeight(MIDDLES) * WIDTH / Classic.MsgW, scale = MathF.Min(Ui.Scale, Screen.Height * 0.86f / height);
        return new(Screen.Width / 2 - WIDTH / 2 * scale, Screen.Height * 0.12f, WIDTH, height, scale);
    }

    protected override void OnOpen()
    {
        name = "";
        Clear();
    }

    protected override void Draw()
    {
        if (Classic.IsOn)
        {
            Classic.MsgBox(Area, MIDDLES);
            Classic.Title(new(0, 10, WIDTH, 18), "Crear guild", 11);
        }
        else
        {
            Flat.Window(Area, "Crear guild");
        }
        Gui.Label(new(MARGIN, 31, 46, 16), "Nombre:", Ui.Text(9, Color.White, TextAlign.MiddleLeft));
        name = Gui.TextField(new(62, 31, 98, 16), name, LONGEST, ItemWindows.Field);
        DrawCanvas();
        DrawPalette();
        DrawPreview();
        if (ItemWindows.Button(new(MARGIN, 206, 90, 20), "Crear", IsNameGood))
            Guilds.Create(name, mark);
        if (ItemWindows.Button(new(164, 206, 90, 20), "Cancelar"))
            Guilds.CancelCreation();
    }

    void DrawCanvas()
    {
        for (int i = 0; i < mark.Length; i++)
            Gui.Fill(new(canvas.X + CELL * (i % SIDE), canvas.Y + CELL * (i / SIDE), CELL - 1, CELL - 1), mark[i] == 0 ? empty : Guilds.MarkColors[mark[i]]);

        var press = Press.On(canvas, still: 0);
        if (!press.Began && press.Way == default)
            return;
        // A fast stroke leaves no gaps.
        var end = Gui.Event.Position;
        // Samples lie less than half a cell apart: a move of 30 gives 1 + 3 = 4 steps of 7.5,
        // painted from the pointer back to where the move began.
        int steps = 1 + (int)(press.Way.Length() / (CELL / 2));
        for (int i = 0; i <= steps; i++)
            PaintAt(end - press.Way * i / steps);
    }

    void PaintAt(GuiPoint place)
    {
        // A stroke that enters or leaves the canvas has samples outside it, which would give the
        // index of a wrong cell or none at all.
        if (!canvas.Contains(place))
            return;
        mark[(int)((place.Y - canvas.Y) / CELL) * SIDE + (int)((place.X - canvas.X) / CELL)] = (byte)paint;
        UpdatePreview();
    }

    void DrawPalette()
    {
        for (int i = 0; i < Guilds.MarkColors.Length; i++)
        {
            var area = new Rect(166 + SWATCH * (i % 4), canvas.Y + SWATCH * (i / 4), SWATCH - 2, SWATCH - 2);
            Gui.Fill(area, i == 0 ? empty : Guilds.MarkColors[i]);
            if (i == 0)
                Gui.Label(area, "×", Ui.Text(12, Color.White, TextAlign.MiddleCentre));
            if (i == paint)
                Flat.Border(area, Flat.GoldL, 2);
            if (Ui.Clicked(area))
                paint = i;
        }
    }

    void DrawPreview()
    {
        Gui.Picture(new(COLORS_X, canvas.Y + 96, 32, 32), preview);
        if (ItemWindows.Button(new(COLORS_X + 40, canvas.Y + 96, 46, 16), "Borrar"))
            Clear();
    }

    void Clear()
    {
        Array.Clear(mark);
        UpdatePreview();
    }

    void UpdatePreview()
    {
        if (preview.Alive())
            Guilds.PaintMark(preview, mark);
        else
            preview = Guilds.MarkTexture(mark);
    }
}
