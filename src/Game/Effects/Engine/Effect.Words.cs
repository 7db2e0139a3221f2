using Orvane.Engine;

namespace Orvane;

// The words in which effects are written. Elsewhere they are to be had by "using static Orvane.Effect".
partial class Effect
{
    /// <summary>Shows an effect, which first ticks in the next tick. Null when it was over at once.</summary>
    public static T? Show<T>(T effect) where T : Effect => Effects.Begin(effect) ? effect : null;

    /// <summary>Does something so many ticks later; with 0 or 1 in the next tick. A change of the map cancels it.</summary>
    public static void After(int ticks, Action act) => Effects.Delay(ticks, act);

    /// <summary>Calls it for each effect of a kind that is shown.</summary>
    public static void Each<T>(Action<T> act) where T : Effect => Effects.Each(act);

    /// <summary>Ends those effects of a kind that fit.</summary>
    public static void EndAll<T>(Predicate<T> fits) where T : Effect => Effects.EndAll(fits);

    /// <summary>Adds a particle. At lower qualities some are left out.</summary>
    public static void Emit(in Particle particle) => Particles.Add(particle);

    /// <summary>Lights the ground and what stands on it until the next tick. Negative colours darken.</summary>
    public static void Light(GamePoint place, Color color, float tiles) => Lamps.Add(place, color, tiles);

    /// <summary>Lets the camera tremble at least so much; 1 dies away within a second.</summary>
    public static void Shake(float strength) => Effects.Trembling = MathF.Max(Effects.Trembling, strength);

    /// <summary>A number of the sound table.</summary>
    public static void Sound(int sound, GamePoint? place = null, float volume = 1) => RynAudio.Play(sound, place?.ToEngine(), volume);

    /// <summary>A file below the assets, without its ending.</summary>
    public static void Sound(string file, GamePoint? place = null, float volume = 1) => RynAudio.PlayFile(file, place?.ToEngine(), volume);

    /// <summary>A whole number; the first one can come, the second one can't.</summary>
    public static int Whole(int from, int below) => Effects.Dice.Range(from, below);
    public static int Whole(int below) => Effects.Dice.Range(0, below);

    public static float Real(float from, float to) => Effects.Dice.Range(from, to);

    /// <summary>One chance in so many.</summary>
    public static bool OneIn(int n) => Effects.Dice.Range(0, n) == 0;
    public static bool Chance(float probability) => Effects.Dice.Chance(probability);

    /// <summary>A way of whole numbers: on the ground up to so far to each side, and up by the low one, or from it to below the high one.</summary>
    public static GamePoint Around(int reach, int low = 0, int high = 0)
    {
        float x = Whole(-reach, reach), y = Whole(-reach, reach);
        return new(x, y, Whole(low, high));
    }

    /// <summary>The way, turned by the angles or a heading. Ahead of a figure is (0, -distance, 0).</summary>
    public static GamePoint Turned(Angles angles, GamePoint way) => angles.Turned(way);

    /// <summary>The same place on the ground, or on what stands there for people to walk on.</summary>
    public static GamePoint OnGround(GamePoint place) => place.WithZ(RynSpace.GroundHeight(place.X, place.Y, place.Z));

    /// <summary>Game time in seconds.</summary>
    public static float Now => (float)Clock.Game;

    /// <summary>How much of the way to the next tick has passed, 0 to 1.</summary>
    public static float Progress => Effects.Progress;
}
