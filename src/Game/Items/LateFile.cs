using Orvane.Engine;

namespace Orvane;

/// <summary>
/// A data file of the asset tree that may still be on its way, or in the hands of another program: that is told once, and the file
/// is tried again now and then.
/// </summary>
sealed class LateFile(string file, string missing)
{
    const double TRY_EVERY = 5;

    double nextTry = double.NegativeInfinity;

    /// <summary>The whole file, or null for now.</summary>
    public byte[]? Read()
    {
        if (Clock.RealNow < nextTry)
            return null;
        string path = Path.Combine(CharacterModelFactory.ConvertedAssetsRoot, "Local", file);
        string problem = $"{missing} {path}";
        try
        {
            if (AssetPaths.Find(path) is { } found)
                return File.ReadAllBytes(found);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            problem += ": " + error.Message;
        }
        if (double.IsNegativeInfinity(nextTry))
            Log.Warning(problem);
        nextTry = Clock.RealNow + TRY_EVERY;
        return null;
    }

    public void Reset() => nextTry = double.NegativeInfinity;
}
