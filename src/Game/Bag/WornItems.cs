using Orvane.Engine;

namespace Orvane;

/// <summary>The hero's look follows what he wears: at once when something is put on or off, for good when the server agrees.</summary>
static partial class WornItems
{
    /// <summary>Slots up to this one change how the character looks.</summary>
    public const int LastVisibleEquip = 8;

    const double PREDICTED_FOR = 3;

    /// <summary>The look before the first change that the server has not confirmed.</summary>
    public static RynAppearance? PredictedFrom;
    static double predictedUntil;

    /// <summary>The appearance with the true levels of what the hero wears.</summary>
    public static RynAppearance WithRealLevels(RynAppearance appearance)
    {
        Span<int> worn = [appearance.Weapon0, appearance.Weapon1, appearance.Helm, appearance.Armor, appearance.Pants, appearance.Gloves, appearance.Boots];
        int[] levels = [-1, -1, -1, -1, -1, -1, -1];
        bool isKnown = false;
        for (int slot = 0; slot < worn.Length; slot++)
        {
            if (worn[slot] < 0 || !Hero.Inventory.TryGetValue(slot, out var item) || item.Code != worn[slot])
                continue;
            levels[slot] = Math.Clamp(item.Level, 0, 15);
            isKnown = true;
        }
        if (isKnown)
            appearance.RealLevels = levels;
        return appearance;
    }

    /// <summary>The look follows the inventory.</summary>
    public static void ApplyRealLevelsToLocal()
    {
        if (Hero.Appearance is { } look)
            WearIfNew(WithRealLevels(look));
    }

    /// <summary>Shows the hero as if the server had already moved the item. A piece that would be replaced stays.</summary>
    public static void PredictEquip(in StoreItem item, Storage from, Storage to, int toSlot)
    {
        bool isTakenOff = IsVisible(from, item.Slot), isPutOn = IsVisible(to, toSlot) && !Hero.Inventory.ContainsKey(toSlot);
        if (!isTakenOff && !isPutOn || Hero.Appearance is not { } look)
            return;
        PredictedFrom ??= look;
        predictedUntil = Clock.Game + PREDICTED_FOR;
        if (isTakenOff)
            look.TakeOff(item.Slot);
        if (isPutOn)
            look.PutOn(toSlot, item);
        Wear(look);

        static bool IsVisible(Storage storage, int slot) => storage == Storage.Bag && slot <= LastVisibleEquip;
    }

    /// <summary>The server moved something: what the hero wears in these slots is certain now. -1 is none.</summary>
    public static void ConfirmEquip(int slot, int otherSlot)
    {
        if (Hero.Appearance is not { } look || slot is < 0 or > LastVisibleEquip && otherSlot is < 0 or > LastVisibleEquip)
            return;
        if (PredictedFrom is { } before)
            PredictedFrom = BagItems.IsMovingItem ? Dressed(Dressed(before, slot), otherSlot) : null;
        if (WearIfNew(Dressed(Dressed(look, slot), otherSlot)))
            Log.Info($"[Inv] Equipo confirmado por el servidor: casillas {slot},{otherSlot}");
    }

    static RynAppearance Dressed(RynAppearance look, int slot)
    {
        if (slot is < 0 or > LastVisibleEquip)
            return look;
        if (Hero.Inventory.TryGetValue(slot, out var item))
            look.PutOn(slot, item);
        else
            look.TakeOff(slot);
        return look;
    }

    public static void UndoPredictedLook()
    {
        if (PredictedFrom is { } before)
            Wear(before);
        PredictedFrom = null;
    }

    /// <summary>Without an answer the hero wears again what he had on.</summary>
    public static void StepPredictedLook()
    {
        if (PredictedFrom is not null && Clock.Game >= predictedUntil)
            UndoPredictedLook();
    }

    static bool WearIfNew(RynAppearance look)
    {
        if (look.Signature() == Hero.Appearance?.Signature())
            return false;
        Wear(look);
        return true;
    }

    static void Wear(RynAppearance look)
    {
        Hero.Dress(look);
        Hero.Figure?.SetAppearance(look);
    }
}
