/*
 * Frames the boss window in one of two shapes: a gold-edged panel that draws its own close button,
 * or a plain table with a title bar, zoom buttons and a cross. IsTable is asked afresh each time,
 * so the shape changes as soon as an older server's list arrives. OnOpen and Close also start and
 * stop the questions to the server, and Draw picks table, list or sheet from what Bosses knows.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>When each boss comes back: cards with living pictures and a sheet for each, or a plain table from older servers.</summary>
sealed partial class BossWindow() : GameWindow(cards)
{
    /// <summary>The upper edge with tabs and buttons.</summary>
    const float HEAD = 52, HEIGHT = 620;

    static readonly WindowMemory cards = new("bosses2"), table = new("bosses", 0.6f, 1.8f);

    static bool IsTable => Bosses.BossesFrom == Bosses.BossServer.Older;

    protected override WindowMemory Memory => IsTable ? table : cards;
    protected override bool CanZoom => IsTable;
    protected override Rect TitleBar => new(0, 0, Area.Width, IsTable ? 22 : HEAD);
    protected override Rect CloseCross => IsTable ? new(Area.Width - 22, 3, 14, 14) : default; // the cards have their own
    protected override Rect ZoomButtons => IsTable ? new(6, 3, 30, 13) : default;

    protected override void OnOpen()
    {
        Array.Clear(firstCards);
        Bosses.Open();
    }

    public override void Close()
    {
        base.Close();
        Bosses.Close();
    }

    protected override WindowPlace UsualPlace(float zoom)
    {
        if (IsTable)
            return TablePlace(Ui.Scale * zoom);
        // On a 1920 x 1080 screen width is min(1843, 1878) = 1843 and height min(994, 1053) = 994.
        // The scale is then 994 / 620 = 1.6, and the window is about 1150 units wide.
        float width = MathF.Min(0.96f * Screen.Width, 0.94f * Screen.Height * 1.85f), height = MathF.Min(0.92f * Screen.Height, width / 1.75f);
        float scale = height / HEIGHT;
        return WindowPlace.Centred(width / scale, HEIGHT, scale);
    }

    protected override void Draw()
    {
        if (IsTable)
        {
            DrawTable();
            return;
        }
        Flat.Box(Area, Flat.Panel, Flat.Gold, 1.5f);
        Flat.Fill(new(1, 1, Area.Width - 2, HEAD - 1), Flat.Head);
        Flat.Fill(new(0, HEAD, Area.Width, 1), Flat.GoldA);
        // A click closes at once and skips the contents, because Close has already cleared
        // SheetOf.
        if (Flat.Button(new(Area.Width - 48, 8, 36, 36), "X", 16, Flat.CloseBg, Flat.Gold, Flat.White))
            Close();
        else if (Bosses.SheetOf is null)
            DrawList();
        else
            DrawSheet();
    }

    static bool HeadButton(Rect area, Caption text, float size) => Flat.Button(area, text, size, Flat.Dark, Flat.GoldA, Flat.GoldL);
}
