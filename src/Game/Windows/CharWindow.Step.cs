namespace Orvane;

partial class CharWindow
{
    /// <summary>Sends the stat points that wait.</summary>
    public static void Step() { }
}
