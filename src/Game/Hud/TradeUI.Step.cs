namespace Orvane;

partial class TradeUI
{
    /// <summary>Watches the trade.</summary>
    public static void Step() { }
}
