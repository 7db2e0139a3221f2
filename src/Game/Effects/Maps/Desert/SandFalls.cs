/*
 * Makes streams of sand run down from the rims of certain cliffs near the view. Enter gathers the
 * cliffs and their rim points once; Tick ages the streams, raises dust at their feet and, by
 * chance, lets TryPour start a new one. TryPour picks a random rim point, finds the side where the
 * ground lies lower and fixes top, foot and life for good. Draw turns each stream's broad side to
 * the camera and fades it in and out.
 */
using System.Runtime.InteropServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>Sand pours from the rims of the cliffs, more of it while the wind blows.</summary>
sealed class SandFalls : Ambience
{
    /// <summary>
    /// Life counts down in ticks from FullLife. Cliff is kept because the stream fades with its
    /// cliff's Seen.
    /// </summary>
    record struct Fall(PlacedThing Cliff, GamePoint Top, GamePoint Foot, int Life, int FullLife, float Width, float Phase);

    const int MOST = 16, TRIES = 8;

    static readonly Sheet stream = new("wind01.jpg"), streamDark = new("wind01.jpg", SheetBlend.Darken);
    static readonly Particle dust = new(Sheets.Smoke, 28) { Scale = 0.55f, Grows = 0.02f, Spins = 3, Fades = true };

    readonly List<Fall> falls = new(MOST);
    readonly List<(PlacedThing Cliff, CliffRim Rim)> cliffs = [];

    public int Count => falls.Count;
    public int Cliffs => cliffs.Count;

    protected override Section Wish => Desert.Wish("sandfall");

    protected override void Enter()
    {
        // Each model is read once, however many cliffs share it. A null result is stored too, so a
        // model without a rim is not read again.
        var rims = new Dictionary<string, CliffRim?>();
        foreach (var thing in PlacedThing.All)
        {
            if (thing.Type is not (39 or 40 or 80))
                continue;
            if (!rims.TryGetValue(thing.Model, out var rim))
                rims.Add(thing.Model, rim = CliffRim.Read(thing.Model));
            if (rim is not null)
                cliffs.Add((thing, rim));
        }
    }

    protected override void Leave()
    {
        falls.Clear();
        cliffs.Clear();
    }

    /// <summary>How many points the rim of such a cliff has; 0 where none stands.</summary>
    public int RimOf(int type) => cliffs.Find(one => one.Cliff.Type == type).Rim?.Points.Length ?? 0;

    public override void Tick()
    {
        int most = Settings.Count("max", 10, MOST);
        // Backwards, since entries are removed on the way. Those at or beyond the present maximum
        // go at once, so a lowered setting takes effect within a tick.
        for (int i = falls.Count - 1; i >= 0; i--)
        {
            ref var fall = ref CollectionsMarshal.AsSpan(falls)[i];
            if (--fall.Life <= 0 || i >= most)
                falls.RemoveAt(i);
            else if (Chance(0.12f))
                RaiseDust(fall.Foot);
        }
        // The chance holds for one tick: at rate 0.2 it is 0.2 in still air and grows with gusts
        // and storm.
        if (falls.Count >= most || cliffs.Count == 0 || !Chance(Settings.Number("rate", 0.2f) * Unrest))
            return;
        // Many random picks are out of range or drop too little, so up to 8 are tried, and the
        // first that pours ends the search.
        for (int i = 0; i < TRIES; i++)
        {
            if (TryPour())
                return;
        }
    }

    public override void Draw()
    {
        // By day it shines in the sun.
        var color = Settings.Color("color", new(0.84f, 0.75f, 0.57f)) * Air.Now.Daylight * Maths.Lerp(1.2f, 0.6f, Air.Now.Night);
        foreach (ref readonly var fall in CollectionsMarshal.AsSpan(falls))
        {
            // Doubling and clamping the sine gives a plateau: the stream is at full strength from
            // one sixth to five sixths of its life and fades only at the ends.
            float strength = Settings.Number("alpha", 0.8f) * Maths.Clamp01(2 * MathF.Sin(MathF.PI * (1 - (float)fall.Life / fall.FullLife)));
            strength *= Air.Now.Clearness(fall.Top) * fall.Cliff.Seen;
            strength *= 0.85f + 0.15f * MathF.Sin(7 * fall.Phase + 6 * Settings.Number("speed", 1.6f) * Now);
            var light = color * Color.Lerp(Color.White, MapLoader.LightAt(fall.Top.ToEngine()), 0.4f);
            // The colour may be brightened by up to 1.2 above, so each channel is held to 1.
            light = new(MathF.Min(light.R, 1), MathF.Min(light.G, 1), MathF.Min(light.B, 1));
            // Its broad side is turned to the camera; it spreads as it falls.
            var side = GamePoint.Of(System.Numerics.Vector3.Cross((fall.Foot - fall.Top).ToEngine(), View.Ahead)).Direction();
            // These are half widths: a stream of width 100 is 50 across at the top and 150 at the
            // foot.
            GamePoint narrow = side * (fall.Width / 4), wide = side * (fall.Width * 0.75f);
            // The picture's length runs down the stream.
            Tinge.Quad(streamDark, stream, fall.Top - narrow, fall.Foot - wide, fall.Foot + wide, fall.Top + narrow, light, strength);
        }
    }

    /// <summary>1 while the air is still, up to 3.</summary>
    static float Unrest => 1 + Wind.Gust + PassingStorm.Strength;

    static void RaiseDust(GamePoint foot)
    {
        // The dust takes the light of the ground where it rises, so it darkens in shade and at
        // night.
        var light = MapLoader.LightAt(foot.ToEngine()) * Air.Now.Daylight * new Color(0.16f, 0.14f, 0.1f);
        Emit(dust with { Place = foot + Around(20) + (0, 0, 8), Speed = (Wind.Steady * 0.5f).WithZ(0.5f), Turn = Whole(360), Color = light.WithAlpha(1) });
    }

    bool TryPour()
    {
        const float BEHIND = -300, TOO_FAR_BACK = 0.2f, OVER_THE_RIM = 20;
        // Needs at least one cliff, which Tick checks before it calls.
        var (cliff, rim) = cliffs[Whole(cliffs.Count)];
        var ahead = View.Forward.WithZ(0).Direction();
        var from = cliff.Place - View.Focus;
        // Dot leaves height out, so this drops cliffs more than 300 behind the focus along the
        // level view.
        if (from.WithZ(0).Length > Settings.Number("range", 2000) || Dot(ahead, from) < BEHIND)
            return false;
        var (point, way) = rim.Points[Whole(rim.Points.Length)];
        // Rim points are in the model's own space: scaled first, then turned with the cliff, then
        // moved to its place.
        var edge = cliff.Place + Turned(cliff.Angles, point * cliff.Scale);
        var outwards = Turned(cliff.Angles, way).WithZ(0).Direction();

        // The side on which the ground lies lower, unless the rock hides it.
        var (lowest, side) = (default(GamePoint), 0);
        // Tries both directions across the rim. One that points away from the viewer by more than
        // 0.2 is skipped, as its stream would run down behind the rock.
        foreach (int one in (ReadOnlySpan<int>)[1, -1])
        {
            if (Dot(ahead, outwards) * one > TOO_FAR_BACK)
                continue;
            // Probes the ground near the edge and farther out, and keeps the lowest point with its
            // side; side 0 means that nothing is chosen yet.
            foreach (int far in (ReadOnlySpan<int>)[40, 120])
            {
                var ground = DesertSand.Ground(edge + outwards * (one * far));
                if (side == 0 || ground.Z < lowest.Z)
                    (lowest, side) = (ground, one);
            }
        }
        if (side == 0)
            return false;

        var foot = DesertSand.Ground(lowest + Wind.Way * (Real(20, 60) * Unrest));
        // The wind may have carried the foot onto higher ground; it must not end above the low
        // point found.
        foot.Z = MathF.Min(foot.Z, lowest.Z);
        var top = edge + outwards * (side * OVER_THE_RIM);
        // Tested before a hole lowers the foot, so the drop is measured on the ground's own
        // heights.
        if (top.Z - foot.Z < Settings.Number("minDrop", 120))
            return false;
        // Over a hole the stream runs on into the depth, at least voidDrop below its top.
        if (MapAttributes.IsHole((int)(foot.X / 100), (int)(foot.Y / 100)))
            foot.Z = MathF.Min(foot.Z, top.Z - Settings.Number("voidDrop", 450));
        // Seconds become ticks, because Tick takes one from Life each time.
        int life = (int)(Real(Settings.Number("lifeMin", 3), Settings.Number("lifeMax", 8)) / Effects.TICK_SECONDS);
        falls.Add(new(cliff, top, foot, life, life, Settings.Number("width", 110) * Real(0.7f, 1.3f), Real(0, 10)));
        return true;
    }

    static float Dot(GamePoint a, GamePoint b) => a.X * b.X + a.Y * b.Y;
}
