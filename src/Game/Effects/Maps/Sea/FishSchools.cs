namespace Orvane;

/// <summary>Fish in schools.</summary>
sealed class FishSchools : Ambience
{
    protected override Section Wish => Section.None;
}
