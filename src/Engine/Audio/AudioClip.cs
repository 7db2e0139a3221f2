using NVorbis;

namespace Orvane.Engine;

/// <summary>A sound that sources can play. It is kept as 16-bit samples, or decoded while it plays when it was loaded as a stream.</summary>
public sealed partial class AudioClip : EngineObject
{
    AudioClip(int rate, int channels, short[] samples)
    {
        Rate = rate;
        Channels = channels;
        Samples = samples;
        Seconds = (double)samples.Length / channels / rate;
    }

    AudioClip(VorbisReader stream)
    {
        Rate = stream.SampleRate;
        Channels = stream.Channels;
        Samples = [];
        Stream = stream;
        Seconds = stream.TotalTime.TotalSeconds;
    }

    public double Seconds { get; }

    internal int Rate { get; }

    /// <summary>1 or 2.</summary>
    internal int Channels { get; }

    /// <summary>Those of both channels in turn. Empty for a stream.</summary>
    internal short[] Samples { get; }

    /// <summary>Touched by the mixer alone. It has one place only, so that only one source at a time can play the clip.</summary>
    internal VorbisReader? Stream { get; }

    /// <summary>
    /// Reads WAV or Ogg Vorbis on a worker. A stream takes little memory, which suits music. Fails with an <see cref="IOException"/>
    /// or an <see cref="InvalidDataException"/> that says in Spanish what is wrong.
    /// </summary>
    public static Task<AudioClip> Load(string path, bool streamed = false) => Worker.Run(() => Read(path, streamed));

    public override void Destroy() => DestroyNow();

    public override void DestroyNow()
    {
        IsDestroyed = true;
        Mixer.Forget(this);
    }

    /// <summary>The mixer found that the rest cannot be read.</summary>
    internal void GiveUp() => IsDestroyed = true;

    static AudioClip Read(string path, bool streamed)
    {
        byte[] file = File.ReadAllBytes(path);
        var clip = IsWav(file) ? ReadWav(file, out bool isCut) : ReadVorbis(file, streamed, out isCut);
        if (isCut)
            Log.Warning($"[Audio] {Path.GetFileName(path)} está cortado: suena hasta donde llega");
        return clip;
    }

    static void CheckFormat(int rate, int channels)
    {
        if (channels is not (1 or 2) || rate is < 4000 or > Mixer.FASTEST_RATE)
            throw new InvalidDataException($"no se admite sonido de {channels} canales a {rate} Hz");
    }
}
