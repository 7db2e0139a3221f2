/*
 * Draws the small buttons beside the bars and the arrow that folds them. isTopFolded is the stored
 * wish, while topFold runs from 0, spread, to 1, folded, and follows it over several frames.
 * DrawTopButtons first brings topFold up to date, then handles the arrow, and places, fades and
 * enables the buttons by it. TopEnd uses the same value to tell how far this part of the HUD
 * reaches.
 */
using Orvane.Engine;

namespace Orvane;

// Beside the bars: two rows of small buttons, which an arrow folds away.
partial class MobileHud
{
    const string TOP_FOLDED = "zk.topfold";

    static bool isTopFolded, isTopKnown;
    static float topFold;

    /// <summary>These grow with the window, or they would be tiny on a desktop.</summary>
    static float TopRadius => 11.4f * Ui.ScreenDp * UiConfig.HudButtons * UiConfig.HudScale * Maths.Clamp(TouchSize, 0.8f, 1.3f);

    static float TopStep => 2 * TopRadius + 14 * Ui.ScreenDp;

    /// <summary>
    /// Set off by MinHit plus 10 u, so that the arrow's touch area, not just its picture, clears
    /// the bars.
    /// </summary>
    static GuiPoint TopArrow => new(BarsLeft + BAR_WIDTH * U + 10 * U + MinHit, Ui.SafeArea.Y + 8 * U + TopRadius);

    /// <summary>Where the HUD's part at the upper edge ends, in pixels.</summary>
    public static float TopEnd => !On ? 0 : TopArrow.X + MinHit + (1 - topFold) * 3 * TopStep;

    static void DrawTopButtons()
    {
        FoldTop();
        float radius = TopRadius, step = TopStep, half = step / 2;
        var arrow = TopArrow;
        DrawFoldArrow(arrow, topFold < 0.5f ? -90 : 90, Control.TopFold);
        var arrowArea = HudShapes.Square(arrow, MinHit);
        Marks.Set("topArrow", arrowArea);
        // Only the wish changes here; FoldTop moves the buttons from the next repaint on.
        if (Tap(arrowArea, Control.TopFold))
        {
            isTopFolded = !isTopFolded;
            Preferences.Set(TOP_FOLDED, isTopFolded ? 1 : 0);
        }
        // Comes after the arrow, which must stay visible and tappable to unfold the buttons again.
        if (topFold >= 0.98f)
            return;

        // Folded, they slide under the arrow.
        float first = MinHit + 7 * Ui.ScreenDp + radius;
        // At a topFold of 0.5 the first button stands half its usual distance from the arrow, at 1
        // right on it.
        var start = new GuiPoint(arrow.X + first * (1 - topFold), arrow.Y);
        Marks.Set("helper", Rect.FromEdges(start.X - half, start.Y - half, start.X + step + half, start.Y + half));
        Marks.Set("topbtns", Rect.FromEdges(arrow.X - MinHit, start.Y - half, start.X + 2 * step + half, start.Y + step + half));
        // Lasts until the method returns, so it fades all the buttons below.
        using var faint = HudShapes.Fade(1 - topFold);
        var windows = HudWindows.Now;
        if (TopButton(0, 0, HudIcon.Helper, windows.Helper.IsOpen, Control.Helper))
            windows.Helper.Toggle();
        if (TopButton(1, 0, RynHelper.Running ? HudIcon.Pause : HudIcon.Play, RynHelper.Running, Control.Hunt))
            RynHelper.RequestToggle();
        if (TopButton(0, 1, HudIcon.Diamonds, IsMenuOpen, Control.Menu, "menu"))
            ToggleMenu();
        if (TopButton(1, 1, HudIcon.Chest, windows.Bag.IsOpen, Control.Bag, "inv"))
            windows.Bag.Toggle();
        if (TopButton(2, 1, HudIcon.Arch, windows.Warp.IsOpen, Control.Warp, "move"))
            windows.Warp.Toggle();
        // The order matters: TopButton draws as well as asks, so HasButton must be tested first to
        // keep the button hidden.
        if (Guide.HasButton && TopButton(2, 0, null, Guide.IsPanelOpen, Control.Help, "help"))
            Guide.OpenPanel();

        // Draws a button, sets its mark and returns whether it was tapped. A null icon draws the
        // question mark.
        bool TopButton(int column, int row, HudIcon? icon, bool isLit, Control control, string? mark = null)
        {
            // A desktop has no fingers for which to leave gaps.
            var button = new RoundButton(new(start.X + column * step, start.Y + row * step), Device.IsPhone ? radius : 0.84f * half);
            if (icon is { } picture)
                DrawButton(button, picture, isLit, control);
            else
                DrawHelp(button, isLit, control);
            var area = HudShapes.Square(button.Centre, half);
            if (mark is not null)
                Marks.Set(mark, area);
            // From half folded on, Tap is not called at all: the button neither reacts nor shields
            // the world behind it.
            return topFold < 0.5f && Tap(area, control);
        }
    }

    static void DrawHelp(RoundButton button, bool isLit, Control control)
    {
        float strength = StrengthOf(control);
        DrawFace(button, isLit, strength);
        using (HudShapes.Fade(IconStrength(strength)))
            HudShapes.Text(HudShapes.Square(button.Centre, button.Radius), "?", 1.15f * button.Radius, titleColor, bold: true);
    }

    static void FoldTop()
    {
        // On first use topFold jumps to the stored state, so nothing slides at the start.
        if (!isTopKnown)
        {
            (isTopKnown, isTopFolded) = (true, Preferences.GetInt(TOP_FOLDED, 0) != 0);
            topFold = isTopFolded ? 1 : 0;
        }
        // Moves on repaints only, as a frame can bring several GUI events and each would add a
        // step. At a speed of 5 a full fold takes 0.2 seconds. A playing guide spreads the buttons
        // without changing the stored wish.
        if (Gui.Event.IsRepaint)
            topFold = Maths.MoveTowards(topFold, isTopFolded && !Guide.IsPlaying ? 1 : 0, FOLD_SPEED * (float)Clock.UnscaledStep);
    }

    static void ResetTopButtons()
    {
        // With isTopKnown false, the next FoldTop reads the preference again, so the player's
        // choice outlives a reset.
        isTopFolded = isTopKnown = false;
        topFold = 0;
    }
}
