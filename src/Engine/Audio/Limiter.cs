namespace Orvane.Engine;

/// <summary>Turns the whole mix down for a moment when many sounds together are too loud, instead of cutting off their peaks. It delays them by a block.</summary>
sealed class Limiter
{
    /// <summary>How much of the volume comes back in a block.</summary>
    const float RECOVERY = 0.03f;

    readonly float[] waiting = new float[Mixer.BLOCK * 2];
    float gain = 1, waitingLimit = 1;

    /// <summary>Takes a block in and gives the one before it out.</summary>
    internal void Apply(Span<float> block)
    {
        // Between two blocks the gain suits both of them, and it slides in a line: so it suits every sample.
        float limit = 1 / Math.Max(1, Peak(block)), next = Math.Min(Math.Min(limit, waitingLimit), gain + RECOVERY);
        float step = (next - gain) / Mixer.BLOCK;
        for (int i = 0; i < block.Length; i += 2)
        {
            float left = waiting[i] * gain, right = waiting[i + 1] * gain;
            (waiting[i], waiting[i + 1]) = (block[i], block[i + 1]);
            (block[i], block[i + 1]) = (left, right);
            gain += step;
        }
        gain = next;
        waitingLimit = limit;
    }

    internal void Reset()
    {
        waiting.AsSpan().Clear();
        gain = waitingLimit = 1;
    }

    static float Peak(ReadOnlySpan<float> block)
    {
        float peak = 0;
        foreach (float sample in block)
            peak = Math.Max(peak, Math.Abs(sample));
        return peak;
    }
}
