namespace Orvane;

partial class GameHud
{
    /// <summary>A digit was pressed: its skill is chosen, or set.</summary>
    static void OnHotKeyNumber(int digit) { }
}
