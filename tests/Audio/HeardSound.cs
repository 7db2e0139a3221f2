using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>What a running game plays from now on, to be measured.</summary>
sealed class HeardSound
{
    readonly List<float> samples = Engine.Audio.Recording = [];

    /// <summary>The very last sample.</summary>
    public float Level(int side = 0) => samples[^(2 - side)];

    /// <summary>The loudest sample of the last seconds on the left (0) or right (1) side.</summary>
    public float Loudness(int side, double seconds) => Last(side, seconds).Max(Math.Abs);

    /// <summary>The greatest step from one sample to the next.</summary>
    public float Roughness(int side, double seconds)
    {
        float[] last = Last(side, seconds);
        return last.Zip(last.Skip(1), (a, b) => Math.Abs(a - b)).Max();
    }

    float[] Last(int side, double seconds)
    {
        int count = Math.Min((int)(seconds * Mixer.RATE), samples.Count / 2);
        return [.. Enumerable.Range(samples.Count / 2 - count, count).Select(frame => samples[frame * 2 + side])];
    }
}
