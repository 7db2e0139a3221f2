/*
 * Decides the colours of an item's glow from its type code. ColorFor looks up an index into
 * Palette, first by the item itself and then, for armour, by its number within the group.
 * Color2For needs no palette: it goes by the code for other items and by the number for armour,
 * with a pale grey for whatever is not listed.
 */
using System.Collections.Frozen;
using Orvane.Engine;

namespace Orvane;

// The colours in which items shine.
partial class ItemGlow
{
    /// <summary>
    /// The tables below refer to these by position, starting at 0, so a new colour belongs at the
    /// end; inserting one would shift the rest. The highest index in use is 45, the last entry, and
    /// a greater one would throw.
    /// </summary>
    static readonly Color[] Palette =
    [
        new(1, 0.5f, 0), new(1, 0.2f, 0), new(0, 0.5f, 1), new(0, 0.5f, 1), new(0, 0.8f, 0.4f), new(1, 1, 1), new(0.6f, 0.8f, 0.4f),
        new(0.9f, 0.8f, 1), new(0.8f, 0.8f, 1), new(0.5f, 0.5f, 0.8f), new(0.75f, 0.65f, 0.5f), new(0.35f, 0.35f, 0.6f), new(0.47f, 0.67f, 0.6f),
        new(0, 0.3f, 0.6f), new(0.65f, 0.65f, 0.55f), new(0.2f, 0.3f, 0.6f), new(0.8f, 0.46f, 0.25f), new(0.65f, 0.45f, 0.3f),
        new(0.5f, 0.4f, 0.3f), new(0.37f, 0.37f, 1), new(0.3f, 0.7f, 0.3f), new(0.5f, 0.4f, 1), new(0.45f, 0.45f, 0.23f), new(0.3f, 0.3f, 0.45f),
        new(0.6f, 0.5f, 0.2f), new(0.6f, 0.6f, 0.6f), new(0.3f, 0.7f, 0.3f), new(0.5f, 0.6f, 0.7f), new(0.45f, 0.45f, 0.23f),
        new(0.2f, 0.7f, 0.3f), new(0.7f, 0.3f, 0.3f), new(0.7f, 0.5f, 0.3f), new(0.5f, 0.2f, 0.7f), new(0.8f, 0.4f, 0.6f), new(0.6f, 0.4f, 0.8f),
        new(0.7f, 0.4f, 0.4f), new(0.5f, 0.5f, 0.7f), new(0.7f, 0.5f, 0.7f), new(0.2f, 0.4f, 0.7f), new(0.3f, 0.6f, 0.4f), new(0.7f, 0.2f, 0.2f),
        new(0.7f, 0.2f, 0.7f), new(0.8f, 0.4f, 0), new(0.8f, 0.6f, 0.2f), new(0.8f, 0.7f, 0.4f), new(0.5f, 0.8f, 0.9f),
    ];

    /// <summary>By item type code.</summary>
    static readonly FrozenDictionary<int, int> ColorByModel = TableText.Read("""
        14:2 20:10 21:5 22:18 23:23 24:24 25:27 28:8 31:10 32:16 33:42 34:18 35:45 1032:9 1033:10 1034:12 1036:16 1038:22 1039:28 1041:40 1042:5
        1545:1 1546:9 1547:20 2053:5 2061:5 2065:9 2066:10 2067:9 2068:16 2069:20 2070:26 2071:35 2072:36 2565:2 2569:5 2571:17 2572:19 2573:25
        2574:24 2575:15 2576:1 2577:3 2578:30 2579:21 2580:5 2582:1 2590:1 2591:19 2593:43 2594:5 3088:6 3091:29 3092:36 3093:30
        """, TableText.Int);

    /// <summary>Armour of one set shines alike: by the number in its group.</summary>
    static readonly FrozenDictionary<int, int> ColorBySetIndex = TableText.Read("""
        1:1 3:3 4:5 6:6 9:2 12:2 13:4 14:5 15:7 16:10 17:9 18:5 19:9 20:9 21:16 22:17 23:11 24:16 25:11 26:12 27:10 28:15 29:18 30:19 31:20 32:21
        33:22 34:24 35:25 36:26 37:27 38:28 39:29 40:30 41:31 42:32 43:33 44:34 45:36 46:42 47:37 48:1 49:35 50:39 51:40 52:36 53:41 59:16 60:42 61:18
        73:45
        """, TableText.Int);

    /// <summary>
    /// An entry for the item itself wins over that of its set. Item 14 has index 2 and shines in
    /// (0, 0.5, 1); armour with number 9 also gets 2, through the set table. Whatever neither table
    /// knows gets index 0, the orange.
    /// </summary>
    public static Color ColorFor(int item) =>
        Palette[ColorByModel.TryGetValue(item, out int index) || IsArmour(item) && ColorBySetIndex.TryGetValue(new ItemCode(item).Number, out index) ? index : 0];

    /// <summary>The colour of the brightest layers of high levels.</summary>
    public static Color Color2For(int item) => (IsArmour(item), new ItemCode(item).Number) switch
    {
        (false, _) => item is 14 or 2053 or 2061 or 2565 ? new(0, 0.45f, 0.9f, 0.9f) : new(0.9f, 0.9f, 0.9f, 0.9f),
        (_, 4 or 14 or 15 or 17 or (>= 39 and <= 42)) => new(0.9f, 0.45f, 0, 0.9f),
        (_, 18 or 43) => new(0, 0.45f, 0.9f, 0.9f),
        (_, 21 or 44) => Color.White,
        _ => new(0.9f, 0.9f, 0.9f, 0.9f),
    };

    /// <summary>
    /// The upper bound is excluded: the first wing code is no armour.
    /// </summary>
    static bool IsArmour(int item) => item is >= ItemOptions.HELM and < ItemOptions.WING;
}
