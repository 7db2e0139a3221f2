namespace Orvane;

/// <summary>The curtain of snow over the abyss.</summary>
sealed class AbyssCurtain : Ambience
{
    protected override Section Wish => Section.None;
}
