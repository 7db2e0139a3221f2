namespace Orvane;

partial class GameHud
{
    /// <summary>An item of the inventory is pressed or being dragged: windows must not follow the pointer then.</summary>
    public static bool ItemPressActive => false;
}
