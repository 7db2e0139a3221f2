namespace Orvane;

partial class MobileHud
{
    /// <summary>The phone's menu over the whole screen.</summary>
    public static void DrawMenu() { }
}
