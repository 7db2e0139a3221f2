namespace Orvane;

// The small buttons in the corner, and the system menu above the bar.
partial class GameHud
{
    static void DrawButtons() { }
    static void DrawSystemMenu() { }
}
