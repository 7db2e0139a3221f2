using Orvane.Engine;

namespace Orvane;

// What steps are about: buttons by their marks, windows, and parts of windows.
partial class Guide
{
    /// <summary>A place in pixels, which is found anew in each event; empty while it cannot be seen.</summary>
    internal readonly record struct Spot(Func<Rect> Find, bool IsRound = false);

    /// <summary>Its texts are found by the name. What is to be shown is shown once, also when the player comes back to the step.</summary>
    internal sealed record Step(string Id, Action? Show, params Spot[] About)
    {
        public Step(string id, params Spot[] about) : this(id, null, about) { }
    }

    internal sealed record Chapter(string Id, params Step[] Steps);

    internal static Spot Mark(string name) => new(() => Marks.Find(name) ?? default);

    static Spot Round(string name) => Mark(name) with { IsRound = true };

    /// <summary>Those that can be seen, in one rectangle.</summary>
    static Spot Together(params string[] marks) => new(() =>
    {
        Rect all = default;
        foreach (string mark in marks)
            all = Around(all, Marks.Find(mark) ?? default);
        return all;
    });

    static Spot Whole(Func<GameWindow> window) => new(() => window().ScreenArea);

    /// <summary>In the units of the window.</summary>
    static Spot Part(Func<GameWindow> window, float x, float y, float width, float height) => new(() => window().ToScreen(new(x, y, width, height)));

    /// <summary>On a page of the helper, wherever it is scrolled to.</summary>
    static Spot OnPage(float x, float y, float width, float height) => new(() => HudWindows.Now.Helper.PageToScreen(new(x, y, width, height)));

    static Spot Grip(Func<GameWindow> window) => new(() => window().Grip);

    static Spot ServersTime => new(static () => ServerClock.ScreenRect);

    static Spot WholeMixBox => InMixBox(0, 0, ItemWindows.WIDTH, ItemWindows.HEIGHT);
    static Spot WholeTrade => InTrade(0, 0, ItemWindows.WIDTH, ItemWindows.HEIGHT);

    static Spot InMixBox(float x, float y, float width, float height) => InDeal(DealWindow.MIX_BOX, x, y, width, height);
    static Spot InTrade(float x, float y, float width, float height) => InDeal(Dealings.WinTrade, x, y, width, height);

    /// <summary>One window serves for everything that is done with an NPC or another player.</summary>
    static Spot InDeal(int kind, float x, float y, float width, float height) =>
        new(() => Dealings.NpcWindow == kind ? HudWindows.Now.Deal.ToScreen(new(x, y, width, height)) : default);

    /// <summary>Who has no guild finds no tabs in its window, only the way into one.</summary>
    static Spot InGuild(float x, float y, float width, float height) =>
        new(() => Guilds.IsMember ? HudWindows.Now.Guild.ToScreen(new(x, y, width, height)) : HudWindows.Now.Guild.ScreenArea);

    /// <summary>The smallest rectangle around both; an empty one does not count.</summary>
    static Rect Around(Rect one, Rect other)
    {
        if (one.Width <= 0)
            return other;
        return other.Width <= 0 ? one : Rect.FromEdges(
            MathF.Min(one.X, other.X), MathF.Min(one.Y, other.Y), MathF.Max(one.Right, other.Right), MathF.Max(one.Bottom, other.Bottom));
    }
}
