namespace Orvane;

/// <summary>Personal shops, the own one and those of others.</summary>
static partial class ShopUI
{
    public static bool MyShopOpen { get; private set; }

    /// <summary>What the own shop asks, in zen, by slot of the bag.</summary>
    public static Dictionary<int, uint> Prices { get; } = [];

    /// <summary>Null for what no personal shop offers.</summary>
    public static uint? PriceOf(Storage storage, int slot) => null;

    /// <summary>An item of the own shop was chosen for a new price.</summary>
    public static void Select(int slot) { }

    public static void Buy(int slot) { }

    public static void Route(ReadOnlySpan<byte> packet) { }

    public static void Reset() => MyShopOpen = false;
}
