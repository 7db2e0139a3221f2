using System.Net.Http;

namespace Orvane.Engine;

/// <summary>The one HTTP client that all share.</summary>
public static class Web
{
    /// <summary>For requests that need more than the calls here. It has no limit of its own.</summary>
    public static HttpClient Client { get; } = new() { Timeout = Timeout.InfiniteTimeSpan };
}
