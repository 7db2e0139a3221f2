/*
 * Reads the variable-length items and the 27-byte appearances of the extended protocol and turns
 * them into the forms the rest of the game uses. ItemLen gives the step to the next item in a
 * list, while ToStd unpacks the item itself; both must agree on which flags bring a byte along.
 * Cut data yields defaults instead of an exception.
 */
namespace Orvane;

/// <summary>Items and appearances as the extended protocol packs them.</summary>
static class ExtCodec
{
    const int HEAD = 5, APPEARANCE = 27;

    // Flags of an item: which optional bytes follow, and three marks.
    const int OPTION = 1, LUCK = 2, SKILL = 4, EXCELLENT = 8, ANCIENT = 16, HARMONY = 32, MARK = 64, SOCKETS = 128;

    /// <summary>The bytes that the item at this offset takes; 12 in the classic protocol.</summary>
    public static int ItemLen(ReadOnlySpan<byte> data, int at)
    {
        if (!Protocol.Extended)
            return 12;
        if (at + HEAD > data.Length)
            return HEAD;
        int flags = data[at + 4];
        // Luck, skill and the mark live in the flag byte alone and add no length. Flags 0x89 with
        // a socket byte whose low half is 3 give 5 + 2 + 1 + 3 = 11 bytes.
        int length = HEAD + int.PopCount(flags & (OPTION | EXCELLENT | ANCIENT | HARMONY));
        if ((flags & SOCKETS) != 0)
            length += at + length < data.Length ? 1 + (data[at + length] & 15) : 1;
        return length;
    }

    /// <summary>The same item as a classic record of 12 bytes.</summary>
    public static byte[] ToStd(ReadOnlySpan<byte> data, int at)
    {
        // The five places for sockets begin as 0xFF and keep it where no socket is copied.
        byte[] item = [0, 0, 0, 0, 0, 0, 0, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF];
        if (at + HEAD > data.Length)
            return item;

        int flags = data[at + 4], next = at + HEAD;
        // The order of these calls is the order of the bytes in the packet, since each present one
        // moves next forward.
        int option = Take(data, OPTION), excellent = Take(data, EXCELLENT), ancient = Take(data, ANCIENT), harmony = Take(data, HARMONY);
        int group = data[at], level = data[at + 2] & 15;

        item[0] = data[at + 1];
        // Option 5 at level 9 with luck and skill gives 1 + 4 + 72 + 128 = 0xCD here; the option's
        // third bit goes to 0x40 of item[3].
        item[1] = (byte)(option & 3 | ((flags & LUCK) != 0 ? 4 : 0) | level << 3 | ((flags & SKILL) != 0 ? 0x80 : 0));
        item[2] = data[at + 3];
        item[3] = (byte)(excellent & 0x3F | (option >> 4 & 3) << 4 | (option & 4) << 4 | ((group & 15) != 0 ? 0x80 : 0));
        item[4] = (byte)(ancient & 3 | (ancient >> 4 & 3) << 2);
        item[5] = (byte)(group & 0xF0 | ((flags & MARK) != 0 ? 8 : 0));
        item[6] = (byte)harmony;
        if ((flags & SOCKETS) != 0 && next < data.Length)
        {
            // Five at most, as only bytes 7 to 11 of the record are left for them.
            int count = Math.Min(data[next] & 15, 5);
            var sockets = data[(next + 1)..];
            sockets[..Math.Min(count, sockets.Length)].CopyTo(item.AsSpan(7));
        }
        return item;

        // An absent or cut byte counts as 0 and doesn't move next.
        int Take(ReadOnlySpan<byte> source, int flag) => (flags & flag) != 0 && next < source.Length ? source[next++] : 0;
    }

    public static RynAppearance DecodeAppearance(ReadOnlySpan<byte> data, int at)
    {
        int serverClass = at < data.Length ? data[at] : 0;
        var look = RynAppearance.Empty(serverClass);
        if (at + APPEARANCE > data.Length)
            return look;

        look.FullAncient = (data[at + 1] & 0x10) != 0;
        Span<int> codes = stackalloc int[7];
        for (int slot = 0; slot < codes.Length; slot++)
        {
            // Three bytes for each slot: the first entry is at offset 2, the seventh ends at 22,
            // and the wing follows at 23.
            int entry = at + 2 + 3 * slot, marks = data[entry + 2], bit = RynAppearance.SlotBit(slot);
            codes[slot] = Code(data[entry], data[entry + 1]);
            look.Levels[slot] = Math.Min(marks >> 4, 7);
            if ((marks & 8) != 0)
                look.ExcMask |= bit;
            if ((marks & 4) != 0)
                look.AncMask |= bit;
        }
        (look.Weapon0, look.Weapon1) = (codes[0], codes[1]);
        (look.Helm, look.Armor, look.Pants, look.Gloves, look.Boots) = (codes[2], codes[3], codes[4], codes[5], codes[6]);
        look.CarryRaven(RynAppearance.RAVEN);
        look.Wing = Code(data[at + 23], data[at + 24]);
        // The two colour bits count 0 to 3, but 3 is passed on as 4: 0xD6 gives 4, 0xD4 gives 2.
        if (data[at + 25] >> 4 == 13)
            look.TakePet(data[at + 26], (data[at + 25] >> 1 & 3) switch { 3 => 4, var color => color });
        return look;
    }

    /// <summary>
    /// Two 0xFF bytes mean an empty slot. Otherwise the upper half of the first byte is the group
    /// and the other twelve bits the number: 0x71, 0x05 is group 7, number 261.
    /// </summary>
    static int Code(int a, int b) => a == 0xFF && b == 0xFF ? -1 : new ItemCode(a >> 4, (a & 15) << 8 | b);
}
