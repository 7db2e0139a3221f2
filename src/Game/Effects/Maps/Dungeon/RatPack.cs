/*
 * Sends a small, fixed set of rats along the walls near the hero. The constructor makes the
 * animals and hides them; Tick then either runs a rat that is out or gives a hidden one a chance
 * to come out. ComesOut looks for an open tile beside a wall and sets all that Run needs. Run
 * moves the rat along that wall until it has to leave, then sinks it into the wall and hides it,
 * ready for another outing.
 */
using Orvane.Engine;
using static Orvane.Effect;

namespace Orvane;

/// <summary>Rats come out of a wall, run along it and vanish into it.</summary>
sealed class RatPack
{
    const int MOST = 8, TRIES = 12, REACH = 10, AWAY = 5;
    const float LOST = 2200, HURRY = 2.2f;

    static readonly (int X, int Y)[] sides = [(1, 0), (-1, 0), (0, 1), (0, -1)];

    sealed class Rat(Animal animal)
    {
        public readonly Animal Animal = animal;
        /// <summary>
        /// Way and Wall are directions of length one on the ground, at right angles: along the wall
        /// and into it.
        /// </summary>
        public GamePoint Place, Way, Wall;
        public float Life, Fade;
        public bool Lives, Leaves;
    }

    readonly DungeonTiles tiles;
    readonly List<Rat> rats = [];
    readonly float speed, fear, scale, chance, volume;

    public RatPack(DungeonTiles tiles, Section settings, Func<Animal?> make)
    {
        this.tiles = tiles;
        (speed, fear, scale, chance, volume) = (settings.Number("speed", 7), settings.Number("flee", 260), settings.Number("scale", 0.6f), settings.Number("chance", 0.02f), settings.Number("volume", 0.5f));
        // The first null from make ends the filling, so there may be fewer rats than wanted.
        for (int i = 0; i < (int)settings.Number("max", 3, 0, MOST) && make() is { } animal; i++)
        {
            animal.Visible = false;
            rats.Add(new(animal));
        }
    }

    public void Tick()
    {
        foreach (var rat in rats)
        {
            if (rat.Animal.Alive && (rat.Lives || Chance(chance) && ComesOut(rat)))
                Run(rat);
        }
    }

    bool ComesOut(Rat rat)
    {
        int heroX = (int)(View.Focus.X / 100), heroY = (int)(View.Focus.Y / 100);
        for (int i = 0; i < TRIES; i++)
        {
            int x = heroX + Whole(-REACH, REACH + 1), y = heroY + Whole(-REACH, REACH + 1);
            var middle = new GamePoint(x * 100 + 50, y * 100 + 50, 0);
            if (!tiles.IsOpen(x, y) || middle.Along(View.Focus) < AWAY * 100)
                continue;
            // In a corner the first match in the order of sides wins.
            int side = Array.FindIndex(sides, one => tiles.IsWall(x + one.X, y + one.Y));
            if (side < 0)
                continue;
            rat.Wall = (sides[side].X, sides[side].Y, 0);
            rat.Way = new GamePoint(-rat.Wall.Y, rat.Wall.X, 0) * (OneIn(2) ? 1 : -1);
            // The wall's edge is 50 from the middle, so the rat starts 12 short of it.
            rat.Place = middle + rat.Wall * 38;
            (rat.Life, rat.Fade, rat.Lives, rat.Leaves, rat.Animal.Visible) = (Real(60, 160), 0, true, false, true);
            if (OneIn(2))
                Sound("Sound/aMouse", rat.Place, volume);
            return true;
        }
        return false;
    }

    void Run(Rat rat)
    {
        GamePoint fromHero = (rat.Place - View.Focus).WithZ(0);
        float hurry = fromHero.Length < fear ? HURRY : 1;
        // A negative product means that it runs towards the hero, so it turns round.
        if (hurry > 1 && fromHero.X * rat.Way.X + fromHero.Y * rat.Way.Y < 0)
            rat.Way = -rat.Way;

        var next = rat.Place + rat.Way * (speed * hurry);
        rat.Life--;
        // Its wall has ended, or another one is in its way.
        rat.Leaves |= rat.Life <= 0 || !tiles.IsOpen(next) || tiles.IsOpen(next + rat.Wall * 100);
        // Leaves stays set once it is true. At 0.12 a tick the fade passes 1 in the ninth tick;
        // with speed 7 the rat has then gone about 38 into the wall, shrinking all the way.
        if (rat.Leaves)
        {
            next = rat.Place + rat.Wall * (speed * 0.6f);
            rat.Fade += 0.12f;
        }
        rat.Place = next.WithZ(MapLoader.TryHeightAt(rat.Place.X, rat.Place.Y, out float ground) ? ground + 1 : next.Z);
        if (fromHero.Length > LOST || rat.Fade >= 1)
        {
            rat.Lives = rat.Animal.Visible = false;
            return;
        }
        rat.Animal.MoveTo(rat.Place, rat.Leaves ? rat.Wall : rat.Way);
        rat.Animal.Scale = scale * Maths.Clamp01(1 - rat.Fade);
        rat.Animal.Animator.SpeedScale = hurry;
        RatsAndBats.LightUp(rat.Animal);
    }
}
