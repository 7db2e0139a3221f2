namespace Orvane;

/// <summary>The extensions of the bag, each of 8 x 4 cells.</summary>
sealed partial class BagExtensionWindow() : GameWindow("invext")
{
    /// <summary>How many can be used. One that holds an item is open, whatever the server says.</summary>
    public static int Unlocked
    {
        get
        {
            int count = Math.Clamp(Hero.InventoryExtensions, 0, 4);
            foreach (int slot in Hero.Inventory.Keys)
            {
                if (slot is >= GameHud.FirstExtSlot and < GameHud.FirstShopSlot)
                    count = Math.Max(count, (slot - GameHud.FirstExtSlot) / GameHud.ExtSlots + 1);
            }
            return count;
        }
    }

    protected override float OffsetUnit => ItemWindows.Unit;
}
