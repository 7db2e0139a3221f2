namespace Orvane;

partial class EventUI
{
    /// <summary>One chip for each invasion that goes on.</summary>
    public static void DrawInvasionChips() { }
}
