using Orvane.Engine;

namespace Orvane;

/// <summary>A jewel that waits for the player's yes: both things as they were when he was asked.</summary>
sealed record JewelQuestion(StoreItem Jewel, StoreItem Target, string Text);

/// <summary>Jewels improve items of the bag. The player drops one onto the item, or picks it first and then taps the item.</summary>
static partial class Jewels
{
    const double JEWEL_WAIT = 5;

    static StoreItem? pickedJewel;
    static StoreItem improved;
    static int improvedBy;
    static double improvedUntil = -1;

    /// <summary>The jewel for which the player looks for an item.</summary>
    public static StoreItem? PickedJewel => pickedJewel;

    /// <summary>What the player is asked before a jewel is spent.</summary>
    public static JewelQuestion? JewelQuestion { get; private set; }

    public static void StartJewelPick(int jewelSlot)
    {
        if (!Hero.Inventory.TryGetValue(jewelSlot, out var jewel) || !IsApplicable(jewel))
            return;
        if (IsJewelWindowInTheWay)
        {
            Status.Show(CLOSE_FIRST);
            return;
        }
        pickedJewel = jewel;
        if (Dealings.NpcWindow < 0)
            HudWindows.Now.Bag.Open();
        ItemTooltip.Hide();
        Log.Info($"[Joya] Modo aplicar: {JewelShortName(jewel.Number)} (casilla {jewelSlot})");
    }

    public static void CancelJewelPick()
    {
        pickedJewel = null;
        JewelQuestion = null;
        Status.Show("Cancelado.");
    }

    /// <summary>For an item of the bag while a jewel is picked: 1 it can be improved, -1 it can't; else 0.</summary>
    public static int JewelPickMark(Storage storage, in StoreItem item) =>
        storage != Storage.Bag || pickedJewel is not { } jewel || jewel.Slot == item.Slot ? 0 : JewelBlockReason(jewel, item).Length == 0 ? 1 : -1;

    /// <summary>True when the tap chose the item for the picked jewel.</summary>
    public static bool JewelPickTap(Storage storage, in StoreItem item)
    {
        if (storage != Storage.Bag || pickedJewel is not { } jewel)
            return false;
        if (jewel.Slot == item.Slot)
            CancelJewelPick();
        else
            TryApply(jewel.Slot, item.Slot);
        return true;
    }

    /// <summary>A carried item was let go over a cell of the bag: true when it is a jewel and an item lies there.</summary>
    public static bool TryDropJewelOnCell(in StoreItem carried, Storage from, int cell)
    {
        if (from != Storage.Bag || !IsApplicable(carried) || ItemSlotAtCell(cell) is not (>= 0 and var target) || target == carried.Slot)
            return false;
        TryApply(carried.Slot, target);
        return true;
    }

    /// <summary>The same over a worn item: true when it is a jewel, which no worn item takes.</summary>
    public static bool TryDropJewelOnEquip(in StoreItem carried, Storage from, int slot)
    {
        if (from != Storage.Bag || !IsApplicable(carried))
            return false;
        Status.Show(Hero.Inventory.ContainsKey(slot) ? TAKE_OFF_FIRST : "Las joyas no se equipan: suéltala encima del ítem que quieres mejorar.");
        return true;
    }

    public static void TryApply(int jewelSlot, int targetSlot)
    {
        if (NetworkManager.Instance is null || !Hero.Inventory.TryGetValue(jewelSlot, out var jewel) || !IsApplicable(jewel))
            return;
        if (!Hero.Inventory.TryGetValue(targetSlot, out var target))
        {
            Status.Show("Toca el ítem que quieres mejorar.");
        }
        else if (JewelBlockReason(jewel, target) is { Length: > 0 } reason)
        {
            Status.Show(reason);
            Log.Info($"[Joya] Bloqueada {JewelShortName(jewel.Number)} -> casilla {targetSlot}: {reason}");
        }
        else if (Clock.Game < improvedUntil)
        {
            Status.Show("Espera el resultado de la joya anterior.");
        }
        else if (BagItems.MustWait())
        {
            return;
        }
        else if (JewelConfirmText(jewel, target) is { } text)
        {
            JewelQuestion = new(jewel, target, text);
        }
        else
        {
            SendJewel(jewel, target);
        }
    }

    /// <summary>The player agrees. If another thing lies there by now, nothing is spent.</summary>
    public static void ConfirmJewel()
    {
        if (JewelQuestion is not { } question)
            return;
        JewelQuestion = null;
        if (BagItems.IsStillThere(question.Jewel) && BagItems.IsStillThere(question.Target) && !BagItems.MustWait())
            SendJewel(question.Jewel, question.Target);
    }

    /// <summary>The slot of the item that covers a cell of the bag or of its extensions; -1 for none.</summary>
    public static int ItemSlotAtCell(int cell)
    {
        if (cell is < BagItems.FirstBagSlot or >= BagItems.FirstShopSlot)
            return -1;
        int first = cell < BagItems.FirstExtSlot ? BagItems.FirstBagSlot : BagItems.FirstExtSlot + (cell - BagItems.FirstExtSlot) / BagItems.ExtSlots * BagItems.ExtSlots;
        int end = cell < BagItems.FirstExtSlot ? BagItems.FirstExtSlot : first + BagItems.ExtSlots;
        int x = (cell - first) % 8, y = (cell - first) / 8;
        foreach (var (slot, item) in Hero.Inventory)
        {
            if (slot < first || slot >= end)
                continue;
            var (width, height) = RynGameData.ItemSize(item.Group, item.Number);
            int left = (slot - first) % 8, top = (slot - first) / 8;
            if (x >= left && x < left + width && y >= top && y < top + height)
                return slot;
        }
        return -1;
    }

    static void SendJewel(in StoreItem jewel, in StoreItem target)
    {
        if (!NetworkManager.TrySend(BagItems.UseOn(jewel.Slot, target.Slot)))
            return;
        BagItems.ExpectUse(jewel, ItemUse.Improve);
        (improved, improvedBy, improvedUntil) = (target, jewel.Number, Clock.Game + JEWEL_WAIT);
        RynAudio.Play(RynSoundTable.GET_ITEM01);
        pickedJewel = null;
        string name = JewelShortName(jewel.Number);
        Status.Show($"Aplicando {name}...");
        Log.Info($"[Joya] C3 26 origen {jewel.Slot} ({name}) destino {target.Slot} ({target.Name} +{target.Level} opt {target.OptionLevel})");
    }

    /// <summary>Nobody picks an item for a jewel that is gone, or in a closed bag.</summary>
    public static void Step()
    {
        if (pickedJewel is { } jewel && (!BagItems.IsStillThere(jewel) || !HudWindows.Now.Bag.IsOpen && !IsJewelWindowInTheWay))
            pickedJewel = null;
        if (JewelQuestion is { } question && !(BagItems.IsStillThere(question.Jewel) && BagItems.IsStillThere(question.Target)))
            JewelQuestion = null;
    }

    static void ForgetHeroJewels()
    {
        pickedJewel = null;
        JewelQuestion = null;
        improvedUntil = -1;
        guard = default;
    }

    static void ResetJewels() => ForgetHeroJewels();
}
