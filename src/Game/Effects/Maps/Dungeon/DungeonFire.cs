namespace Orvane;

/// <summary>Fire, shafts of light, lava and fog.</summary>
sealed class DungeonFire : Ambience
{
    protected override Section Wish => Section.None;
}
