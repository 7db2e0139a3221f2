namespace Orvane;

partial class GameHud
{
    /// <summary>Where the hero is, as text, small map and large map.</summary>
    static void DrawMaps() { }
}
