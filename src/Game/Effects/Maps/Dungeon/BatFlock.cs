/*
 * Keeps a pool of bat animals and flies them around View.Focus, singly or in flocks. Tick sets the
 * allowed number, fills the pool through make, sends the surplus away, now and then lets newcomers
 * arrive and then moves the living. Arrive picks an open spot, and Gather wakes sleeping bats
 * there, the first as leader of the rest. Follow and Roam propose the next place; Fly holds it off
 * closed tiles, sets the height and decides when a bat goes.
 */
using Orvane.Engine;
using static Orvane.Effect;

namespace Orvane;

/// <summary>Bats around the hero, alone or behind a leader.</summary>
sealed class BatFlock
{
    const int MOST = 32, TRIES = 10;
    const float LOST = 1500, HEARD = 600;

    sealed class Bat(Animal animal)
    {
        public readonly Animal Animal = animal;
        public Bat? Leader;
        /// <summary>
        /// Offset is a follower's place beside its leader. Its Z still counts in the flying height
        /// after the leader is gone.
        /// </summary>
        public GamePoint Place, Before, Offset;
        /// <summary>
        /// Heading and Turn are degrees, Beat is in radians, Life and Age count ticks.
        /// </summary>
        public float Heading, Turn, Beat, Life, Age;
        public bool Lives;
    }

    readonly DungeonTiles tiles;
    readonly Section settings;
    readonly Func<Animal?> make;
    readonly List<Bat> bats = [];
    readonly Queue<float> cries = new();
    readonly float speed, scale, radius, high, bob, erratic, turn, flap, spread, chance;
    /// <summary>
    /// isMissing stays set once make has returned null, so this flock asks for no more animals.
    /// </summary>
    bool isMissing, areFewer;
    int count;

    public BatFlock(DungeonTiles tiles, Section settings, Func<Animal?> make)
    {
        (this.tiles, this.settings, this.make) = (tiles, settings, make);
        (speed, scale, radius, high, bob) = (settings.Number("speed", 25), settings.Number("scale", 0.8f), settings.Number("radius", 900), settings.Number("high", 350), settings.Number("bob", 150));
        (erratic, turn, flap, spread, chance) = (settings.Number("erratic", 0.08f), settings.Number("turn", 14), settings.Number("flap", 1), settings.Number("flockSpread", 120), settings.Number("chance", 0.06f));
    }

    public void Report() => Log.Info(string.Format(Cultures.Player, "[Mazmorra] murciélagos mapa {0}: tope {1} (nivel {2}), vivos {3}, fps {4:0.0}",
        MapLoader.LoadedMap, count, GraphicsLevel.Here, bats.Count(static bat => bat.Lives), AutoQuality.Rate));

    public void Tick()
    {
        areFewer = AutoQuality.IsBelow(settings.Number("fpsMin", 24), areFewer);
        int wanted = (int)settings.ByLevel("max", 20);
        count = Math.Clamp(areFewer ? wanted / 2 : wanted, 0, MOST);
        while (!isMissing && bats.Count < count)
        {
            if (make() is not { } animal)
            {
                isMissing = true;
                break;
            }
            animal.Visible = false;
            bats.Add(new(animal));
        }
        // The pool may be smaller if make failed, and the loops below use count as an index limit.
        count = Math.Min(count, bats.Count);

        int alive = 0;
        for (int i = 0; i < bats.Count; i++)
        {
            if (i >= count && bats[i].Lives)
                Vanish(bats[i]);
            alive += bats[i].Lives ? 1 : 0;
        }
        if (alive < count && Chance(chance))
            Arrive(count, count - alive);
        while (cries.Count > 0 && Now - cries.Peek() > settings.Number("soundWindow", 2))
            cries.Dequeue();
        for (int i = 0; i < count; i++)
        {
            if (bats[i].Lives && bats[i].Animal.Alive)
                Fly(bats[i]);
        }
    }

    static void Vanish(Bat bat) => bat.Lives = bat.Animal.Visible = false;

    void Arrive(int count, int room)
    {
        for (int i = 0; i < TRIES; i++)
        {
            var place = View.Somewhere(settings.Number("spawnRadius", 900), 0);
            if (!tiles.IsOpen(place))
                continue;
            int least = Math.Max((int)settings.Number("flockMin", 3), 1), most = Math.Max((int)settings.Number("flockMax", 6), least);
            bool isFlock = Chance(settings.Number("flockChance", 0.5f)) && tiles.IsOpenAround((int)(place.X / 100), (int)(place.Y / 100), (int)settings.Number("open", 2));
            // room is the number of free slots under count, so a flock cannot push the living over
            // the limit.
            Gather(place, Math.Min(isFlock ? Whole(least, most + 1) : 1, room), count);
            return;
        }
    }

    void Gather(GamePoint place, int wanted, int count)
    {
        float heading = Real(0, 360), shortest = settings.Number("lifeMin", 250), longest = settings.Number("lifeMax", 600);
        Bat? leader = null;
        for (int i = 0; i < count && wanted > 0; i++)
        {
            var bat = bats[i];
            if (bat.Lives)
                continue;
            wanted--;
            (bat.Leader, bat.Offset) = (leader, leader is null ? default : new(Real(-spread, spread), Real(-spread, spread), Real(-40, 40)));
            // Set after the tuple above, so the first bat woken has no leader and does not follow
            // itself.
            leader ??= bat;
            bat.Place = bat.Before = place + bat.Offset;
            (bat.Heading, bat.Turn, bat.Beat, bat.Life, bat.Age) = (heading, 0, Real(0, MathF.PI), Real(shortest, longest), 0);
            bat.Lives = bat.Animal.Visible = true;
        }
    }

    void Fly(Bat bat)
    {
        // Gather gives the leader a lower index than its followers, so a flying follower sees its
        // end in the same Tick, before Arrive can reuse the slot. From then on it roams alone.
        if (bat.Leader is { Lives: false })
            bat.Leader = null;
        var next = bat.Leader is { } leader ? Follow(bat, leader) : Roam(bat);
        // Between walls it flutters on the spot.
        if (!tiles.IsOpen(next))
            next = bat.Place;

        (bat.Before, bat.Beat, bat.Life, bat.Age) = (bat.Place, bat.Beat + 0.2f, bat.Life - 1, bat.Age + 1);
        float ground = MapLoader.TryHeightAt(next.X, next.Y, out float height) ? height : 0;
        // By default this swings between 350 and 200 above the ground, plus up to 40 either way
        // for a follower.
        bat.Place = next.WithZ(ground + high + bat.Offset.Z - bob * MathF.Abs(MathF.Sin(bat.Beat)));
        if (bat.Life <= 0 || bat.Place.Along(View.Focus) > LOST || bat.Leader is null && OneIn(512))
        {
            Vanish(bat);
            return;
        }
        var way = bat.Place - bat.Before;
        bat.Animal.MoveTo(bat.Place, way.WithZ(way.Z * bat.Animal.Pitch / 20), -bat.Turn * bat.Animal.Bank);
        // Grows in over its first 12 ticks and shrinks over its last 12: at Age 3 it has a quarter
        // of its size.
        bat.Animal.Scale = scale * MathF.Min(Maths.Clamp01(bat.Age / 12), Maths.Clamp01(bat.Life / 12));
        bat.Animal.Animator.SpeedScale = flap;
        RatsAndBats.LightUp(bat.Animal);
        if (bat.Place.Along(View.Focus) < HEARD && cries.Count < settings.Number("maxSounds", 2) && OneIn(256))
        {
            cries.Enqueue(Now);
            Sound("Sound/aBat", bat.Place, settings.Number("volume", 0.5f));
        }
    }

    GamePoint Follow(Bat bat, Bat leader)
    {
        var target = leader.Place + bat.Offset + (MathF.Sin(bat.Beat * 1.7f) * 25, MathF.Cos(bat.Beat * 1.3f) * 25, 0);
        var step = (target - bat.Place).WithZ(0);
        // A follower far behind may fly 15 percent faster than a roaming bat, 28.75 against 25, or
        // it could not catch up. A nearer one goes right to its target.
        if (step.Length > speed)
            step = step.Direction() * (speed * 1.15f);
        // The step, not Heading, moves a follower. Heading trails it by a fifth of the difference,
        // for the banking and for Roam if the leader is lost.
        bat.Turn = 0.2f * Difference(MathF.Atan2(step.Y, step.X) * Maths.RadiansToDegrees, bat.Heading);
        bat.Heading += bat.Turn;
        var next = bat.Place + step;
        // If the spot beside the leader is closed, it makes for the leader itself at half speed.
        return tiles.IsOpen(next) ? next : bat.Place + (leader.Place - bat.Place).Direction().WithZ(0) * (speed * 0.5f);
    }

    GamePoint Roam(Bat bat)
    {
        if (Chance(erratic))
            bat.Turn = Real(-turn, turn);
        var home = View.Focus - bat.Place;
        if (bat.Place.Along(View.Focus) > radius)
            bat.Heading += 0.08f * Difference(MathF.Atan2(home.Y, home.X) * Maths.RadiansToDegrees, bat.Heading);
        bat.Heading += bat.Turn;
        bat.Turn *= 0.93f;
        var next = bat.Place + Ahead(bat.Heading) * speed;
        if (tiles.IsOpen(next))
            return next;
        (bat.Heading, bat.Turn) = (bat.Heading + Real(120, 240), 0);
        // Turned roughly back, it goes a short way. This place is not tested here, but in Fly.
        return bat.Place + Ahead(bat.Heading) * (speed * 0.3f);
    }

    static GamePoint Ahead(float degrees) => (MathF.Cos(degrees * Maths.DegreesToRadians), MathF.Sin(degrees * Maths.DegreesToRadians), 0);

    /// <summary>The shorter way round.</summary>
    static float Difference(float to, float from) => Maths.Repeat(to - from + 180, 360) - 180;
}
