/*
 * Looks up the bonus of an item level in two steps: the type code gives a grade from 1 to 6, and
 * grade and level give the number. The dictionaries of grades are built once, from short lists of
 * item numbers, by Grades. Damage, Shield and Defense differ only in the dictionary and the table
 * they hand to Find.
 */
using System.Collections.Frozen;

namespace Orvane;

/// <summary>What each item level adds to damage and defence. Items are sorted into six grades.</summary>
static class ItemLevelBonus
{
    // By grade and item level, from 1.
    static readonly int[][] Dano =
    [
        [3, 6, 9, 12, 15, 18, 21, 24, 27, 31, 36, 42, 49, 57, 66],
        [7, 14, 22, 29, 36, 43, 50, 57, 65, 74, 86, 100, 117, 136, 158],
        [12, 24, 35, 47, 59, 71, 82, 94, 106, 122, 141, 165, 192, 223, 259],
        [17, 33, 50, 67, 83, 100, 117, 133, 150, 172, 200, 233, 272, 316, 366],
        [21, 42, 64, 85, 106, 127, 148, 170, 191, 219, 255, 297, 346, 403, 467],
        [25, 50, 75, 100, 125, 150, 175, 200, 225, 258, 300, 350, 408, 475, 550],
    ];

    /// <summary>
    /// For shields alone; weapons and pieces of armour both read the table above.
    /// </summary>
    static readonly int[][] Escudo =
    [
        [1, 2, 2, 3, 4, 5, 6, 6, 7, 8, 10, 11, 13, 15, 17],
        [2, 4, 6, 8, 10, 11, 13, 15, 17, 20, 23, 26, 31, 36, 42],
        [3, 6, 9, 12, 16, 19, 22, 25, 28, 32, 37, 44, 51, 59, 69],
        [5, 9, 13, 18, 22, 26, 31, 35, 40, 46, 53, 62, 72, 84, 97],
        [6, 11, 17, 23, 28, 34, 39, 45, 51, 58, 68, 79, 92, 107, 124],
        [7, 13, 20, 26, 33, 40, 46, 53, 60, 68, 80, 93, 108, 126, 146],
    ];

    // Type codes and their grades.
    static readonly FrozenDictionary<int, int> Armas = Grades(
        (1, [(0, "0-4 6-8"), (1, "0-5"), (2, "0-2"), (3, "1-3 5-6"), (4, "0-3 8-10"), (5, "0-2 14")]),
        (2, [(0, "5 9-11"), (1, "6"), (2, "3"), (3, "0 7"), (4, "4 11"), (5, "3-4 15")]),
        (3, [(0, "12-15 32"), (1, "7-8"), (2, "8"), (3, "4 8-9"), (4, "5 12"), (5, "5-7 16")]),
        (4, [(0, "16-18 31 33-34"), (2, "4-7 9-11"), (3, "10"), (4, "6 13-14 16-17 19"), (5, "8-9 17-18")]),
        (5, [(0, "19-25 35"), (2, "12-15 18"), (3, "11"), (4, "18 20-22 24"), (5, "10-13 19 33-34 36")]),
        (6, [(0, "26-28"), (2, "16-17"), (4, "23"), (5, "20 30-31")]));

    /// <summary>
    /// Each entry is a grade, then an item group with its numbers. Shields are group 6, and none is
    /// listed for grade 5, so the row of that grade isn't reached.
    /// </summary>
    static readonly FrozenDictionary<int, int> Escudos = Grades(
        (1, [(6, "0-4 6-7 9-10")]), (2, [(6, "5 8 11")]), (3, [(6, "12-14")]), (4, [(6, "15-16 21")]), (6, [(6, "17-20")]));

    /// <summary>
    /// Each list holds for five groups at once; Grades takes out the pieces that some sets lack.
    /// </summary>
    static readonly FrozenDictionary<int, int> Piezas = Grades(
        Pieces(1, "0 2 4 5 10 11"), Pieces(2, "6-9 12 13 39 40"), Pieces(3, "1 3 14 15 16 25 26 41 59"),
        Pieces(4, "17-20 27 34-38 42 60"), Pieces(5, "21-24 28-33 43 61"), Pieces(6, "44-52 73"));

    public static bool Damage(int type, int level, out int bonus) => Find(Armas, Dano, type, level, out bonus);
    public static bool Shield(int type, int level, out int bonus) => Find(Escudos, Escudo, type, level, out bonus);
    public static bool Defense(int type, int level, out int bonus) => Find(Piezas, Dano, type, level, out bonus);

    /// <summary>
    /// Damage for type 5 at level 9: number 5 of group 0 has grade 2, and the ninth number of that
    /// row is 65.
    /// </summary>
    static bool Find(FrozenDictionary<int, int> grades, int[][] table, int type, int level, out int bonus)
    {
        bonus = 0;
        // Level 0, a level above 15 and a type without a grade give false and a bonus of 0. The
        // check also keeps both indices below within the table.
        if (level is < 1 or > 15 || !grades.TryGetValue(type, out int grade))
            return false;
        bonus = table[grade - 1][level - 1];
        return true;
    }

    /// <summary>
    /// Flattens the lists into one dictionary from type code to grade. The code becomes the key, so
    /// a number belongs in only one grade of its group.
    /// </summary>
    static FrozenDictionary<int, int> Grades(params (int Grade, (int Group, string Numbers)[] Items)[] grades)
    {
        // Sets without a helm (group 7) or gloves (group 10). Without this filter their numbers,
        // which Pieces repeats for all five groups, would give a grade to a piece that isn't
        // there.
        int[] withoutHelm = [15, 20, 23, 32, 37, 47, 48], withoutGloves = [59, 60, 61, 73];
        return grades
            .SelectMany(row => row.Items.SelectMany(items => TableText.Numbers(items.Numbers).Select(number => (items.Group, Number: number, row.Grade))))
            .Where(item => !(item.Group == 7 && withoutHelm.Contains(item.Number)) && !(item.Group == 10 && withoutGloves.Contains(item.Number)))
            .ToFrozenDictionary(item => (int)new ItemCode(item.Group, item.Number), item => item.Grade);
    }

    /// <summary>The same numbers for helm, armour, pants, gloves and boots.</summary>
    static (int, (int, string)[]) Pieces(int grade, string numbers) => (grade, [(7, numbers), (8, numbers), (9, numbers), (10, numbers), (11, numbers)]);
}
