namespace Orvane.Practice;

/// <summary>
/// Blows land some time after they began, as everybody sees them. One that is under way is lost when who strikes or who is struck
/// falls or leaves the map before.
/// </summary>
partial class GameSession
{
    /// <summary>Seconds until a weapon, a spell and the raven strike.</summary>
    const double SWING = 0.35, SPELL = 0.4, DIVE = 0.6;

    /// <summary>The plain hit, and that of a bow.</summary>
    const int PLAIN = 0, ARROW = -1;

    /// <summary>In tiles.</summary>
    const int LONGEST_SHOT = 8;

    /// <summary>What does not take the usual time: seconds until it strikes beside the hero, and more for each tile of the way.</summary>
    static readonly Dictionary<int, (double Near, double Tile)> flights = new()
    {
        // skill near tile
        [PLAIN] = (SWING, 0),
        [ARROW] = (0.1, 0.057),
        [2] = (0.55, 0),
        [4] = (0.2, 0.08),
        [13] = (0.55, 0),
        [17] = (0.25, 0.067),
        [24] = (0.05, 0.057),
        [38] = (0.6, 0),
        [39] = (0.6, 0),
        [45] = (0.7, 0),
        [46] = (0.9, 0),
        [51] = (0.05, 0.057),
        [52] = (0.05, 0.057),
        [62] = (0.85, 0),
        [65] = (0.65, 0),
        [223] = (1, 0),
        [224] = (0.85, 0),
        [232] = (0.7, 0),
        [264] = (0.7, 0),
    };

    /// <summary>Effects of an elf's blessings, and of the one for beginners, which is both.</summary>
    const int GREAT_ATTACK = 1, GREAT_DEFENCE = 2, AURA = 3;

    const int ARCHERS = 2, TRIPLE_SHOT = 24;

    readonly List<(double LandsAt, Action Land)> blows = [];

    /// <summary>What is added to each blow of the hero, whatever it strikes with.</summary>
    int Edge(Character hero) => 1 + Equipment.Damage(hero) + Blessing(GREAT_ATTACK);

    int PlainDamage(Character hero) => hero.Stats.Strength / 4 + Edge(hero);

    /// <summary>Archers strike by their agility, all others by their energy.</summary>
    int SkillDamage(Character hero, int skill)
    {
        int damage = (hero.Stats.Strength + (hero.Class / 4 == ARCHERS ? hero.Stats.Agility : hero.Stats.Energy)) / 3 + Edge(hero) + OwnDamage(skill);
        // Three arrows at once are lighter, or an elf who begins would fell whole groups before they reach her.
        return skill == TRIPLE_SHOT ? damage * 3 / 4 : damage;
    }

    static int OwnDamage(int skill) => SkillTable.All.FirstOrDefault(one => one.Number == skill).Damage;

    /// <summary>What is left of a blow: half where the defence suits the level of who strikes. What is better still helps, and nothing keeps all of it away.</summary>
    int Softened(Character hero, int damage, int level)
    {
        int usual = 100 + 2 * level;
        return Math.Max(1, damage * usual / (usual + Defence(hero)));
    }

    int Defence(Character hero) => Equipment.Defence(hero) + hero.Stats.Agility / 4 + Blessing(GREAT_DEFENCE);

    int Blessing(int effect) => effects.GetValueOrDefault(effect).Strength + effects.GetValueOrDefault(AURA).Strength;

    void Later(double seconds, Action land) => blows.Add((server.Now + seconds, land));

    void LandBlows()
    {
        while (blows.FindIndex(blow => blow.LandsAt <= server.Now) is >= 0 and var next)
        {
            var land = blows[next].Land;
            blows.RemoveAt(next);
            land();
        }
    }

    /// <summary>The target is looked for again when the blow lands: it may be gone.</summary>
    void StrikeLater(Character hero, int skill, int target, int damage) => Later(SecondsTo(hero, skill, target), () => Strike(hero, target, damage));

    double SecondsTo(Character hero, int skill, int target)
    {
        if (skill == PLAIN && Equipment.HoldsBow(hero))
            skill = ARROW;
        var (near, tile) = flights.GetValueOrDefault(skill, (SPELL, 0));
        return near + tile * TilesTo(hero, target);
    }

    int TilesTo(Character hero, int target)
    {
        var (x, y) = server.World.Creatures.Find(one => one.Id == target) is { } creature ? (creature.X, creature.Y)
            : rival?.id == target && rival.Hero is { } other ? (other.X, other.Y) : (hero.X, hero.Y);
        return Math.Min(LONGEST_SHOT, Math.Max(Math.Abs(x - hero.X), Math.Abs(y - hero.Y)));
    }
}
