namespace Orvane;

partial class EventUI
{
    /// <summary>Asks the server when events begin.</summary>
    public static void Step() { }
}
