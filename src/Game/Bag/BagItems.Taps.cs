using System.Text;
using Orvane.Engine;

namespace Orvane;

// A tap on an item tells what it is, a second one uses or buys it.
partial class BagItems
{
    const double TWICE_WITHIN = 1.5;

    /// <summary>A second tap means the same thing at the same price, not whatever lies in its cell by now.</summary>
    static (Storage Storage, StoreItem Item, uint? Price, double Until) lastTap;

    /// <summary>The item tapped last, in words: the open window shows it as its hint.</summary>
    public static string InfoText { get; set; } = "";

    public static void OnItemTapped(in StoreItem item, Storage storage)
    {
        if (Jewels.JewelPickTap(storage, item))
            return;
        uint? price = PlayerShops.PriceOf(storage, item.Slot);
        bool isSecond = lastTap.Storage == storage && lastTap.Price == price && lastTap.Item.IsSameAs(item) && Clock.Game < lastTap.Until;
        lastTap = (storage, item, price, Clock.Game + TWICE_WITHIN);
        InfoText = Describe(item, storage);
        ItemTooltip.Show(item, storage, item.Slot);

        switch (storage)
        {
            case Storage.OwnShop:
                PlayerShops.Select(item.Slot);
                return;
            case Storage.Shop or Storage.OtherShop when !isSecond:
                Status.Show("Toca otra vez para comprar.");
                return;
            case Storage.Shop:
                Buy(item);
                break;
            case Storage.OtherShop:
                PlayerShops.Buy(item.Slot);
                break;
            case Storage.Bag when isSecond:
                if (item.Group == 14 || (item.Group, item.Number) == (13, 29))
                    Use(item.Slot);
                break;
            default:
                return;
        }

        // A third tap begins a new pair.
        lastTap = default;
    }

    public static string Describe(in StoreItem item, Storage storage)
    {
        var text = new StringBuilder(item.Name);
        if (item.Level >= 1)
            text.Append($" +{item.Level}");
        if (item.Skill)
            text.Append(" +Skill");
        if (item.Luck)
            text.Append(" +Luck");
        if (item.OptionLevel > 0)
            text.Append($" +{item.OptionValue}");
        if (item.Excellent && item.Group != 12)
            text.Append(" (Excellent)");
        if (storage == Storage.Shop)
            text.Append(Cultures.Player, $"\nPrecio: {ItemPrice.Buy(item):N0} zen");
        else if (Dealings.NpcWindow is 0 or 1)
            text.Append(Cultures.Player, $"\nVenta: {ItemPrice.Sell(item):N0} zen");
        if (PlayerShops.PriceOf(storage, item.Slot) is { } price)
            text.Append(Cultures.Player, $"\nPrecio: {price:N0} zen");
        return text.ToString();
    }
}
