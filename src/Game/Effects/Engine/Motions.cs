namespace Orvane;

/// <summary>How fire and smoke move.</summary>
static class Motions
{
    /// <summary>Rises faster and faster, shrinks, and runs through the cells of its sheet.</summary>
    public static readonly Motion Flame = static (ref one) =>
    {
        one.Lift += 0.004f;
        one.Scale -= 0.04f;
        one.Place.Z += one.Lift * 10;
        one.Frame = MathF.Max((int)((23 - one.Life) / 6), 0);
    };

    /// <summary>Rises, grows and dissolves in its last eight ticks.</summary>
    public static readonly Motion Smoke = static (ref one) =>
    {
        one.Lift += 0.2f;
        one.Place.Z += one.Lift;
        one.Scale += 0.05f;
        one.Color = one.FirstColor * MathF.Min(one.Life * 0.125f, 1);
    };

    /// <summary>Sinks aslant, the faster the longer; what lifts it at first is its <see cref="Particle.Lift"/>.</summary>
    public static readonly Motion HeavySmoke = static (ref one) =>
    {
        one.Lift -= 0.1f;
        one.Place.Z += one.Lift;
        one.Place.X += one.Lift * -0.2f;
        one.Scale -= 0.01f;
        one.Color = one.FirstColor * (one.Life / 50);
    };

    /// <summary>Slows down on the ground and rises while it burns down.</summary>
    public static readonly Motion Blaze = static (ref one) =>
    {
        one.Speed.X *= 0.95f;
        one.Speed.Y *= 0.95f;
        one.Scale = MathF.Max(one.Scale - 0.02f, 0);
        one.Place.Z += 1;
    };
}
