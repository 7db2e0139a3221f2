namespace Orvane;

/// <summary>Personal shops, the own one and those of others.</summary>
static partial class ShopUI
{
    public static bool MyShopOpen { get; private set; }

    public static void Route(ReadOnlySpan<byte> packet) { }

    public static void Reset() => MyShopOpen = false;
}
