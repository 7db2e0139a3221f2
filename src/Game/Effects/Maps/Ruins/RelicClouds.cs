/*
 * Breathes clouds out of three types of vats and lets them drift off until they have come far
 * enough. Entering the map collects the vats; each tick first adds clouds near the view and then
 * moves all of them, and drawing only reads the result. The living clouds fill the first places of
 * a fixed array, as many as count says, and their order means nothing.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>What the vats among the relics breathe out: clouds that drift off, dark, blue or red.</summary>
sealed class RelicClouds : Ambience
{
    /// <summary>The way counts how far it has come from its vat.</summary>
    record struct Cloud(GamePoint Place, float Speed, float Scale, float Turn, Color Color, bool IsDark)
    {
        public float Way { get; set; }
    }

    const int MOST = 480, DARK = 48, BLUE = 50, RED = 51;
    const float BRIGHTENS_UNTIL = 300, GONE = 500;

    static readonly Sheet darkening = new("clouds.jpg", SheetBlend.Darken);

    readonly List<PlacedThing> vats = [];
    readonly Cloud[] clouds = new Cloud[MOST];
    int count;

    protected override Section Wish => Section.OnMap(MapNumbers.RELICS);

    /// <summary>Whether a machine is near enough to work.</summary>
    public static bool Reaches(GamePoint place) => View.Holds(Section.On("relics").Number("range", 1600), place, 1.25f);

    protected override void Enter() => vats.AddRange(PlacedThing.All.Where(thing => thing.Type is DARK or BLUE or RED));

    protected override void Leave()
    {
        vats.Clear();
        count = 0;
    }

    public override void Tick()
    {
        // At half the particles the usual 140 become 70. If the limit falls below the number of
        // living clouds, none is taken away; new ones just wait until enough have gone.
        int most = Math.Min((int)(Section.On("relics").Number("pcCloudMax", 140, 0, MOST) * GameSettings.ParticleFraction), MOST);
        foreach (var vat in vats)
        {
            if (Reaches(vat.Place) && OneIn(3) && count < most)
                clouds[count++] = From(vat);
        }
        // Backwards: the cloud that fills a gap has already moved.
        for (int i = count - 1; i >= 0; i--)
        {
            Drift(ref clouds[i]);
            if (clouds[i].Way > GONE)
                clouds[i] = clouds[--count];
        }
    }

    public override void Draw()
    {
        foreach (ref readonly var one in clouds.AsSpan(0, count))
            (one.IsDark ? darkening : Sheets.Clouds).Glow(one.Place, one.Scale, one.Color, one.Turn);
    }

    static Cloud From(PlacedThing vat)
    {
        var place = vat.Place + Around(200, -200, 200);
        float speed = Whole(5, 15) * 0.12f;
        // The last case is the red one, since Enter collects no other types. Only the dark ones
        // start out black, and brighten in Drift.
        return vat.Type switch
        {
            DARK => new(place, speed, Whole(10, 25) / 15f + vat.Scale, 0, Color.Black, IsDark: true),
            BLUE => new(place, speed, Whole(15, 30) / 30f + vat.Scale, Whole(360), new(0, 0.01f, 0.02f + 0.01f * Whole(3)), IsDark: false),
            _ => new(place, speed, Whole(15, 30) / 30f + vat.Scale, Whole(360), new(0.01f + 0.01f * Whole(3), 0, 0), IsDark: false),
        };
    }

    static void Drift(ref Cloud one)
    {
        one.Place += (one.Speed, one.Speed, 0);
        // A step goes equally far along both axes, so its length is the speed times the root of 2.
        // At a speed of 1.2 that is about 1.7 a tick, and the cloud is gone after some 295 ticks.
        one.Way += one.Speed * MathF.Sqrt(2);
        // Blue and red clouds only turn and keep their colour. Dark ones brighten by 0.01 a tick
        // up to 0.15, which takes 15 ticks, and past a way of 300 lose about a twentieth in each
        // tick, so they are close to black again before they vanish.
        if (!one.IsDark)
            one.Turn += Whole(2) + 0.5f;
        else if (one.Way <= BRIGHTENS_UNTIL)
            one.Color = new Color(1, 1, 1) * MathF.Min(one.Color.R + 0.01f, 0.15f);
        else
            one.Color *= 1 / 1.05f;
    }
}
