using Orvane.Engine;

namespace Orvane;

/// <summary>A wind that turns around somebody, widens and fades.</summary>
sealed class Whirlwind : ModelEffect
{
    const float WIDEST = 3;

    public Whirlwind(Anchor on, Color color) : base("Effect/wind_foce", life: 50)
    {
        (IsLight, Counts, On, Color) = (true, true, on, color);
        (Spins, Grows, Dims) = (-7.5f, 0.1f, 0.828f);
        Shines = ALL;
    }

    protected override void Fly() => Scale = MathF.Min(Scale, WIDEST);
}
