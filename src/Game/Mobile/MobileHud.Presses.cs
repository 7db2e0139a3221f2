using Orvane.Engine;

namespace Orvane;

// What a press on the round buttons does. Those for a fight are only there outside of safe places.
partial class MobileHud
{
    const int MOUSE = -1;

    static bool IsCombatShown => visibility > 0.5f;

    /// <summary>True when the press belongs to the HUD, also when it came too soon after another one.</summary>
    public static bool OnPress(ScreenPoint point, int touch)
    {
        Place();
        var at = point.ToGui();
        if (IsCombatShown && PressForFight(at, touch))
            return true;
        if (UiConfig.PickupShow && PickUp.IsHit(at))
            PressHand(point, touch);
        else if (Healing.IsHit(at))
            Drink(0, Control.Healing);
        else if (Mana.IsHit(at))
            Drink(1, Control.Mana);
        else
            return false;
        return true;
    }

    /// <summary>Whether the point lies on a button, or a menu or the book is open and takes all presses.</summary>
    public static bool IsOver(ScreenPoint point)
    {
        if (!On)
            return false;
        Place();
        var at = point.ToGui();
        return IsMenuOpen || IsBookOpen || Healing.IsHit(at) || Mana.IsHit(at) || UiConfig.PickupShow && PickUp.IsHit(at)
            || IsCombatShown && (IsForFight(at) || SlotAt(at) >= 0);
    }

    static bool IsForFight(GuiPoint at) =>
        Attack.IsHit(at) || FoldArrow.IsHit(at) || SwapButton.IsHit(at) || BookButton.IsHit(at)
        || ModeButton.IsHit(at) || NamesButton.IsHit(at) || PlayersButton.IsHit(at) || BarsButton.IsHit(at);

    static int SlotAt(GuiPoint at) => fold < 0.5f ? Array.FindIndex(Slots, slot => slot.IsHit(at)) : -1;

    static bool PressForFight(GuiPoint at, int touch)
    {
        if (Attack.IsHit(at))
        {
            TouchControls.AttackNearest(basic: !ClickRight);
            Log.Info($"[HUD] ATACAR modo={(ClickRight ? "R" : "L")} skill={SkillBar.SelectedSkillNumber} touch={touch}");
        }
        else if (ModeButton.IsHit(at))
            PressSwitch(Control.Mode, ToggleClick);
        else if (NamesButton.IsHit(at))
            PressSwitch(Control.Names, ToggleNames);
        else if (BarsButton.IsHit(at))
            PressSwitch(Control.Bars, HealthBars.Toggle);
        else if (PlayersButton.IsHit(at))
            PressSwitch(Control.Players, ToggleKill);
        else if (SlotAt(at) is >= 0 and var slot)
            PressSlot(slot, touch);
        else if (FoldArrow.IsHit(at))
            ToggleFold();
        else if (BookButton.IsHit(at))
            ToggleBook();
        else if (SwapButton.IsHit(at))
            ChooseNextTarget();
        else
            return false;
        return true;
    }

    static void PressSwitch(Control button, Action toggle)
    {
        if (Accept(button))
            toggle();
    }

    static void ToggleNames()
    {
        GameSettings.SetItemNames(!GameSettings.ShowItemNames);
        Status.Show(GameSettings.ShowItemNames ? "Nombres de items: SI." : "Nombres de items: NO.");
    }

    static void ToggleKill()
    {
        KillMode = !KillMode;
        Status.Show(KillMode ? "KILL MODE activo: atacas jugadores." : "Kill mode apagado.");
    }

    static void Drink(int key, Control button)
    {
        if (!Accept(button))
            return;
        PotionKeys.Use(key);
        Log.Info($"[HUD] pocion {PotionKeys.HotKeyName[key]}");
    }

    /// <summary>Where a finger or the mouse is; null once it is lifted.</summary>
    static ScreenPoint? PlaceOf(int touch)
    {
        if (touch == MOUSE)
            return Input.HasMouse && Input.IsMouseHeld(0) ? Input.MousePosition : null;
        foreach (var finger in Input.Touches)
        {
            if (finger.Id == touch && finger.Phase is not (TouchPhase.Ended or TouchPhase.Cancelled))
                return finger.Position;
        }
        return null;
    }
}
