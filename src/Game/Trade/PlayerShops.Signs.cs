/*
 * Measures and draws the shop sign above a figure, with the title from Signs. A figure without a
 * sign measures as default; DrawSign looks the title up unchecked, so the id must still be in
 * Signs.
 */
using Orvane.Engine;

namespace Orvane;

partial class PlayerShops
{
    const float ABOVE_HEAD = 250, MARGIN = 3;

    /// <summary>The names of personal shops above their owners.</summary>
    internal static HeadSize MeasureSign(GameEntity figure)
    {
        if (Signs.Count == 0 || !Signs.TryGetValue((ushort)figure.ServerId, out string? title))
            return default;
        var size = SignStyle.SizeOf(title);
        return new(size.X + 2 * MARGIN, size.Y, ABOVE_HEAD);
    }

    internal static void DrawSign(GameEntity figure, Rect area) => Gui.Box(area, Signs[(ushort)figure.ServerId], SignStyle);

    static GuiStyle SignStyle => Gui.Skin.Box with { Align = TextAlign.MiddleCentre, Bold = true, Size = HeadStack.Letters.Size, TextColor = new(1, 0.9f, 0.3f) };
}
