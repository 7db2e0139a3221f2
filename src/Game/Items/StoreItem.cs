namespace Orvane;

/// <summary>An item that the player sees somewhere. Nobody changes its raw bytes.</summary>
partial struct StoreItem
{
    public byte Slot;
    public int Group, Number, Level;
    /// <summary>For items that stack: how many.</summary>
    public int Durability;
    public bool Excellent, Ancient, Skill, Luck;
    public int OptionLevel;
    public int ExcBits;
    /// <summary>The classic record of 12 bytes.</summary>
    public byte[]? Raw;

    public readonly ItemCode Code => new(Group, Number);

    /// <summary>What the additional option adds.</summary>
    public readonly int OptionValue => OptionLevel * (Group == 6 ? 5 : 4);

    /// <summary>The same thing in the same place; it may have worn since, or been drunk from.</summary>
    public readonly bool IsSameAs(in StoreItem other)
    {
        ReadOnlySpan<byte> mine = Raw, its = other.Raw;
        return (Slot, Group, Number, Level) == (other.Slot, other.Group, other.Number, other.Level) && mine.Length == its.Length
            && (mine.Length < 3 || mine[..2].SequenceEqual(its[..2]) && mine[3..].SequenceEqual(its[3..]));
    }

    public readonly string Name => RynGameData.ItemName(Group, Number);

    /// <summary>Reads a classic record. It may be cut behind its sixth byte.</summary>
    public static StoreItem ReadClassic(ReadOnlySpan<byte> data, int at, byte slot)
    {
        byte b1 = data[at + 1], b3 = data[at + 3];
        return new()
        {
            Slot = slot,
            Group = data[at + 5] >> 4,
            Number = data[at] | (b3 & 0x80) << 1,
            Level = b1 >> 3 & 15,
            Durability = data[at + 2],
            Excellent = (b3 & 0x3F) != 0,
            Ancient = (data[at + 4] & 3) != 0,
            Skill = (b1 & 0x80) != 0,
            Luck = (b1 & 4) != 0,
            OptionLevel = b1 & 3 | (b3 & 0x40) >> 4,
            ExcBits = b3 & 0x3F,
            Raw = Slice12(data, at),
        };
    }

    /// <summary>A copy of 12 bytes; those beyond the end are 0.</summary>
    static byte[] Slice12(ReadOnlySpan<byte> data, int at)
    {
        byte[] record = new byte[12];
        data.Slice(at, Math.Min(12, data.Length - at)).CopyTo(record);
        return record;
    }
}
