using Orvane.Engine;

namespace Orvane;

/// <summary>What all falls from the sky shares.</summary>
static class Weather
{
    /// <summary>A place that the screen shows, so high above the hero, but at least so high above the ground.</summary>
    public static GamePoint InView(float height, float aboveGround)
    {
        var place = View.OnScreen(View.Focus.Z + height, aside: 0.08f, above: 0.12f, below: 0.1f);
        return place.WithZ(MathF.Max(place.Z, GroundAt(place) + aboveGround));
    }

    public static float GroundAt(GamePoint place) => MapLoader.TryHeightAt(place.X, place.Y, out float height) ? height : 0;
}
