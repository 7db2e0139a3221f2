namespace Orvane;

/// <summary>Remembers which shaders and states a map uses, to prepare them at the next start.</summary>
static class RynPso
{
    public static void Tick() { }

    /// <summary>The reason is for the log.</summary>
    public static void Save(string reason) { }
}
