/*
 * Draws the health and shield bars over figures and the name plate of the hero's target.
 * MeasureBars tells how much room a figure's bars need and how high they hang, and DrawBars fills
 * the area it is given; both ask StatusOver, which decides whether a figure has bars and where
 * their values come from. DrawTarget draws one wide bar at the top of the safe area instead. Bars
 * end in DrawBar, and measured model heights stay cached until ResetDrawing or until there are too
 * many.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

partial class HealthBars
{
    /// <summary>
    /// SMALL shrinks the bars over figures only in width: 82 units times 3/7 give about 35, while
    /// the target's bar keeps all 82.
    /// </summary>
    const float SMALL = 3 / 7f, USUAL_TOP = 200, ABOVE_PLAYERS = 300, ABOVE_MONSTERS = 45;

    // In units of the bars.
    const float BAR = 5, SECOND_BAR = 6, LENGTH = 80;

    const int SMALL_STEPS = 8, LARGE_STEPS = 20, MANY_TOPS = 800;
    const double PLAYERS_SHOWN = 10;

    readonly record struct Look(Color Frame, Color Track, Color Fill);

    static readonly Look health = new(new(0.2f, 0, 0), Color.FromBytes(50, 10, 0), Color.FromBytes(250, 10, 0));
    static readonly Look shield = new(new(0.2f, 0.17f, 0), Color.FromBytes(50, 42, 0), Color.FromBytes(255, 215, 0));

    /// <summary>How high models are above their places, by the figure's object.</summary>
    static readonly Dictionary<int, float> tops = [];
    static readonly List<Renderer> parts = [];

    /// <summary>
    /// At a screen height of 1080 this is 2.25 times the player's scale; below 480 the first factor
    /// stays 1.
    /// </summary>
    static float Unit => MathF.Max(1, Screen.Height / 480f) * UiConfig.BarsScale;

    /// <summary>Health above figures, and the shields of players.</summary>
    internal static HeadSize MeasureBars(GameEntity figure)
    {
        if (!On || StatusOver(figure) is not { } status)
            return default;
        // A shield below 0 gets no bar: 5 units in all, else 6 + 5 = 11.
        float height = (status.Shield < 0 ? BAR : SECOND_BAR + BAR) * Unit;
        return new(WidthOf(SMALL), height, figure.IsMonster ? TopOf(figure) + ABOVE_MONSTERS : ABOVE_PLAYERS, height);
    }

    internal static void DrawBars(GameEntity figure, Rect area)
    {
        // Asked again, because a player's status can expire after measuring. On is tested in
        // MeasureBars, not here.
        if (StatusOver(figure) is not { } status)
            return;
        var top = new GuiPoint(area.Centre.X, area.Y);
        DrawBar(top, status.Health, SMALL_STEPS, SMALL, health);
        if (status.Shield >= 0)
            DrawBar(top + new Vector2(0, SECOND_BAR * Unit), status.Shield, SMALL_STEPS, SMALL, shield);
    }

    /// <summary>What the bars above a living figure show now; those of other players go after a while.</summary>
    static Bars? StatusOver(GameEntity figure)
    {
        if (figure.IsDead || figure.IsNpc)
            return null;
        // The hero's values are at hand, so nothing expires. A maximum below 1 makes health
        // unknown, and a shield maximum below 2 hides that bar.
        if (figure.IsHero)
            return new(Hero.MaxHp < 1 ? -1 : (float)Hero.Hp / Hero.MaxHp, Hero.MaxSd < 2 ? -1 : (float)Hero.Sd / Hero.MaxSd, 0);
        if (figure.IsMonster)
            return UiConfig.BarsMonsters ? new(Health(figure.ServerId), -1, 0) : null;
        // Players without a report have no bars, and a report counts for 10 seconds of unscaled
        // time.
        return Find(figure.ServerId) is { } told && Clock.Unscaled - told.Since <= PLAYERS_SHOWN ? told : null;
    }

    /// <summary>The name and the health of the monster that the hero means.</summary>
    internal static void DrawTarget()
    {
        if (UiConfig.BarsTarget && Target.Instance?.CurrentTarget is NetEntity { IsMonster: true, IsDead: false } target)
            DrawTarget(target);
    }

    static void DrawTarget(NetEntity target)
    {
        if (target.DisplayName is not { Length: > 0 } name)
            return;
        float unit = Unit;
        var style = Ui.Text(MathF.Round(9 * unit), new(1, 230 / 255f, 200 / 255f), TextAlign.MiddleCentre, bold: true);
        var size = style.SizeOf(name);
        var safe = Ui.SafeArea;
        // In the middle, unless the phone's HUD reaches so far.
        float middle = MathF.Max(safe.Centre.X, MobileHud.TopEnd + 50 * unit);
        var box = new Rect(middle - size.X / 2 - 4 * unit, safe.Y + 4 * unit, size.X + 8 * unit, size.Y + unit);
        HeadStack.Take(box);
        Gui.Fill(box, new(100 / 255f, 0, 0, 0.85f));
        Gui.Label(box.Moved(1, 1), name, style with { TextColor = new(0, 0, 0, 0.85f) });
        Gui.Label(box, name, style);
        // Unknown (-1) and empty (0) health leave the plate without a bar.
        if (Health(target.ServerId) is > 0 and var part)
            DrawBar(new(middle, box.Bottom + 2 * unit), part, LARGE_STEPS, 1, health);
    }

    static float WidthOf(float scale) => (LENGTH + 2) * scale * Unit;

    /// <summary>From the middle of its upper edge on. Whoever has any health left has at least one step of it; the unknown counts as full.</summary>
    static void DrawBar(GuiPoint top, float part, int steps, float scale, in Look look)
    {
        float s = Unit, u = scale * s, length = LENGTH * u, margin = 2 * u, width = WidthOf(scale), x = top.X - width / 2;
        Gui.Fill(new(x + s, top.Y + s, width, BAR * s), new(0, 0, 0, 0.5f));
        Gui.Fill(new(x, top.Y, width, BAR * s), look.Frame);
        Gui.Fill(new(x + margin, top.Y + 2 * s, length - 2 * u, s), look.Track);
        // With 8 steps a part of 0.05 gives 0.4, cut to 0 and raised to 1; 0.99 gives 7, so the
        // last step needs full or unknown health.
        int filled = part < 0 ? steps : part == 0 ? 0 : Math.Clamp((int)(part * steps), 1, steps);
        for (int i = 0; i < filled; i++)
            Gui.Fill(new(x + margin + i * length / steps, top.Y + 2 * s, length / steps - u, 2 * s), look.Fill);
    }

    /// <summary>Measured once for each figure.</summary>
    internal static float TopOf(GameEntity figure)
    {
        if (tops.TryGetValue(figure.Owner.Id, out float top))
            return top;
        parts.Clear();
        figure.Owner.GetAllBelow(parts);
        top = float.NegativeInfinity;
        foreach (var part in parts)
        {
            if (part.Enabled)
                top = MathF.Max(top, part.WorldBounds.Max.Y);
        }
        // Nothing enabled was found, so the usual height is returned without caching it and the
        // next call measures again.
        if (!float.IsFinite(top))
            return USUAL_TOP;
        if (tops.Count > MANY_TOPS)
            tops.Clear();
        // Kept relative to the figure's place, so it stays valid while the figure moves.
        return tops[figure.Owner.Id] = Math.Clamp(top - figure.Owner.Position.Y, 80, 1400);
    }

    static void ResetDrawing() => tops.Clear();
}
