namespace Orvane;

/// <summary>What an item is: its group and its number in it. Tables know it as one number, the code.</summary>
readonly record struct ItemCode(int Group, int Number)
{
    /// <summary>How many numbers a group has.</summary>
    public const int GROUP_SIZE = 512;

    public ItemCode(int code) : this(code / GROUP_SIZE, code % GROUP_SIZE) { }

    public static implicit operator int(ItemCode code) => code.Group * GROUP_SIZE + code.Number;
}
