using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Orvane;

/// <summary>What the cash shop sells. The operators write it as two text files, whose fields are split by "@".</summary>
sealed partial class ShopCatalogue
{
    public sealed record Category(int Id, string Name, int Parent, int Order, bool IsRoot);

    public sealed record Package
    {
        /// <summary>A package of this type may be customised.</summary>
        const int CUSTOM = 172;

        public int Id { get; init; }
        public int Category { get; init; }
        public int Order { get; init; }
        public string Name { get; init; } = "";
        public string Description { get; init; } = "";
        public int Type { get; init; }
        public int Price { get; init; }
        /// <summary>What its price is counted in, as players call it, and as the server does.</summary>
        public string Unit { get; init; } = "";
        public int Currency { get; init; }
        public int PriceCount { get; init; }
        /// <summary>An item's code; beyond them there is only the shop's sign to show.</summary>
        public int Item { get; init; }

        /// <summary>As "30% OFF"; null without a discount.</summary>
        public string? Discount { get; init; }
        public bool IsOnSale { get; init; }
        /// <summary>Before the sale; 0 when there is none to show.</summary>
        public int UsualPrice { get; init; }

        /// <summary>The player chooses its level and options.</summary>
        public bool IsCustom => Type == CUSTOM && PriceCount == 1 && ShopItems.CanBeCustom(Item);
    }

    const char SEPARATOR = '@';
    const string SALE = "OFERTA";

    readonly List<Category> categories = [];
    readonly List<Package> packages = [];

    public int CategoryCount => categories.Count;
    public IReadOnlyList<Package> Packages => packages;

    /// <summary>The tabs of the window, in order.</summary>
    public Category[] Roots => [.. categories.Where(one => one.IsRoot).OrderBy(one => one.Order)];

    public Category[] Below(Category? root) => [.. categories.Where(one => !one.IsRoot && one.Parent == root?.Id).OrderBy(one => one.Order)];

    /// <summary>Without a category, what belongs to none.</summary>
    public Package[] In(Category? category) => [.. packages.Where(one => one.Category == (category?.Id ?? 0)).OrderBy(one => one.Order)];

    /// <summary>A missing file counts as an empty one; one that cannot be read throws an <see cref="IOException"/>.</summary>
    public static ShopCatalogue Read(string folder)
    {
        var catalogue = new ShopCatalogue();
        foreach (string[] row in Rows(Path.Combine(folder, "IBSCategory.txt"), fields: 7))
            catalogue.categories.Add(new(Number(row[0]), row[1], Number(row[4]), Number(row[5]), IsSet(row[6])));
        foreach (string[] row in Rows(Path.Combine(folder, "IBSPackage.txt"), fields: 26))
        {
            if (!IsSet(row[16]))
                catalogue.packages.Add(ReadPackage(row));
        }
        return catalogue;
    }

    static Package ReadPackage(string[] row)
    {
        string description = row[6], note = row[7];
        int price = Number(row[5]), usual = UsualPriceIn(note);
        return new()
        {
            Category = Number(row[0]), Order = Number(row[1]), Id = Number(row[2]), Name = row[3], Type = Number(row[4]), Price = price,
            Description = description, Unit = row[15], Item = Number(row[20]), PriceCount = Number(row[22]), Currency = Number(row[25]),
            Discount = DiscountPattern().Match(description) is { Success: true } match ? match.Groups[1].Value + "% OFF" : null,
            IsOnSale = note.Contains(SALE, StringComparison.Ordinal),
            UsualPrice = price < usual ? usual : 0,
        };
    }

    /// <summary>The sale's mark may be followed by a colon and the price from before.</summary>
    static int UsualPriceIn(string note)
    {
        int at = note.IndexOf(SALE + ":", StringComparison.Ordinal);
        // Only directly behind the first mark.
        if (at < 0 || at != note.IndexOf(SALE, StringComparison.Ordinal))
            return 0;
        var rest = note.AsSpan(at + SALE.Length + 1);
        int end = rest.IndexOfAnyExceptInRange('0', '9');
        return Number(end < 0 ? rest : rest[..end]);
    }

    static IEnumerable<string[]> Rows(string file, int fields)
    {
        if (!File.Exists(file))
            return [];
        return File.ReadAllText(file, Encoding.UTF8).Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Select(line => line.TrimEnd('\r').Split(SEPARATOR)).Where(row => row.Length >= fields);
    }

    static int Number(ReadOnlySpan<char> field) => int.TryParse(field, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : 0;

    static bool IsSet(string field) => field.Trim() == "1";

    [GeneratedRegex(@"([0-9]+)\s*%\s*de\s+descuento", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex DiscountPattern();
}
