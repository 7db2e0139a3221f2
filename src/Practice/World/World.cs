namespace Orvane.Practice;

/// <summary>Somebody of the server's own: a merchant, or a monster when it has health.</summary>
sealed class Creature(int type, int x, int y, int direction, int health = 0, int level = 1)
{
    public int Id { get; set; }
    public int Type { get; } = type;
    public int Map { get; init; }
    public int HomeX { get; } = x;
    public int HomeY { get; } = y;
    public int X { get; set; } = x;
    public int Y { get; set; } = y;
    public int Direction { get; set; } = direction;
    public int MostHealth { get; } = health;
    public int Health { get; set; } = health;
    public int Level { get; } = level;

    /// <summary>When a dead one stands up again; 0 while it lives.</summary>
    public double BackAt { get; set; }

    /// <summary>When it moves or strikes next; 0 before anybody saw it.</summary>
    public double ActsAt { get; set; }

    /// <summary>Whoever hit it last.</summary>
    public GameSession? Foe { get; set; }

    /// <summary>How long it stays dead, in seconds.</summary>
    public double Absence { get; init; } = World.ABSENCE;

    /// <summary>Goes after whoever comes near.</summary>
    public bool IsFierce { get; init; }

    /// <summary>Where it walks unless somebody stops it.</summary>
    public (int X, int Y)? Goal { get; init; }

    /// <summary>Never comes back.</summary>
    public bool IsMortal { get; init; }

    /// <summary>What it always leaves; without one that is left to chance.</summary>
    public Item? Prize { get; init; }

    public bool IsMonster => MostHealth > 0;

    /// <summary>Nobody sees it before it strikes, and nobody can kill it.</summary>
    public bool IsTrap => Type is >= 100 and <= 102;

    /// <summary>Stands there only to be broken.</summary>
    public bool IsHarmless => Type is GATE or STATUE;

    public const int GATE = 131, STATUE = 132;

    public bool IsThere => BackAt == 0;
}

/// <summary>Something on the ground: an item, or money when there is none.</summary>
sealed record Drop(int Id, int Map, int X, int Y, Item? Item, int Money, double VanishesAt);

/// <summary>The places and what is in them.</summary>
sealed class World
{
    /// <summary>Where new characters stand, on map 0.</summary>
    public const int START_X = 130;
    public const int START_Y = 121;

    /// <summary>How long a monster stays dead, in seconds.</summary>
    public const double ABSENCE = 8;

    /// <summary>Ids are 15 bits wide. Players get the upper half, things on the ground have numbers of their own.</summary>
    const int FIRST_PLAYER = 0x4000;
    const int IDS = 0x8000;

    /// <summary>How long things lie on the ground, in seconds.</summary>
    const double LYING = 60;

    int players, drops, creatures;
    double now;

    public List<Creature> Creatures { get; } = [];
    public Dictionary<int, Drop> Drops { get; } = [];
    public Grounds Grounds { get; set; } = new();

    internal World()
    {
        foreach (var creature in Samples.Creatures())
            Add(creature);
        foreach (var boss in Boss.All.Where(boss => boss.Tab != Boss.GOLDEN))
            Add(boss.Specimen());
    }

    public int NextPlayerId() => FIRST_PLAYER + players++ % (IDS - FIRST_PLAYER);

    public Creature Add(Creature creature)
    {
        creature.Id = ++creatures;
        Creatures.Add(creature);
        return creature;
    }

    public Drop Add(int map, int x, int y, Item? item, int money = 0)
    {
        var drop = new Drop(1 + drops++ % (IDS - 1), map, x, y, item, money, now + LYING);
        Drops[drop.Id] = drop;
        return drop;
    }

    /// <summary>Takes away what nobody picked up, and names it.</summary>
    public Drop[] Sweep(double time)
    {
        now = time;
        Drop[] old = [.. Drops.Values.Where(drop => drop.VanishesAt <= now)];
        foreach (var drop in old)
            Drops.Remove(drop.Id);
        return old;
    }

    /// <summary>Brings back the dead whose time has come, and names them.</summary>
    public IEnumerable<Creature> Revive(double now)
    {
        foreach (var creature in Creatures)
        {
            if (creature.IsThere || creature.IsMortal || creature.BackAt > now)
                continue;
            creature.BackAt = 0;
            creature.Health = creature.MostHealth;
            (creature.X, creature.Y, creature.Foe) = (creature.HomeX, creature.HomeY, null);
            yield return creature;
        }
    }

    static readonly (int X, int Y)[] steps = [(-1, -1), (0, -1), (1, -1), (1, 0), (1, 1), (0, 1), (-1, 1), (-1, 0)];

    /// <summary>The one-tile steps of a walk, by their number on the line, which is also the direction of the look.</summary>
    public static (int X, int Y) Step(int number) => steps[Math.Clamp(number, 0, 7)];

    public static int? StepNumber(int x, int y) => Array.IndexOf(steps, (x, y)) is >= 0 and var number ? number : null;
}
