/*
 * Shows the large map while BigMapOpen is set, in a pane of its own. DrawBigMap computes a square
 * from the screen, lets DrawMapContents fill it, then lays the frame, the title and the closing
 * cross over it, in this order. The classic look adds a dark ground and a frame designed 430 wide,
 * so its measures are scaled by area.Width / BIG_MAP.
 */
using Orvane.Engine;

namespace Orvane;

// The whole map in the middle of the screen.
partial class HudMaps
{
    /// <summary>The frame is designed for a map of this size.</summary>
    const float BIG_MAP = 430;

    static void DrawBigMap(PlayerController hero)
    {
        // The tighter side decides: 1920 x 1080 allows 1190 by width but 929 by height, so the map
        // is 929 pixels wide and high.
        float size = MathF.Min(0.86f * Screen.Height, 0.62f * Screen.Width);
        // Raised by a part of the bar's height to keep clear of it, but not beyond 4 pixels below
        // the upper edge of the usable screen.
        var area = new Rect((Screen.Width - size) / 2, MathF.Max((Screen.Height - size) / 2 - 0.3f * ClassicBar.BarHeight, TopY + 4), size, size);
        using (Pane.Begin("big map", area))
        {
            if (Classic.IsOn)
                Gui.Fill(area, new(0, 0, 0, 0.85f));
            DrawMapContents(area, hero, isBig: true);
            if (Classic.IsOn)
                DrawBigMapFrame(area);
            DrawBigMapTitle(area, hero);
            if (IsBigMapClosed(area))
                BigMapOpen = false;
        }
    }

    static void DrawBigMapFrame(Rect area)
    {
        // The scale applies to whatever is drawn after it, so the old matrix has to return before
        // the title and the cross, which are measured in pixels.
        var matrix = Gui.Matrix;
        Gui.SetScale(area.Width / BIG_MAP, new(area.X, area.Y));
        Classic.MapFrame(new(0, 0, BIG_MAP, BIG_MAP), back: false);
        Gui.Matrix = matrix;
    }

    static void DrawBigMapTitle(Rect area, PlayerController hero)
    {
        float k = Ui.Scale;
        var style = Ui.Text(MathF.Max(9 * k, 12), positionColor, bold: true);
        // The frame needs some room.
        float frame = Classic.IsOn ? 8 * area.Width / BIG_MAP : 0;
        var place = new Rect(area.X + 8 + frame, area.Y + 6 + frame, area.Width, 30 * k);
        string map = MapNames.Of(MapAttributes.CurrentMap);
        // A black copy one pixel to the lower right goes first and serves as a shadow that keeps
        // the text readable over a bright map.
        Gui.Label(place.Moved(1, 1), $"{map}   {hero.TileX}, {hero.TileY}", style with { TextColor = Color.Black });
        Gui.Label(place, $"{map}   {hero.TileX}, {hero.TileY}", style);
    }

    static bool IsBigMapClosed(Rect area)
    {
        float side = MathF.Max(ClassicBar.MinTouchPx, 22 * Ui.Scale), unit = area.Width / BIG_MAP;
        // The box is 0.8 of the side, and the offsets of 0.9 and 0.1 centre it in a square of the
        // full side that lies 4 pixels from the corner.
        if (!Classic.IsOn)
            return Ui.Cross(new(area.Right - 0.9f * side - 4, area.Y + 0.1f * side + 4, 0.8f * side, 0.8f * side));
        // Follows the frame's scale but stays big enough for a finger. As the right edge is fixed
        // below, a wider cross grows to the left, into the map.
        float width = MathF.Max(30 * unit, 0.8f * side), height = MathF.Max(25 * unit, 0.66f * side);
        var cross = new Rect(area.Right - 3 * unit - 4 - width, area.Y + 8 * unit, width, height);
        Marks.Set("close map", cross);
        return Classic.Button(cross, Classic.Sprite.MapCancel);
    }
}
