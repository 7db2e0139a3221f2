namespace Orvane;

partial class QelUI
{
    /// <summary>Asks the server for VIP time and bosses.</summary>
    public static void Step() { }
}
