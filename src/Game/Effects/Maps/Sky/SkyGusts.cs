namespace Orvane;

/// <summary>Gusts, currents of air and what they carry.</summary>
sealed class SkyGusts : Ambience
{
    protected override Section Wish => Section.None;
}
