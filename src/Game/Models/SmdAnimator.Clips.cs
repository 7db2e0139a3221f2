using System.Numerics;
using Orvane.Engine;

namespace Orvane;

partial class SmdAnimator
{
    // Failures too, so that a missing clip is reported once.
    static readonly Dictionary<string, MotionClip?> Cache = [];

    // Clips that other threads read before they are needed.
    static readonly Dictionary<string, Task<MotionClip?>> ahead = [];

    /// <summary>The frames of a clip file. Locked when its root travels: the figure then stays in place, and a loop is a frame shorter.</summary>
    public sealed record MotionClip(PoseClip Frames, bool Locked)
    {
        public int FrameCount => Frames.FrameCount;
    }

    /// <summary>Null for a file that is missing, damaged or empty.</summary>
    public static MotionClip? LoadClip(string path)
    {
        if (!Cache.TryGetValue(path, out var clip))
            Cache.Add(path, clip = ahead.Remove(path, out var reading) && reading.IsCompletedSuccessfully ? reading.GetAwaiter().GetResult() : ReadClip(path));
        return clip;
    }

    /// <summary>
    /// Whether a model's first clip, in which it stands, can be played without reading its file. The first question begins the
    /// reading, on another thread.
    /// </summary>
    public static bool IsFirstClipRead(string model)
    {
        string path = Path.Combine(Path.GetDirectoryName(model) ?? "", "anims", Path.GetFileNameWithoutExtension(model) + "_1.smd");
        if (Cache.ContainsKey(path))
            return true;
        if (ahead.TryGetValue(path, out var reading))
            return reading.IsCompleted;
        if (AssetPaths.Find(path) is null)
            return true;
        ahead[path] = Worker.Run(() => ReadClip(path));
        return false;
    }

    public static void Reset()
    {
        Cache.Clear();
        ahead.Clear();
    }

    static MotionClip? ReadClip(string path)
    {
        if (AssetPaths.Find(path) is not { } file)
        {
            Log.Warning("[Anim] No existe: " + path);
            return null;
        }
        try
        {
            var reader = new SmdReader(File.ReadAllBytes(file));
            var frames = reader.ReadClip();
            if (frames is null || reader.IsCut)
                Log.Warning($"[Anim] {path} está {(frames is null ? "vacío" : "cortado")}.");
            if (frames is null)
                return null;
            Vector3 way = frames.Positions[^1][0] - frames.Positions[0][0];
            return new(frames, new Vector2(way.X, way.Y).Length() > 1);
        }
        catch (Exception error) when (error is FormatException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"[Anim] No se pudo leer {path}: {error.Message}");
            return null;
        }
    }
}
