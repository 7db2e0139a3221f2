namespace Orvane.Engine;

/// <summary>A sound that sources can play.</summary>
public sealed class AudioClip : EngineObject
{
    public double Seconds { get; internal set; }

    /// <summary>Reads WAV or Ogg Vorbis on a worker; null when the file is missing or damaged. Music is better streamed.</summary>
    public static Task<AudioClip?> Load(string path, bool streamed = false) => Task.FromResult<AudioClip?>(null);

    public override void Destroy() => IsDestroyed = true;
    public override void DestroyNow() => IsDestroyed = true;
}
