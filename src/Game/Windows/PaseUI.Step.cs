namespace Orvane;

partial class PaseUI
{
    /// <summary>Asks the server for what is missing.</summary>
    public static void Step() { }
}
