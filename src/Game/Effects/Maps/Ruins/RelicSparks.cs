/*
 * Throws short bursts of sparks from machines of certain types, which are collected on entering
 * the map. Each tick rolls a die for every machine, and only those in view emit.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Machines among the relics spit sparks now and then.</summary>
sealed class RelicSparks : Ambience
{
    const int SPARKS = 3;

    static readonly Particle spark = new(Sheets.Spark2, 18) { Falls = 0.8f, Fades = true };

    readonly List<PlacedThing> machines = [];

    protected override Section Wish => Relics.Wish("sparks");

    protected override void Enter() =>
        machines.AddRange(PlacedThing.All.Where(thing => thing.Type is 8 or 54 or 55 or 56 or 65));

    protected override void Leave() => machines.Clear();

    public override void Tick()
    {
        float rate = Settings.Number("rate", 0.05f), radius = Settings.Number("radius", 1400);
        // Built once a tick from the settings and shared by all machines of that tick.
        var one = spark with { Scale = Settings.Number("size", 0.5f), Color = (Settings.Color("color", new(0.6f, 0.8f, 1)) * Settings.Number("brightness", 1)).WithAlpha(1) };
        foreach (var machine in machines)
        {
            // At the usual rate of 0.05 a machine sparks about once in 20 ticks.
            if (!Chance(rate) || !View.Holds(radius, machine.Place, 1.1f))
                continue;
            // Chosen once for each burst: its three sparks leave from one point and part only by
            // their speeds.
            var place = machine.Place + (Real(-60, 60), Real(-60, 60), Real(20, 160));
            for (int i = 0; i < SPARKS; i++)
                Emit(one with { Holder = machine, Place = place, Speed = (Real(-4, 4), Real(-4, 4), Real(2, 7)) });
        }
    }
}
