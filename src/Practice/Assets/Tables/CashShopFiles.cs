using System.Text;

namespace Orvane.Practice;

/// <summary>What is sold for bought coins: one item, in one of the categories.</summary>
public readonly record struct ShopPackage(int Category, int Number, string Name, int Item, int Price, string Description = "", string Note = "", int Type = 0);

/// <summary>The catalogue of the cash shop. The server tells the client the folder's name, which is the catalogue's version.</summary>
public static class CashShopFiles
{
    public const string VERSION = "005.0012.007";

    const int CUSTOMISABLE = 172, CURRENCY = 508;

    // The second and third categories lie below the first.
    static readonly (int Number, string Name, int Parent, bool IsRoot)[] categories =
        [(10, "Destacados", 0, true), (11, "Armas", 10, false), (12, "Joyas", 10, false), (20, "Viaje", 0, true), (21, "Alas y mascotas", 20, false)];

    public static IReadOnlyList<ShopPackage> Packages { get; } =
    [
        new(11, 501, "Espada a medida", 3, 1200, "Con 30 % de descuento", "OFERTA:1500", CUSTOMISABLE),
        new(11, 502, "Hacha de roble", Item(1, 2), 400),
        new(11, 503, "Maza de hierro", Item(2, 1), 420),
        new(11, 504, "Lanza del río", Item(3, 3), 480),
        new(11, 505, "Arco del halcón", Item(4, 4), 520),
        new(11, 506, "Bastón de ámbar", Item(5, 3), 560, "Con 10 % de descuento"),
        new(11, 507, "Escudo del alba", Item(6, 2), 300),
        new(11, 508, "Espada de plata", Item(0, 7), 640),
        new(11, 509, "Arco del viento", Item(4, 5), 660),
        new(11, 510, "Bastón de cristal", Item(5, 5), 700),
        new(11, 511, "Escudo del dragón", Item(6, 7), 720, "", "OFERTA:900"),
        new(12, 520, "Joya de la suerte", Item(14, 13), 150),
        new(12, 521, "Joya del alma", Item(14, 14), 150),
        new(12, 522, "Joya de la vida", Item(14, 16), 250),
        new(21, 530, "Alas de hada", Item(12, 0), 2500),
        new(21, 531, "Ángel guardián", Item(13, 0), 90),
        new(21, 532, "Suscripción de un mes", 9000, 3000),
    ];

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

    static int Item(int group, int number) => group * 512 + number;
}
