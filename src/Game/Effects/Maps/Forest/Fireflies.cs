/*
 * Lets fireflies live around the hero at night, in a fixed array whose first count entries are the
 * living ones. Enter collects haunts, the open places near trees or water, once for each map. Tick
 * works out how many flies the hour and the view allow, moves those that live, removes the spent
 * ones and adds new ones at places from Haunt. Draw only reads the array and makes each fly flare
 * in its own rhythm.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>By night they rise around trees and water, and flare up by turns.</summary>
sealed class Fireflies : Ambience
{
    record struct Fly(GamePoint Place, float Phase, float Pace, float Left)
    {
        /// <summary>
        /// Not part of the constructor, so a new fly starts at rest and Wander sets it moving.
        /// </summary>
        public GamePoint Speed { get; set; }
    }

    const int MOST = 300;

    readonly List<GamePoint> haunts = [];
    readonly Fly[] flies = new Fly[MOST];
    int count;

    protected override Section Wish => Section.On("forest", "fireflies");

    /// <summary>0 by day, 1 in the middle of the night.</summary>
    float Night => Maths.Clamp01(Settings.ByHour("byHour", 0));

    protected override void Enter()
    {
        var ground = new ForestGround(Section.OfMap("forest").Numbers("treeTypes"));
        for (int y = 2; y < MapLoader.SIZE - 2; y += 2)
        {
            for (int x = 2; x < MapLoader.SIZE - 2; x += 2)
            {
                if (ground.IsOpen(x, y) && !ground.IsWater(x, y) && (ground.IsNearTree(x, y) || ground.HasWaterAround(x, y, 2)))
                    haunts.Add(ForestGround.Middle(x, y));
            }
        }
        Log.Info($"[Bosque] mapa {MapLoader.LoadedMap}: {haunts.Count} lugares de luciérnagas");
    }

    protected override void Leave()
    {
        haunts.Clear();
        count = 0;
    }

    public override void Tick()
    {
        float night = Night, radius = Settings.Number("radius", 1500), speed = Settings.Number("speed", 1) * 0.25f;
        int most = (int)Settings.Number("max", 160, 0, MOST), wanted = 0;
        // At night 0.5, with 90 from Settings.Count and a density of 1, this gives 45. By day
        // wanted stays 0 and the line below removes all flies at once.
        if (night > 0.01f)
            wanted = Math.Min((int)(MathF.Min((int)(Settings.Count("count", 90, MOST) * night), most) * View.Density(radius)), MOST);
        count = Math.Min(count, wanted);
        // Running backwards matters: the last fly, which fills the gap, has already had its turn,
        // so none is moved twice or left out.
        for (int i = count - 1; i >= 0; i--)
        {
            Wander(ref flies[i], speed);
            if (flies[i].Left <= 0 || !View.Holds(radius, flies[i].Place, 1.3f))
                flies[i] = flies[--count];
        }
        // When Haunt finds no place the filling stops, and the next tick tries again.
        while (count < wanted && Haunt(radius) is { } place)
            flies[count++] = new(OnGround(place) + (0, 0, Real(Settings.Number("low", 30), Settings.Number("high", 180))), Real(0, MathF.Tau), Real(0.6f, 1.4f), Real(250, 600));
    }

    public override void Draw()
    {
        const float HALO = 3.5f, FADING = 40, GLOW = 0.08f;
        float strength = Night * Settings.Number("brightness", 1.8f), size = Settings.Number("size", 9), pulse = Settings.Number("pulse", 1.6f);
        var color = Settings.Color("color", new(0.78f, 1, 0.35f));
        foreach (ref readonly var one in flies.AsSpan(0, count))
        {
            // The negative half of the sine counts as 0, so a fly rests half the time at GLOW
            // alone. Squaring makes the flare short: a sine of 0.5 gives 0.25. Over its last 40
            // ticks it fades out.
            float flare = MathF.Max(MathF.Sin(Now * pulse * one.Pace + one.Phase), 0), shine = Maths.Clamp01(one.Left / FADING) * strength * (flare * flare + GLOW);
            if (shine < 0.01f)
                continue;
            Sheets.Light.Face(one.Place, size * HALO, size * HALO, (color * (0.25f * shine)).WithAlpha(1));
            Sheets.Light.Face(one.Place, size, size, (color * shine).WithAlpha(1));
        }
    }

    /// <summary>Near the hero, or at one of their places in view; none when these are elsewhere.</summary>
    GamePoint? Haunt(float radius)
    {
        const int TRIES = 8, NEAR = 450;
        // A map without haunts still gets flies, all of them near the hero.
        if (haunts.Count == 0 || Chance(Settings.Number("nearPlayer", 0.25f)))
            return View.Somewhere(NEAR, 0);
        for (int i = 0; i < TRIES; i++)
        {
            var place = haunts[Whole(haunts.Count)];
            if (View.Holds(radius, place))
                return place + (Real(-80, 80), Real(-80, 80), 0);
        }
        return null;
    }

    static void Wander(ref Fly one, float speed)
    {
        const float SLOWING = 0.93f, LIFT = 0.4f;
        var way = (one.Speed + new GamePoint(Real(-1, 1), Real(-1, 1), Real(-0.6f, 0.6f)) * speed) * SLOWING;
        one.Place += way;
        // Height counts from the ground below. Under 15 the fly is pushed up and above 260 down,
        // which shows from its next step on.
        float high = one.Place.Z - OnGround(one.Place).Z;
        one.Speed = way + (0, 0, high < 15 ? LIFT : high > 260 ? -LIFT : 0);
        one.Left--;
    }
}
