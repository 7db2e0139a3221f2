using Orvane.Engine;
using static Orvane.Effect;

namespace Orvane;

/// <summary>What shines on which weapon, by item number.</summary>
static partial class WeaponGlowLooks
{
    static readonly Particle spark = new(Sheets.Spark3, 30) { Dims = 0.952381f };

    public static Dictionary<int, WeaponGlowLook> All { get; } = new([.. InHand, .. Swords, .. Maces, .. Spears, .. Bows, .. Staffs, .. Shields]);

    static Color RedTrail => new(0.9f, 0, 0);
    static Color VioletTrail => new(0.8f, 0.2f, 1);

    /// <summary>The degrees of pictures that turn with the clock.</summary>
    static float Spin => Now * 216;

    /// <summary>Between -1 and 1, with so many radians in a second.</summary>
    static float Swing(float speed) => MathF.Sin(Now * speed);

    static Color Grey(float light) => new(light, light, light);

    /// <summary>A glimmer of fire, and now and then a star.</summary>
    static void Blaze(WeaponGlow glow, GamePoint place)
    {
        if (OneIn(3))
            glow.Glow(Sheets.Shiny2, place, 0.6f, Grey(0.4f), Whole(360));
        glow.Glow(Sheets.Light, place, 2, new Color(1, 0.3f, 0.1f) * glow.Flicker);
    }

    /// <summary>A star that turns both ways at once.</summary>
    static void Twinkle(WeaponGlow glow, GamePoint place, float scale, Color color, float turn)
    {
        glow.Glow(Sheets.Shiny2, place, scale, color, turn);
        glow.Glow(Sheets.Shiny2, place, scale, color, 360 - turn);
    }

    /// <summary>Two rings that grow and fade by turns, as shares of their full size and light.</summary>
    static ((float Size, float Light) First, (float Size, float Light) Second) Rings()
    {
        var first = MathF.SinCos(Now * 20 % 90 * Maths.DegreesToRadians);
        var second = MathF.SinCos((Now * 50 % 60 + 30) * Maths.DegreesToRadians);
        return (first, second);
    }

    static void ThrowSpark(GamePoint place, Color color) => Emit(spark with
    {
        Place = place, Color = color, Scale = Whole(5) * 0.1f + 1, Speed = (Whole(-4, 4), Whole(4), Whole(4)), Grows = -0.04f,
    });

    static void ThrowSmallSpark(GamePoint place, Color color) => Emit(spark with
    {
        Place = place, Color = color, Scale = Whole(5) * 0.1f + 0.4f, Speed = (Whole(-4, 0), Whole(4), Whole(4)), Grows = -0.01f,
    });
}
