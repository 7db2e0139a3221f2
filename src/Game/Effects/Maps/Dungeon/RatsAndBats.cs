namespace Orvane;

/// <summary>Rats that flee and bats that hang from the ceiling.</summary>
sealed class RatsAndBats : Ambience
{
    protected override Section Wish => Section.None;
}
