using Orvane.Engine;

namespace Orvane;

partial class GameHud
{
    /// <summary>The point belongs to the HUD or one of its windows, not to the world.</summary>
    public static bool PointerOverUI(ScreenPoint point) => Pane.IsHeld || ItemDrag.IsCarrying || Pane.Covers(point.ToGui());
}
