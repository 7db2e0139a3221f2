/*
 * Turns a recipe number and the things put in into the one item that comes out. Make answers
 * recipes with a fixed product from the table, and works out the others from the things, the dice
 * or the chosen socket. Seeds and spheres are joined into one number by recipe 43, which recipe 44
 * takes apart again through Code before WithSocket writes it into the gear.
 */
namespace Orvane.Practice;

/// <summary>What comes out of a mix that worked. Which things make what, and how often, the game's own rules say.</summary>
static class Recipes
{
    /// <summary>
    /// Item numbers in group 12: seeds are 60 to 65, spheres 70 to 74, and a seed mounted in a
    /// sphere 100 to 129, which is five spheres times six kinds.
    /// </summary>
    const int SEED_MASTER = 452, SEEDS = 60, SPHERES = 70, MOUNTED = 100, KINDS = 6, SPHERE_OPTIONS = 50;

    /// <summary>The first option of each kind of seed.</summary>
    static readonly int[] seedOptions = [0, 10, 16, 21, 29, 34];

    /// <summary>Recipes that always make the same.</summary>
    static readonly Dictionary<int, Item> simple = new()
    {
        // recipe  product
        [5] = new(13, 3, Durability: 255),
        [13] = new(13, 4, Durability: 255),
        [14] = new(13, 5, Durability: 255),
        [15] = new(14, 7, 0, 10),
        [16] = new(14, 7, 1, 10),
        [17] = new(13, 11, 1, 1),
        [18] = new(14, 41, 0, 1),
        [24] = new(13, 30, 0, 200),
        [25] = new(13, 35, 0, 1),
        [26] = new(13, 36, 0, 1),
        [27] = new(13, 37, 0, 255),
        [30] = new(14, 35, 0, 1),
        [31] = new(14, 36, 0, 1),
        [32] = new(14, 37, 0, 1),
        [33] = new(14, 42, 0, 1),
        [38] = new(13, 53, 0, 1),
        [40] = new(14, 14, 0, 1),
        [41] = new(14, 13, 0, 1),
        [46] = new(14, 109, 0, 1),
        [51] = new(14, 13, 0, 1),
        [52] = new(12, 15, 0, 1),
        [53] = new(13, 40, 0, 50),
        [54] = new(14, 22, 0, 1),
        [55] = new(13, 20, 0, 50),
        [56] = new(14, 31, 0, 1),
        [57] = new(14, 42, 0, 1),
        [58] = new(13, 106, 0, 255),
        [59] = new(13, 80, 0, 255),
        [60] = new(13, 123, 0, 255),
        [201] = new(14, 201, 0, 1),
        [202] = new(14, 202, 0, 1),
    };

    /// <summary>What the things make together. The socket is the one that the player chose.</summary>
    public static Item Make(int npc, int recipe, IReadOnlyCollection<Item> things, int socket, Random dice)
    {
        // Max throws on an empty collection, so there must be at least one thing, even for a
        // recipe that ignores the level.
        int level = things.Max(thing => thing.Level);
        // The highest thing of groups 0 to 11; without one, simply the first thing.
        Item Gear() => things.Where(thing => thing.Group <= 11).MaxBy(thing => thing.Level) ?? things.First();
        // The upper bound is excluded, and First throws if nothing fits.
        Item Other(int from, int to) => things.First(thing => thing.Group == 12 && thing.Number >= from && thing.Number < to);

        // The guarded 42 must stand before the plain one. Sphere 72 with seed 63 makes 100 + 2 * 6
        // + 3 = 115 in recipe 43. A number found neither here nor in the table throws.
        return recipe switch
        {
            1 => new(2, 6, dice.Next(5), 60) { Luck = dice.Next(4) == 0, Skill = true },
            2 => new(14, 19, level, 1),
            3 or 4 or 22 or 23 or 49 or 50 => Gear() with { Level = Gear().Level + 1 },
            6 => new(13, 15, dice.Next(5), 1),
            7 => new(12, 3 + dice.Next(4), 0, 200) { Luck = dice.Next(4) == 0 },
            8 => new(13, 18, level, 1),
            11 => new(12, dice.Next(3), 0, 200) { Luck = dice.Next(4) == 0 },
            28 => new(13, 37, 0, 255) { Excellent = Gear().Group <= 5 ? 1 : 2 },
            34 => new(14, Gear().Excellent > 0 ? 44 : 43, 0, 1),
            35 => Gear() with { Harmony = 0 },
            36 => Gear() with { Guardian = true },
            37 => new(13, 51, level, 1),
            39 => new(12, 36 + dice.Next(5), 0, 200),
            42 when npc == SEED_MASTER => new(12, SEEDS + dice.Next(KINDS), 0, 1),
            42 => new(14, 111, 0, 1),
            43 => new(12, MOUNTED + (Other(SPHERES, SPHERES + 5).Number - SPHERES) * KINDS + Other(SEEDS, SEEDS + KINDS).Number - SEEDS, 0, 1),
            44 => WithSocket(Gear(), socket, Code(Other(MOUNTED, 130).Number - MOUNTED)),
            45 => WithSocket(Gear(), socket, Item.EMPTY_SOCKET),
            47 => new(14, level > 0 ? 123 : 124, 0, 1),
            _ => simple[recipe],
        };
    }

    /// <summary>
    /// For 115 the argument is 15: sphere 15 / 6 = 2 gives 100, kind 15 % 6 = 3 gives 21, together
    /// 121. The highest, 29, gives 234 and still fits a byte.
    /// </summary>
    static byte Code(int sphere) => (byte)(sphere / KINDS * SPHERE_OPTIONS + seedOptions[sphere % KINDS]);

    static Item WithSocket(Item gear, int socket, byte content)
    {
        // Copied first, because "with" alone would let the old and the new item share one array.
        byte[] sockets = [.. gear.Sockets];
        // A socket past the end changes nothing.
        if (socket < sockets.Length)
            sockets[socket] = content;
        return gear with { Sockets = sockets };
    }
}
