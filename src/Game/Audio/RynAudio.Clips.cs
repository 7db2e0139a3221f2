using Orvane.Engine;

namespace Orvane;

partial class RynAudio
{
    /// <summary>Sounds stay loaded for good, so that each file is asked for only once.</summary>
    readonly Dictionary<string, Task<AudioClip?>> clips = [];

    /// <summary>Files that do not exist or cannot be read. Nobody asks for them again.</summary>
    readonly HashSet<string> missing = [];

    /// <summary>What was missing may have been downloaded.</summary>
    public static void LookAgain()
    {
        if (Instance is not { } audio)
            return;
        foreach (string path in audio.missing)
            audio.clips.Remove(path);
        audio.missing.Clear();
    }

    Task<AudioClip?> LoadClip(string path)
    {
        if (!clips.TryGetValue(path, out var clip))
            clips.Add(path, clip = Read(path, streamed: false));
        return clip;
    }

    /// <summary>The path has no ending. Null, with one line in the log, when there is no such sound.</summary>
    async Task<AudioClip?> Read(string path, bool streamed)
    {
        if (missing.Contains(path))
            return null;
        string root = CharacterModelFactory.ConvertedAssetsRoot;
        if ((AssetPaths.Find(root, path + ".ogg") ?? AssetPaths.Find(root, path + ".wav")) is not { } file)
        {
            missing.Add(path);
            Log.Warning($"[Audio] falta {path} (.ogg/.wav) en ConvertedAssets");
            return null;
        }
        try
        {
            return await AudioClip.Load(file, streamed);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            missing.Add(path);
            Log.Warning($"[Audio] no se pudo cargar {path}: {error.Message}");
            return null;
        }
    }
}
