using Orvane.Engine;

namespace Orvane;

/// <summary>Lights that burst out on all sides.</summary>
sealed class NovaRelease(GamePoint place) : Effect
{
    /// <summary>Flies faster and faster; in its second half it fades.</summary>
    static readonly Motion burst = static (ref one) =>
    {
        if (one.Speed.Length is > 0.01f and var speed)
            one.Speed *= (speed + 5) / speed;
        one.Scale = (20 - one.Life) / 5 + 4;
        // All of them begin in one place: there they are faint, or they would only be white.
        one.Color = one.Life < 10 ? (one.Color * 0.8333333f).WithAlpha(1) : (blue * ((22 - one.Life) / 12f)).WithAlpha(1);
    };

    static readonly Color blue = new(0.15f, 0.2f, 0.7f);
    static readonly Particle light = new(Sheets.Light, 20) { Scale = 4, Color = (blue * 0.1f).WithAlpha(1), Motion = burst };

    public override bool Begin()
    {
        for (int i = 0; i < 36; i++)
        {
            Emit(light with { Place = place + (0, 0, 100), Speed = Turned((-10, 0, Whole(10, 20) * i), (0, -50, 0)), Turn = Whole(360) });
            Emit(light with { Place = place + (0, 0, 100), Speed = Turned((-10, 0, 10 * i), (0, -10, 0)), Turn = Whole(360) });
        }
        return false;
    }
}
