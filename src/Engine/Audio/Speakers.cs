using SDL;
using static SDL.SDL3;

namespace Orvane.Engine;

/// <summary>The system's output device. When the default device changes or is pulled out, the system moves the sound by itself.</summary>
static unsafe class Speakers
{
    /// <summary>How many blocks wait for the device: few, because more are heard as late, but one more each time that it has run dry.</summary>
    const int FEWEST_AHEAD = 3, MOST_AHEAD = 16;

    const int PATIENCE_MILLISECONDS = 5;
    const double SECONDS_BETWEEN_SEARCHES = 2;

    static readonly AutoResetEvent closing = new(false);
    static SDL_AudioStream* stream;
    static Thread? feeder;
    static bool isWanted, hasTold;
    static double nextSearch;

    internal static void Open()
    {
        isWanted = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        if (isWanted)
            Search();
        else
            Tell(SDL_GetError());
    }

    /// <summary>Whether a device plays. From time to time it looks for one that was plugged in.</summary>
    internal static bool Update()
    {
        if (isWanted && stream is null && Clock.RealNow >= nextSearch)
            Search();
        return stream is not null;
    }

    internal static void Close()
    {
        closing.Set();
        feeder?.Join();
        feeder = null;
        if (stream is not null)
            SDL_DestroyAudioStream(stream);
        stream = null;
        isWanted = hasTold = false;
    }

    static void Search()
    {
        nextSearch = Clock.RealNow + SECONDS_BETWEEN_SEARCHES;
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.RATE };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, null, 0);
        if (stream is null)
        {
            Tell(SDL_GetError());
            return;
        }
        if (hasTold)
            Log.Info("[Audio] hay un dispositivo de sonido");
        hasTold = false;
        closing.Reset();
        feeder = new(Feed) { IsBackground = true, Name = "Audio", Priority = ThreadPriority.AboveNormal };
        feeder.Start();
        SDL_ResumeAudioStreamDevice(stream);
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
            }
        }
        while (!closing.WaitOne(PATIENCE_MILLISECONDS));
    }

    static void Tell(string? reason)
    {
        if (!hasTold)
            Log.Warning("[Audio] sin dispositivo de sonido, el juego sigue en silencio: " + reason);
        hasTold = true;
    }
}
