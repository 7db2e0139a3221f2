namespace Orvane;

partial class MasterResetUI
{
    /// <summary>Asks the server for what is missing.</summary>
    public static void Step() { }
}
