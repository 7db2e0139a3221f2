using Orvane.Engine;

namespace Orvane;

/// <summary>A window that is neither moved nor zoomed and has no cross.</summary>
abstract class FixedWindow(string id) : GameWindow(id)
{
    protected override bool CanMove => false;
    protected override bool CanZoom => false;
    protected override Rect CloseCross => default;
}
