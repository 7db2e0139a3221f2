using Orvane.Engine;

namespace Orvane;

/// <summary>The phone's HUD.</summary>
static partial class MobileHud
{
    public static readonly TouchControls.Circle None = new(new(-9999, -9999), 0);

    public static bool On => false;

    /// <summary>The attack button uses the chosen skill, not the plain hit.</summary>
    public static bool ClickRight => true;

    /// <summary>Taps on other players attack them.</summary>
    public static bool PlayersAttackable => false;

    // The controls as the HUD places them.
    public static float StickR => UiConfig.StickRadius;
    public static ScreenPoint StickHomeIn => default;
    public static TouchControls.Circle AttackIn => None;
    public static TouchControls.Circle HpIn => None;
    public static TouchControls.Circle MpIn => None;

    public static void Tick() { }

    /// <summary>True when the HUD took the press.</summary>
    public static bool OnPress(ScreenPoint point, int touch) => false;

    public static bool IsOver(ScreenPoint point) => false;
    public static bool PointerOver(GuiPoint point) => false;

    public static void DrawControls(GuiPoint stick, GuiPoint knob, bool isHeld) { }

    /// <summary>The guided tour.</summary>
    public static partial class Guide
    {
        public static bool Active => false;
    }
}
