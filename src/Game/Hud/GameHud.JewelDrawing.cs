namespace Orvane;

partial class GameHud
{
    /// <summary>Which item the chosen jewel goes to.</summary>
    static void DrawJewels() { }
}
