namespace Orvane;

partial class ItemOptions
{
    /// <summary>What the item table says of an item; all zero for unknown ones.</summary>
    public readonly record struct Attr
    {
        public bool Valid { get; init; }
        public bool TwoHand { get; init; }
        /// <summary>The base level: damage, requirements and price follow it.</summary>
        public int Level { get; init; }
        /// <summary>The skill that the item teaches or carries.</summary>
        public int SkillIndex { get; init; }
        public int DamageMin { get; init; }
        public int DamageMax { get; init; }
        public int Blocking { get; init; }
        public int Defense { get; init; }
        public int MagicDefense { get; init; }
        public int WeaponSpeed { get; init; }
        public int WalkSpeed { get; init; }
        public int Durability { get; init; }
        public int MagicDur { get; init; }
        public int MagicPower { get; init; }
        public int ReqStr { get; init; }
        public int ReqDex { get; init; }
        public int ReqEne { get; init; }
        public int ReqVit { get; init; }
        public int ReqCha { get; init; }
        public int ReqLevel { get; init; }
        public ClassStages RequireClass { get; init; }
    }

    /// <summary>For each base class 0 if it may not use the item, else the lowest stage that may.</summary>
    public readonly record struct ClassStages(uint Nibbles)
    {
        public const int COUNT = 7;

        public int this[int baseClass] => baseClass is >= 0 and < COUNT ? (int)(Nibbles >> 4 * baseClass & 15) : 0;

        /// <summary>Items that list all classes or none are for everybody.</summary>
        public bool IsForAll
        {
            get
            {
                int listed = 0;
                for (int i = 0; i < COUNT; i++)
                    listed += this[i] != 0 ? 1 : 0;
                return listed is 0 or COUNT;
            }
        }
    }

    public static Attr Get(int group, int number)
    {
        var row = RynGameData.Items[new ItemCode(group, number)];
        if (!row.Exists)
            return default;
        uint classes = 0;
        for (int i = ClassStages.COUNT - 1; i >= 0; i--)
            classes = classes << 4 | Math.Min(row.Byte(73 + i), (byte)15);
        return new()
        {
            Valid = row.Byte(0) != 0, TwoHand = row.Byte(30) != 0, Level = row.U16(32), SkillIndex = row.U16(36),
            DamageMin = row.U16(40), DamageMax = row.U16(42), Blocking = row.Byte(44), Defense = row.Byte(45), MagicDefense = row.Byte(46),
            WeaponSpeed = row.Byte(47), WalkSpeed = row.Byte(48), Durability = row.Byte(49), MagicDur = row.Byte(50), MagicPower = row.U16(52),
            ReqStr = row.U16(54), ReqDex = row.U16(56), ReqEne = row.U16(58), ReqVit = row.U16(60), ReqCha = row.U16(62), ReqLevel = row.U16(64),
            RequireClass = new(classes),
        };
    }

    /// <summary>How far a character of this class has come: 1 to 3.</summary>
    public static int StageOf(int serverClass) => serverClass is 13 or 17 or 25 || (serverClass & 3) == 3 ? 3 : (serverClass & 3) == 2 ? 2 : 1;

    /// <summary>Whether a class may use the item.</summary>
    public static bool MayUse(in Attr attr, int serverClass) =>
        attr.RequireClass.IsForAll || attr.RequireClass[serverClass >> 2] is > 0 and var stage && StageOf(serverClass) >= stage;
}
