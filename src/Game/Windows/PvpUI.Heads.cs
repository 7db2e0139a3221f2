namespace Orvane;

partial class PvpUI
{
    /// <summary>Names above the players in view.</summary>
    public static void DrawHeads() { }
}
