namespace Orvane;

partial class QelUI
{
    /// <summary>Once a frame: asks the server again while the player looks at its bosses.</summary>
    public static void Step()
    {
        if (isWatched)
            StepBosses();
    }
}
