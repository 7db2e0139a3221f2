using Orvane.Engine;

namespace Orvane;

// The four skill slots: a tap chooses the skill, holding one opens the picker for it. The arrow beside them folds them away.
partial class MobileHud
{
    const double HOLD_SECONDS = 0.45;
    const float FOLD_SPEED = 5, FADE_SPEED = 4, QUICK_FADE_SPEED = 12;
    const string FOLDED = "zk.slotsfold";

    static bool isFolded, isFoldKnown;

    /// <summary>0 with the slots spread, 1 with all of them folded away.</summary>
    static float fold;

    /// <summary>1 while what one needs in a fight is shown.</summary>
    static float visibility = 1;

    // A press that may become a tap or a hold; a slot of -1 for none.
    static (int Slot, int Touch, double Since, bool WasLong) pressedSlot = (-1, 0, 0, false);

    /// <summary>Once in each frame.</summary>
    public static void Tick()
    {
        if (!On)
        {
            // The other look has no button that shows or ends it.
            KillMode = false;
            return;
        }
        if (!isFoldKnown)
        {
            (isFoldKnown, isFolded) = (true, Preferences.GetInt(FOLDED, 0) != 0);
            fold = isFolded ? 1 : 0;
        }
        fold = Maths.MoveTowards(fold, isFolded && !Guide.IsPlaying ? 1 : 0, FOLD_SPEED * (float)Clock.UnscaledStep);
        WatchSlot();
        RememberSkill();
        MoveHand();
        Guide.Watch();

        bool isShown = Hero.Figure is not { } hero || !MapAttributes.IsSafeZone(hero.TileX, hero.TileY) || Guide.IsActive;
        visibility = Maths.MoveTowards(visibility, isShown ? 1 : 0, (Guide.IsActive ? QUICK_FADE_SPEED : FADE_SPEED) * (float)Clock.UnscaledStep);
        if (!isShown)
        {
            CloseBook();
            ClosePicker();
        }
    }

    static void PressSlot(int slot, int touch)
    {
        if (Accept(Control.Slot1 + slot))
            pressedSlot = (slot, touch, Clock.Unscaled, false);
    }

    static void WatchSlot()
    {
        var (slot, touch, since, wasLong) = pressedSlot;
        if (slot < 0)
            return;
        if (PlaceOf(touch) is null)
        {
            pressedSlot.Slot = -1;
            if (!wasLong)
                TapSlot(slot);
        }
        else if (!wasLong && Clock.Unscaled - since >= HOLD_SECONDS)
        {
            pressedSlot.WasLong = true;
            OpenPicker(slot);
            Status.Show($"Elige la skill para la ranura {slot + 1}.");
        }
    }

    static void TapSlot(int slot)
    {
        bool wasAssigning = SkillBar.AssignPending;
        SkillBar.OnSquareTap(slot);
        RememberSkill();
        if (wasAssigning)
            return;
        if (SkillBar.SquareSkill(slot) < 1)
            Status.Show("Ranura vacia: toca la flecha > y elige una skill.");
        else
            Log.Info($"[HUD] ranura {slot + 1} -> skill elegida={SkillBar.SelectedSkillNumber}");
    }

    static void ToggleFold()
    {
        Light(Control.Fold);
        SetFolded(!isFolded);
        ClosePicker();
    }

    static void SetFolded(bool folded)
    {
        isFolded = folded;
        Preferences.Set(FOLDED, folded ? 1 : 0);
    }

    static void ResetSlots()
    {
        isFolded = isFoldKnown = false;
        (fold, visibility) = (0, 1);
        pressedSlot = (-1, 0, 0, false);
    }
}
