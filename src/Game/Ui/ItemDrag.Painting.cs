using Orvane.Engine;

namespace Orvane;

partial class ItemDrag
{
    static void Paint(Rect area, in StoreItem item, Storage storage)
    {
        bool isWorn = storage == Storage.Bag && item.Slot < BagItems.FirstBagSlot;
        if (isWorn && !ItemOptions.MeetsRequirements(item))
            Gui.Fill(area, new(0.85f, 0.1f, 0.1f, 0.45f));

        if (ItemIcons.Draw(isWorn ? CellTags.EquipFit(area, item) : area, item, isWorn) == ItemIcons.State.Missing)
        {
            Gui.Label(area, item.Name, Ui.Text(8, new(1, 0.9f, 0.7f), wrap: true));
            CellTags.NoIconLog(item);
        }
        // The slots of rings and necklace lie over the edges of their neighbours, and a large tag would cover a small thing.
        if (item.Level >= 1)
            CellTags.LevelTag(isWorn ? area.Moved(7, 0) : area, item.Level, small: storage == Storage.Shop || area.Width <= CELL && area.Height <= CELL);
        if (!isWorn && CellTags.HasCountTag(item))
            CellTags.CountTag(area, item.Durability);
        if (storage == Storage.Bag && Jewels.PickedJewel is { } jewel)
            PaintJewelMark(area, item, jewel);
    }

    /// <summary>The jewel itself is framed; what it can improve shines, all else is dark.</summary>
    static void PaintJewelMark(Rect area, in StoreItem item, in StoreItem jewel)
    {
        int mark = Jewels.JewelPickMark(Storage.Bag, item);
        if (item.Slot == jewel.Slot)
            Flat.Border(area, new(1, 0.85f, 0.3f, 0.9f), 1.5f);
        else if (mark > 0)
            Gui.Fill(area, new(0.2f, 1, 0.35f, 0.28f + 0.12f * (float)Math.Sin(5 * Clock.Unscaled)));
        else if (mark < 0)
            Gui.Fill(area, new(0, 0, 0, 0.55f));
    }

    /// <summary>In pixels, held at the cell at which it was taken.</summary>
    static void PaintCarried()
    {
        var (width, height) = RynGameData.ItemSize(Item.Group, Item.Number);
        var pointer = Gui.Event.RawPosition;
        var area = new Rect(pointer.X - (grabbed.X + 0.5f) * cellPixels, pointer.Y - (grabbed.Y + 0.5f) * cellPixels, width * cellPixels, height * cellPixels);
        Gui.Fill(area, new(0.3f, 0.5f, 0.5f, 0.35f));
        ItemIcons.Draw(area, Item);
    }
}
