namespace Orvane.Practice;

/// <summary>One item as the server keeps it. The option is in steps of four points, 0 to 7.</summary>
sealed record Item(int Group, int Number, int Level = 0, int Durability = 20)
{
    public bool Skill { get; init; }
    public bool Luck { get; init; }
    public int Option { get; init; }
    public int Excellent { get; init; }
    public int Ancient { get; init; }

    /// <summary>Group and number in one, as appearances name an item.</summary>
    public int Type => Group * 512 + Number;

    public byte[] Encode(bool extended) => extended ? Extended() : Classic();

    byte[] Classic() =>
    [
        (byte)Number,
        (byte)((Skill ? 0x80 : 0) | Level << 3 | (Luck ? 4 : 0) | Option & 3),
        (byte)Durability,
        (byte)((Number >> 8 & 1) << 7 | (Option >> 2 & 1) << 6 | Excellent),
        (byte)Ancient,
        (byte)(Group << 4),
        0,
        0xFF, 0xFF, 0xFF, 0xFF, 0xFF,
    ];

    /// <summary>Only what the item has is sent; a flag announces each of the optional bytes.</summary>
    byte[] Extended()
    {
        int flags = (Option > 0 ? 1 : 0) | (Luck ? 2 : 0) | (Skill ? 4 : 0) | (Excellent > 0 ? 8 : 0) | (Ancient > 0 ? 16 : 0);
        var bytes = new List<byte> { (byte)(Group << 4 | Number >> 8), (byte)Number, (byte)Level, (byte)Durability, (byte)flags };
        if (Option > 0)
            bytes.Add((byte)Option);
        if (Excellent > 0)
            bytes.Add((byte)Excellent);
        if (Ancient > 0)
            bytes.Add((byte)Ancient);
        return [.. bytes];
    }
}
