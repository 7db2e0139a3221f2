namespace Orvane;

/// <summary>What the hero wears and carries.</summary>
sealed partial class BagWindow() : GameWindow(new("inv", 0.6f, 3.5f, "inv.scale", step: 0.15f))
{
    protected override float OffsetUnit => ItemWindows.Unit;
}
