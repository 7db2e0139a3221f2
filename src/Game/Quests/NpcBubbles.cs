/*
 * Draws speech bubbles above NPCs close to the hero. Each Draw fills the shared speakers list
 * anew, nearest first, offers the speakers to DrawBubble until enough bubbles are drawn, and
 * empties the list again. The words come from the built-in texts or from the operator's entries,
 * which ReadRemote copies into remote whenever UiConfig.Version differs from the version read
 * last. Reset throws that copy away together with its version.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>What NPCs near the hero say, in bubbles above their heads. The line changes every few seconds.</summary>
static partial class NpcBubbles
{
    const float HEAD = 260, FARTHEST = 2200, HIGHEST = 4;

    /// <summary>What an NPC says in turn, and on which maps; null is everywhere.</summary>
    readonly record struct Entry(string[] Msgs, int[]? Maps = null, int[]? NotMaps = null)
    {
        /// <summary>
        /// Both lists have to agree, and a null list forbids nothing. Maps [0, 2, 3] refuses map 1,
        /// while NotMaps [30] refuses map 30 alone.
        /// </summary>
        public bool IsFor(int map) => (Maps is null || Maps.Contains(map)) && (NotMaps is null || !NotMaps.Contains(map));
    }

    readonly record struct Speaker(float Distance, GameEntity Npc, Entry Entry, GuiPoint Head);

    static readonly Dictionary<int, Entry> remote = [];
    static readonly List<Speaker> speakers = [];
    static readonly Comparison<Speaker> nearestFirst = (a, b) => a.Distance.CompareTo(b.Distance);
    static int remoteVersion = -1;

    public static void Draw()
    {
        FindSpeakers();

        float size = MathF.Max(MathF.Round(UiConfig.BubbleFont * Ui.Scale), MathF.Round(UiConfig.BubbleMinFontPx));
        GuiStyle nameStyle = Ui.Text(size, UiConfig.BubbleNameColor), textStyle = Ui.Text(size, UiConfig.BubbleTextColor, wrap: true);
        int turn = (int)(Clock.RealNow / UiConfig.BubbleRotateSeconds);
        int drawn = 0;
        foreach (var speaker in speakers)
        {
            // A bubble that finds no room is not counted, so a speaker farther away can have its
            // place.
            if (drawn < UiConfig.BubbleMax && DrawBubble(speaker, speaker.Entry.Msgs[turn % speaker.Entry.Msgs.Length], nameStyle, textStyle))
                drawn++;
        }
        speakers.Clear();
    }

    static void FindSpeakers()
    {
        // Without a hero figure the camera's position serves instead; without either, the list
        // stays empty and nothing is drawn.
        if ((Hero.Figure?.Owner ?? Camera.Main?.Owner) is not { Position: var here })
            return;
        var screen = new Rect(0, 0, Screen.Width, Screen.Height);
        foreach (var npc in Figures.All)
        {
            if (!npc.IsNpc || !npc.Alive() || !TryGetEntry(npc.TypeNumber, out var entry) || !entry.IsFor(MapAttributes.CurrentMap))
                continue;
            var place = npc.Owner.Position;
            // Measured on the ground only; a difference in height does not count.
            float distance = new Vector2(place.X - here.X, place.Z - here.Z).Length();
            if (distance > UiConfig.BubbleDistance)
                continue;
            if (HeadStack.PointOver(npc, HEAD, FARTHEST) is { } head && screen.Contains(head))
                speakers.Add(new(distance, npc, entry, head));
        }
        // The order decides who speaks: Draw stops at the maximum, and earlier speakers claim
        // their room first.
        speakers.Sort(nearestFirst);
    }

    /// <summary>Where there is no room near the speaker, he is silent.</summary>
    static bool DrawBubble(in Speaker speaker, string line, in GuiStyle nameStyle, in GuiStyle textStyle)
    {
        string name = speaker.Npc.DisplayName ?? "";
        float width = MathF.Min(UiConfig.BubbleMaxWidth * Ui.Scale, MathF.Max(nameStyle.WidthOf(name), textStyle.WidthOf(line)) + 6);
        float nameHeight = nameStyle.HeightOf(name, width), height = nameHeight + textStyle.HeightOf(line, width - 6) + 4;
        // The bubble stands on the head point and keeps 2 pixels from the screen's sides. A head
        // at X 50 with a width of 200 would start at -50 and is moved to 2.
        var wanted = new Rect(Maths.Clamp(speaker.Head.X - width / 2, 2, Screen.Width - width - 2), speaker.Head.Y - height, width, height);
        if (HeadStack.Take(wanted, HIGHEST * height, height) is not { } area)
            return false;

        Gui.Fill(area, UiConfig.BubbleBackColor);
        Gui.Label(new(area.X + 3, area.Y + 2, width - 6, nameHeight), name, nameStyle);
        Gui.Label(new(area.X + 3, area.Y + 2 + nameHeight, width - 6, height - nameHeight), line, textStyle);
        return true;
    }

    /// <summary>The operator's texts go before the built-in ones; without any text an NPC is silent.</summary>
    static bool TryGetEntry(int npc, out Entry entry)
    {
        if (remoteVersion != UiConfig.Version)
            ReadRemote();
        // An operator's entry without lines returns false and does not fall back to the built-in
        // text, so it mutes that NPC.
        return remote.TryGetValue(npc, out entry) ? entry.Msgs.Length > 0 : texts.TryGetValue(npc, out entry);
    }

    static void ReadRemote()
    {
        remoteVersion = UiConfig.Version;
        remote.Clear();
        foreach (var (npc, bubble) in UiConfig.Bubbles)
        {
            // An NPC without a built-in entry yields the default struct, whose map lists are null,
            // so he may speak everywhere unless the operator limits him.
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
