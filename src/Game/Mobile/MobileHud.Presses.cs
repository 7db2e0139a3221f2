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
        if (ButtonAt(point, byFinger: touch != MOUSE) is not { } button)
            return false;
        Press(button, point, touch);
        return true;
    }

    /// <summary>Whether a press there belongs to a button, or a menu or the book is open and takes all presses.</summary>
    public static bool IsOver(ScreenPoint point, bool byFinger = false) => On && (IsMenuOpen || IsBookOpen || ButtonAt(point, byFinger) is not null);

    /// <summary>The nearest one. A mouse has to hit it, a finger only nearly.</summary>
    static Control? ButtonAt(ScreenPoint point, bool byFinger)
    {
        Place();
        var at = point.ToGui();
        Control? found = null;
        float nearest = float.MaxValue;
        foreach (var (control, button) in PressableButtons())
        {
            float distance = button.DistanceTo(at);
            // The arrow's circle is not seen, and wide enough for a finger.
            bool isNear = byFinger && control != Control.Fold && distance <= TouchControls.FingerReach;
            if (distance < nearest && (isNear || button.IsHit(at)))
                (found, nearest) = (control, distance);
        }
        return found;
    }

    static IEnumerable<(Control Control, RoundButton Button)> PressableButtons()
    {
        yield return (Control.Healing, Healing);
        yield return (Control.Mana, Mana);
        if (UiConfig.PickupShow)
            yield return (Control.PickUp, PickUp);
        if (!IsCombatShown)
            yield break;
        yield return (Control.Attack, Attack);
        yield return (Control.Mode, ModeButton);
        yield return (Control.Names, NamesButton);
        yield return (Control.Players, PlayersButton);
        yield return (Control.Bars, BarsButton);
        yield return (Control.Fold, FoldArrow);
        yield return (Control.Book, BookButton);
        yield return (Control.Swap, SwapButton);
        for (int i = 0; i < Slots.Length && fold < 0.5f; i++)
            yield return (Control.Slot1 + i, Slots[i]);
    }

    static void Press(Control button, ScreenPoint point, int touch)
    {
        switch (button)
        {
            case Control.Attack:
                TouchControls.AttackNearest(basic: !ClickRight);
                Log.Info($"[HUD] ATACAR modo={(ClickRight ? "R" : "L")} skill={SkillBar.SelectedSkillNumber} touch={touch}");
                break;
            case Control.Mode: PressSwitch(button, ToggleClick); break;
            case Control.Names: PressSwitch(button, ToggleNames); break;
            case Control.Players: PressSwitch(button, ToggleKill); break;
            case Control.Bars: PressSwitch(button, HealthBars.Toggle); break;
            case Control.Fold: ToggleFold(); break;
            case Control.Book: ToggleBook(); break;
            case Control.Swap: ChooseNextTarget(); break;
            case Control.PickUp: PressHand(point, touch); break;
            case Control.Healing: Drink(0, button); break;
            case Control.Mana: Drink(1, button); break;
            default: PressSlot(button - Control.Slot1, touch); break;
        }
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
