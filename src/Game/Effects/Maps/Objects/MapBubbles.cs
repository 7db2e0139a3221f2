using Orvane.Engine;

namespace Orvane;

/// <summary>Bubbles that rise for two seconds out of four.</summary>
sealed class MapBubbles(PlacedThing thing) : PlacedEffect(thing.Place)
{
    const int CYCLE = 100;

    /// <summary>Dances upwards and runs through its pictures.</summary>
    static readonly Motion rise = static (ref one) =>
    {
        one.Frame++;
        one.Place += new GamePoint(Whole(-10, 10), Whole(-10, 10), Whole(10, 30)) * (one.Scale * 2.5f);
    };

    static readonly Particle bubble = new(Sheets.Drop, 0) { FullLife = 40, Motion = rise };

    readonly int start = Whole(CYCLE);

    public override void Tick()
    {
        if ((start + Age) % CYCLE >= CYCLE / 2 && OneIn(2))
            Emit(bubble with { Place = Place, Life = Whole(30, 40), Scale = Whole(4, 10) * 0.12f });
    }
}
