namespace Orvane.Engine;

/// <summary>Adds up all voices, block after block. Whoever needs sound asks for the next one: the device's thread, or the frame when there is no device.</summary>
static class Mixer
{
    /// <summary>Frames a second. Most sounds are recorded at this rate or half of it, so they need the least change.</summary>
    internal const int RATE = 44100;

    internal const int FASTEST_RATE = 192_000;

    /// <summary>Frames in a block, which lasts 10 ms.</summary>
    internal const int BLOCK = 441;

    static readonly Lock mixing = new();
    static readonly List<Voice> voices = [];
    static readonly Limiter limiter = new();

    internal static void Add(Voice voice)
    {
        lock (mixing)
        {
            if (voice.Clip.Stream is not null)
                EndAll(voice.Clip);
            voices.Add(voice);
        }
    }

    /// <summary>Waits until nobody reads the clip's stream and closes it.</summary>
    internal static void Forget(AudioClip clip)
    {
        if (clip.Stream is null)
            return;
        lock (mixing)
        {
            EndAll(clip);
            clip.Stream.Dispose();
        }
    }

    /// <summary>Fills a block of left and right samples in turn, from -1 to 1.</summary>
    internal static void Mix(Span<float> block)
    {
        block.Clear();
        lock (mixing)
        {
            int kept = 0;
            for (int i = 0; i < voices.Count; i++)
            {
                if (voices[i].Mix(block))
                    voices[kept++] = voices[i];
            }
            voices.RemoveRange(kept, voices.Count - kept);
            limiter.Apply(block);
        }
    }

    internal static void Reset()
    {
        lock (mixing)
        {
            voices.Clear();
            limiter.Reset();
        }
    }

    static void EndAll(AudioClip clip) => voices.RemoveAll(voice => voice.Clip == clip && !voice.End());
}
