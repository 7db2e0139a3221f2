namespace Orvane;

/// <summary>A fine grain on the ground and on things near the eye.</summary>
sealed class Grain : Ambience
{
    protected override Section Wish => Section.None;
}
