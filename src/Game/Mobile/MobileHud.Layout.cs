using Orvane.Engine;

namespace Orvane;

// All round buttons are placed from one set of numbers, once a frame.
partial class MobileHud
{
    /// <summary>In GUI pixels.</summary>
    internal readonly record struct RoundButton(GuiPoint Centre, float Radius)
    {
        /// <summary>Small ones can be hit a little beside their rim.</summary>
        float Reach => MathF.Max(Radius, MathF.Min(MinHit, 1.15f * Radius));

        public Rect HitArea => HudShapes.Square(Centre, Reach);

        public bool IsHit(GuiPoint point) => DistanceTo(point) <= Reach - Radius;

        /// <summary>From its rim, and below 0 inside.</summary>
        public float DistanceTo(GuiPoint point) => (point - Centre).Length() - Radius;
        public RoundButton Moved(float x) => this with { Centre = Centre with { X = Centre.X + x } };
    }

    /// <summary>A circle that no press reaches.</summary>
    public static readonly TouchControls.Circle None = new(new(-9999, -9999), 0);

    static int placedFrame = -1;
    static GuiPoint stickHome;
    static float stickRadius;

    /// <summary>One unit of the design, which follows the height of the screen.</summary>
    static float U => Screen.Height / 900f * UiConfig.HudScale;
    static float TouchSize => GameSettings.TouchScale * UiConfig.TouchScale;

    /// <summary>Here a density-independent pixel does not grow with the window: the buttons do so themselves.</summary>
    static float Dense => MathF.Max(1, Screen.Dpi / 160);
    static float MinHit => 23 * Dense;

    internal static RoundButton Attack { get; private set; }
    internal static RoundButton ModeButton { get; private set; }
    internal static RoundButton NamesButton { get; private set; }
    internal static RoundButton PlayersButton { get; private set; }
    internal static RoundButton BarsButton { get; private set; }
    internal static RoundButton[] Slots { get; } = new RoundButton[4];
    internal static RoundButton FoldArrow { get; private set; }
    internal static RoundButton BookButton { get; private set; }
    internal static RoundButton SwapButton { get; private set; }
    internal static RoundButton Healing { get; private set; }
    internal static RoundButton Mana { get; private set; }
    internal static RoundButton PickUp { get; private set; }

    public static float StickR { get { Place(); return stickRadius; } }
    public static ScreenPoint StickHomeIn { get { Place(); return stickHome.ToScreen(); } }
    public static TouchControls.Circle AttackIn { get { Place(); return IsCombatShown ? CircleOf(Attack) : None; } }

    /// <summary>The corner that the buttons take; empty in the classic look.</summary>
    public static Rect ButtonsArea { get { Place(); return On ? Rect.FromEdges(FoldArrow.HitArea.X, PickUp.HitArea.Y, Screen.Width, Screen.Height) : default; } }

    static TouchControls.Circle CircleOf(RoundButton button) => new(button.Centre.ToScreen(), button.Radius);

    internal static void Place()
    {
        if (placedFrame == Clock.Frame)
            return;
        placedFrame = Clock.Frame;
        var safe = Ui.SafeArea;
        PlaceRightColumn(safe);
        PlaceAttack(safe.Bottom - 10 * U);
        PlaceSlots(safe.Bottom - 10 * U);

        stickRadius = 0.115f * Screen.Height * Maths.Clamp(TouchSize, 0.8f, 1.4f);
        stickHome = new(
            MathF.Max(0.1f * Screen.Width, safe.X + stickRadius + 0.03f * Screen.Height),
            safe.Bottom - MathF.Max(0.2f * Screen.Height, stickRadius + 0.04f * Screen.Height));
    }

    /// <summary>From below: the next target, two potions, the hand.</summary>
    static void PlaceRightColumn(Rect safe)
    {
        float small = 27 * U * TouchSize * UiConfig.HudSkills, potion = 2 * small, hand = small * UiConfig.PickupSize;
        float x = safe.Right - 10 * U - potion, y = safe.Bottom - 10 * U - small;
        SwapButton = new(new(x, y), small);
        Healing = new(new(x, y -= small + 0.2f * potion + potion), potion);
        Mana = new(new(x, y -= 2.15f * potion), potion);
        PickUp = new(new(x + potion - hand + U * UiConfig.PickupDx, y - 1.25f * potion - hand + U * UiConfig.PickupDy), hand);
    }

    /// <summary>With a row of four small buttons above it.</summary>
    static void PlaceAttack(float bottom)
    {
        float scale = U * TouchSize * UiConfig.HudSkills, radius = 70 * scale, small = 0.34f * radius, step = 2 * small + 0.086f * radius;
        Attack = new(new(SwapButton.Centre.X - Healing.Radius - 6 * U - radius, bottom - radius), radius);
        ModeButton = new(new(Attack.Centre.X - 1.2f * radius, Attack.Centre.Y - 1.17f * radius - small), small);
        NamesButton = ModeButton.Moved(step);
        PlayersButton = ModeButton.Moved(2 * step);
        BarsButton = ModeButton.Moved(3 * step);
    }

    /// <summary>Two staggered rows, with the book above them. Folded, they slide under the attack button.</summary>
    static void PlaceSlots(float bottom)
    {
        float radius = 40 * U * TouchSize * UiConfig.HudSkills, edge = Attack.Centre.X - Attack.Radius, x = edge - 1.6f * radius;
        float lower = bottom - radius, upper = lower - 2.15f * radius, slide = fold * 1.25f * radius;
        Slots[0] = new(new(x - 2.15f * radius + slide, upper), radius);
        Slots[1] = new(new(x + slide, upper), radius);
        Slots[2] = new(new(x - 2.9f * radius + slide, lower), radius);
        Slots[3] = new(new(x - 0.75f * radius + slide, lower), radius);
        BookButton = new(new(x - 1.075f * radius, upper - 2.3f * radius), 0.8f * radius);

        float open = x - 3.9f * radius - MinHit - 4 * U, folded = edge - MinHit - 2 * U;
        FoldArrow = new(new(Maths.Lerp(open, folded, fold), (upper + lower) / 2), MinHit);
    }

    static void ResetLayout() => placedFrame = -1;
}
