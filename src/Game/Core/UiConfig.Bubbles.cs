/*
 * Holds the look of NPC speech bubbles and the texts that replace an NPC's own. ReadBubbleStyle
 * fills the style values, and ReadBubbles rebuilds the Bubbles dictionary, with BubbleFrom turning
 * each configured value into an override or into nothing. Both write static state, so the style
 * values are zero until ReadBubbleStyle has run.
 */
using System.Globalization;
using Orvane.Engine;

namespace Orvane;

partial class UiConfig
{
    /// <summary>What an NPC says in place of its built-in texts, and on which maps.</summary>
    public sealed record BubbleOverride(string[] Msgs, int[]? Maps = null, int[]? NotMaps = null);

    /// <summary>By NPC number.</summary>
    public static Dictionary<int, BubbleOverride> Bubbles { get; } = [];

    public static int BubbleMax { get; private set; }
    public static float BubbleDistance { get; private set; }
    public static float BubbleRotateSeconds { get; private set; }
    public static float BubbleFont { get; private set; }
    public static float BubbleMinFontPx { get; private set; }
    public static float BubbleMaxWidth { get; private set; }
    public static Color BubbleNameColor { get; private set; }
    public static Color BubbleTextColor { get; private set; }
    public static Color BubbleBackColor { get; private set; }

    static void ReadBubbleStyle(Section style)
    {
        // The count is rounded, not cut: 3.7 becomes 4. A half goes to the even neighbour, so 2.5
        // becomes 2.
        BubbleMax = (int)MathF.Round(style.Number("maxCount", 4, 0, 20));
        BubbleDistance = style.Number("maxDistance", 1100, 100, 5000);
        BubbleRotateSeconds = style.Number("rotateSeconds", 5, 1, 120);
        BubbleFont = style.Number("fontSize", 6.5f, 3, 30);
        BubbleMinFontPx = style.Number("minFontPx", 10, 6, 40);
        BubbleMaxWidth = style.Number("maxWidth", 150, 50, 600);
        BubbleNameColor = style.Color("nameColor", new(0.39f, 0.78f, 1));
        BubbleTextColor = style.Color("textColor", new(1, 1, 1));
        BubbleBackColor = style.Color("backColor", new(0, 0, 0, 0.55f));
    }

    static void ReadBubbles(Section npcs)
    {
        // Without this, an NPC dropped from the configuration would keep its old override.
        Bubbles.Clear();
        foreach (string name in npcs.Keys)
        {
            // "7" and "+7" are the same NPC, and the later key wins. Names that start with an
            // underscore pass without a warning.
            if (int.TryParse(name, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int npc))
            {
                if (BubbleFrom(npcs, name) is { } bubble)
                    Bubbles[npc] = bubble;
            }
            else if (!name.StartsWith('_'))
            {
                Log.Warning($"[UiConfig] npcBubbles: clave no numérica {name}");
            }
        }
    }

    static BubbleOverride? BubbleFrom(Section npcs, string name)
    {
        switch (npcs[name])
        {
            case null:
                // An override without messages is still an entry, unlike the null returned for a
                // number or a bool, which leaves the NPC out of Bubbles.
                return new([]);
            case string text:
                return new([text]);
            case List<object?>:
                return new(npcs.Texts(name));
            case double or bool:
                return null;
            default:
                var bubble = npcs.Part(name);
                return new(bubble.Texts("msgs"), Maps("maps"), Maps("notMaps"));

                // Null means that no list was given, which stays distinct from an empty list.
                int[]? Maps(string key) => bubble.List(key) is null ? null : bubble.Numbers(key);
        }
    }
}
