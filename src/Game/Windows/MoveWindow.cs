using Orvane.Engine;

namespace Orvane;

/// <summary>The list of places to which one can warp.</summary>
static partial class MoveWindow
{
    public static void Toggle() { }
    public static bool PointerOver(ScreenPoint point) => false;
}
