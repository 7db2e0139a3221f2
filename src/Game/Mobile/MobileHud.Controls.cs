/*
 * Paints the controls for one frame from positions that Place works out, and records hit areas
 * under names with Marks.Set. DrawControls is the way in: stick, potions and hand come first and
 * do not depend on visibility, while the fight buttons are faded by it. Fold then fades the skill
 * slots separately. The hand button changes its look once the held hand points, and then also
 * paints rings round the hovered item and a hand cursor.
 */
using Orvane.Engine;

namespace Orvane;

// The lower half of the screen: the stick, potions, the hand, and what one needs in a fight.
partial class MobileHud
{
    static readonly Color arrowColor = new(0.93f, 0.9f, 0.8f);

    /// <summary>
    /// Indexed in step with Slots, so it needs at least as many names as there are slots.
    /// </summary>
    static readonly string[] slotMarks = ["slot 1", "slot 2", "slot 3", "slot 4"];

    /// <summary>To be called while painting, behind all windows.</summary>
    public static void DrawControls(GuiPoint stick, GuiPoint knob)
    {
        Place();
        Marks.Set("stick", HudShapes.Square(stick, stickRadius));
        Marks.Set("healing", Healing.HitArea);
        Marks.Set("mana", Mana.HitArea);
        HudShapes.Disc(stick, stickRadius, Color.White.WithAlpha(0.1f));
        HudShapes.Disc(knob, 0.45f * stickRadius, Color.White.WithAlpha(0.2f));
        DrawPotion(Healing, 0, new(0.85f, 0.2f, 0.2f), Control.Healing);
        DrawPotion(Mana, 1, new(0.25f, 0.45f, 0.95f), Control.Mana);
        if (UiConfig.PickupShow)
            DrawHandButton();
        // Below 2 percent nothing for the fight is painted. Presses have a stricter limit:
        // IsCombatShown wants more than 0.5, so half-faded buttons can be seen without reacting.
        if (visibility < 0.02f)
            return;
        using var faint = HudShapes.Fade(visibility);
        DrawAttack();
        if (fold < 0.99f)
            DrawSlots();
        Marks.Set("swap", SwapButton.HitArea);
        Marks.Set("book", BookButton.HitArea);
        Marks.Set("fold", FoldArrow.HitArea);
        DrawButton(SwapButton, HudIcon.Swap, false, Control.Swap);
        DrawButton(BookButton, HudIcon.Book, IsBookOpen, Control.Book);
        // The arrow turns round at the same half-way point of fold at which PressableButtons stops
        // offering the slots.
        DrawFoldArrow(FoldArrow.Centre, fold < 0.5f ? 90 : -90, Control.Fold);
    }

    static void DrawAttack()
    {
        Marks.Set("attack", Attack.HitArea);
        Marks.Set("r", ModeButton.HitArea);
        Marks.Set("alt", NamesButton.HitArea);
        Marks.Set("pk", PlayersButton.HitArea);
        Marks.Set("hp", BarsButton.HitArea);
        DrawFace(Attack, false);
        HudShapes.Ring(Attack.Centre, 0.8f * Attack.Radius, MathF.Max(1.5f, 0.03f * Attack.Radius), darkGold);
        DrawWeapon(Attack);
        DrawSwitch(ModeButton, ClickRight ? "R" : "L", ClickRight, new(0.45f, 0.65f, 1), Control.Mode);
        DrawSwitch(NamesButton, "ALT", GameSettings.ShowItemNames, new(0.4f, 0.85f, 0.45f), Control.Names);
        DrawSwitch(PlayersButton, "PK", KillMode, new(0.9f, 0.15f, 0.12f), Control.Players);
        DrawBarsSwitch(BarsButton);
    }

    static void DrawSlots()
    {
        using var faint = HudShapes.Fade(1 - fold);
        for (int i = 0; i < Slots.Length; i++)
        {
            // A skill of 0 or less is never marked as chosen, even if the selected number happens
            // to equal it.
            int skill = SkillBar.SquareSkill(i);
            Marks.Set(slotMarks[i], Slots[i].HitArea);
            DrawSkillSlot(Slots[i], skill, skill > 0 && skill == SkillBar.SelectedSkillNumber, i + 1);
        }
    }

    /// <summary>
    /// A strength of 1 gives an alpha of 0.9, and the cap holds it at 1 from about 1.11 on. Only
    /// the triangle is painted, not the wider circle that takes presses.
    /// </summary>
    static void DrawFoldArrow(GuiPoint centre, float degrees, Control control) =>
        HudShapes.Triangle(centre, 26 * U, 20 * U, degrees, arrowColor.WithAlpha(MathF.Min(1, 0.9f * StrengthOf(control))));

    static void DrawHandButton()
    {
        Marks.Set("hand", PickUp.HitArea);
        // The pattern also fails on null, so a free button and one held too briefly to point both
        // get the ordinary look, lit in the second case.
        if (hand is not { IsPointing: true })
        {
            bool isBusy = hand is not null || gatherer is not null || Hero.Figure is { HasButtonPick: true };
            DrawButton(PickUp, HudIcon.Hand, isBusy, Control.PickUp);
            return;
        }
        var (centre, radius) = PickUp;
        HudShapes.Disc(new(centre.X, centre.Y + 0.05f * radius), 1.06f * radius, Color.Black.WithAlpha(0.45f));
        HudShapes.Disc(centre, radius, new(1, 0.8f, 0.12f));
        HudShapes.Ring(centre, 1.08f * radius, MathF.Max(2.5f, 0.1f * radius), new(1, 0.96f, 0.6f));
        HudIcons.Draw(HudIcon.Hand, centre, 0.6f * radius, new Color(0.3f, 0.17f, 0.02f));
        DrawPointed(radius);
        DrawHandCursor(HandTip(hand).ToGui());
    }

    /// <summary>Rings around the thing to which the hand points.</summary>
    static void DrawPointed(float size)
    {
        if (ManualPickup.Hover is not { } item || Camera.Main is not { } camera)
            return;
        var (point, depth) = camera.ToScreen(item.Owner.Position);
        // Behind the camera the projected point means nothing, so no rings are painted.
        if (depth <= 0)
            return;
        // Swings between 0.78 and 1.02 of the given size: 78 to 102 for a size of 100.
        float radius = size * (0.9f + 0.12f * (float)Math.Sin(10 * Clock.Unscaled));
        HudShapes.Ring(point.ToGui(), radius, MathF.Max(3, 0.14f * radius), new(1, 0.85f, 0.15f, 0.95f));
        HudShapes.Ring(point.ToGui(), 0.62f * radius, MathF.Max(1.5f, 0.06f * radius), new(1, 0.95f, 0.5f, 0.8f));
    }

    static void DrawHandCursor(GuiPoint at)
    {
        float radius = HandRadius;
        HudShapes.Disc(new(at.X + 0.06f * radius, at.Y + 0.08f * radius), 0.9f * radius, Color.Black.WithAlpha(0.35f));
        HudIcons.Draw(HudIcon.Hand, at, radius, new Color(1, 0.82f, 0.18f));
        // The ring brightens from 0.45 to 0.95 alpha while PointHand has found an item under the
        // tip.
        HudShapes.Ring(at, 1.02f * radius, MathF.Max(2, 0.05f * radius), ManualPickup.Hover is null ? new(1, 0.85f, 0.4f, 0.45f) : new(1, 0.92f, 0.3f, 0.95f));
    }
}
