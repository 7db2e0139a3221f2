using Orvane.Engine;

namespace Orvane;

/// <summary>
/// The phone's HUD, which is the usual one on every device: round buttons, the stick, the hero's portrait and his bars, the skill
/// book and a menu over the whole screen. <see cref="TouchControls"/> hands it the presses of fingers and mouse.
/// </summary>
static partial class MobileHud
{
    /// <summary>The buttons that light up for a moment when they are pressed.</summary>
    enum Control
    {
        Attack, Mode, Names, Players, Bars, Slot1, Slot2, Slot3, Slot4, Fold, Book, Swap, PickUp, Healing, Mana,
        TopFold, Helper, Hunt, Menu, Bag, Warp, Help,
    }

    const double TWICE_WITHIN = 0.25, LIT_SECONDS = 1;

    static readonly double[] touchedAt = new double[Enum.GetValues<Control>().Length], acceptedAt = new double[touchedAt.Length];

    public static bool On => GameSettings.HudMobile && UiConfig.HudMobile;

    /// <summary>Taps on other players attack them. Never stored: it is off after every start.</summary>
    public static bool KillMode { get; private set; }

    public static bool PlayersAttackable => KillMode || MapAttributes.InChaosCastle && Section.Of("events").Amount("ccPvp", 1) >= 0.5f;

    /// <summary>The point belongs to the HUD or to a window, so that labels of things on the ground keep away.</summary>
    public static bool PointerOver(GuiPoint point) => On && Pane.Covers(point);

    /// <summary>Closes the menu, the book and the picker; false when none was open.</summary>
    public static bool CloseMenus()
    {
        bool wasOpen = On && (IsMenuOpen || IsBookOpen || IsPickerOpen);
        IsMenuOpen = false;
        CloseBook();
        ClosePicker();
        return wasOpen;
    }

    /// <summary>False for the second of two quick presses, which would take back the first.</summary>
    static bool Accept(Control button)
    {
        if (Clock.Unscaled - acceptedAt[(int)button] < TWICE_WITHIN)
            return false;
        acceptedAt[(int)button] = Clock.Unscaled;
        Light(button);
        return true;
    }

    static void Light(Control button) => touchedAt[(int)button] = Clock.Unscaled;

    /// <summary>How strongly a button is drawn: 1 for the usual transparency, 2 for a moment after a press.</summary>
    static float StrengthOf(Control button) => Clock.Unscaled - touchedAt[(int)button] < LIT_SECONDS ? 2 : UiConfig.HudAlpha / 0.6f;

    static void ForgetHeroMenus() => CloseMenus();

    static void ResetButtons()
    {
        CloseMenus();
        KillMode = false;
        Array.Clear(touchedAt);
        Array.Clear(acceptedAt);
    }
}
