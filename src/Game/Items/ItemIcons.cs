namespace Orvane;

/// <summary>Pictures of items, drawn from their models.</summary>
static partial class ItemIcons
{
    /// <summary>The code of the item whose model stands for this one.</summary>
    public static int PcType(int group, int number, int level) => (group, number, level) switch
    {
        (13, 19, 1) => 19,
        (13, 19, 2) => 2066,
        (13, 19, _) => 2570,
        _ => new ItemCode(group, number),
    };
}
