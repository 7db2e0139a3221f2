namespace Orvane;

/// <summary>The list of places to which one can warp.</summary>
sealed partial class WarpWindow() : GameWindow("move")
{
    protected override float OffsetUnit => Scale;
}
