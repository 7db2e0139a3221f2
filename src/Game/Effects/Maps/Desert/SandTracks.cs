namespace Orvane;

/// <summary>Tracks in the sand.</summary>
sealed class SandTracks : Ambience
{
    protected override Section Wish => Section.None;
}
