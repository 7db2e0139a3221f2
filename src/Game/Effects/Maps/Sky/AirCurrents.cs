/*
 * Draws wavy ribbons of wind below the hero and lets feathers and motes ride along them. Tick
 * drops currents that are spent, surplus or too far off, fills the gaps through Rise, publishes
 * the first one's direction in Heading and then calls Carry. Carry has to come after that
 * clearing, since a thing points at its current and goes once that current has left the list. Draw
 * works from what the last Tick left, and BirdFlocks reads Heading to steer its flocks.
 */
using System.Runtime.InteropServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>Broad ribbons of wind that wind through the sky below the hero, with feathers and motes in them.</summary>
sealed class AirCurrents : Ambience
{
    sealed class Current
    {
        public readonly GamePoint[] Points = new GamePoint[POINTS];
        /// <summary>The share of its length that it carries things in one tick.</summary>
        public float Speed;
        /// <summary>
        /// Life falls by one in each tick while FullLife keeps the starting value, so Draw can tell
        /// both the age and the time left.
        /// </summary>
        public float Width, Life, FullLife;
        /// <summary>How far its picture has wandered.</summary>
        public float Flow;
    }

    /// <summary>The way is a share of the current's, the side -1 to 1.</summary>
    record struct Thing(Current In, float Way, float Side, bool IsFeather);

    const int MOST = 8, MOST_THINGS = 120, POINTS = 7, PIECES = 36;

    static readonly Sheet wind = new("wind01.jpg"), feather = new("leaf01.tga", SheetBlend.Alpha, "World11");

    readonly List<Current> currents = new(MOST);
    readonly List<Thing> things = new(MOST_THINGS);

    /// <summary>Where the first one leads, in degrees; null without any.</summary>
    public static float? Heading { get; private set; }

    protected override Section Wish => SkyIslands.Wish("currents");

    protected override void Leave()
    {
        currents.Clear();
        things.Clear();
        Heading = null;
    }

    public override void Tick()
    {
        const float LOST = 3800;
        int wanted = (int)Settings.Number("count", 4, 0, MOST);
        for (int i = currents.Count - 1; i >= 0; i--)
        {
            // Going backwards keeps RemoveAt from shifting entries that are still to be visited.
            // Life stands first in the test so that it falls in each tick, whatever the other
            // conditions say.
            if (--currents[i].Life <= 0 || i >= wanted || currents[i].Points[POINTS / 2].Along(View.Focus) > LOST)
                currents.RemoveAt(i);
        }
        while (currents.Count < wanted)
            currents.Add(Rise());
        Heading = null;
        if (currents.Count > 0)
        {
            // Only the straight line from the first point to the last counts, not the bends
            // between them. The result lies between -180 and 180 degrees.
            var way = currents[0].Points[^1] - currents[0].Points[0];
            Heading = MathF.Atan2(way.Y, way.X) / Maths.DegreesToRadians;
        }
        // Flow wraps at 1, which is one whole repeat of the picture, so the wrap doesn't show.
        foreach (var current in currents)
            current.Flow = Maths.Repeat(current.Flow + FlowOf(current), 1);
        Carry();
    }

    public override void Draw()
    {
        var color = Air.Now.Daylight * (Settings.Number("alpha", 0.22f) * (1 + 0.5f * Wind.Gust));
        // A ribbon fades in over its first 120 ticks and out over its last 120: with 60 ticks left
        // it has half its brightness.
        foreach (var current in currents)
            Draw(current, color * Maths.Clamp01(MathF.Min(current.Life, current.FullLife - current.Life) / 120));
        foreach (ref readonly var thing in CollectionsMarshal.AsSpan(things))
            Draw(thing);
    }

    /// <summary>In one tick; faster in gusts.</summary>
    static float FlowOf(Current current) => 60 * Effects.TICK_SECONDS * current.Speed * (1 + Wind.Gust);

    static void Draw(Current current, Color color)
    {
        const float REPEATS = 4;
        float scroll = -current.Flow - FlowOf(current) * Progress;
        var last = current.Points[0];
        var lastSide = default(GamePoint);
        // Each piece starts from the edge where the one before it ended, so no gaps open. The half
        // width follows a sine: nothing at both ends, which fits the zero lastSide at the start,
        // and 55 in the middle for a width of 110.
        for (int i = 1; i <= PIECES; i++)
        {
            float share = (float)i / PIECES, before = (i - 1f) / PIECES;
            var next = Curve.At(current.Points, share);
            var side = Aside(next - last) * (current.Width / 2 * MathF.Sin(MathF.PI * share));
            Color from = (color * MathF.Sin(MathF.PI * before)).WithAlpha(1), to = (color * MathF.Sin(MathF.PI * share)).WithAlpha(1);
            wind.Quad(
                new(last - lastSide, REPEATS * before + scroll, 0, from), new(next - side, REPEATS * share + scroll, 0, to),
                new(next + side, REPEATS * share + scroll, 1, to), new(last + lastSide, REPEATS * before + scroll, 1, from));
            (last, lastSide) = (next, side);
        }
    }

    void Draw(in Thing thing)
    {
        var place = Curve.At(thing.In.Points, thing.Way);
        // The direction is taken from a point slightly further along the curve. A side of 1 lies
        // 0.4 widths out, inside the 0.5 that the ribbon reaches at its middle.
        place += Aside(Curve.At(thing.In.Points, thing.Way + 0.01f) - place) * (thing.In.Width * 0.4f * thing.Side) + (0, 0, 12 * MathF.Sin(2 * Now + 5 * thing.Side));
        float strength = MathF.Sin(MathF.PI * thing.Way);
        if (thing.IsFeather)
            feather.Face(place, 10, 10, (Air.Now.Daylight * 0.9f).WithAlpha(strength), 90 * Now + 100 * thing.Side);
        else
            Sheets.Light.Face(place, 6, 6, (Air.Now.Daylight * (0.6f * strength)).WithAlpha(1));
    }

    /// <summary>To the left of a way, along the ground.</summary>
    static GamePoint Aside(GamePoint way) => new GamePoint(-way.Y, way.X, 0).Direction();

    Current Rise()
    {
        float angle = Real(0, MathF.Tau), far = Real(900, 2000), life = Real(600, 1200), segment = Settings.Number("segment", 600);
        // The current sets out within 0.6 radians, about 34 degrees, of the wind and bends by up
        // to 0.35 after each point. Seven points make six segments, so at 600 each it covers 3600
        // along the ground.
        float heading = MathF.Atan2(Wind.Way.Y, Wind.Way.X) + Real(-0.6f, 0.6f);
        var current = new Current { Speed = Settings.Number("speed", 0.004f) * Real(0.8f, 1.2f), Width = Settings.Number("width", 110) * Real(0.7f, 1.3f), Life = life, FullLife = life };
        var place = View.Focus + (MathF.Cos(angle) * far, MathF.Sin(angle) * far, -Real(Settings.Number("low", 150), Settings.Number("high", 550)));
        for (int i = 0; i < POINTS; i++)
        {
            current.Points[i] = place + (0, 0, 60 * MathF.Sin(0.9f * i));
            heading += Real(-0.35f, 0.35f);
            place += new GamePoint(MathF.Cos(heading), MathF.Sin(heading), 0) * segment;
        }
        return current;
    }

    /// <summary>What a current carries ends with it.</summary>
    void Carry()
    {
        int wanted = (int)Settings.Number("carry", 50, 0, MOST_THINGS);
        float pace = 1.3f * (1 + 1.5f * Wind.Gust), feathers = Settings.Number("featherShare", 0.3f);
        if (things.Count > wanted)
            things.RemoveRange(wanted, things.Count - wanted);
        for (int i = things.Count - 1; i >= 0; i--)
        {
            // The ref writes into the list's own storage; the indexer would give a copy of the
            // struct, and the step would be lost.
            ref var thing = ref CollectionsMarshal.AsSpan(things)[i];
            // At a speed of 0.004 and without a gust a thing gains 0.0052 in a tick, so the whole
            // way takes about 192 ticks.
            thing.Way += thing.In.Speed * pace;
            if (thing.Way >= 1 || !currents.Contains(thing.In))
                things.RemoveAt(i);
        }
        // Each free place has one chance in ten per tick, so 50 free ones gain about five at first
        // and the ribbons fill gradually. Without currents the loop doesn't run, as there would be
        // nothing to pick from.
        for (int free = currents.Count > 0 ? wanted - things.Count : 0; free > 0; free--)
        {
            if (Chance(0.1f))
                things.Add(new(currents[Whole(currents.Count)], Real(0, 0.3f), Real(-1, 1), Chance(feathers)));
        }
    }
}
