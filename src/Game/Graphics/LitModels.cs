namespace Orvane;

/// <summary>Light on figures and things by their kind.</summary>
sealed class LitModels : Ambience
{
    protected override Section Wish => Section.None;
}
