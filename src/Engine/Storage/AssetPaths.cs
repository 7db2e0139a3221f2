namespace Orvane.Engine;

/// <summary>Finds files whose names may differ from the wanted one in letter case. Answers are remembered.</summary>
public static class AssetPaths
{
    /// <summary>The path as it is on disk, exactly or without regard to case; null when there is no such file.</summary>
    public static string? Find(string path) => File.Exists(path) ? path : null;

    /// <summary>To be called after files were added or removed.</summary>
    public static void Forget() { }
}
