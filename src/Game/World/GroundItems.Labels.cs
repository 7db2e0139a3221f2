/*
 * Decides how a thing on the ground is named and coloured. GroundItems.Add stores LabelText once,
 * when the thing is laid down, while GroundItemLabels asks for both colours each time it builds
 * its list. The treasure list is shared: it shortens the text, makes the label gold and raises the
 * thing's rank in GroundItemLabels.Value.
 */
using System.Collections.Frozen;
using System.Text;
using Orvane.Engine;

namespace Orvane;

// What is written above things, and in which colour.
partial class GroundItems
{
    static readonly Color gold = new(1, 0.8f, 0.1f), blue = new(0.4f, 0.7f, 1);

    /// <summary>Group and number of what counts as treasure.</summary>
    static readonly FrozenSet<(int, int)> YellowItems =
    [
        (12, 15), (12, 25), (12, 30), (12, 31), (13, 14), (13, 15), (13, 31), (14, 11), (14, 13), (14, 14), (14, 16), (14, 17), (14, 18), (14, 19),
        (14, 22), (14, 28), (14, 29), (14, 31), (14, 41), (14, 42), (14, 43), (14, 44),
    ];

    public static bool IsYellowItem(in StoreItem item) => YellowItems.Contains((item.Group, item.Number));

    /// <summary>
    /// The ranges all belong to group 12; group 13 adds only number 30.
    /// </summary>
    public static bool IsWingOrCape(int group, int number) =>
        group == 12 && number is (>= 0 and <= 6) or (>= 36 and <= 43) or 49 or 50 or (>= 130 and <= 135) or (>= 262 and <= 269) || (group, number) == (13, 30);

    public static string LabelText(in StoreItem item)
    {
        var text = new StringBuilder(RynGameData.ItemName(item.Group, item.Number));
        if (item.Level >= 1)
            text.Append(" +").Append(item.Level);
        if (IsYellowItem(item))
            return text.ToString();
        return text.Append(item.Skill ? " +Skill" : "").Append(item.OptionLevel > 0 ? " +Option" : "").Append(item.Luck ? " +Luck" : "").ToString();
    }

    public static Color LabelColor(GroundItem ground)
    {
        // The first match wins, so the order is the ranking: +9 with luck is gold, +4 with luck
        // blue, +4 without extras orange. An excellent wing passes on to the level rules.
        var item = ground.Item;
        if (ground.IsZen || IsYellowItem(item))
            return gold;
        if (item.Ancient)
            return new(0, 1, 0);
        if (item.Excellent && !IsWingOrCape(item.Group, item.Number))
            return new(0.1f, 1, 0.5f);
        if (item.Level > 6)
            return gold;
        if (item.Skill || item.Luck || item.OptionLevel > 0)
            return blue;
        // Levels above 6 have returned by now, so the last case is 5 and 6.
        return item.Level switch
        {
            < 1 => new(0.7f, 0.7f, 0.7f),
            < 3 => new(0.9f, 0.9f, 0.9f),
            < 5 => new(1, 0.5f, 0.2f),
            _ => blue,
        };
    }

    public static Color LabelBack(GroundItem ground) =>
        ground.Item.Ancient && !ground.IsZen ? new(60 / 255f, 60 / 255f, 200 / 255f, 0.85f) : new(0, 0, 0, 0.6f);
}
