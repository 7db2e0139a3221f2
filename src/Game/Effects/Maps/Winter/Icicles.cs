/*
 * Hangs icicles on the roofs of chosen types of buildings and draws those near the view. Enter
 * scatters them once into all, along the points that Eaves finds. Every 12 ticks LookAround copies
 * those in range into near, from which Draw paints the ice and its glints and Tick picks one to
 * drip. Leave empties both lists and resets the countdown, so the next Tick looks at once.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Icicles under the eaves: the sun glints in them, and by day they drip.</summary>
sealed class Icicles : Ambience
{
    /// <summary>What icicles hang on, and how much of it is seen: roofs vanish where they would hide the hero.</summary>
    sealed class House(PlacedThing thing)
    {
        readonly Renderer? front = thing.Shown?.GetBelow<Renderer>();

        /// <summary>
        /// A front renderer that is switched off hides its icicles too; without a renderer the
        /// thing's own value counts.
        /// </summary>
        public float Seen => front is { Enabled: false } ? 0 : thing.Seen;
    }

    /// <summary>Seed is its own phase for what glints.</summary>
    readonly record struct Icicle(House House, GamePoint Top, float Length, float Width, float Seed);

    const int SEED = 2024, WIDE = 16, HIGH = 64, TICKS_BETWEEN_LOOKS = 12;
    const float DRIPS_WITHIN = 1800;

    static readonly Sheet ice = new("dv_icicle", Paint, SheetBlend.Alpha);
    static readonly Particle drop = new(Sheets.Light, 18) { Speed = (0, 0, -7), Scale = 0.07f, Color = new(0.55f, 0.65f, 0.75f), Fades = true };

    readonly List<Icicle> all = [];
    /// <summary>The nearest ones, which are drawn.</summary>
    readonly List<(float Distance, Icicle One)> near = [];
    int untilLook;

    public int Count => all.Count;

    protected override Section Wish => WinterScenery.Wanted("icicles");

    protected override void Enter()
    {
        int[] types = Settings.Numbers("types", 15, 16, 17, 18, 33, 34, 62, 63, 98, 99);
        int most = (int)Settings.Number("max", 700);
        float every = MathF.Max(Settings.Number("every", 1), 1), shortest = Settings.Number("lenMin", 22), range = Settings.Number("lenRange", 38);
        // The fixed seed gives the same icicles at each Enter, as long as the settings and the
        // things are the same.
        var dice = new Dice(SEED);
        foreach (var thing in PlacedThing.All)
        {
            if (!types.Contains(thing.Type))
                continue;
            var house = new House(thing);
            foreach (var point in Eaves.Of(thing.Model))
            {
                if (all.Count >= most)
                    break;
                // With every at 4, about a quarter of the points are kept; at 1 all of them are.
                if (dice.Next() * every > 1)
                    continue;
                // Eaves gives points in the space of the model, so they are scaled, then turned,
                // then moved to the building.
                var eave = thing.Place + Turned(thing.Angles, point * thing.Scale);
                // Up to two hang at each point, shifted by up to 8 units each way and starting 2
                // below it; by default they are 22 to 60 long.
                for (int i = 0; i < 2 && all.Count < most; i++)
                    all.Add(new(house, eave + (16 * dice.Next() - 8, 16 * dice.Next() - 8, -2), shortest + range * dice.Next(), 5 + 5 * dice.Next(), 100 * dice.Next()));
            }
        }
        Log.Info($"[RuzuvoFx] carámbanos {all.Count}");
    }

    protected override void Leave()
    {
        all.Clear();
        near.Clear();
        untilLook = 0;
    }

    public override void Tick()
    {
        if (--untilLook <= 0)
            LookAround();
        float day = 1 - Air.Now.Night;
        // Something in near means that all isn't empty either, so the draw from all.Count below
        // has a range.
        if (near.Count == 0 || day <= 0.5f || !Chance(day * Settings.Number("drip", 0.35f) * View.Thinning))
            return;
        // Any of them may drip, not always the few that are left where the village ends.
        int which = Whole(all.Count);
        // The index is drawn from all but used in near, so with 70 of 700 near, one draw in ten
        // hits. The drop starts at the tip, and only on a house that is fully seen.
        if (which < near.Count && near[which] is (< DRIPS_WITHIN, var one) && one.House.Seen >= 1)
            Emit(drop with { Place = one.Top - (0, 0, one.Length) });
    }

    public override void Draw()
    {
        var air = Air.Now;
        var daylight = air.Daylight;
        // Capped at 1, so strong daylight doesn't push the ice beyond its painted colours.
        var color = new Color(MathF.Min(daylight.R, 1), MathF.Min(daylight.G, 1), MathF.Min(daylight.B, 1));
        float glint = Settings.Number("glint", 1.2f) * (1 - air.Night) * Maths.Clamp01(air.Shine), size = 0.22f * Sheets.Light.Width;
        var right = View.Right.WithZ(0).Direction();
        foreach (var (_, one) in near)
        {
            float seen = one.House.Seen * air.Clearness(one.Top);
            if (seen <= 0)
                continue;
            var half = right * (one.Width / 2);
            var tip = one.Top - (0, 0, one.Length);
            ice.Quad(tip - half, tip + half, one.Top + half, one.Top - half, color.WithAlpha(seen));

            // The power of 30 leaves a short flash about every 7 seconds: a sine of 0.9 already
            // gives only 0.04. Negative values are cut first, since an even power would turn them
            // into a second flash.
            float strength = seen * glint * MathF.Pow(MathF.Max(MathF.Sin(one.Seed + 0.9f * Now), 0), 30);
            if (strength > 0.03f)
                Sheets.Light.Face(one.Top - (0, 0, 0.35f * one.Length), size, size, new(strength, strength, 0.95f * strength), one.Seed * 10);
        }
    }

    void LookAround()
    {
        untilLook = TICKS_BETWEEN_LOOKS;
        near.Clear();
        // The tenth on top takes in icicles slightly beyond the view, as the list stays as it is
        // until the next look.
        float range = MathF.Max(View.Far, 1500) * 1.1f;
        foreach (var one in all)
        {
            if (one.Top.Distance(View.Focus) is var distance && distance <= range)
                near.Add((distance, one));
        }
        int most = AutoQuality.MostIcicles(Settings.Count("draw", 500, all.Count));
        // Sorting is needed only to drop the farthest; otherwise near keeps the order of all.
        if (near.Count <= most)
            return;
        near.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        near.RemoveRange(most, near.Count - most);
    }

    /// <summary>A bluish cone with a bright streak, its tip below.</summary>
    static Texture Paint()
    {
        var picture = new Texture(WIDE, HIGH, mipmaps: true) { Name = "dv_icicle", Wrap = TextureWrap.Clamp };
        for (int i = 0; i < WIDE * HIGH; i++)
        {
            // Row 0 is the tip: the half width grows from about 0.07 there to 0.94 in the top row,
            // where 1 is the edge of the picture.
            float x = (i % WIDE + 0.5f) / WIDE * 2 - 1, half = MathF.Pow((i / WIDE + 0.5f) / HIGH, 0.8f) * 0.9f + 0.05f;
            float streak = Maths.Clamp01(1 - 4 * MathF.Abs(x + 0.35f)) * 0.8f;
            var pixel = picture.Pixels.AsSpan(i * 4, 4);
            (pixel[0], pixel[1], pixel[2]) = ((byte)((0.72f + 0.28f * streak) * 255), (byte)((0.84f + 0.16f * streak) * 255), (byte)((0.95f + 0.05f * streak) * 255));
            // The sides soften over the last 0.12 of the half width, and even the core lets a
            // little through.
            pixel[3] = (byte)(0.85f * Maths.Clamp01((half - MathF.Abs(x)) / 0.12f) * 255);
        }
        return picture;
    }
}
