namespace Orvane;

/// <summary>Dust, mist and light above the relics.</summary>
sealed class RelicDust : Ambience
{
    protected override Section Wish => Section.None;
}
