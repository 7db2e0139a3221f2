namespace Orvane;

partial class MasterResetUI
{
    /// <summary>The master resets of the player that the hero has targeted.</summary>
    public static void DrawTargetMr() { }
}
