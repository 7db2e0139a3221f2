/*
 * Keeps the river around the first town alive while its map is loaded: streaks, foam and swirls
 * are flat quads that drift with the current, and fish and sharks swim in it. Enter builds the
 * course and the first streaks, Tick ages and moves what there is, and Draw lays it out a little
 * ahead by Progress, so that motion stays smooth between ticks. A null course means that there is
 * nothing to do, and Tick and Draw return at once. New streaks and swimmers get their places from
 * near, which FindNear must fill first.
 */
using System.Globalization;
using System.Runtime.InteropServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>The current of the river around the first town: streaks that drift on it, foam behind its bridges, and what swims there.</summary>
sealed partial class Rivers : Ambience
{
    /// <summary>
    /// Holds for the flecks alive as well as for those still owed in foamDue.
    /// </summary>
    const int MOST_FOAM = 400;
    const float TILE = 100, SURFACE = 4;

    /// <summary>
    /// A streak fades to nothing at both ends of its length, and across it falls to about exp(-4.4)
    /// = 0.01 at the edge.
    /// </summary>
    static readonly Sheet
        streakSheet = new("river streak", () => PaintedNoise.Paint("river streak", 64, static (u, v) => MathF.Pow(MathF.Sin(MathF.PI * u), 2) * MathF.Exp(-MathF.Pow((v - 0.5f) * 4.2f, 2))), SheetBlend.Alpha),
        foamSheet = new("river foam", () => PaintedNoise.Paint("river foam", 32, static (u, v) => (1 - 2 * ToMiddle(u, v)) * (PaintedNoise.Clouds(u, v, 9, 1) * 0.25f + 0.75f)), SheetBlend.Alpha),
        swirlSheet = new("river swirl", () => PaintedNoise.Paint("river swirl", 64, Swirl), SheetBlend.Alpha);

    record struct Streak(GamePoint Place, float Age, float Life, float Length, float Width, float Strength);

    record struct Fleck(GamePoint Place, float Age, float Life, float Size, float Turn, float Spin, bool IsSwirl);

    readonly List<(int X, int Y)> near = [];
    readonly List<Fleck> flecks = [];
    Streak[] streaks = [];
    RiverCourse? course;
    float speed, alpha, foamRate, foamDue;

    protected override Section Wish => MapLoader.LoadedMap == MapNumbers.TOWN ? Section.Hd("river") : Section.None;

    protected override void Enter()
    {
        double start = Clock.RealNow;
        course = MapLoader.ReadLayer1(MapNumbers.TOWN) is { } ground ? new(ground, PlacedThing.All) : null;
        // Without ground or river tiles the course goes back to null, which keeps Tick and Draw
        // idle.
        if (course is not { Tiles.Count: > 0 })
        {
            course = null;
            return;
        }
        (speed, alpha, foamRate) = (Number("speed", 70, 0, 400), Number("alpha", 0.22f, 0, 1), Number("foam", 1, 0, 4));
        streaks = new Streak[Some("streaks", 260, 800)];
        FindNear();
        // Different ages keep the streaks from fading in and out together. 2.5 is also the
        // shortest life, so none starts too old.
        foreach (ref var streak in streaks.AsSpan())
            streak = Start() with { Age = Real(0, 2.5f) };
        Release();
        Log.Info($"[River] Ziruride: {course.Tiles.Count} casillas con corriente, {course.Foam.Count} puntos de espuma, {streaks.Length} estelas, {swimmers.Count} peces, {sharks.Count} tiburones ({(Clock.RealNow - start) * 1000:F0} ms)");
    }

    protected override void Leave()
    {
        (course, streaks) = (null, []);
        flecks.Clear();
        near.Clear();
        swimmers.Clear();
        sharks.Clear();
    }

    public override void Tick()
    {
        if (course is null)
            return;
        // This walks over all tiles of the river, so it is not done on each tick.
        if (Effects.Number % 25 == 0)
            FindNear();
        foreach (ref var streak in streaks.AsSpan())
            Drift(ref streak);
        Foam();
        MoveSharks();
        MoveFish();
    }

    public override void Draw()
    {
        if (course is null)
            return;
        // What drifts goes on between the ticks.
        float ahead = speed * Effects.TICK_SECONDS * Progress;
        // By night they would shine.
        var light = Air.Now.Daylight;
        foreach (ref readonly var streak in streaks.AsSpan())
        {
            // A streak begun while near was empty has a life of 0, and the division below would
            // have no meaning.
            if (streak.Life <= 0)
                continue;
            var way = course.At(streak.Place);
            float strength = alpha * MathF.Sin(MathF.PI * streak.Age / streak.Life) * streak.Strength;
            Lay(streakSheet, streak.Place + way * ahead, way, streak.Length, streak.Width, new Color(0.85f, 0.95f, 1) * light, strength, 0);
        }
        foreach (ref readonly var fleck in CollectionsMarshal.AsSpan(flecks))
        {
            float share = fleck.Age / fleck.Life, size = fleck.Size * (fleck.IsSwirl ? 0.8f + 0.5f * share : 1 + 0.8f * share);
            var (sine, cosine) = MathF.SinCos((fleck.Turn + fleck.Spin * Effects.TICK_SECONDS * Progress) * Maths.DegreesToRadians);
            // Foam comes up within a sixth of a second and then thins out; a swirl is strongest at
            // half its life.
            float strength = fleck.IsSwirl ? MathF.Sin(MathF.PI * share) * 0.35f : (1 - share) * MathF.Min(1, 6 * fleck.Age) * 0.55f;
            Lay(fleck.IsSwirl ? swirlSheet : foamSheet, fleck.Place + course.At(fleck.Place) * (ahead * 0.8f), (cosine, sine, 0), size, size, light, strength, 1);
        }
        SwayTails();
    }

    int Some(string key, float otherwise, int most)
    {
        int wanted = (int)Number(key, otherwise, 0, most);
        // A lower level takes six tenths: 260 becomes 156.
        return GraphicsLevel.Here < 2 ? wanted * 6 / 10 : wanted;
    }

    /// <summary>Also from a text, or from a switch, which stands for 1 or 0.</summary>
    float Number(string key, float otherwise, float least, float most)
    {
        // Asked with both defaults, a key gives the same answer only if the setting itself decides
        // it, and then it is a switch.
        bool isSwitch = Settings.Is(key, true) == Settings.Is(key, false);
        string text = isSwitch ? Settings.Is(key, true) ? "1" : "0" : Settings.Text(key, "");
        // A text that is no finite number falls back to otherwise. What was read goes in as the
        // default of the bounded question.
        return Settings.Number(key, float.TryParse(text, CultureInfo.InvariantCulture, out float said) && float.IsFinite(said) ? said : otherwise, least, most);
    }

    /// <summary>Only what the hero can see is moved.</summary>
    void FindNear()
    {
        const float REACH = 28 * TILE;
        near.Clear();
        foreach (var (x, y) in course!.Tiles)
        {
            if (MiddleOf((x, y)).Along(View.Focus) <= REACH)
                near.Add((x, y));
        }
    }

    /// <summary>The middle of some tile of the river that is so far from the hero, if there is one.</summary>
    GamePoint? SomeWater(float least, float most)
    {
        const int TRIES = 20;
        // A few random picks instead of a search, so null can come back though a fitting tile
        // exists.
        for (int i = 0; i < TRIES && near.Count > 0; i++)
        {
            var place = MiddleOf(near[Whole(near.Count)]);
            float away = place.Along(View.Focus) / TILE;
            if (away >= least && away <= most)
                return place;
        }
        return null;
    }

    static GamePoint MiddleOf((int X, int Y) tile) => new((tile.X + 0.5f) * TILE, (tile.Y + 0.5f) * TILE, 0);

    Streak Start()
    {
        // A life of 0 makes Drift ask again on the next tick.
        if (near.Count == 0)
            return default;
        var place = MiddleOf(near[Whole(near.Count)]) + (Real(-50, 50), Real(-50, 50), 0);
        return new(place, 0, Real(2.5f, 5), Real(60, 140), Real(5, 10), Real(0.6f, 1));
    }

    void Drift(ref Streak streak)
    {
        const float GONE = 34 * TILE;
        streak.Age += Effects.TICK_SECONDS;
        var way = course!.At(streak.Place);
        if (streak.Age >= streak.Life || way == default || streak.Place.Along(View.Focus) > GONE)
            streak = Start();
        else
            streak.Place += way * (speed * Effects.TICK_SECONDS);
    }

    void Foam()
    {
        const float GONE = 30 * TILE, SWIRLS = 0.18f;
        // Foam is owed in fractions that add up over the ticks: 10 spots at a rate of 1 make 16
        // flecks a second.
        foamDue = MathF.Min(foamDue + Effects.TICK_SECONDS * foamRate * course!.Foam.Count * 1.6f, MOST_FOAM);
        for (; foamDue >= 1 && flecks.Count < MOST_FOAM; foamDue--)
        {
            var place = course.Foam[Whole(course.Foam.Count)] + (Real(-35, 35), Real(-35, 35), 0);
            // The debt shrinks for a far spot as well, so foam out of reach does not pile up and
            // the loop ends.
            if (place.Along(View.Focus) > GONE)
                continue;
            bool isSwirl = Chance(SWIRLS);
            float spin = Real(60, 140) * (OneIn(2) ? -1 : 1);
            flecks.Add(isSwirl ? new(place, 0, Real(1.8f, 3), Real(40, 70), Real(0, 360), spin, true) : new(place, 0, Real(1.2f, 2.4f), Real(18, 34), Real(0, 360), spin, false));
        }

        // Backwards, so that a removal does not shift the flecks still to come.
        for (int i = flecks.Count - 1; i >= 0; i--)
        {
            var fleck = flecks[i];
            var way = course.At(fleck.Place);
            fleck.Age += Effects.TICK_SECONDS;
            if (fleck.Age >= fleck.Life || way == default)
            {
                flecks.RemoveAt(i);
                continue;
            }
            fleck.Place += way * (speed * 0.8f * Effects.TICK_SECONDS);
            fleck.Turn += fleck.Spin * Effects.TICK_SECONDS;
            // The fleck is a copy of a struct and has to be written back.
            flecks[i] = fleck;
        }
    }

    /// <summary>A picture that lies on the water with its length along a way.</summary>
    static void Lay(Sheet sheet, GamePoint place, GamePoint way, float length, float width, Color colour, float alpha, float lift)
    {
        // The way turned by a quarter gives the width. It must have length 1 for both sizes to
        // hold.
        GamePoint along = way * (length / 2), aside = new(way.Y * width / 2, -way.X * width / 2, 0);
        place = place.WithZ(SurfaceAt(place) + lift);
        sheet.Quad(place - along + aside, place + along + aside, place + along - aside, place - along - aside, colour.WithAlpha(alpha));
    }

    static float SurfaceAt(GamePoint place) => MapLoader.TryHeightAt(place.X, place.Y, out float ground) ? ground + SURFACE : 0;

    static float ToMiddle(float u, float v) => MathF.Sqrt((u - 0.5f) * (u - 0.5f) + (v - 0.5f) * (v - 0.5f));

    static float Swirl(float u, float v)
    {
        float away = 2 * ToMiddle(u, v);
        // Two arms, as the angle counts twice, wound by 9 * away. The first sine lets them vanish
        // in the middle and at the edge.
        return away > 1 ? 0 : MathF.Sin(MathF.PI * away) * Maths.Clamp01(MathF.Sin(9 * away + 2 * MathF.Atan2(v - 0.5f, u - 0.5f)) * 0.5f + 0.5f) * 0.9f;
    }
}
