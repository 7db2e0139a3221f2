/*
 * Draws the bubbles anew at each repaint. FindSpeakers gathers the NPCs that have a text for this
 * map and are near and on screen, nearest first; DrawBubble then finds each a free place or leaves
 * it silent. Nearer speakers therefore get their place first, and later ones must give way to what
 * is in placed. Texts come from remote, which is rebuilt when UiConfig.Version changes, and
 * otherwise from the built-in table.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>What NPCs near the hero say, in bubbles above their heads. The line changes every few seconds.</summary>
static partial class NpcBubbles
{
    const float HEAD = 260, FARTHEST = 2200, GAP = 3;
    /// <summary>
    /// Bounds both searches for a free place, so that bubbles or panes in a crowd can't keep them
    /// looping.
    /// </summary>
    const int MOST_MOVES = 6;

    /// <summary>What an NPC says in turn, and on which maps; null is everywhere.</summary>
    readonly record struct Entry(string[] Msgs, int[]? Maps = null, int[]? NotMaps = null)
    {
        /// <summary>
        /// Both lists must agree: with Maps 0 and 2 and NotMaps 2, the NPC speaks on map 0 only.
        /// </summary>
        public bool IsFor(int map) => (Maps is null || Maps.Contains(map)) && (NotMaps is null || !NotMaps.Contains(map));
    }

    readonly record struct Speaker(float Distance, GameEntity Npc, Entry Entry, GuiPoint Head);

    static readonly Dictionary<int, Entry> remote = [];
    static readonly List<Speaker> speakers = [];
    static readonly List<Rect> placed = [];
    static readonly Comparison<Speaker> nearestFirst = (a, b) => a.Distance.CompareTo(b.Distance);
    /// <summary>
    /// The version that remote was built from; any difference makes the next lookup read the texts
    /// again.
    /// </summary>
    static int remoteVersion = -1;

    public static void Draw()
    {
        if (!Gui.Event.IsRepaint || Camera.Main is not { } camera)
            return;
        FindSpeakers(camera);

        float size = MathF.Max(MathF.Round(UiConfig.BubbleFont * GameHud.Scale), MathF.Round(UiConfig.BubbleMinFontPx));
        GuiStyle nameStyle = Ui.Text(size, UiConfig.BubbleNameColor), textStyle = Ui.Text(size, UiConfig.BubbleTextColor, wrap: true);
        // One count serves all NPCs. With 5 seconds a line, second 23 is turn 4, and an NPC with
        // three lines says 4 % 3 = 1, its second.
        int turn = (int)(Clock.RealNow / UiConfig.BubbleRotateSeconds);
        placed.Clear();
        foreach (var speaker in speakers)
        {
            // Counts bubbles that found a place, so a silenced speaker leaves his turn to the next
            // one.
            if (placed.Count >= UiConfig.BubbleMax)
                break;
            DrawBubble(speaker, speaker.Entry.Msgs[turn % speaker.Entry.Msgs.Length], nameStyle, textStyle);
        }
        speakers.Clear();
    }

    /// <summary>Names that the server doesn't know come from the tables.</summary>
    public static string NameOf(GameEntity npc)
    {
        if (npc.DisplayName is { Length: > 0 } own && !own.StartsWith('#'))
            return own;
        // A server name that starts with # is passed over at first, but is still the last resort
        // when the tables have none.
        return npc.TypeNumber switch
        {
            568 => "Wandering Merchant Zyro",
            590 => "Master Reset",
            var type => QuestTexts.MonsterName(type) is { Length: > 0 } name ? name : npc.DisplayName ?? "",
        };
    }

    static void FindSpeakers(Camera camera)
    {
        var here = PlayerController.LocalInstance?.Owner.Position ?? camera.Owner.Position;
        foreach (var npc in Figures.All)
        {
            if (!npc.IsNpc || !npc.Alive() || !TryGetEntry(npc.TypeNumber, out var entry) || !entry.IsFor(MapAttributes.CurrentMap))
                continue;
            var place = npc.Owner.Position;
            // Height is left out, so an NPC on a hill counts as near as one on level ground.
            float distance = new Vector2(place.X - here.X, place.Z - here.Z).Length();
            if (distance > UiConfig.BubbleDistance)
                continue;
            var (point, depth) = camera.ToScreen(place + new Vector3(0, HEAD, 0));
            // A depth of zero or less is not in front of the camera, where the screen point would
            // mean nothing.
            if (depth is > 0 and <= FARTHEST && point.X >= 0 && point.X <= Screen.Width && point.Y >= 0 && point.Y <= Screen.Height)
                speakers.Add(new(distance, npc, entry, point.ToGui()));
        }
        speakers.Sort(nearestFirst);
    }

    static void DrawBubble(in Speaker speaker, string line, in GuiStyle nameStyle, in GuiStyle textStyle)
    {
        string name = NameOf(speaker.Npc);
        // The 6 is a margin of 3 on both sides. If the cap is 200 and the line needs 250, the
        // bubble is 200 wide and the line wraps at 194.
        float width = MathF.Min(UiConfig.BubbleMaxWidth * GameHud.Scale, MathF.Max(nameStyle.WidthOf(name), textStyle.WidthOf(line)) + 6);
        float nameHeight = nameStyle.HeightOf(name, width), height = nameHeight + textStyle.HeightOf(line, width - 6) + 4;
        var area = new Rect(Maths.Clamp(speaker.Head.X - width / 2, 2, Screen.Width - width - 2), speaker.Head.Y - height, width, height);
        // Raising comes first, since KeepOffHud may push the bubble down again and then checks it
        // against placed once more. Nothing is drawn or recorded before both have passed.
        area = RaiseAbovePlaced(area);
        if (area.Y < 0 || KeepOffHud(area) is not { } free)
            return;
        area = free;

        placed.Add(area);
        Gui.Fill(area, UiConfig.BubbleBackColor);
        Gui.Label(new(area.X + 3, area.Y + 2, width - 6, nameHeight), name, nameStyle);
        Gui.Label(new(area.X + 3, area.Y + 2 + nameHeight, width - 6, height - nameHeight), line, textStyle);
    }

    /// <summary>Bubbles that are drawn already push it up.</summary>
    static Rect RaiseAbovePlaced(Rect area)
    {
        int moves = 0;
        for (int i = 0; i < placed.Count && moves < MOST_MOVES; i++)
        {
            if (!placed[i].Overlaps(area))
                continue;
            area = area with { Y = placed[i].Y - area.Height - GAP };
            moves++;
            i = -1; // the new place may cover another one
        }
        // After the last allowed move it may still overlap a bubble; KeepOffHud then rejects it.
        return area;
    }

    /// <summary>Below what lies over it. Null when that is too far from the speaker, or taken: then he is silent.</summary>
    static Rect? KeepOffHud(Rect area)
    {
        // With Y 100 and height 40 the limit is 180: a pane ending at 150 moves the bubble to 153,
        // one ending at 190 silences it.
        float lowest = area.Y + 2 * area.Height;
        for (int moves = 0; Pane.Over(area) is { } part; moves++)
        {
            area = area with { Y = part.Bottom + GAP };
            if (moves == MOST_MOVES || area.Y > lowest)
                return null;
        }
        foreach (var other in placed)
        {
            if (other.Overlaps(area))
                return null;
        }
        return area;
    }

    /// <summary>The operator's texts go before the built-in ones; without any text an NPC is silent.</summary>
    static bool TryGetEntry(int npc, out Entry entry)
    {
        if (remoteVersion != UiConfig.Version)
            ReadRemote();
        // An operator's entry without lines silences the NPC; it does not fall back to the
        // built-in text.
        return remote.TryGetValue(npc, out entry) ? entry.Msgs.Length > 0 : texts.TryGetValue(npc, out entry);
    }

    static void ReadRemote()
    {
        remoteVersion = UiConfig.Version;
        remote.Clear();
        foreach (var (npc, bubble) in UiConfig.Bubbles)
        {
            // An NPC without a built-in entry gives the default here, whose null lists mean no
            // limit on maps.
            var usual = texts.GetValueOrDefault(npc);
            remote[npc] = new(bubble.Msgs, Choose(bubble.Maps, usual.Maps), Choose(bubble.NotMaps, usual.NotMaps));
        }

        // A missing list keeps the built-in one, an empty list drops it.
        static int[]? Choose(int[]? own, int[]? usual) => own is null ? usual : own.Length == 0 ? null : own;
    }

    public static void Reset()
    {
        remote.Clear();
        remoteVersion = -1;
    }
}
