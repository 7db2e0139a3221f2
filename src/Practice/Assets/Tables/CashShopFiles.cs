using System.Text;

namespace Orvane.Practice;

/// <summary>What is sold for bought coins: one item, in one of the categories.</summary>
public readonly record struct ShopPackage(int Category, int Number, string Name, int Item, int Price, string Description = "", string Note = "", int Type = 0);

/// <summary>The catalogue of the cash shop. The server tells the client the folder's name, which is the catalogue's version.</summary>
public static class CashShopFiles
{
    public const string VERSION = "005.0012.007";

    /// <summary>Of such a package the player chooses level and options.</summary>
    public const int CUSTOMISABLE = 172;

    const int CURRENCY = 508;

    // The second and third categories lie below the first.
    static readonly (int Number, string Name, int Parent, bool IsRoot)[] categories =
        [(10, "Destacados", 0, true), (11, "Armas", 10, false), (12, "Joyas", 10, false), (20, "Viaje", 0, true), (21, "Alas y mascotas", 20, false)];

    public static IReadOnlyList<ShopPackage> Packages { get; } =
    [
        // category number group item price
        Sell(11, 501, 0,  3,  1200, "Con 20 % de descuento", "OFERTA:1500", CUSTOMISABLE),
        Sell(11, 502, 1,  2,  400),
        Sell(11, 503, 2,  1,  420),
        Sell(11, 504, 3,  3,  480),
        Sell(11, 505, 4,  4,  520),
        Sell(11, 506, 5,  3,  560, "Con 10 % de descuento"),
        Sell(11, 507, 6,  2,  300),
        Sell(11, 508, 0,  7,  640),
        Sell(11, 509, 4,  5,  660),
        Sell(11, 510, 5,  5,  700),
        Sell(11, 511, 6,  7,  720, "", "OFERTA:900"),
        Sell(12, 520, 14, 13, 150),
        Sell(12, 521, 14, 14, 150),
        Sell(12, 522, 14, 16, 250),
        Sell(21, 530, 12, 0,  2500),
        Sell(21, 531, 13, 0,  300),
        new(21, 532, "Suscripción de un mes", 9000, 3000),
    ];

    /// <summary>A thing has the same name here as in the bag.</summary>
    static ShopPackage Sell(int category, int number, int group, int item, int price, string description = "", string note = "", int type = 0) =>
        new(category, number, ItemTable.All[(group, item)].Name, group * 512 + item, price, description, note, type);

    internal static void Make(AssetFolder assets)
    {
        var rows = categories.Select((one, order) => $"{one.Number}@{one.Name}@@@{one.Parent}@{order + 1}@{(one.IsRoot ? 1 : 0)}");
        var goods = Packages.Select((one, order) =>
            $"{one.Category}@{order + 1}@{one.Number}@{one.Name}@{one.Type}@{one.Price}@{one.Description}@{one.Note}@@@@@@@@Quarn@0@@@@{one.Item}@@1@@@{CURRENCY}");
        Write("IBSCategory.txt", rows);
        Write("IBSPackage.txt", goods);

        void Write(string name, IEnumerable<string> lines) =>
            assets.Write($"Local/InGameShopScript/{VERSION}/{name}", Encoding.UTF8.GetBytes(string.Join("\r\n", lines) + "\r\n"));
    }
}
