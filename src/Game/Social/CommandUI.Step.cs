namespace Orvane;

partial class CommandUI
{
    /// <summary>Follows another player.</summary>
    public static void Step() { }
}
