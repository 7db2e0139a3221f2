using Orvane.Engine;

namespace Orvane;

/// <summary>How a field of mist looks. Whoever has one reads it anew in each frame.</summary>
readonly record struct MistLook(Color Color, float Alpha, float Speed, float Above, float Clear)
{
    /// <summary>How far each puff wanders about its place.</summary>
    public float Reach { get; init; } = 70;
    /// <summary>The share of its strength that comes and goes.</summary>
    public float Breath { get; init; }
}

/// <summary>A cloud that lies on the ground, turns slowly and leaves the hero free.</summary>
readonly record struct MistPuff(GamePoint Place, float Size, float Turn, float Spin, float Phase, float Strength)
{
    const float UNSEEN = 0.004f;

    /// <summary>Somewhere so near to a place; as large as it says, more or less.</summary>
    public static MistPuff Near(GamePoint place, float radius, float size, float largest = 1.3f, float spin = 2) => new(
        place + (Effect.Real(-radius, radius), Effect.Real(-radius, radius), 0), size * Effect.Real(0.7f, largest),
        Effect.Real(0, 360), Effect.Real(-spin, spin), Effect.Real(0, MathF.Tau), Effect.Real(0.6f, 1));

    public void Draw(in MistLook look)
    {
        float now = Effect.Now;
        var place = Place + (MathF.Sin(now * 0.05f * look.Speed + Phase) * look.Reach, MathF.Cos(now * 0.04f * look.Speed + 1.3f * Phase) * look.Reach, 0);
        float strength = look.Alpha * Strength * Clearing(place, look.Clear) * (1 - look.Breath + look.Breath * MathF.Sin(now * 0.3f + Phase));
        if (strength < UNSEEN)
            return;
        var light = MapLoader.LightAt(place.ToEngine());
        Sheets.Mist.Drape(place, Size, Shade(look.Color, light, strength), Turn + look.Speed * now * Spin, look.Above + 6 * MathF.Sin(now * 0.2f + Phase));
    }

    /// <summary>0 around the hero, 1 farther away.</summary>
    public static float Clearing(GamePoint place, float clear) => Maths.Clamp01((place.Along(View.Focus) - 0.4f * clear) / MathF.Max(clear, 1));

    /// <summary>A colour in the light of the ground and of the hour.</summary>
    public static Color Shade(Color color, Color light, float strength)
    {
        var day = Air.Now.Daylight;
        return new(color.R * light.R * day.R * strength, color.G * light.G * day.G * strength, color.B * light.B * day.B * strength);
    }
}
