/*
 * Lays out the upper right corner: the position as text, the button that folds the small map, the
 * small map itself and, when open, the large one. Draw needs a hero and does nothing without one.
 * Two flags carry the state from one call to the next: the fold button flips MiniMapOpen, a tap on
 * the small map sets BigMapOpen, and the large map clears it. CornerButtons builds on the edges
 * given here.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The upper right corner: where the hero is, as text and on a small map that a tap makes large.</summary>
static partial class HudMaps
{
    const int VIP_BIT = 1 << 30;

    static readonly Color positionColor = new(1, 0.9f, 0.5f);
    static string positionText = "";
    /// <summary>
    /// No real key is negative, so -1 makes the first call build the text.
    /// </summary>
    static int positionKey = -1;

    public static bool MiniMapOpen { get; set; } = true;
    public static bool BigMapOpen { get; set; }

    /// <summary>The right edge of the part of the screen that is free of notches, in pixels.</summary>
    public static float TopRightX => Ui.SafeArea.Right;
    public static float TopY => Ui.SafeArea.Y;

    public static float MiniSize => 60 * Ui.Scale;
    internal static float MiniTop => TopY + 21 * Ui.Scale;

    /// <summary>The map and the tile; made anew only when they change.</summary>
    public static string PosText(int map, int x, int y)
    {
        // Packs all that the text depends on into one number: map 2 at 130, 45 gives 131072 +
        // 33280 + 45 = 164397. Keys stay distinct as long as x and y are below 256 and the map
        // below 16384, where the VIP bit begins.
        int key = y + 256 * x + 65536 * map + (ServerListClient.IsVipServer ? VIP_BIT : 0);
        if (key != positionKey)
            (positionKey, positionText) = (key, $"{MapNames.Of(map)}  {x}, {y}{(ServerListClient.IsVipServer ? "  [VIP]" : "")}");
        return positionText;
    }

    public static void Draw()
    {
        if (Hero.Figure is not { } hero)
            return;
        float k = Ui.Scale, right = TopRightX - 6 * k;
        // The guild's window takes the corner.
        bool isMovedDown = HudWindows.Now.Guild.IsOpen;
        // With the guild's window open, text and button move to just above the bar. The small map
        // is left out meanwhile, but its flag stays as it was.
        float top = isMovedDown ? Screen.Height - ClassicBar.BarHeight - 50 * k : TopY + 6 * k;
        if (!MobileHud.On)
            DrawPosition(hero, right, top);
        // Comes before MiniMapOpen is read below, so folding takes effect within the same call.
        DrawFoldButton(new(right - 16 * k, top, 16 * k, MathF.Max(14 * k, 30)));
        if (BigMapOpen)
            DrawBigMap(hero);
        if (MiniMapOpen && !isMovedDown)
            DrawSmallMap(hero, new(right - MiniSize, MiniTop, MiniSize, MiniSize));
    }

    static void DrawPosition(PlayerController hero, float right, float top)
    {
        float k = Ui.Scale, size = MathF.Max(8 * k, 10);
        // Ends 18 units before the right edge, which leaves 16 for the fold button and a gap of 2.
        var area = new Rect(right - 200 * k, top, 182 * k, MathF.Max(14 * k, size + 6));
        string text = PosText(MapAttributes.CurrentMap, hero.TileX, hero.TileY);
        var style = Ui.Text(size, positionColor, TextAlign.MiddleRight, bold: true);
        Gui.Label(area.Moved(1, 1), text, style with { TextColor = Color.Black });
        Gui.Label(area, text, style);
    }

    static void DrawFoldButton(Rect area)
    {
        Pane.Shield(area);
        if (Gui.Button(area, MiniMapOpen ? "-" : "+", Gui.Skin.Button with { Size = 9 * Ui.Scale, Padding = default }))
            MiniMapOpen = !MiniMapOpen;
    }

    static void DrawSmallMap(PlayerController hero, Rect area)
    {
        Pane.Shield(area);
        Marks.Set("map", area);
        DrawMapContents(area, hero, isBig: false);
        // The large map had its turn earlier in Draw, so it appears with the next call.
        if (Ui.Clicked(area))
            BigMapOpen = true;
    }

    static void ResetMaps() => (MiniMapOpen, BigMapOpen) = (true, false);
}
