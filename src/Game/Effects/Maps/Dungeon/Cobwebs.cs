namespace Orvane;

/// <summary>Cobwebs, and a ceiling over the void.</summary>
sealed class Cobwebs : Ambience
{
    protected override Section Wish => Section.None;
}
