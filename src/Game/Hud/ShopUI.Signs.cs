namespace Orvane;

partial class ShopUI
{
    /// <summary>The names of personal shops above their owners.</summary>
    public static void DrawSigns() { }
}
