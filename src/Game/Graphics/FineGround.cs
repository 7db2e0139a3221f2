namespace Orvane;

/// <summary>Water with a shore, variation, slopes and soft borders on the ground.</summary>
sealed class FineGround : Ambience
{
    protected override Section Wish => Section.None;
}
