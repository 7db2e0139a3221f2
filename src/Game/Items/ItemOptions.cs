namespace Orvane;

/// <summary>What the 12 bytes of an item say beyond its name: options, sockets, sets.</summary>
static partial class ItemOptions
{
    // The first type code of each group: 512 times its number.
    public const int SWORD = 0, AXE = 512, MACE = 1024, SPEAR = 1536, BOW = 2048, STAFF = 2560, SHIELD = 3072, HELM = 3584, ARMOR = 4096,
        PANTS = 4608, GLOVES = 5120, BOOTS = 5632, WING = 6144, HELPER = 6656, POTION = 7168;

    /// <summary>The decoded options of one item.</summary>
    public struct Opt
    {
        public int Type, Level, OptionLevel;
        /// <summary>Six bits for the excellent options.</summary>
        public int Exc;
        public int AncientSet, AncientBonus;
        /// <summary>Items with sockets have a socket bonus in their place.</summary>
        public int HarmonyType, HarmonyLevel;
        public int SocketBonus;
        public bool Skill, Luck, Has380, Socket;
        public SocketCodes Sockets;
    }

    /// <summary>Five places: -1 no socket, -2 an empty one, else the code of its seed sphere.</summary>
    public readonly record struct SocketCodes(ulong Bytes)
    {
        public const int COUNT = 5;
        public static readonly SocketCodes None = new(0xFF_FFFF_FFFF);

        public int this[int place] => (byte)(Bytes >> 8 * place) switch { 255 => -1, 254 => -2, var code => code };
    }

    public static Opt Read(in StoreItem item)
    {
        var opt = new Opt
        {
            Type = item.Code,
            Level = item.Level,
            OptionLevel = item.OptionLevel,
            Exc = item.ExcBits,
            Skill = item.Skill,
            Luck = item.Luck,
            Sockets = SocketCodes.None,
        };
        if (item.Raw is not { Length: >= 12 } raw)
            return opt;

        opt.AncientSet = raw[4] & 3;
        opt.AncientBonus = raw[4] >> 2 & 3;
        opt.Has380 = (raw[5] & 8) != 0;
        ulong sockets = 0;
        for (int i = SocketCodes.COUNT - 1; i >= 0; i--)
            sockets = sockets << 8 | raw[7 + i];
        opt.Sockets = new(sockets);
        opt.Socket = opt.Sockets != SocketCodes.None;

        if (opt.Socket)
        {
            opt.SocketBonus = raw[6];
        }
        else
        {
            opt.HarmonyType = raw[6] >> 4;
            opt.HarmonyLevel = raw[6] & 15;
        }
        return opt;
    }

    public static bool IsWing2(int type) => type is >= 6147 and <= 6150 or 6186;
    public static bool IsWing3(int type) => type is >= 6180 and <= 6184 or 6187 or 6194;
    public static bool IsCape(int type) => type is 6193 or 6686;
    public static bool IsWingLike(int type) =>
        type is >= 6144 and <= 6150 or >= 6180 and <= 6187 or 6193 or 6194 or >= 6274 and <= 6279 or 6686;
    public static bool IsCepter(int type) => type is >= 1032 and <= 1039 or 1041 or 1042;
    public static bool IsDivine(int type) => type is 19 or 1037 or 2066 or 2570 or 2596;
}
