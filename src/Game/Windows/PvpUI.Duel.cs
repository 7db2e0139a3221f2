namespace Orvane;

partial class PvpUI
{
    /// <summary>The request for a duel and its score.</summary>
    public static void DrawDuel() { }
}
