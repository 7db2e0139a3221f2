namespace Orvane;

/// <summary>The extensions of the bag.</summary>
sealed partial class BagExtensionWindow() : GameWindow("invext")
{
    protected override float OffsetUnit => ItemWindows.Unit;
}
