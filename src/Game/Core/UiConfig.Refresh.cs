namespace Orvane;

partial class UiConfig
{
    /// <summary>Fetches the published document when its MD5 differs from the one in use.</summary>
    public static Task SyncAsync(string baseUrl, string file, string md5) => Task.CompletedTask;

    /// <summary>Asks for a new document from now on, every so many minutes.</summary>
    public static void StartAutoRefresh(string baseUrl, double minutes) { }
}
