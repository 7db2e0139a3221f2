namespace Orvane;

/// <summary>Mist, butterflies and voices among the ruins.</summary>
sealed class RuinMist : Ambience
{
    protected override Section Wish => Section.None;
}
