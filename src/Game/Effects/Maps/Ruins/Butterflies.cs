/*
 * Lets butterflies rise from the plants of one map and fly about as glowing lights that shed dust.
 * Entering the map collects the plants; in each tick those near the view may put a butterfly into
 * a free slot of a fixed array, and then all living ones fly on. A slot is free when its Life is
 * 0, which is the only sign of it, so whatever ends a butterfly has to set that.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Glowing butterflies that rise from some plants of the waterworks.</summary>
sealed class Butterflies : Ambience
{
    record struct Butterfly(GamePoint Place, float Speed, float Heading, int Life, bool TurnsLeft)
    {
        public float Climb { get; set; }
    }

    const int PLANT = 37, MOST = 48, LIFE = 250;

    static readonly Particle dust = new(Sheets.Spark2, 12) { Scale = 0.25f, Falls = 0.15f, Fades = true, Color = new(0.7f, 0.9f, 0.5f) };

    readonly List<PlacedThing> plants = [];
    readonly Butterfly[] all = new Butterfly[MOST];

    protected override Section Wish => Section.OnMap(MapNumbers.RUINS);

    protected override void Enter() => plants.AddRange(PlacedThing.All.Where(thing => thing.Type == PLANT));

    protected override void Leave()
    {
        plants.Clear();
        Array.Clear(all);
    }

    public override void Tick()
    {
        foreach (var plant in plants)
        {
            // The search for a slot comes last, after distance and die have passed. When all 48
            // are taken it gives -1 and no butterfly comes.
            if (plant.Place.Along(View.Focus) <= View.Far && OneIn(60) && Array.FindIndex(all, static one => one.Life == 0) is >= 0 and var free)
                all[free] = new(plant.Place, 5 * MathF.Max(plant.Scale, 0.5f), plant.Angles.Z, LIFE, TurnsLeft: OneIn(2));
        }
        // By reference, since these are structs: a copy would fly and the array would stay as it
        // was.
        foreach (ref var one in all.AsSpan())
        {
            if (one.Life > 0)
                Fly(ref one);
        }
    }

    public override void Draw()
    {
        foreach (ref readonly var one in all.AsSpan())
        {
            if (one.Life > 0)
                Sheets.Light.Glow(one.Place, 1, new Color(0.7f, 0.9f, 0.5f) * (Whole(64, 96) * 0.01f));
        }
    }

    static void Fly(ref Butterfly one)
    {
        one.Heading += one.TurnsLeft ? Whole(10) : -Whole(10);
        if (OneIn(32))
            one.Climb = Whole(-7, 8);
        one.Climb += Whole(-7, 8) * 0.2f;
        float high = one.Place.Z - OnGround(one.Place).Z;
        // Steers softly back to between 50 and 150 above the ground. Taking 0.8 of the climb and
        // adding 1 draws it towards 5 upwards, and above the band towards 5 downwards.
        if (high < 50)
            one.Climb = 0.8f * one.Climb + 1;
        else if (high > 150)
            one.Climb = 0.8f * one.Climb - 1;
        one.Place += Turned(one.Heading, (0, -one.Speed, 0)) + (0, 0, one.Climb + Whole(-7, 8) * 0.3f);
        if (OneIn(2))
            Emit(dust with { Place = one.Place + Around(8, -8, 8), Speed = (Whole(-1, 1), Whole(-1, 1), 0) });
        // Out of range the slot is free at once, otherwise after 250 ticks.
        one.Life = one.Place.Along(View.Focus) > View.Far ? 0 : one.Life - 1;
    }
}
