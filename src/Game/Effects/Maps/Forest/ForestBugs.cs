/*
 * Lets a few bugs crawl near the hero on two maps, drawing a fading trail behind each. Enter makes
 * the animals hidden, and Left above zero means that a bug is out. In each Tick a hidden bug tries
 * one random place through ComesOut, and a bug that is out takes a step in Crawl. Crawl also
 * records the trail, which Draw reads, and hides the bug when its time is up or the hero is far
 * away.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Small bugs that crawl over open ground near the hero, each with a trail of light.</summary>
sealed class ForestBugs : Ambience
{
    sealed class Bug(Animal animal)
    {
        public readonly Animal Animal = animal;
        /// <summary>Where it was, the newest first.</summary>
        public readonly GamePoint[] Trail = new GamePoint[TRAIL];
        /// <summary>
        /// Steps is how many entries of Trail belong to this outing; Left is the ticks that remain.
        /// </summary>
        public int Steps, Left;
        public float Heading;
    }

    const int TRAIL = 8, LIFE = 100, FAR = 1500;

    readonly List<Bug> bugs = [];

    protected override Section Wish => Section.OnMap(MapNumbers.DESERT, MapNumbers.FOREST);

    protected override void Enter()
    {
        int count = MapLoader.LoadedMap == MapNumbers.DESERT ? 10 : 3;
        for (int i = 0; i < count && Creature("Object9/Bug02", 0.5f) is { } animal; i++)
        {
            animal.Visible = false;
            bugs.Add(new(animal));
        }
    }

    protected override void Leave() => bugs.Clear();

    public override void Tick()
    {
        foreach (var bug in bugs)
        {
            if (bug.Left > 0 || ComesOut(bug))
                Crawl(bug);
        }
    }

    public override void Draw()
    {
        foreach (var bug in bugs)
        {
            for (int i = 0; i < bug.Steps && bug.Left > 0; i++)
            {
                // The newest spot has strength 1 and size 18, the eighth 0.125 and 5.75.
                float strength = 1 - (float)i / TRAIL, size = 14 * strength + 4;
                Sheets.Light.Face(bug.Trail[i], size, size, new(0.175f * strength, 0.3f * strength, 0.5f * strength));
            }
        }
    }

    /// <summary>It tries again in the next tick when the place is not open.</summary>
    static bool ComesOut(Bug bug)
    {
        var place = View.Focus + (Real(-512, 512), Real(-512, 512), 0);
        if (!Animal.MayGo(place))
            return false;
        (bug.Heading, bug.Left, bug.Steps) = (Real(0, 360), LIFE, 0);
        // This gives 0.8 to 1.1. Crawl divides by it, so the smallest steps 9.4 to 15.6 and the
        // largest 6.8 to 11.4.
        bug.Animal.Scale = (Whole(4) + 8) * 0.1f;
        bug.Animal.Visible = true;
        bug.Animal.MoveTo(place, default);
        return true;
    }

    static void Crawl(Bug bug)
    {
        var place = bug.Animal.Place;
        // The small ones hurry.
        var next = place + Way(bug.Heading) * (1.25f / bug.Animal.Scale * Real(6, 10));
        if (Animal.MayGo(next))
        {
            place = next;
            bug.Heading += Real(-6, 6);
        }
        else
        {
            // It only turns round in this tick and walks back in the next.
            bug.Heading += 180;
        }
        place = OnGround(place) + (0, 0, 2);
        // Moves all entries one back and drops the oldest. CopyTo copes with the overlap.
        bug.Trail.AsSpan(0, TRAIL - 1).CopyTo(bug.Trail.AsSpan(1));
        bug.Trail[0] = place + (0, 0, 10);
        bug.Steps = Math.Min(bug.Steps + 1, TRAIL);

        bug.Left--;
        if (bug.Left <= 0 || place.Along(View.Focus) > FAR)
        {
            bug.Left = 0;
            bug.Animal.Visible = false;
            return;
        }
        bug.Animal.MoveTo(place, Way(bug.Heading));
        bug.Animal.Tint(MapLoader.LightAt(place.ToEngine()));
    }

    /// <summary>
    /// Turns degrees into a direction of length one on the ground: 90 becomes (0, 1, 0).
    /// </summary>
    static GamePoint Way(float heading)
    {
        var (sine, cosine) = MathF.SinCos(heading * Maths.DegreesToRadians);
        return (cosine, sine, 0);
    }
}
