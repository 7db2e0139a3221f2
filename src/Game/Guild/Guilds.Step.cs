namespace Orvane;

partial class Guilds
{
    /// <summary>Gives up what the server did not answer.</summary>
    public static void Step() => WatchVault();
}
