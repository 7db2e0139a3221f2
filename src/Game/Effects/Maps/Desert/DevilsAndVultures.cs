namespace Orvane;

/// <summary>Whirls of dust, and vultures above.</summary>
sealed class DevilsAndVultures : Ambience
{
    protected override Section Wish => Section.None;
}
