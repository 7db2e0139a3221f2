/*
 * Keeps up to three tinted dragons gliding 600 below the hero. Tick hatches them when there are
 * none, and Glide then turns and moves each one, holding its place here and handing it to the
 * animal.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Three dragons that glide in wide curves far below the islands, blue in the haze.</summary>
sealed class SkyDragons : Ambience
{
    sealed class Dragon(Animal animal)
    {
        public readonly Animal Animal = animal;
        /// <summary>
        /// Ten possible speeds, from 5 to 9.5 in steps of 0.5.
        /// </summary>
        public readonly float Speed = (Whole(10) + 10) * 0.5f;
        public GamePoint Place;
        /// <summary>Degrees, and how many more in each tick.</summary>
        public float Heading = Whole(360), Turn = Real(-0.4f, 0.4f);
    }

    const int COUNT = 3, GLIDE = 8;
    const float DEPTH = 600, LOST = 3000;

    static readonly Color haze = new(0.08f, 0.2f, 0.6f);

    readonly List<Dragon> dragons = new(COUNT);

    protected override Section Wish => Section.OnMap(MapNumbers.SKY);

    protected override void Leave() => dragons.Clear();

    public override void Tick()
    {
        if (dragons.Count == 0)
            Hatch();
        foreach (var dragon in dragons)
            Glide(dragon);
    }

    void Hatch()
    {
        // If no creature is to be had the loop stops; with none hatched at all, the next tick
        // tries again.
        while (dragons.Count < COUNT && Creature("Monster/Monster32", speed: 0.25f, GLIDE) is { } animal)
        {
            animal.Scale = (Whole(3) + 6) * 0.05f;
            animal.Tint(haze);
            dragons.Add(new(animal) { Place = Somewhere() });
        }
    }

    static void Glide(Dragon dragon)
    {
        if (Chance(0.01f))
            dragon.Turn = Real(-0.5f, 0.5f);
        dragon.Heading += dragon.Turn;
        var way = Turned(dragon.Heading, (1, 0, 0));
        dragon.Place += way * dragon.Speed;
        // A new place lies at most 2000 off on each axis, about 2828 at a corner, so it is within
        // the 3000 and isn't lost again at once.
        if (dragon.Place.Along(View.Focus) > LOST * View.Reach)
            dragon.Place = Somewhere();
        dragon.Animal.MoveTo(dragon.Place.WithZ(View.Focus.Z - DEPTH), way, -2 * dragon.Turn * dragon.Animal.Bank);
    }

    static GamePoint Somewhere() => View.Focus + new GamePoint(Whole(-2000, 2000), Whole(-2000, 2000), 0) * View.Reach;
}
