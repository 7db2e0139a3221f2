namespace Orvane;

partial class EventUI
{
    /// <summary>How the match stands that the hero takes part in.</summary>
    public static void DrawMatch() { }
}
