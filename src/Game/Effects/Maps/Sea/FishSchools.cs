/*
 * Keeps schools of fish swimming near the view. A school is only a point that wanders over the
 * ground; its fish are creatures that circle around that point and follow it. Each tick matches
 * the number of schools to the settings, moves every school, fills or thins out one of them and
 * then lets all fish swim. A school has to be placed before it gets fish, and when it is placed
 * anew its old fish are removed.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Schools of fish that wander over the bottom of the sea around the hero. In the south of the map others live than in the north.</summary>
sealed class FishSchools : Ambience
{
    sealed class School
    {
        public readonly List<Fish> Fish = [];
        public bool IsPlaced, IsSouthern;
        public GamePoint Place;
        /// <summary>Degrees, and how many more in each tick.</summary>
        public float Heading, Turn;
        /// <summary>How far above the ground it swims.</summary>
        public float High;
    }

    sealed class Fish(Animal animal)
    {
        public readonly Animal Animal = animal;
        public readonly float Size = Real(0.8f, 0.9f), Speed = Real(0.9f, 1.15f);
        public GamePoint Place;
        public float Heading, Phase = Real(0, MathF.Tau);
        /// <summary>0 when it has just come, 1 when it has its full size.</summary>
        public float Share;
    }

    const int MOST_SCHOOLS = 12, MOST_IN_SCHOOL = 12, MOST = 100;

    readonly List<School> schools = new(MOST_SCHOOLS);
    /// <summary>
    /// Used over and over by Fill, which empties it before each use.
    /// </summary>
    readonly List<Renderer> renderers = [];

    public int Schools => schools.Count;
    public int Count => schools.Sum(static school => school.Fish.Count);
    public int Wanted => Math.Min(schools.Count * MostEach, Most);

    protected override Section Wish => SunkenLand.Part("fish");

    int MostEach => (int)Maths.Clamp(Settings.ByLevel("perSchool", 5), 1, MOST_IN_SCHOOL);
    int Most => (int)Settings.Number("max", 40, 0, MOST);

    protected override void Leave() => schools.Clear();

    public override void Tick()
    {
        int wanted = Math.Max(Settings.Count("schools", 6, MOST_SCHOOLS), 1), each = MostEach;
        while (schools.Count < wanted)
            schools.Add(new());
        for (int i = schools.Count - 1; i >= wanted; i--)
        {
            // The creatures have to go first: once the school is off the list, nothing here could
            // remove them any more.
            Dismiss(schools[i], 0);
            schools.RemoveAt(i);
        }

        // Shared out in order, and each school takes its full part whether it has that many fish
        // or not. With 40 in all and 12 each, the schools may have 12, 12, 12, 4 and then none.
        int left = Most;
        for (int i = 0; i < schools.Count; i++)
        {
            var school = schools[i];
            Wander(school);
            // By turns, so that only one fish comes in each tick: arriving would take long.
            if (i == Effects.Number % schools.Count)
                Fill(school, i, school.IsPlaced ? Math.Min(each, left) : 0, each);
            left = Math.Max(left - each, 0);
            for (int place = 0; place < school.Fish.Count; place++)
                Swim(school, school.Fish[place], place);
        }
    }

    void Wander(School school)
    {
        const float GONE = 1.5f, LOOKS_AHEAD = 250, PACE = 6;
        // Placed anew when it has no place yet or the view has left it behind. If Settle finds no
        // water, a school without a place waits for the next tick.
        if (!school.IsPlaced || !View.Holds(Settings.Number("radius", 900), school.Place, GONE))
            Settle(school);
        if (!school.IsPlaced)
            return;
        // The turn changes by little and stays within 2 degrees a tick, which makes wide bends
        // instead of jitter.
        school.Turn = Math.Clamp(school.Turn + Real(-0.4f, 0.4f), -2, 2);
        school.Heading += school.Turn;
        // Where the way ahead is closed it turns roughly back, by 150 to 210 degrees, before it
        // takes its step.
        if (!Animal.MayGo(school.Place + Turned(school.Heading, (LOOKS_AHEAD, 0, 0))))
            school.Heading += Real(150, 210);
        school.Place = OnGround(school.Place + Turned(school.Heading, (PACE * Settings.Number("speed", 1), 0, 0)));
    }

    /// <summary>Somewhere in view where there is open water; if none is found, it stays where it is.</summary>
    void Settle(School school)
    {
        // The middle of the map in the units of places. Whatever has a smaller Y counts as
        // southern, which decides the kinds of fish in KindOf.
        const int TRIES = 10, MIDDLE = MapLoader.SIZE / 2 * 100;
        for (int i = 0; i < TRIES; i++)
        {
            var place = View.Somewhere(Settings.Number("radius", 900), 0);
            if (!Animal.MayGo(place))
                continue;
            // Its fish stay behind, and others come.
            Dismiss(school, 0);
            (school.IsPlaced, school.IsSouthern, school.Place) = (true, place.Y < MIDDLE, OnGround(place));
            (school.Heading, school.Turn, school.High) = (Real(0, 360), Real(-1.5f, 1.5f), Real(Settings.Number("low", 60), Settings.Number("high", 220)));
            return;
        }
    }

    /// <summary>
    /// Removes all fish beyond the wanted number but adds one at most. If no creature can be had,
    /// the school stays short and tries again when its turn comes.
    /// </summary>
    void Fill(School school, int number, int wanted, int each)
    {
        Dismiss(school, wanted);
        // The number runs on through school and fish, so the kinds mix. School 1 with 5 each and 2
        // fish gives 5 + 2 + 1 = 8: Fish04 in the south, Fish08 in the north.
        if (school.Fish.Count < wanted && Creature("Object8/" + KindOf(school, number * each + school.Fish.Count + number), speed: 0.6f) is { } animal)
        {
            renderers.Clear();
            animal.Body.GetAllBelow(renderers);
            foreach (var renderer in renderers)
                renderer.CastsShadows = false;
            school.Fish.Add(new(animal) { Heading = school.Heading, Place = school.Place + (Real(-160, 160), Real(-160, 160), 0) });
        }
    }

    static string KindOf(School school, int number) =>
        school.IsSouthern ? (number % 4) switch { 0 => "Fish04", 1 => "Fish05", 2 => "Fish06", _ => "Fish07" } : number % 2 == 0 ? "Fish08" : "Fish09";

    static void Dismiss(School school, int kept)
    {
        // From the end, so the fish that stay keep their places and with them their rings.
        for (int i = school.Fish.Count - 1; i >= kept; i--)
        {
            school.Fish[i].Animal.Remove();
            school.Fish.RemoveAt(i);
        }
    }

    /// <summary>Each circles around its school in a ring of its own, a little above the one before it.</summary>
    void Swim(School school, Fish fish, int place)
    {
        const float PACE = 6.5f, GROWS = 0.04f, AGILITY = 0.12f, HIGHER = 9;
        fish.Phase += 0.08f;
        // The first ring has a radius of 54 and each further one 13.2 more. The phase grows by
        // 0.08 a tick, which is 0.72 degrees, so a round takes 500 ticks.
        var ring = school.Place + Turned(9 * fish.Phase, (0.6f * (90 + 22 * place), 0, 0));
        var there = (ring - fish.Place).WithZ(0);
        // Two pulls added up: 0.7 along the way of the school, and up to 1 towards its own point
        // on the ring, in full from a distance of 200. A fish left behind thus heads for its ring
        // first.
        var wish = Turned(school.Heading, (0.7f, 0, 0)) + there.Direction() * MathF.Min(there.Length / 200, 1);
        float heading = MathF.Atan2(wish.Y, wish.X) / Maths.DegreesToRadians;
        // Takes the shorter way round. From 350 to 10 degrees the difference becomes 20 and not
        // -340, and 0.12 of it, 2.4 degrees, is turned in this tick.
        fish.Heading += AGILITY * (Maths.Repeat(heading - fish.Heading + 180, 360) - 180);

        var way = Turned(fish.Heading, (1, 0, 0));
        fish.Place = OnGround(fish.Place + way * (PACE * Settings.Number("speed", 1) * fish.Speed));
        // Grows to its full size in 25 ticks, so that new fish do not pop up.
        fish.Share = MathF.Min(fish.Share + GROWS, 1);
        fish.Animal.Scale = fish.Size * fish.Share * Settings.Number("scale", 1);
        // Place itself stays on the ground and the height is added only for showing, so it does
        // not pile up from tick to tick.
        fish.Animal.MoveTo(fish.Place + (0, 0, HIGHER * place + school.High + 12 * MathF.Sin(0.7f * fish.Phase)), way);
        fish.Animal.Tint((MapLoader.LightAt(fish.Place.ToEngine()) * Settings.Number("light", 1.1f)).WithAlpha(1));
    }
}
