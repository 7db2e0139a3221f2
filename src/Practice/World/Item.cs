namespace Orvane.Practice;

/// <summary>One item as the server keeps it. The option is in steps of four points, 0 to 7.</summary>
sealed record Item(int Group, int Number, int Level = 0, int Durability = 20)
{
    /// <summary>A socket without a sphere.</summary>
    public const byte EMPTY_SOCKET = 254;

    const int SOCKETS = 5;

    public bool Skill { get; init; }
    public bool Luck { get; init; }
    public int Option { get; init; }
    public int Excellent { get; init; }
    /// <summary>The set in the lower two bits, its bonus in the two above.</summary>
    public int Ancient { get; init; }
    /// <summary>The additional option of the highest gear.</summary>
    public bool Guardian { get; init; }
    /// <summary>Kind and level of the harmony option, half a byte each.</summary>
    public int Harmony { get; init; }
    /// <summary>What each socket holds; none for an item without them.</summary>
    public byte[] Sockets { get; init; } = [];

    /// <summary>Group and number in one, as appearances name an item.</summary>
    public int Type => Group * 512 + Number;

    public ItemKind Kind => ItemTable.All.GetValueOrDefault((Group, Number)) ?? unknown;

    static readonly ItemKind unknown = new(0, 0, "", 1, 1) { Wearable = false };

    /// <summary>Potions and the like lie in one place; their durability is how many there are.</summary>
    public bool Stacks => this is { Group: 14, Number: <= 8 or 21 or 29 or >= 35 and <= 40 or >= 46 and <= 50 or >= 85 and <= 90 or 101 } or { Group: 13, Number: >= 32 and <= 34 };

    /// <summary>Opened by dropping it.</summary>
    public bool IsBox => this is { Group: 14, Number: 11 or 45 or 84 } or { Group: 12, Number: >= 32 and <= 34 };

    /// <summary>Opened by using it.</summary>
    public bool IsChest => this is { Group: 14, Number: 201 or DIAMOND_CHEST };

    public const int DIAMOND_CHEST = 202;

    public byte[] Encode(bool extended) => extended ? Extended() : Classic();

    public byte[] Classic()
    {
        var bytes = new byte[12];
        bytes[0] = (byte)Number;
        bytes[1] = (byte)((Skill ? 0x80 : 0) | Level << 3 | (Luck ? 4 : 0) | Option & 3);
        bytes[2] = (byte)Durability;
        bytes[3] = (byte)((Number >> 8 & 1) << 7 | (Option >> 2 & 1) << 6 | Excellent);
        bytes[4] = (byte)Ancient;
        bytes[5] = (byte)(Group << 4 | (Guardian ? 8 : 0));
        bytes[6] = (byte)Harmony;
        bytes.AsSpan(7).Fill(0xFF);
        Sockets.CopyTo(bytes, 12 - SOCKETS);
        return bytes;
    }

    /// <summary>Only what the item has is sent; a flag announces each of the optional bytes.</summary>
    byte[] Extended()
    {
        (int Flag, int Value)[] parts = [(1, Option), (8, Excellent), (16, Ancient & 3 | (Ancient >> 2 & 3) << 4), (32, Harmony)];
        int flags = parts.Where(part => part.Value > 0).Sum(part => part.Flag) | (Luck ? 2 : 0) | (Skill ? 4 : 0) | (Guardian ? 64 : 0) | (Sockets.Length > 0 ? 128 : 0);
        byte[] bytes = [(byte)(Group << 4 | Number >> 8), (byte)Number, (byte)Level, (byte)Durability, (byte)flags, .. parts.Where(part => part.Value > 0).Select(part => (byte)part.Value)];
        return Sockets.Length == 0 ? bytes : [.. bytes, (byte)Sockets.Length, .. Sockets];
    }
}
