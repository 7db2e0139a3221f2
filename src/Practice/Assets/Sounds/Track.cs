namespace Orvane.Practice;

/// <summary>Sound that is put together from tones and noise. Times are in seconds, pitches in hertz.</summary>
sealed class Track(float seconds)
{
    readonly float[] samples = new float[(int)(seconds * Wav.RATE)];

    /// <summary>A tone that slides from one pitch to another while it fades. Brighter ones have more overtones.</summary>
    public Track Tone(float start, float length, float from, float to, float volume, int overtones = 1, float attack = 0.005f)
    {
        double phase = 0;
        Each(start, length, (t, at) =>
        {
            phase += float.Lerp(from, to, t) / Wav.RATE;
            float sum = 0;
            for (int i = 1; i <= overtones; i++)
                sum += (float)Math.Sin(phase * i * Math.Tau) / i;
            samples[at] += sum * volume * Envelope(t, attack / length);
        });
        return this;
    }

    /// <summary>Hiss, the darker the smaller the second number is: from 0 to 1.</summary>
    public Track Noise(float start, float length, float bright, float volume, int seed = 1, float attack = 0.01f, bool steady = false)
    {
        float last = 0;
        // A steady hiss begins as it ends, or the loop would tick.
        for (int at = Math.Max(samples.Length - Wav.RATE, 0); steady && at < samples.Length; at++)
            Hiss(at);
        Each(start, length, (t, at) =>
        {
            Hiss(at);
            samples[at] += last * volume * (steady ? 1 : Envelope(t, attack / length));
        });
        return this;

        void Hiss(int at) => last += (Orvane.Practice.Noise.Random(at, 0, seed) * 2 - 1 - last) * bright;
    }

    /// <summary>A plucked string that dies away.</summary>
    public Track Pluck(float start, float pitch, float volume, float length = 2.4f)
    {
        var echo = new float[Math.Max((int)(Wav.RATE / pitch), 2)];
        for (int i = 0; i < echo.Length; i++)
            echo[i] = Orvane.Practice.Noise.Random(i, (int)pitch, 7) * 2 - 1;

        int place = 0;
        Each(start, length, (t, at) =>
        {
            int next = (place + 1) % echo.Length;
            samples[at] += echo[place] * volume * (1 - t);
            echo[place] = (echo[place] + echo[next]) * 0.498f;
            place = next;
        });
        return this;
    }

    /// <summary>Makes the loudest moment as loud as this.</summary>
    public Track ScaleTo(float peak)
    {
        float scale = peak / samples.Max(Math.Abs);
        for (int i = 0; i < samples.Length; i++)
            samples[i] *= scale;
        return this;
    }

    public byte[] Write() => Wav.Write(samples);
    public byte[] WriteOgg() => Ogg.Write(samples);

    /// <summary>What goes beyond the end begins again at the start, so that loops have no gap.</summary>
    void Each(float start, float length, Action<float, int> visit)
    {
        int first = (int)(start * Wav.RATE), count = (int)(length * Wav.RATE);
        for (int i = 0; i < count; i++)
            visit((float)i / count, (first + i) % samples.Length);
    }

    static float Envelope(float t, float attack) => t < attack ? t / attack : MathF.Pow(1 - (t - attack) / (1 - attack), 2);
}
