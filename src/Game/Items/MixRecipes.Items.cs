/*
 * Describes the contents of a mix box in the terms recipes test: type, level, option, durability,
 * marks, count and zen value. From turns a StoreItem into a MixItem, using the static helpers
 * below it to read raw bytes, and SameAs says which of those may be counted as one group. The same
 * helpers serve the server simulation, so a change to a mark, socket or value test shifts both the
 * explained recipe and the predicted chance.
 */
namespace Orvane;

// The contents of a mix box as recipes see them.
partial class MixRecipes
{
    /// <summary>Equal items of the box.</summary>
    sealed class MixItem
    {
        public required int Type { get; init; }
        public int Level { get; init; }
        /// <summary>Four for each level of the additional option.</summary>
        public int Option { get; init; }
        public int Durability { get; init; }
        public Mark Marks { get; init; }
        public bool Luck { get; init; }
        public int Count { get; set; }
        /// <summary>What a recipe that is being tried has left of the count.</summary>
        public int TestCount { get; set; }
        public long MixValue { get; set; }

        public bool Equipment => Type < ItemOptions.WING;
        /// <summary>
        /// For these types durability holds the number of pieces, so From uses it as the count and
        /// SameAs ignores it.
        /// </summary>
        public bool CanStack => Type is 7171 or 7206 or 7207 or 7221 or (>= 7256 and <= 7258) or 7268;
        public bool Wing => Type is (>= 6144 and <= 6146) or 6185;
        public bool Charm => Type == CHARM;
        public bool ChaosCharm => Type == CHAOS_CHARM;
        public bool Jewel => Type is JEWEL_CHAOS or PACKED_BLESS or PACKED_SOUL or JEWEL_BLESS or JEWEL_SOUL or JEWEL_LIFE or JEWEL_CREATION or JEWEL_GUARDIAN or JEWEL_HARMONY;

        public static MixItem From(in StoreItem item)
        {
            int type = TypeOf(item), sockets = SocketCount(item);
            var marks = item.ExcBits != 0 && !IsWingType(type) ? Mark.Excellent : Mark.None;
            // 7167 is 13/511, the end of group 13. A listed type without the option gets the mark
            // if it has no socket and loses it with one; other items gain it through a socket.
            bool may380 = type <= 7167 && Allows380(type) && !Option380(item);
            // Sockets turn this mark around.
            if (may380 != sockets >= 1)
                marks |= Mark.Add380;
            if (item.Ancient)
                marks |= Mark.Set;
            // Sockets win: a socketed item doesn't get the harmony mark, whatever its harmony byte
            // holds.
            if (sockets >= 1)
                marks |= Mark.Socket;
            else if (HarmonyByte(item) != 0 && type < ItemOptions.WING)
                marks |= Mark.Harmony;
            var group = new MixItem
            {
                Type = type, Level = item.Level, Option = item.OptionLevel * 4, Durability = item.Durability, Marks = marks, Luck = item.Luck, MixValue = MixValueOf(item),
            };
            // A stack with durability 3 counts as 3 items, a sword with durability 3 as one.
            group.Count = group.CanStack ? item.Durability : 1;
            return group;
        }

        /// <summary>
        /// Luck and value take no part in the comparison.
        /// </summary>
        public bool SameAs(MixItem other) =>
            (Type, Level, Option, Marks) == (other.Type, other.Level, other.Option, other.Marks) && (CanStack || Durability == other.Durability);
    }

    public static int TypeOf(in StoreItem item) => item.Code;
    /// <summary>
    /// Bit 8 of the sixth raw byte; null or shorter data reads as no option.
    /// </summary>
    public static bool Option380(in StoreItem item) => item.Raw is { Length: > 5 } raw && (raw[5] & 8) != 0;
    public static int HarmonyByte(in StoreItem item) => item.Raw is { Length: > 6 } raw ? raw[6] : 0;

    public static int SocketCount(in StoreItem item)
    {
        if (item.Raw is not { Length: >= 12 } raw || TypeOf(item) >= ItemOptions.WING)
            return 0;
        // Bytes 7 to 11 are the five sockets. An empty one (254) counts too: 254, 3, 255, 255, 255
        // gives 2.
        return raw[7..12].Count(socket => socket is not (0 or 255));
    }

    /// <summary>
    /// Fixed values replace the shop price for these jewels. The 0 for JEWEL_LIFE is overridden in
    /// OldBuyPrice.
    /// </summary>
    public static long MixValueOf(in StoreItem item) => TypeOf(item) switch
    {
        JEWEL_CHAOS => 40_000,
        JEWEL_BLESS => 100_000,
        JEWEL_SOUL => 70_000,
        JEWEL_LIFE => 0,
        JEWEL_CREATION => 450_000,
        _ => ItemPrice.Buy(item),
    };

    /// <summary>Equipment of the highest kind takes one more option.</summary>
    public static bool Allows380(int type) => new ItemCode(type) switch
    {
        (0, 22 or 23 or 35) or (2, 14) or (4, 21) or (5, 12 or 19) => true,
        (>= 7 and <= 11, 29 or 30 or 31 or 33 or 43) => true,
        (>= 8 and <= 11, 32) => true,
        (7 or 8 or 9 or 11, 73) => true,
        _ => false,
    };

    public static bool IsWingType(int type) => ItemPrice.IsWingLike(type);

    /// <summary>Something that a character can put on.</summary>
    public static bool Wearable(int type) => type < ItemOptions.POTION && RynGameData.Items[type].Byte(34) != 255;
}
