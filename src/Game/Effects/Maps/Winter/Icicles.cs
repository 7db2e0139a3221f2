namespace Orvane;

/// <summary>Icicles under the eaves.</summary>
sealed class Icicles : Ambience
{
    protected override Section Wish => Section.None;
}
