using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Orvane.Engine;

/// <summary>The system's output device. When the default one changes or is pulled out, the system moves the sound by itself.</summary>
static unsafe class Speakers
{
    /// <summary>How many blocks wait for the device: few, because more are heard as late, but one more each time that it has run dry.</summary>
    const int FEWEST_AHEAD = 3, MOST_AHEAD = 16;

    const int PATIENCE_MILLISECONDS = 5;
    const double SECONDS_BETWEEN_LOOKS = 2;

    static readonly AutoResetEvent closing = new(false);
    static SDL_AudioStream* stream;
    static Thread? feeder;
    static bool isWanted;
    /// <summary>The sound server has gone, and the library can't begin before it is back.</summary>
    static bool isLost;
    static double nextLook, fedAt;
    static int devices;

    /// <summary>The name of the device that was told last. The system keeps one text for each name.</summary>
    static byte* output;

    internal static void Open()
    {
        isWanted = true;
        SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        Look();
        if (output is null)
            Tell();
    }

    /// <summary>Whether a device takes the sound. From time to time it looks for changes.</summary>
    internal static bool Update()
    {
        if (isWanted && Clock.RealNow >= nextLook)
            Look();
        return stream is not null;
    }

    internal static void Close()
    {
        Disconnect();
        output = null;
        devices = 0;
        isWanted = isLost = false;
    }

    static void Look()
    {
        nextLook = Clock.RealNow + SECONDS_BETWEEN_LOOKS;
        int count = Count();
        bool isHeard = count > 0 && Clock.RealNow - Volatile.Read(ref fedAt) < SECONDS_BETWEEN_LOOKS;
        if (isLost || stream is not null && !isHeard)
        {
            BeginAnew();
            count = Count();
        }
        // What could not be opened is not tried again before something was plugged in.
        if (stream is null && count != devices)
            Connect();
        devices = count;

        byte* now = stream is null || count == 0 ? null : Unsafe_SDL_GetAudioDeviceName(SDL_GetAudioStreamDevice(stream));
        if (now == output)
            return;
        output = now;
        Tell();
    }

    static int Count()
    {
        int count = 0;
        SDL_free(SDL_GetAudioPlaybackDevices(&count));
        return count;
    }

    /// <summary>The library never finds a sound server again that was restarted: no device is there any more, or the old one takes nothing.</summary>
    static void BeginAnew()
    {
        Disconnect();
        devices = 0;
        // Any other way to the speakers would keep the server from them when it is back.
        if (SDL_GetCurrentAudioDriver() is { } driver)
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, driver);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        isLost = !SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    static void Tell() => Log.Info(output is null
        ? "[Audio] sin dispositivo de sonido, el juego sigue en silencio"
        : "[Audio] suena por " + Marshal.PtrToStringUTF8((nint)output));

    static void Connect()
    {
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.RATE };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, null, 0);
        if (stream is null)
            return;
        closing.Reset();
        fedAt = Clock.RealNow;
        feeder = new(Feed) { IsBackground = true, Name = "Audio", Priority = ThreadPriority.AboveNormal };
        feeder.Start();
        SDL_ResumeAudioStreamDevice(stream);
    }

    static void Disconnect()
    {
        closing.Set();
        feeder?.Join();
        feeder = null;
        if (stream is not null)
            SDL_DestroyAudioStream(stream);
        stream = null;
    }

    /// <summary>The device takes from a queue that this thread keeps filled, so it never waits for managed code.</summary>
    static void Feed()
    {
        var block = new float[Mixer.BLOCK * 2];
        int blockBytes = block.Length * sizeof(float), ahead = FEWEST_AHEAD;
        do
        {
            int queued = SDL_GetAudioStreamQueued(stream);
            if (queued == 0)
                ahead = Math.Min(ahead + 1, MOST_AHEAD);
            for (; queued < ahead * blockBytes; queued += blockBytes)
            {
                Mixer.Mix(block);
                fixed (float* samples = block)
                    SDL_PutAudioStreamData(stream, (nint)samples, blockBytes);
                Volatile.Write(ref fedAt, Clock.RealNow);
            }
        }
        while (!closing.WaitOne(PATIENCE_MILLISECONDS));
    }
}
