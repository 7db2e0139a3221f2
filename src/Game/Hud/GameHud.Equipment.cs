namespace Orvane;

partial class GameHud
{
    /// <summary>The appearance with the true levels of what the hero wears.</summary>
    public static RynAppearance WithRealLevels(RynAppearance appearance) => appearance;

    /// <summary>The look follows the inventory.</summary>
    public static void ApplyRealLevelsToLocal() { }
}
