namespace Orvane.Engine;

/// <summary>A clip on its way through the mixer. What is set here takes effect with the next block, sliding, so that nothing crackles.</summary>
sealed class Voice(AudioClip clip)
{
    /// <summary>Frames of the block before, which the curve between two frames needs.</summary>
    const int HISTORY = 4;

    static readonly float[] frames = new float[(Mixer.BLOCK * Mixer.FASTEST_RATE / Mixer.RATE + HISTORY + 1) * 2];

    readonly float[] history = new float[HISTORY * clip.Channels];
    readonly double step = (double)clip.Rate / Mixer.RATE;
    double fraction;
    long place;
    bool hasBegun, isStopping;
    float left, right;

    internal AudioClip Clip => clip;
    internal float Volume { get; set; }
    internal float Pan { get; set; }
    internal bool Loop { get; set; }
    internal bool HasEnded { get; private set; }
    internal double Seconds => (double)Volatile.Read(ref place) / clip.Rate;

    /// <summary>Fades out within a block.</summary>
    internal void Stop() => isStopping = true;

    /// <summary>Adds its next block to the output, whose channels take turns. False when there is nothing more to come.</summary>
    internal bool Mix(Span<float> output)
    {
        bool isLast = isStopping || !clip.Alive();
        if (isLast && !hasBegun)
            return End();

        // A sound in the middle is as loud on both sides as it was recorded; towards one side the other gets quieter.
        float volume = isLast ? 0 : Volume, newLeft = volume * Math.Min(1, 1 - Pan), newRight = volume * Math.Min(1, 1 + Pan);
        if (!hasBegun)
            (left, right) = (newLeft, newRight);
        hasBegun = true;

        int channels = clip.Channels;
        double end = fraction + Mixer.BLOCK * step;
        int count = (int)end;
        var block = frames.AsSpan(0, (count + HISTORY) * channels);
        history.CopyTo(block);
        isLast |= !Read(block[history.Length..]);

        var gain = new Gain(left, right, (newLeft - left) / Mixer.BLOCK, (newRight - right) / Mixer.BLOCK);
        if (channels == 1)
            AddMono(block, output, gain);
        else
            AddStereo(block, output, gain);

        block[^history.Length..].CopyTo(history);
        fraction = end - count;
        (left, right) = (newLeft, newRight);
        return !isLast || End();
    }

    /// <summary>At once. Always false, as the answer of the mix.</summary>
    internal bool End()
    {
        HasEnded = true;
        return false;
    }

    /// <summary>The next frames of the clip. False when it ended among them; silence follows then.</summary>
    bool Read(Span<float> into)
    {
        int filled = 0;
        try
        {
            filled = Fill(into);
        }
        // The decoder has no exception of its own: damage shows as whatever its code stumbles over.
        catch (Exception error) when (clip.Stream is not null)
        {
            Log.Warning("[Audio] la música está dañada: " + error.Message);
            clip.GiveUp();
        }
        into[filled..].Clear();
        return filled == into.Length;
    }

    int Fill(Span<float> into)
    {
        int filled = 0;
        for (bool isAtStart = false; filled < into.Length;)
        {
            if (place == 0 && clip.Stream is { SamplePosition: > 0 } stream)
                stream.SeekTo(0);
            int count = clip.Stream?.ReadSamples(into[filled..]) ?? ReadSamples(into[filled..]);
            filled += count;
            place += count / clip.Channels;
            // An empty clip would begin again for ever.
            if (count == 0 && (!Loop || isAtStart))
                break;
            isAtStart = count == 0;
            if (isAtStart)
                place = 0;
        }
        return filled;
    }

    int ReadSamples(Span<float> into)
    {
        var samples = clip.Samples.AsSpan((int)place * clip.Channels);
        int count = Math.Min(samples.Length, into.Length);
        for (int i = 0; i < count; i++)
            into[i] = samples[i] * (1f / short.MaxValue);
        return count;
    }

    void AddMono(ReadOnlySpan<float> block, Span<float> output, Gain gain)
    {
        double at = fraction;
        for (int i = 0; i + 1 < output.Length; i += 2, at += step)
        {
            int frame = (int)at;
            float value = Curve(block[frame], block[frame + 1], block[frame + 2], block[frame + 3], (float)(at - frame));
            output[i] += value * gain.Left;
            output[i + 1] += value * gain.Right;
            gain.Slide();
        }
    }

    void AddStereo(ReadOnlySpan<float> block, Span<float> output, Gain gain)
    {
        double at = fraction;
        for (int i = 0; i + 1 < output.Length; i += 2, at += step)
        {
            int frame = (int)at * 2;
            float part = (float)(at - (int)at);
            output[i] += Curve(block[frame], block[frame + 2], block[frame + 4], block[frame + 6], part) * gain.Left;
            output[i + 1] += Curve(block[frame + 1], block[frame + 3], block[frame + 5], block[frame + 7], part) * gain.Right;
            gain.Slide();
        }
    }

    /// <summary>A smooth curve through four samples, between the second and the third: straight lines would hiss.</summary>
    static float Curve(float a, float b, float c, float d, float t)
    {
        float slope = (c - a) * 0.5f, bend = a - b * 2.5f + c * 2 - d * 0.5f, twist = (d - a) * 0.5f + (b - c) * 1.5f;
        return ((twist * t + bend) * t + slope) * t + b;
    }

    struct Gain(float left, float right, float leftStep, float rightStep)
    {
        internal float Left { get; private set; } = left;
        internal float Right { get; private set; } = right;

        internal void Slide()
        {
            Left += leftStep;
            Right += rightStep;
        }
    }
}
