/*
 * Turns the hexadecimal digits of a shared item back into a StoreItem and builds the text shown
 * for its link. TryParseHex yields bytes of a length that TryParseLinkPayload accepts. That method
 * reads the 12-byte classic layout directly and rewrites the compact one through ToClassic, so one
 * reader serves both.
 */
namespace Orvane;

// Items that players show each other in the chat travel as hexadecimal digits.
partial class ItemOptions
{
    const int SHORTEST = 5, LONGEST = 15, CLASSIC = 12;

    public static bool TryParseHex(string hex, out byte[] raw)
    {
        raw = [];
        // Checked beforehand because Convert.FromHexString throws on odd lengths and foreign
        // characters.
        if (hex.Length is < 2 * SHORTEST or > 2 * LONGEST || hex.Length % 2 != 0 || !hex.All(char.IsAsciiHexDigit))
            return false;
        raw = Convert.FromHexString(hex);
        return true;
    }

    public static bool TryParseLinkPayload(byte[]? raw, out StoreItem item)
    {
        item = default;
        if (raw is not { Length: >= SHORTEST and <= LONGEST })
            return false;
        int length = ExtendedLength(raw);
        // Without flag 0x80 the compact form has at most 9 bytes, so 12 bytes with that bit clear
        // must be classic.
        if (raw.Length == CLASSIC && (raw[4] & 0x80) == 0 && length != CLASSIC)
        {
            item = StoreItem.ReadClassic(raw, 0, 0);
            return true;
        }
        if (length != raw.Length || (raw[0] & 0b1110) != 0)
            return false;
        item = StoreItem.ReadClassic(ToClassic(raw), 0, 0);
        return true;
    }

    /// <summary>How long the compact form must be, by its flags.</summary>
    public static int ExtendedLength(ReadOnlySpan<byte> raw)
    {
        int flags = raw[4], length = SHORTEST + (flags & 1) + (flags >> 3 & 1) + (flags >> 4 & 1) + (flags >> 5 & 1);
        // The low four bits count the bytes that follow. If the count byte itself is missing, the
        // result exceeds the real length and the caller rejects the payload.
        if ((flags & 0x80) != 0)
            length += 1 + (length < raw.Length ? raw[length] & 15 : 0);
        return length;
    }

    public static string LinkVisible(in StoreItem item)
    {
        // Brackets delimit the link, so those inside the name become parentheses.
        string name = string.Concat(RynGameData.ItemName(item.Group, item.Number).Select(c => c switch { '[' => '(', ']' => ')', _ when char.IsControl(c) => ' ', _ => c }));
        return $"[{name}{(item.Level > 0 ? $" +{item.Level}" : "")}]";
    }

    static byte[] ToClassic(byte[] raw)
    {
        int flags = raw[4], at = SHORTEST;
        // Each Next call consumes a byte if its flag is set, so these calls must keep the order of
        // the bytes.
        int option = Next(1), excellent = Next(8), ancient = Next(16), harmony = Next(32), group = raw[0] >> 4, wingKind = option >> 4 & 3;
        var classic = new byte[CLASSIC];
        Array.Fill(classic, (byte)255, 7, 5);
        classic[0] = raw[1];
        // With flags 5, raw[2] 9 and option 1 this gives 128 + 72 + 1 = 201.
        classic[1] = (byte)((flags & 4) << 5 | (raw[2] & 15) << 3 | (flags & 2) << 1 | option & 3);
        classic[2] = raw[3];
        classic[3] = (byte)((raw[0] & 1) << 7 | (option & 4) << 4 | excellent & 63);
        if (group is 12 or 13 && (excellent & 0b110000) == 0)
            classic[3] |= (byte)(wingKind << 4);
        classic[4] = (byte)((ancient & 0b110000) >> 2 | ancient & 3);
        classic[5] = (byte)(group << 4 | (flags & 64) >> 3);
        classic[6] = (byte)harmony;
        if ((flags & 0x80) != 0 && at < raw.Length)
        {
            classic[6] = (byte)(raw[at] >> 4);
            // At most five bytes fit behind index 7; unfilled places keep 255.
            int count = Math.Min(Math.Min(raw[at] & 15, 5), raw.Length - at - 1);
            raw.AsSpan(at + 1, count).CopyTo(classic.AsSpan(7));
        }
        return classic;

        int Next(int flag) => (flags & flag) != 0 && at < raw.Length ? raw[at++] : 0;
    }
}
