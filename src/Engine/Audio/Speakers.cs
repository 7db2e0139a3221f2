using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Orvane.Engine;

/// <summary>
/// The system's output device. When the default one changes or is pulled out, the system moves the sound by itself.
/// One thread asks the library for all of it, since each call may hang for as long as the sound server does.
/// </summary>
static unsafe class Speakers
{
    /// <summary>How many blocks wait for the device: few, because more are heard as late, but one more each time that it has run dry.</summary>
    const int FEWEST_AHEAD = 3, MOST_AHEAD = 16;

    const int BLOCK_BYTES = Mixer.BLOCK * 2 * sizeof(float);
    const int PATIENCE_MILLISECONDS = 5, SILENCE_MILLISECONDS = 500, FAREWELL_MILLISECONDS = 500;
    const double SECONDS_BETWEEN_LOOKS = 2;
    /// <summary>Seconds between two beginnings of the library, each time longer while they bring no sound.</summary>
    const double SHORTEST_PAUSE = 1, LONGEST_PAUSE = 30;

    static readonly ManualResetEvent closing = new(false);
    static Thread? keeper;
    static double fedAt;

    // Only the keeper knows these.
    static SDL_AudioStream* stream;
    static int devices, ahead;
    static double pause, nextBeginning;

    /// <summary>Whether a device takes the sound.</summary>
    internal static bool AreHeard => keeper is not null && Clock.RealNow - Volatile.Read(ref fedAt) < SECONDS_BETWEEN_LOOKS;

    internal static void Open()
    {
        closing.Reset();
        fedAt = double.NegativeInfinity;
        keeper = new(Keep) { IsBackground = true, Name = "Audio", Priority = ThreadPriority.AboveNormal };
        keeper.Start();
    }

    /// <summary>A device that hangs is left behind: it must not keep the program from ending.</summary>
    internal static void Close()
    {
        closing.Set();
        keeper?.Join(FAREWELL_MILLISECONDS);
        keeper = null;
    }

    /// <summary>The device takes from a queue that is kept filled here, so it never waits for managed code.</summary>
    static void Keep()
    {
        var block = new float[Mixer.BLOCK * 2];
        // The library keeps one text for each name.
        byte* told = null;
        double nextLook = 0;
        (pause, nextBeginning) = (SHORTEST_PAUSE, 0);
        do
        {
            if (stream is not null)
                Feed(block);
            if (Clock.RealNow >= nextLook)
            {
                byte* output = Look();
                if (output != told || nextLook == 0)
                    Tell(output);
                told = output;
                nextLook = Clock.RealNow + SECONDS_BETWEEN_LOOKS;
            }
        }
        while (!closing.WaitOne(stream is null ? SILENCE_MILLISECONDS : PATIENCE_MILLISECONDS));
        Disconnect();
    }

    static void Feed(float[] block)
    {
        int queued = SDL_GetAudioStreamQueued(stream);
        if (queued == 0)
            ahead = Math.Min(ahead + 1, MOST_AHEAD);
        for (; queued < ahead * BLOCK_BYTES; queued += BLOCK_BYTES)
        {
            Mixer.Mix(block);
            fixed (float* samples = block)
                SDL_PutAudioStreamData(stream, (nint)samples, BLOCK_BYTES);
            Volatile.Write(ref fedAt, Clock.RealNow);
        }
    }

    /// <summary>Looks for changes. Gives the name of the device that plays.</summary>
    static byte* Look()
    {
        int count = Count();
        // The library never finds a sound server again that was restarted: no device is there any more, or the old one takes nothing.
        // What is plugged in later it finds by itself. It must not begin anew for that: while it does, the main thread reads its events.
        bool isLost = stream is null ? SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) == 0 : count == 0 || !AreHeard;
        if (isLost && Clock.RealNow >= nextBeginning)
        {
            BeginAnew();
            count = Count();
        }
        // What could not be opened is not tried again before something was plugged in.
        if (stream is null && count != devices)
            Connect();
        devices = count;
        return stream is null || count == 0 ? null : Unsafe_SDL_GetAudioDeviceName(SDL_GetAudioStreamDevice(stream));
    }

    static int Count()
    {
        int count = 0;
        SDL_free(SDL_GetAudioPlaybackDevices(&count));
        return count;
    }

    static void Tell(byte* output) => Log.Info(output is null
        ? "[Audio] sin dispositivo de sonido, el juego sigue en silencio"
        : "[Audio] suena por " + Marshal.PtrToStringUTF8((nint)output));

    static void BeginAnew()
    {
        Disconnect();
        devices = 0;
        if (SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) != 0)
        {
            // The library lets the main thread deal with lost devices. It has to be done with them before they are forgotten.
            SDL_RunOnMainThread(&DoNothing, 0, wait_complete: true);
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        }
        SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        pause = Math.Min(pause * 2, LONGEST_PAUSE);
        nextBeginning = Clock.RealNow + pause;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void DoNothing(nint _) { }

    static void Connect()
    {
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.RATE };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, null, 0);
        if (stream is null)
            return;
        // When the library begins anew, any other way to the speakers would keep the sound server from them.
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, SDL_GetCurrentAudioDriver()!);
        ahead = FEWEST_AHEAD;
        pause = SHORTEST_PAUSE;
        Volatile.Write(ref fedAt, Clock.RealNow);
        SDL_ResumeAudioStreamDevice(stream);
    }

    static void Disconnect()
    {
        if (stream is not null)
            SDL_DestroyAudioStream(stream);
        stream = null;
    }
}
