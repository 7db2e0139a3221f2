using Orvane.Engine;

namespace Orvane;

/// <summary>While invaders are on the map, burning rocks cross the sky and dragons fly over the hero: red ones, or golden ones.</summary>
sealed class InvasionSky : Ambience
{
    sealed class Dragon(Animal animal, GamePoint way, float scale, float high, float seconds)
    {
        public readonly Animal Animal = animal;
        public readonly GamePoint Way = way;
        public readonly float Scale = scale, High = high, Life = seconds;
        public float Beat = Whole(10) * 0.1f, Age;
        public GamePoint Place;
    }

    const int GOLDEN = 3, FLIES = 8, SOUND = 66;
    const float TICK = Effects.TICK_SECONDS, HIGH = 550, ROCK_SPEED = 18, DRAGON_SPEED = 40;

    static readonly Color red = new(1, 0.35f, 0.25f);

    static int shown;

    readonly List<Dragon> dragons = [];
    int rocks;

    protected override Section Wish => shown != 0 ? Section.Always : Section.None;

    /// <summary>The server's number of what the sky shows; 0 ends it.</summary>
    public static void Announce(int number) => shown = number;

    protected override void Leave()
    {
        dragons.Clear();
        rocks = 0;
    }

    public override void Tick()
    {
        float far = Maths.Clamp(View.Zoom, 1, 1.8f);
        int mostDragons = Math.Min(Maths.Round(5 * far), 9);
        // From the upper right of the picture to the lower left.
        var ahead = View.Forward.WithZ(0).Direction();
        float side = 135 * Maths.DegreesToRadians;
        GamePoint way = ahead.Length < 0.5f ? (-1, 0, 0)
            : (ahead.X * MathF.Cos(side) - ahead.Y * MathF.Sin(side), ahead.X * MathF.Sin(side) + ahead.Y * MathF.Cos(side), 0);

        if (rocks < Maths.Round(12 * far) && OneIn(Math.Max((int)(40 / far), 10)))
            ThrowRock(way);
        if (dragons.Count < mostDragons && OneIn(300 / Math.Max(mostDragons - dragons.Count, 1)))
            Call(way);
        for (int i = dragons.Count - 1; i >= 0; i--)
        {
            if (!Fly(dragons[i]))
                dragons.RemoveAt(i);
        }
    }

    void ThrowRock(GamePoint way)
    {
        var (from, seconds) = Entrance(way, ROCK_SPEED / TICK);
        rocks++;
        int life = Math.Max((int)(seconds / TICK), 53);
        After(life, () => rocks--);
        Show(new ModelEffect("Skill/Fire01", life) { IsLight = true, Place = from + (0, 0, 300), Speed = way * ROCK_SPEED, Scale = 0.3f, Angles = from.HeadingTo(from + way), FadesOut = 10 });
        Sound(SOUND, from + (0, 0, 300), 0.6f);
    }

    void Call(GamePoint way)
    {
        if (Creature("Monster/Monster32", speed: 0.5f, FLIES) is not { } animal)
            return;
        float scale = Whole(6, 9) * 0.1f;
        var (from, seconds) = Entrance(way, scale * DRAGON_SPEED / TICK);
        animal.Tint(shown == GOLDEN ? new Color(1, 0.82f, 0.35f) * 1.4f : red);
        animal.Scale = 0.01f;
        dragons.Add(new(animal, way, scale, HighestInView(), MathF.Max((128 + Whole(128)) * TICK, seconds)) { Place = from });
    }

    /// <summary>It grows out of the distance and shrinks into it. False when it is gone.</summary>
    static bool Fly(Dragon dragon)
    {
        dragon.Age += TICK;
        dragon.Beat += dragon.Scale * 0.05f;
        dragon.Place += dragon.Way * (dragon.Scale * DRAGON_SPEED);
        if (dragon.Age >= dragon.Life || dragon.Place.Along(View.Focus) > MathF.Max(View.Far + 1500, 4000))
        {
            dragon.Animal.Remove();
            return false;
        }
        float ground = Weather.GroundAt(dragon.Place);
        dragon.Animal.Scale = Maths.Clamp(MathF.Min(dragon.Age, dragon.Life - dragon.Age), 0.01f, 1) * dragon.Scale;
        dragon.Animal.MoveTo(dragon.Place.WithZ(ground + dragon.High - 100 * MathF.Abs(MathF.Sin(dragon.Beat))), dragon.Way);
        return true;
    }

    /// <summary>How high above the ground one flies: a steep view near the hero shows little of the sky.</summary>
    static float HighestInView()
    {
        const float LOWEST = 300, STEP = 50, FROM_EDGE = 0.15f;
        float high = HIGH;
        while (high > LOWEST && View.IsOff(View.Focus + (0, 0, high), -FROM_EDGE))
            high -= STEP;
        return high;
    }

    /// <summary>A place out of view from which one crosses the picture behind the hero, and how many seconds that takes.</summary>
    static (GamePoint From, float Seconds) Entrance(GamePoint way, float speed)
    {
        const float STEP = 150, MARGIN = 300;
        const int MOST = 20, NEAR = 900;
        var seen = View.Focus + View.Forward.WithZ(0).Direction() * Real(0, NEAR) + (0, 0, HighestInView());
        float Edge(GamePoint direction)
        {
            for (int i = 0; i < MOST; i++)
            {
                if (View.IsOff(seen + direction * (i * STEP), 0.12f))
                    return i * STEP + MARGIN;
            }
            return MOST * STEP + MARGIN;
        }
        float before = Edge(-way), after = Edge(way);
        return ((seen - way * before).WithZ(View.Focus.Z), (before + after) / speed);
    }

    static void Reset() => shown = 0;
}
