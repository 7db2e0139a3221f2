namespace Orvane;

partial class ShopUI
{
    /// <summary>Watches the personal shop.</summary>
    public static void Step() { }
}
