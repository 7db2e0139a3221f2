namespace Orvane.Engine;

/// <summary>One voice. There is no rule for distance: the game sets volume and pan. Disabling or destroying it silences it.</summary>
public sealed class AudioSource : Component
{
    Voice? voice;

    /// <summary>Another clip silences the one that plays.</summary>
    public AudioClip? Clip
    {
        get;
        set
        {
            if (field == value)
                return;
            Stop();
            field = value;
        }
    }

    public float Volume
    {
        get;
        set
        {
            field = value;
            voice?.Volume = value;
        }
    } = 1;

    /// <summary>-1 left, 1 right.</summary>
    public float Pan
    {
        get;
        set
        {
            field = value;
            voice?.Pan = value;
        }
    }

    public bool Loop
    {
        get;
        set
        {
            field = value;
            voice?.Loop = value;
        }
    }

    /// <summary>Seconds from the clip's beginning.</summary>
    public double Time => IsPlaying ? voice!.Seconds : 0;

    public bool IsPlaying => voice is { HasEnded: false } && Clip.Alive() && IsActive;

    /// <summary>From the clip's beginning. A missing clip plays nothing.</summary>
    public void Play()
    {
        Stop();
        if (!Clip.Alive() || !IsActive)
            return;
        voice = new(Clip) { Volume = Volume, Pan = Pan, Loop = Loop };
        Mixer.Add(voice);
    }

    public void Stop()
    {
        voice?.Stop();
        voice = null;
    }

    protected internal override void OnDisable() => Stop();

    internal override void MarkDestroyed()
    {
        base.MarkDestroyed();
        Stop();
    }
}
