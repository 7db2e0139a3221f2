using Orvane.Engine;

namespace Orvane;

// The keyboard in the world.
partial class GameHud
{
    static readonly Key[] digits =
        [Key.Digit0, Key.Digit1, Key.Digit2, Key.Digit3, Key.Digit4, Key.Digit5, Key.Digit6, Key.Digit7, Key.Digit8, Key.Digit9];
    static readonly Key[] potions = [Key.Q, Key.W, Key.E, Key.R];

    static void ReadKeys()
    {
        if (Chat.Typing || Guide.IsActive)
            return;
        if (Gui.IsTyping)
        {
            if (Input.WasPressed(Key.Escape))
                GameWindow.LeaveField();
            return;
        }
        if (Input.WasPressed(Key.Enter) || Input.WasPressed(Key.PadEnter))
        {
            Chat.OpenInput();
            return;
        }
        for (int i = 0; i < digits.Length; i++)
        {
            if (Input.WasPressed(digits[i]))
                SkillBar.OnHotKeyNumber(i);
        }
        for (int i = 0; i < potions.Length; i++)
        {
            if (Input.WasPressed(potions[i]))
                PotionKeys.Use(i);
        }
        ReadWindowKeys();
    }

    static void ReadWindowKeys()
    {
        var windows = HudWindows.Now;
        if (Input.WasPressed(Key.Escape))
            CloseOrShowOptions();
        if (Input.WasPressed(Key.I) || Input.WasPressed(Key.V))
            windows.Bag.Toggle();
        if (Input.WasPressed(Key.C))
            windows.Character.Toggle();
        if (Input.WasPressed(Key.G))
            windows.Guild.Toggle();
        if (Input.WasPressed(Key.X))
            windows.CashShop.Toggle();
        if (Input.WasPressed(Key.J))
            windows.Vip.Toggle();
        if (Input.WasPressed(Key.H))
            windows.Countdown.Toggle();
        if (Input.WasPressed(Key.B))
            windows.Bosses.Toggle();
        if (Input.WasPressed(Key.T))
            windows.Quests.Toggle();
        if (Input.WasPressed(Key.M))
            windows.Warp.Toggle();
        if (Input.WasPressed(Key.D))
            windows.Commands.Toggle();
    }

    /// <summary>Refuses or closes what lies in front. The options come only when nothing is open, and who carries an item only puts it back.</summary>
    static void CloseOrShowOptions()
    {
        if (ItemDrag.IsPressed)
        {
            ItemDrag.Reset();
            return;
        }
        // From the front: what others ask, the options and windows of events, what a window asks, menus.
        if (!Question.IsAboveWindows && GameWindow.Foremost() is (OptionsWindow or EventWindow) and var above && above.Dismiss() || Question.RefuseFirst() || ClosePopup())
            return;
        if (!GameWindow.DismissForemost() && !CloseMenus())
            HudWindows.Now.Options.Toggle();
    }

    /// <summary>What lies above the windows; false when nothing was open.</summary>
    static bool ClosePopup()
    {
        bool wasOpen = ItemTooltip.IsOpen || Jewels.PickedJewel is not null || Jewels.JewelQuestion is not null || SystemMenu.IsOpen;
        if (Jewels.PickedJewel is not null || Jewels.JewelQuestion is not null)
            Jewels.CancelJewelPick();
        ItemTooltip.Hide();
        SystemMenu.IsOpen = false;
        return MobileHud.CloseMenus() || wasOpen;
    }

    /// <summary>What opens from the bar and from the small map; false when nothing was open.</summary>
    static bool CloseMenus()
    {
        bool wasOpen = HudMaps.BigMapOpen || SkillBar.IsSkillListOpen;
        HudMaps.BigMapOpen = SkillBar.IsSkillListOpen = false;
        return wasOpen;
    }
}
