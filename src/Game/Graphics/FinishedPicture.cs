namespace Orvane;

/// <summary>Tone, glow and sharpness of the whole picture.</summary>
sealed class FinishedPicture : Ambience
{
    protected override Section Wish => Section.None;
}
