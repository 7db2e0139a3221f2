/*
 * Makes up the item kinds of the sample world by formula and packs them into one binary table. On
 * first use of ItemTable, Kinds chains the hand-written Special items with the series from
 * Weapons, Armour, Wings and Bags, and All keeps the first kind for each pair of group and number.
 * Lesson draws on SkillTable and ClassSkills, so a change to a skill can also move the name, price
 * and requirements of the scroll or orb that teaches it. Write then walks the full range of groups
 * and numbers, has Record lay out the known kinds, and scrambles record by record.
 */
using System.Buffers.Binary;
using System.Text;

namespace Orvane.Practice;

/// <summary>What a kind of item is. Requirements are the factors from which the game computes them.</summary>
public record ItemKind(int Group, int Number, string Name, int Width, int Height)
{
    public bool TwoHands { get; init; }
    public int Level { get; init; }
    /// <summary>
    /// A number from SkillTable; 0 stands for no skill, as that table has no skill 0.
    /// </summary>
    public int Skill { get; init; }
    public (int Min, int Max) Damage { get; init; }
    public int Defence { get; init; }
    public int Blocking { get; init; }
    public int Speed { get; init; }
    /// <summary>
    /// Ends up in a single byte, so 255 is the most it can be.
    /// </summary>
    public int Durability { get; init; }
    /// <summary>
    /// Any value above 0 makes Record store the durability a second time. Among the kinds here only
    /// those of group 5 set it.
    /// </summary>
    public int Magic { get; init; }
    public int Strength { get; init; }
    public int Agility { get; init; }
    public int Energy { get; init; }
    /// <summary>
    /// Independent of Level: wings of the first stage have Level 150 but a RequiredLevel of 140.
    /// </summary>
    public int RequiredLevel { get; init; }
    /// <summary>
    /// No kind here sets both this and Price; potions, for example, give a class and leave Price at
    /// 0.
    /// </summary>
    public int PriceClass { get; init; }
    public int Price { get; init; }
    /// <summary>
    /// Starts as true, so every kind that can't be worn has to switch it off itself.
    /// </summary>
    public bool Wearable { get; init; } = true;

    /// <summary>For each of the seven classes 0, or the lowest stage that may use it.</summary>
    public byte[] Classes { get; init; } = [1, 1, 1, 1, 1, 1, 1];
}

/// <summary>The items of the sample world, and their file "item_eng.bmd".</summary>
public static class ItemTable
{
    /// <summary>
    /// A type is group * NUMBERS + number, and its record starts at type * RECORD. Group 14, number
    /// 13 is type 7181 and starts at byte 631,928.
    /// </summary>
    const int GROUPS = 16, NUMBERS = 512, RECORD = 88;

    /// <summary>Of all that scrolls and orbs teach, these ask for energy.</summary>
    const int LAST_SPELL = 17;

    /// <summary>
    /// Named picks from these 24 endings by remainder, so adding or removing one renames most
    /// generated items.
    /// </summary>
    static readonly string[] origins =
    [
        "de aprendiz", "de roble", "del alba", "de la aldea", "del río", "de la colina", "del zorro", "de plata", "del viento", "de la luna", "del halcón", "de ámbar",
        "del invierno", "de la tormenta", "del dragón", "de cristal", "del ocaso", "de las estrellas", "del guardián", "de la reina", "del abismo", "de luz", "del trueno", "de los sabios",
    ];

    /// <summary>
    /// The position is the class, so the order must match ItemKind.Classes; the class at index 3 is
    /// in both knights and wizards. Many kinds hold the same array instance, so writing into the
    /// Classes of one would change them all.
    /// </summary>
    static readonly byte[]
        knights = [0, 1, 0, 1, 1, 0, 1], wizards = [1, 0, 0, 1, 0, 1, 0], elves = [0, 0, 1, 0, 0, 0, 0];

    /// <summary>What the orbs teach, by their numbers.</summary>
    static readonly Dictionary<int, int> orbs = new()
    {
        [7] = 41, [8] = 26, [9] = 27, [10] = 28, [11] = 30, [12] = 42, [13] = 47, [14] = 48, [16] = 55, [17] = 52, [18] = 51, [19] = 43, [21] = 61, [22] = 63, [23] = 64, [24] = 65, [35] = 78,
    };

    /// <summary>
    /// Must stay below the arrays and the dictionary above, because static initializers run in the
    /// order of the text and Kinds reads them. DistinctBy keeps the first of two equal keys;
    /// without it ToDictionary would throw on the numbers that Special shares with the series.
    /// </summary>
    public static IReadOnlyDictionary<(int Group, int Number), ItemKind> All { get; } = Kinds().DistinctBy(kind => (kind.Group, kind.Number)).ToDictionary(kind => (kind.Group, kind.Number));

    /// <summary>
    /// Yields 8192 records of 88 bytes, 720,896 bytes in all, however few kinds exist.
    /// </summary>
    internal static byte[] Write()
    {
        var file = new byte[GROUPS * NUMBERS * RECORD];
        for (int type = 0; type < GROUPS * NUMBERS; type++)
        {
            // The type splits back into its key: 7181 / 512 is group 14 and 7181 % 512 is number
            // 13. A type without a kind still takes up a record, since the position alone tells
            // which item a record describes.
            var record = All.TryGetValue((type / NUMBERS, type % NUMBERS), out var kind) ? Record(kind) : new byte[RECORD];
            // Scrambled one at a time because 88 is no multiple of 3: over the whole file at once,
            // the key would be out of step from the second record on.
            DataTable.Scramble(record).CopyTo(file, type * RECORD);
        }
        return file;
    }

    /// <summary>
    /// Offsets are fixed by the file's layout, and bytes that no line sets stay zero. Width,
    /// height, blocking, defence, speed, durability and price class get one byte each, so they have
    /// to stay within 0 to 255.
    /// </summary>
    static byte[] Record(ItemKind kind)
    {
        var record = new byte[RECORD];
        // The cast drops whatever is above 16 bits, so values must lie within 0 to 65,535.
        void Put16(int at, int value) => BinaryPrimitives.WriteUInt16LittleEndian(record.AsSpan(at), (ushort)value);

        // One byte for each character, and the last of 30 stays zero.
        Encoding.Latin1.GetBytes(kind.Name)[..Math.Min(kind.Name.Length, 29)].CopyTo(record, 0);
        record[30] = kind.TwoHands ? (byte)1 : (byte)0;
        Put16(32, kind.Level);
        // Turned round on purpose: 0 means wearable and 255 means not.
        record[34] = kind.Wearable ? (byte)0 : (byte)255;
        Put16(36, kind.Skill);
        (record[38], record[39]) = ((byte)kind.Width, (byte)kind.Height);
        Put16(40, kind.Damage.Min);
        Put16(42, kind.Damage.Max);
        (record[44], record[45], record[47], record[49]) = ((byte)kind.Blocking, (byte)kind.Defence, (byte)kind.Speed, (byte)kind.Durability);
        // Staffs have a durability of their own.
        record[50] = kind.Magic > 0 ? (byte)kind.Durability : (byte)0;
        Put16(52, kind.Magic);
        Put16(54, kind.Strength);
        Put16(56, kind.Agility);
        Put16(58, kind.Energy);
        Put16(64, kind.RequiredLevel);
        record[66] = (byte)kind.PriceClass;
        // Needs four bytes, since prices here go up to 3,000,000.
        BinaryPrimitives.WriteInt32LittleEndian(record.AsSpan(68), kind.Price);
        // Seven classes fill bytes 73 to 79. An array of more than 15 would run past the record
        // and throw.
        kind.Classes.CopyTo(record, 73);
        return record;
    }

    /// <summary>Special kinds come first: of two with one number the first counts.</summary>
    static IEnumerable<ItemKind> Kinds() => [.. Special(), .. Weapons().Select(Ease), .. Armour().Select(Ease), .. Wings(), .. Bags()];

    /// <summary>Whoever begins can use the first two of each kind.</summary>
    static ItemKind Ease(ItemKind kind) => kind.Number < 2 ? kind with { Strength = 0, Agility = 0, Energy = 0 } : kind;

    /// <summary>
    /// Names repeat within a noun after 24 numbers: helmets 0 and 24 are both "Yelmo de aprendiz".
    /// Only the group and number identify an item.
    /// </summary>
    static string Named(string noun, int number) => $"{noun} {origins[number % origins.Length]}";

    /// <summary>
    /// One pass over n serves groups 0 to 6. Swords and staffs use every n, while the others stop
    /// at their own last number through the conditions.
    /// </summary>
    static IEnumerable<ItemKind> Weapons()
    {
        for (int n = 0; n <= 36; n++)
        {
            // Runs from 3 for n = 0 to 147 for n = 36 and is shared by all weapon groups; spears
            // add 8 to it.
            int level = 3 + n * 4;
            // Every fifth sword needs both hands.
            yield return new(0, n, Named(n % 5 == 4 ? "Mandoble" : "Espada", n), n % 5 == 4 ? 2 : 1, n < 4 ? 2 : 3)
            {
                TwoHands = n % 5 == 4, Level = level, Damage = (4 + n * 4, 9 + n * 5), Speed = 25 + n % 4 * 5, Durability = 20 + n * 2, Strength = 40 + n * 3, Agility = 20 + n, Skill = n > 4 ? 19 + n % 5 : 0, Classes = n == 0 ? [1, 1, 1, 1, 1, 1, 1] : knights,
            };
            // Axes 6 to 8 take both hands, and with that two columns.
            if (n <= 8)
                yield return new(1, n, Named("Hacha", n), n > 5 ? 2 : 1, 3) { TwoHands = n > 5, Level = level, Damage = (2 + n * 7, 8 + n * 8), Speed = 20, Durability = 18 + n * 5, Strength = 50 + n * 6, Agility = 10, Classes = knights };
            if (n <= 18)
                yield return new(2, n, Named("Maza", n), 1, 3) { Level = level, Damage = (5 + n * 5, 10 + n * 6), Speed = 20, Durability = 22 + n * 3, Strength = 45 + n * 4, Agility = 12, Classes = knights };
            if (n <= 11)
                yield return new(3, n, Named("Lanza", n), 2, 4) { TwoHands = true, Level = level + 8, Damage = (12 + n * 8, 20 + n * 9), Speed = 25, Durability = 30 + n * 4, Strength = 60 + n * 6, Agility = 24, Classes = knights };
            // Damage starts over every eight numbers, so crossbow 8 does 6 to 12 like bow 0
            // although its level is higher. Numbers 7 and 15 are made here too but lose to the
            // bolts and arrows of Special.
            if (n <= 24)
                yield return new(4, n, Named(n is >= 8 and <= 14 or 16 or 19 ? "Ballesta" : "Arco", n), 2, n < 4 ? 3 : 4) { TwoHands = true, Level = level, Damage = (6 + n % 8 * 9, 12 + n % 8 * 10), Speed = 30, Durability = 24 + n * 2, Strength = 24 + n, Agility = 40 + n * 3, Skill = n > 3 ? 24 : 0, Classes = elves };
            // Magic is at least 6, so each of these gets the second durability byte. Number 0 is
            // open to all classes, as sword 0 is, so that everyone has a weapon to start with.
            yield return new(5, n, n is >= 21 and <= 23 ? Named("Grimorio", n) : Named("Báculo", n), n > 4 ? 2 : 1, 3) { Level = level, Damage = (2 + n * 2, 5 + n * 3), Magic = 6 + n * 4, Speed = 20, Durability = 20 + n * 2, Strength = 20 + n * 2, Energy = 30 + n * 4, Classes = n == 0 ? [1, 1, 1, 1, 1, 1, 1] : wizards };
            // Sets no Classes, so the default lets every class carry a shield.
            if (n <= 21)
                yield return new(6, n, Named("Escudo", n), 2, 2) { Level = level, Defence = 2 + n * 2, Blocking = 4 + n * 2, Durability = 22 + n * 4, Strength = 30 + n * 4 };
        }
    }

    /// <summary>
    /// The five pieces of a set share one number across groups 7 to 11, so class, level and
    /// requirements agree within a set. Weight only steers the defence.
    /// </summary>
    static IEnumerable<ItemKind> Armour()
    {
        (int Group, string Name, int Height, int Weight)[] pieces = [(7, "Yelmo", 2, 3), (8, "Coraza", 3, 5), (9, "Grebas", 2, 4), (10, "Guantes", 2, 2), (11, "Botas", 2, 2)];
        foreach (var (group, name, height, weight) in pieces)
        {
            for (int n = 0; n <= 73; n++)
            {
                // These five numbers get no kind, and their records stay empty in each of the five
                // groups.
                if (n is >= 54 and <= 58)
                    continue;
                // Defence multiplies before it divides, and the division drops the rest: helmet 5
                // has weight 3 and gets 3 + 15 / 4 = 6. Only boots give speed, one point for every
                // eight numbers.
                yield return new(group, n, Named(name, n), 2, height)
                {
                    Level = 5 + n * 2, Defence = weight + n * weight / 4, Speed = group == 11 ? n / 8 : 0, Durability = 30 + n, Strength = 14 + n, Agility = n,
                    RequiredLevel = n >= 45 && n <= 53 ? 380 : 0, Classes = n switch { >= 10 and <= 14 => elves, 2 or 3 or 4 or 7 => wizards, _ => [1, 1, 1, 1, 1, 1, 1] },
                };
            }
        }
    }

    static IEnumerable<ItemKind> Wings()
    {
        // The numbers are scattered among those of Bags in the same group; one added here has to
        // be missing there, or this kind wins.
        foreach (int n in new[] { 0, 1, 2, 3, 4, 5, 6, 36, 37, 38, 39, 40, 41, 42, 43, 49, 50, 130, 131, 132, 133, 134, 135 })
        {
            // The arms are tried from the top, so 3 to 6 reach the second one only because 0 to 2
            // have already left.
            int stage = n switch { < 3 or 41 or >= 130 => 1, < 7 or 42 or 49 => 2, _ => 3 };
            // Stages 1, 2 and 3 give Level 150, 200 and 250, Defence 25, 40 and 55, and
            // RequiredLevel 140, 220 and 300. Only stage 1 has a price.
            yield return new(12, n, Named(n is 40 or 49 or 50 or 130 or 135 ? "Capa" : "Alas", n), n % 2 == 0 ? 3 : 4, stage == 1 ? 2 : 3) { Level = 100 + stage * 50, Defence = 10 + stage * 15, Durability = 200, RequiredLevel = 60 + stage * 80, Price = stage == 1 ? 3_000_000 : 0 };
        }
    }

    static IEnumerable<ItemKind> Bags()
    {
        // The second argument of Range is a count: these are 7 to 14, 16 to 35, 44 to 48, 60 to
        // 129 and 136 to 144, which avoids the numbers of Wings. A number that orbs lacks gives
        // skill 0.
        foreach (int n in Enumerable.Range(7, 8).Concat(Enumerable.Range(16, 20)).Concat(Enumerable.Range(44, 5)).Concat(Enumerable.Range(60, 70)).Concat(Enumerable.Range(136, 9)))
            yield return Lesson("Orbe", orbs.GetValueOrDefault(n), new(12, n, Named(n is >= 60 and <= 65 ? "Semilla" : n is >= 70 and < 130 ? "Esfera" : "Orbe", n), 1, 1) { Durability = 1, Wearable = false, Price = 5000 + n * 300 });
        for (int n = 0; n <= 144; n++)
        {
            // In a pattern "and" binds tighter than "or", so this is a list of ranges and single
            // numbers. It decides the noun, Wearable and whether a level is required.
            bool worn = n is >= 8 and <= 10 or 12 or 13 or >= 20 and <= 28 or >= 38 and <= 42 or 64 or 65 or 67 or 80 or 106 or 123 or >= 107 and <= 115;
            yield return new(13, n, Named(worn ? n is 12 or 13 or >= 25 and <= 28 ? "Colgante" : "Anillo" : "Talismán", n), 1, 1) { Level = 10 + n, Durability = 50, Wearable = worn, RequiredLevel = worn ? 10 + n / 2 : 0 };
        }
        // Fills the group with plain goods; where Special has the same number, its kind replaces
        // the one made here.
        for (int n = 0; n <= 203; n++)
            yield return new(14, n, Named("Objeto", n), 1, 1) { Level = 1, Durability = 1, Wearable = false, Price = 500 + n * 20 };
        // Scroll n teaches skill n + 1, so scroll 0 belongs to skill 1 and scroll 36 to skill 37.
        for (int n = 0; n <= 36; n++)
            yield return Lesson("Pergamino", n + 1, new(15, n, Named("Pergamino", n), 1, 2) { Wearable = false });
    }

    /// <summary>What teaches a skill bears its name, and is for those who can learn it. The more harm it does, the later and the dearer.</summary>
    static ItemKind Lesson(string noun, int number, ItemKind kind)
    {
        byte[] classes = ClassSkills.WhoLearns(number);
        // Only a class that learns at stage 1 counts; without one the item comes back as it was.
        // That has to be so for skill 0 and for 25, 29 and 37, which SkillTable lacks: First would
        // throw and All could not be built.
        if (!classes.Contains((byte)1))
            return kind;
        var skill = SkillTable.All.First(one => one.Number == number);
        // Replaces the price the caller gave. A damage of 80 makes 4000 + 25 * 6400 = 164,000, and
        // a skill without damage costs 4000.
        kind = kind with { Name = $"{noun}: {skill.Name}", Skill = number, Classes = classes, Price = 4000 + 25 * skill.Damage * skill.Damage };
        // At this level the game asks for the energy as it stands here, and 20 more.
        const int PLAIN = 25;
        // Spells ask for energy: damage 25 and mana 50 give the larger of 62 and 50, while a spell
        // without damage falls back on its mana. Later skills ask for a level instead, 55 for a
        // damage of 70, or for nothing more if they do no damage.
        return number <= LAST_SPELL ? kind with { Level = PLAIN, Energy = Math.Max(skill.Damage * 5 / 2, skill.Mana) }
            : skill.Damage > 0 ? kind with { RequiredLevel = 20 + skill.Damage / 2 } : kind;
    }

    /// <summary>What everybody meets, or what the game treats by its number.</summary>
    static IEnumerable<ItemKind> Special() =>
    [
        new(4, 7, "Saetas", 1, 1) { Durability = 255, Classes = elves },
        new(4, 15, "Flechas", 1, 1) { Durability = 255, Classes = elves },
        new(12, 15, "Joya del Caos", 1, 1) { Level = 12, Wearable = false, Price = 45_000 },
        new(12, 30, "Haz de joyas de bendición", 1, 1) { Level = 12, Wearable = false },
        new(12, 31, "Haz de joyas de alma", 1, 1) { Level = 12, Wearable = false },
        new(13, 0, "Hada guardiana", 1, 1) { Level = 23, Durability = 255, RequiredLevel = 23 },
        new(13, 1, "Diablillo", 1, 1) { Level = 28, Durability = 255, RequiredLevel = 28 },
        new(13, 2, "Cuerno de unicornio", 1, 1) { Level = 25, Durability = 255, RequiredLevel = 25 },
        new(13, 3, "Cuerno de dragón", 1, 1) { Level = 110, Durability = 255, RequiredLevel = 110 },
        new(13, 4, "Corcel oscuro", 1, 1) { Level = 150, Durability = 255, RequiredLevel = 150, Classes = [0, 0, 0, 0, 1, 0, 0] },
        new(13, 5, "Cuervo oscuro", 1, 1) { Level = 130, Durability = 255, RequiredLevel = 130, Classes = [0, 0, 0, 0, 1, 0, 0] },
        new(13, 15, "Fruta mágica", 1, 1) { Durability = 1, Wearable = false, Price = 10_000 },
        new(13, 16, "Pergamino del Arcángel", 1, 1) { Durability = 1, Wearable = false },
        new(13, 17, "Hueso de sangre", 1, 1) { Durability = 1, Wearable = false },
        new(13, 18, "Capa de invisibilidad", 1, 1) { Durability = 1, Wearable = false },
        new(13, 29, "Armadura de guardia", 1, 1) { Durability = 1, Wearable = false },
        new(13, 31, "Espíritu de compañero", 1, 1) { Durability = 1, Wearable = false, Price = 10_000 },
        new(13, 30, "Capa del señor", 2, 3) { Level = 180, Defence = 15, Durability = 200, RequiredLevel = 180, Classes = [0, 0, 0, 0, 1, 0, 0] },
        new(13, 37, "Cuerno de lobo", 1, 1) { Level = 300, Durability = 255, RequiredLevel = 300 },
        new(13, 38, "Colgante de piedra lunar", 1, 1) { Level = 21, Durability = 50, RequiredLevel = 180, Price = 150_000 },
        new(14, 0, "Manzana", 1, 1) { Level = 1, Durability = 1, PriceClass = 5, Wearable = false },
        new(14, 1, "Poción curativa pequeña", 1, 1) { Level = 10, Durability = 1, PriceClass = 10, Wearable = false },
        new(14, 2, "Poción curativa", 1, 1) { Level = 25, Durability = 1, PriceClass = 20, Wearable = false },
        new(14, 3, "Poción curativa grande", 1, 1) { Level = 40, Durability = 1, PriceClass = 30, Wearable = false },
        new(14, 4, "Poción de maná pequeña", 1, 1) { Level = 10, Durability = 1, PriceClass = 10, Wearable = false },
        new(14, 5, "Poción de maná", 1, 1) { Level = 25, Durability = 1, PriceClass = 20, Wearable = false },
        new(14, 6, "Poción de maná grande", 1, 1) { Level = 40, Durability = 1, PriceClass = 30, Wearable = false },
        new(14, 8, "Antídoto", 1, 1) { Level = 10, Durability = 1, PriceClass = 10, Wearable = false },
        new(14, 9, "Jarra de cerveza", 1, 2) { Level = 15, Durability = 1, PriceClass = 12, Wearable = false },
        new(14, 10, "Pergamino de regreso", 1, 2) { Level = 1, Durability = 1, PriceClass = 15, Wearable = false },
        new(14, 11, "Caja sorpresa", 1, 1) { Wearable = false },
        new(14, 13, "Joya de bendición", 1, 1) { Level = 25, Wearable = false, Price = 90_000 },
        new(14, 14, "Joya de alma", 1, 1) { Level = 30, Wearable = false, Price = 60_000 },
        new(14, 15, "Zen", 1, 1) { Wearable = false },
        new(14, 16, "Joya de vida", 1, 1) { Level = 72, Wearable = false, Price = 300_000 },
        new(14, 17, "Ojo del diablo", 1, 1) { Durability = 1, Wearable = false },
        new(14, 18, "Llave del diablo", 1, 1) { Durability = 1, Wearable = false },
        new(14, 19, "Invitación del diablo", 1, 1) { Durability = 1, Wearable = false },
        new(14, 21, "Rena", 1, 1) { Durability = 1, Wearable = false, Price = 10_000 },
        new(14, 41, "Gema sin pulir", 1, 1) { Durability = 1, Wearable = false, Price = 10_000 },
        new(14, 43, "Piedra de refinar menor", 1, 1) { Durability = 1, Wearable = false, Price = 200 },
        new(14, 44, "Piedra de refinar mayor", 1, 1) { Durability = 1, Wearable = false, Price = 10_000 },
        new(14, 54, "Carta del caos", 1, 1) { Durability = 1, Wearable = false, Price = 10_000 },
        new(14, 100, "Moneda de la suerte", 1, 1) { Durability = 1, Wearable = false, Price = 10_000 },
        new(14, 102, "Orden de Gaion", 1, 1) { Durability = 1, Wearable = false, Price = 50_000 },
        new(14, 111, "Espejo de las dimensiones", 1, 1) { Durability = 1, Wearable = false, Price = 120_000 },
        new(14, 22, "Joya de creación", 1, 1) { Level = 72, Wearable = false, Price = 300_000 },
        new(14, 31, "Joya guardiana", 1, 1) { Level = 75, Wearable = false, Price = 300_000 },
        new(14, 42, "Joya de armonía", 1, 1) { Wearable = false, Price = 500_000 },
        new(14, 201, "Cofre Esmeralda", 2, 2) { Wearable = false, Price = 100_000 },
        new(14, 202, "Cofre Diamante", 2, 2) { Wearable = false, Price = 300_000 },
    ];
}
