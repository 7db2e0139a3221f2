/*
 * Unpacks the classic 18-byte block into a look, starting from an empty one so that what the block
 * does not name stays absent. Item numbers are joined from bits scattered over several bytes, with
 * all bits set meaning nothing worn. CarryRaven needs ServerClass and Weapon1 to be set first.
 */
namespace Orvane;

partial struct RynAppearance
{
    const int LENGTH = 18, NO_WEAPON = 0xFFF, NO_PIECE = 0x1FF;

    /// <summary>Item 5 of group 13, as items and the extended protocol name it; the classic block cuts it to 12 bits.</summary>
    public const int RAVEN = 6661, RAVEN_SHORT = 0xA05;

    /// <summary>The 18 bytes with which the classic protocol describes a look.</summary>
    public static RynAppearance Decode(ReadOnlySpan<byte> data, int at)
    {
        // The class byte is read before the length check, so it must exist; a block cut short
        // yields that class wearing nothing.
        var look = Empty(data[at] >> 3);
        if (at + LENGTH > data.Length)
            return look;

        var e = data.Slice(at + 1, LENGTH - 1);
        look.Weapon0 = Weapon(e[0], e[11]);
        look.Weapon1 = Weapon(e[1], e[12]);
        look.CarryRaven(RAVEN_SHORT);

        look.Helm   = Piece( 7, e[2] >> 4, e[8] >> 7,     e[12]);
        look.Armor  = Piece( 8, e[2],      e[8] >> 6 & 1, e[13] >> 4);
        look.Pants  = Piece( 9, e[3] >> 4, e[8] >> 5 & 1, e[13]);
        look.Gloves = Piece(10, e[3],      e[8] >> 4 & 1, e[14] >> 4);
        look.Boots  = Piece(11, e[4] >> 4, e[8] >> 3 & 1, e[14]);

        // Three bits a slot, slot 0 lowest: with only e[7] = 0x0A set, slot 0 gets 2 and slot 1
        // gets 1.
        int levels = e[5] << 16 | e[6] << 8 | e[7];
        for (int slot = 0; slot < 7; slot++)
            look.Levels[slot] = levels >> 3 * slot & 7;

        // Bit 0 belongs to no piece: here it tells the Dinorant, in e[10] the full ancient set.
        look.ExcMask = e[9] & 0xFE;
        look.AncMask = e[10] & 0xFE;
        look.FullAncient = (e[10] & 1) != 0;
        look.Wing = WingOf(e[4] >> 2 & 3, e[8] & 7, e[16] >> 5);
        look.DecodeCompanions(e);
        return look;
    }

    /// <summary>In the hand of a dark lord the raven is no weapon.</summary>
    internal void CarryRaven(int code)
    {
        if (Weapon1 != code || CharacterModelFactory.BaseClass(ServerClass) != HeroClass.Lord)
            return;
        Weapon1 = -1;
        DarkRaven = true;
    }

    void DecodeCompanions(ReadOnlySpan<byte> e)
    {
        int kind = e[4] & 3;
        if (kind < 2)
            Helper = kind;
        else if (kind == 2)
            Mount = MountUniria;
        else if ((e[9] & 1) != 0)
            Mount = MountDinorant;

        Pet = (e[15] & 0xE0) switch { 0x20 => 64, 0x40 => 65, 0x60 => 123, 0x80 => 67, 0xA0 => 106, 0xE0 => 80, _ => -1 };

        // Later checks win: a dark horse replaces the mount found above, and a Fenrir replaces
        // both.
        if ((e[11] & 1) != 0)
            Mount = MountDarkHorse;
        if ((e[11] & 4) != 0)
        {
            Mount = MountFenrir;
            FenrirColor = (e[16] & 1) != 0 ? 4 : e[15] & 3;
        }
    }

    /// <summary>
    /// Low 0x05 and high 0xA0 give 0xA05; the lower half of high serves other fields.
    /// </summary>
    static int Weapon(int low, int high) => (low | high >> 4 << 8) is var code and not NO_WEAPON ? code : -1;

    /// <summary>
    /// Low 5, middle 1 and high 2 give 5 + 16 + 64 = 85.
    /// </summary>
    static int Piece(int group, int low, int middle, int high) =>
        (low & 15 | middle << 4 | (high & 15) << 5) is var number and not NO_PIECE ? new ItemCode(group, number) : -1;

    /// <summary>
    /// Exact kinds must stand before their level's general arm; (3, 0) with cape 2 gives 6275.
    /// </summary>
    static int WingOf(int level, int kind, int cape) => (level, kind) switch
    {
        (0, _) => -1,
        (1, 4) => 6185,
        (1, _) => 6143 + kind,
        (2, 5) => 6686,
        (2, 6) => 6186,
        (2, 7) => 6193,
        (2, _) => 6146 + kind,
        (_, 7) => 6194,
        (_, 6) => 6187,
        (_, 0) => 6273 + cape,
        _ => 6179 + kind,
    };
}
