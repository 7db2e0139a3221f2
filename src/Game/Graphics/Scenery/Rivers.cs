namespace Orvane;

/// <summary>The current, streaks, foam, and what swims there.</summary>
sealed class Rivers : Ambience
{
    protected override Section Wish => Section.None;
}
