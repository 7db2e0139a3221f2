using Orvane.Engine;

namespace Orvane;

/// <summary>What all falls from the sky shares.</summary>
static class Weather
{
    /// <summary>Operators may let all of it fall near the hero instead of wherever the screen shows.</summary>
    public static bool FollowsScreen => WinterScenery.HasSnow ? Section.OfMap("winter").Number("screenSpawn", 1) > 0.5f
        : Section.OfMap("view") is var view && view.Is("on", true) && view.Is("leaves", true);

    /// <summary>A place that the screen shows, so high above the hero, but at least so high above the ground.</summary>
    public static GamePoint InView(float height, float aboveGround)
    {
        var place = FollowsScreen
            ? View.OnScreen(View.Focus.Z + height, aside: 0.08f, above: 0.12f, below: 0.1f)
            : View.Focus + (Effect.Whole(-800, 800), Effect.Whole(-500, 900), height);
        return place.WithZ(MathF.Max(place.Z, GroundAt(place) + aboveGround));
    }

    public static float GroundAt(GamePoint place) => MapLoader.TryHeightAt(place.X, place.Y, out float height) ? height : 0;
}
