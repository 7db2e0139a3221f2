/*
 * Lets drops fall in time with a looping dungeon sound and leaves fading rings where they land.
 * Tick compares the loop's position with a list of beats, calls LetFall for each beat just passed,
 * then moves the drops; a drop that reaches its floor goes through Splash, which adds a ring while
 * there is room and emits particles. Draw only reads the two lists that Tick keeps. The
 * constructor moves the beats earlier by a lead, which gives the drops time to fall.
 */
using Orvane.Engine;
using static Orvane.Effect;

namespace Orvane;

/// <summary>Drops that reach the floor just when one hears them in the dungeon's loop, and the rings that they leave.</summary>
sealed class Drips
{
    const int MOST_DROPS = 12, MOST_RINGS = 16, TRIES = 8;

    static readonly Sheet ripple = new("ring_of_gradation.jpg");
    static readonly Particle splash = new(Sheets.Light, 12) { Scale = 0.05f, Falls = 0.9f, Fades = true };

    record struct Drop(GamePoint Place, float Speed, float Floor);
    record struct Ring(GamePoint Place, float Age);

    readonly DungeonTiles tiles;
    readonly List<Drop> drops = [];
    readonly List<Ring> rings = [];
    readonly float[] beats;
    readonly float period, near, far, ceiling, gravity, life, size, alpha, leastLight, brightness;
    readonly int loop, perBeat, splashes;
    readonly Color color;
    /// <summary>
    /// Loop position at the last tick; below zero until the first one, which therefore lets nothing
    /// fall.
    /// </summary>
    float before = -1;

    public Drips(DungeonTiles tiles, Section settings)
    {
        this.tiles = tiles;
        (period, loop, perBeat) = (settings.Number("period", 8.317f), (int)settings.Number("sound", 3), (int)settings.Number("perBeat", 1, 1, 4));
        (near, far, ceiling, gravity) = (settings.Number("near", 250), settings.Number("far", 900), settings.Number("ceiling", 320), settings.Number("gravity", 2.2f));
        (life, size, splashes) = (settings.Number("rippleLife", 28), settings.Number("rippleSize", 90), (int)settings.Number("splash", 5, 0, 100));
        (color, alpha, leastLight, brightness) = (settings.Color("color", new(0.62f, 0.72f, 0.85f)), settings.Number("alpha", 0.8f), settings.Number("rippleFloor", 0.35f), settings.Number("rippleBright", 2.2f));

        float[] told = [.. (settings.List("beats") ?? []).OfType<double>().Select(beat => (float)beat)];
        beats = told.Length > 0 ? told : [1.52f, 2.25f, 2.76f, 3.2f, 3.77f, 4.87f, 6.61f];
        float lead = settings.Number("lead", 0.35f);
        // Each beat moves ahead by the lead and wraps round the loop: with the defaults 1.52
        // becomes 1.17, while a told beat of 0.2 becomes 0.2 - 0.35 + 8.317 = 8.167, near the end
        // of the loop before.
        for (int i = 0; i < beats.Length; i++)
            beats[i] = beats[i] < lead ? beats[i] - lead + period : beats[i] - lead;
    }

    public void Tick()
    {
        // Without a sound position of zero or more, the game clock, wrapped at the period, keeps
        // the beats going.
        float time = RynAudio.AmbientTime(loop) is >= 0 and var played ? played : Now % period;
        foreach (float beat in beats)
        {
            // The loop may have begun again since the last tick.
            if (before >= 0 && (time >= before ? beat > before && beat <= time : beat > before || beat <= time))
                LetFall();
        }
        before = time;

        // Backwards, so that RemoveAt shifts only entries already visited.
        for (int i = drops.Count - 1; i >= 0; i--)
        {
            var drop = drops[i];
            // The speed grows in each tick: with the defaults a drop has fallen 1.1 * n * (n + 1)
            // after n ticks, so it passes 320 on the seventeenth.
            float speed = drop.Speed - gravity;
            drops[i] = drop = drop with { Speed = speed, Place = drop.Place + (0, 0, speed) };
            if (drop.Place.Z > drop.Floor)
                continue;
            drops.RemoveAt(i);
            Splash(drop.Place.WithZ(drop.Floor));
        }
        for (int i = rings.Count - 1; i >= 0; i--)
        {
            rings[i] = rings[i] with { Age = rings[i].Age + 1 };
            if (rings[i].Age >= life)
                rings.RemoveAt(i);
        }
    }

    public void Draw()
    {
        foreach (var drop in drops)
            Sheets.Light.Face(drop.Place, 5, 18, color * alpha);
        foreach (var ring in rings)
        {
            float share = ring.Age / life;
            var light = DungeonDressing.LightAt(ring.Place, 0.6f);
            float strength = (1 - share) * alpha * MathF.Max(leastLight, (light.R + light.G + light.B) / 3) * brightness;
            ripple.Flat(ring.Place, size * (0.15f + 0.85f * share), color * strength);
        }
    }

    void LetFall()
    {
        for (int i = 0; i < perBeat && drops.Count < MOST_DROPS; i++)
        {
            // A place that is not open costs one try; after TRIES misses this drop is left out, so
            // a hero among walls cannot hold up the tick.
            for (int attempt = 0; attempt < TRIES; attempt++)
            {
                var (sine, cosine) = MathF.SinCos(Real(0, MathF.Tau));
                var place = View.Focus + new GamePoint(cosine, sine, 0) * Real(near, far);
                if (!tiles.IsOpen(place))
                    continue;
                float floor = DungeonDressing.GroundAt(place);
                drops.Add(new(place.WithZ(floor + ceiling), 0, floor));
                break;
            }
        }
    }

    void Splash(GamePoint floor)
    {
        if (rings.Count < MOST_RINGS)
            rings.Add(new(floor, 0));
        for (int i = 0; i < splashes; i++)
            Emit(splash with { Place = floor + (0, 0, 3), Speed = (Real(-2, 2), Real(-2, 2), Real(3, 6)), Color = color * 0.7f });
    }
}
