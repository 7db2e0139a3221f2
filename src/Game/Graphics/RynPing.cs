namespace Orvane;

/// <summary>Measures from time to time how long the way to the server takes.</summary>
static class RynPing
{
    static bool enabled;

    /// <summary>Read by the sampler's own thread.</summary>
    public static bool Enabled { get => Volatile.Read(ref enabled); set => Volatile.Write(ref enabled, value); }

    public static void Report() { }
}
