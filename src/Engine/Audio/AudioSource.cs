namespace Orvane.Engine;

/// <summary>One voice. There is no rule for distance: the game sets volume and pan. Destroying it silences it.</summary>
public sealed class AudioSource : Component
{
    double startedAt = -1;

    public AudioClip? Clip { get; set; }
    public float Volume { get; set; } = 1;
    /// <summary>-1 left, 1 right.</summary>
    public float Pan { get; set; }
    public bool Loop { get; set; }

    /// <summary>Seconds from the clip's beginning.</summary>
    public double Time => IsPlaying ? (Clock.RealNow - startedAt) % Math.Max(Clip!.Seconds, 0.001) : 0;

    // Silent for now: a voice only keeps the time that its clip would take.
    public bool IsPlaying => startedAt >= 0 && Clip.Alive() && IsActive && (Loop || Clock.RealNow - startedAt < Clip.Seconds);

    public void Play() => startedAt = Clock.RealNow;
    public void Stop() => startedAt = -1;
}
