namespace Orvane;

/// <summary>Snow before the eye, and frost at the edges of the picture.</summary>
sealed class ScreenSnow : Ambience
{
    protected override Section Wish => Section.None;
}
