namespace Orvane;

/// <summary>Ice, cliffs, swaying twigs, snow on things, and tinted shadows.</summary>
sealed class WinterLook : Ambience
{
    protected override Section Wish => Section.None;
}
