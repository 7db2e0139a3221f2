namespace Orvane;

/// <summary>Dragons and fire in the sky while the town is invaded.</summary>
sealed class InvasionSky : Ambience
{
    protected override Section Wish => Section.None;
}
