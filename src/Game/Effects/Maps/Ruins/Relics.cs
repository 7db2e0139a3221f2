using Orvane.Engine;

namespace Orvane;

/// <summary>What the finer ambiences of the halls of machines have in common.</summary>
static class Relics
{
    /// <summary>A part of the map's settings for its relics.</summary>
    public static Section Wish(string part) => MapLoader.LoadedMap == MapNumbers.RELICS ? Section.On("relics", part) : Section.None;

    /// <summary>How many there may be now: "max" by the hour, by what is in view and by the quality.</summary>
    public static int Count(in Section settings, float otherwise, float radius, int most)
    {
        float wanted = MathF.Max(settings.ByHour("byHour", 1), 0) * settings.Number("max", otherwise) * View.Density(radius) * GameSettings.ParticleFraction;
        return (int)Math.Clamp(wanted, 0, Math.Max(settings.Number("cap", most, 0, most), 0));
    }

    /// <summary>A place in view where somebody could stand; none after some tries.</summary>
    public static GamePoint? Walkable(float radius)
    {
        const int TRIES = 6;
        for (int i = 0; i < TRIES; i++)
        {
            var place = View.Somewhere(radius, 0);
            if (MapAttributes.IsWalkable((int)(place.X / 100), (int)(place.Y / 100)))
                return Effect.OnGround(place);
        }
        return null;
    }

    /// <summary>0 at both ends of a life, 1 in between.</summary>
    public static float Fade(float left, float life, float ticks) => Maths.Clamp01(left / ticks) * Maths.Clamp01((life - left) / ticks);
}
