namespace Orvane;

/// <summary>One entry of the account's character list.</summary>
readonly record struct CharacterSlotInfo
{
    public byte SlotIndex { get; init; }
    public string Name { get; init; }
    public ushort Level { get; init; }
    /// <summary>The server's number for class and promotion; see <see cref="CharacterModelFactory.BaseClass"/>.</summary>
    public byte ServerClass { get; init; }
    /// <summary>Null when the list was too short to tell.</summary>
    public RynAppearance? Appearance { get; init; }
    public byte CtlCode { get; init; }
    /// <summary>255 without a guild.</summary>
    public byte GuildRole { get; init; }
}
