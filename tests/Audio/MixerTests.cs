/*
 * Plays made-up tones in a running game and measures the samples it puts out. Load writes bytes to
 * a temporary file and runs frames until the clip is there, Play gives it to a source on a new
 * scene object, and Run moves the game on. A HeardSound starts a new recording when it is made, so
 * it must exist before the sounds it is to measure.
 */
using System.Diagnostics;
using Orvane.Engine;
using Orvane.Practice;
using SDL;

namespace Orvane.Tests;

public sealed class MixerTests : IDisposable
{
    readonly RunningGame game = new();
    readonly string folder = Directory.CreateTempSubdirectory("orvane").FullName;

    public void Dispose()
    {
        // The game goes first, so that a file it still has open does not hinder the deletion of
        // the folder.
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>A low steady tone that ends as it begins.</summary>
    static float[] Hum(float volume, int seconds = 1) => [.. Enumerable.Range(0, Wav.RATE * seconds).Select(i => MathF.Sin(i % Wav.RATE * MathF.Tau * 50 / Wav.RATE) * volume)];

    AudioClip Load(byte[] file, bool streamed = false)
    {
        string path = Path.Combine(folder, Guid.NewGuid() + ".sound");
        File.WriteAllBytes(path, file);
        var loading = AudioClip.Load(path, streamed);
        game.UntilAnswered(() => loading.IsCompleted);
        // GetResult throws the loader's own exception, not one wrapped in an AggregateException;
        // the test of damaged files relies on that.
        return loading.GetAwaiter().GetResult();
    }

    /// <summary>
    /// Loops unless told otherwise, so that a tone of one second outlasts longer runs.
    /// </summary>
    AudioSource Play(AudioClip clip, float volume = 1, float pan = 0, bool loop = true)
    {
        var source = new SceneObject("sound").Add<AudioSource>();
        (source.Clip, source.Volume, source.Pan, source.Loop) = (clip, volume, pan, loop);
        source.Play();
        return source;
    }

    void Run(double seconds)
    {
        // Stopping a millisecond early keeps a rounding error from costing one more frame.
        for (double end = Clock.RealNow + seconds; Clock.RealNow < end - 0.001;)
            game.Frame(0.01);
    }

    /// <summary>
    /// Panning lowers only the far side: at 0.6 the left keeps 1 - 0.6 = 0.4 and the right stays
    /// whole. The tone peaks at 0.5 * 0.8 = 0.4, so the left must reach 0.16. Measuring the last
    /// 0.3 of 0.5 seconds leaves out the start.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 1)]
    [InlineData(0.6f, 0.4f, 1)]
    [InlineData(-1, 1, 0)]
    public void A_voice_stands_at_its_place_between_the_speakers(float pan, float left, float right)
    {
        var heard = new HeardSound();
        Play(Load(Wav.Write(Hum(0.5f))), volume: 0.8f, pan);
        Run(0.5);
        Assert.Equal(left * 0.4f, heard.Loudness(0, 0.3), 0.01f);
        Assert.Equal(right * 0.4f, heard.Loudness(1, 0.3), 0.01f);
    }

    /// <summary>
    /// Takes the steepness of the undisturbed tone first, then makes each change and compares. The
    /// final check asks for 2 seconds, more than the roughly 1.7 recorded, so it covers everything
    /// from the start.
    /// </summary>
    [Fact]
    public void Nothing_crackles_when_volumes_move_sounds_stop_and_loops_turn()
    {
        var heard = new HeardSound();
        var source = Play(Load(Wav.Write(Hum(0.9f))));
        Run(0.3);
        float steady = heard.Roughness(0, 0.2);
        foreach (float volume in (float[])[0.1f, 1, 0])
        {
            source.Volume = volume;
            Run(0.1);
        }
        source.Volume = 1;
        // The tone lasts one second, so this run passes the point where it loops.
        Run(1);
        // No frame runs between these two lines, so the source is destroyed while its move to the
        // right is still to be heard.
        source.Pan = 1;
        source.Owner.Destroy();
        Run(0.1);

        // The slide over 10 ms adds a little to the steepness of the tone itself.
        Assert.InRange(heard.Roughness(0, 2), steady, steady + 0.003f);
        Assert.Equal(0, heard.Loudness(0, 0.05));
        Assert.False(source.IsPlaying);
    }

    /// <summary>
    /// The twelve tones start without a frame between them and would add up to 12 * 0.9 = 10.8. The
    /// peak must come out just below 1 and the wave must keep its slope.
    /// </summary>
    [Fact]
    public void Many_loud_sounds_together_are_turned_down_and_not_cut_off()
    {
        var heard = new HeardSound();
        var clip = Load(Wav.Write(Hum(0.9f)));
        for (int i = 0; i < 12; i++)
            Play(clip);
        Run(0.5);
        Assert.InRange(heard.Loudness(0, 0.5), 0.95f, 1.0001f);
        // A cut-off wave would be flat at its top and steep at its sides.
        Assert.InRange(heard.Roughness(0, 0.4), 0, 0.012f);
    }

    [Fact]
    public void A_stream_plays_like_a_clip_and_begins_again_without_a_gap()
    {
        var heard = new HeardSound();
        byte[] file = Ogg.Write(Hum(0.5f, seconds: 2));
        var (clip, music) = (Load(file), Load(file, streamed: true));
        Assert.Equal((2, 2), (Math.Round(clip.Seconds, 3), Math.Round(music.Seconds, 3)));

        var source = Play(music);
        // Two rounds of 2 seconds take 4, so the source must stand at 0.5 in the third. The 4.4
        // seconds measured below hold both seams but not the very start.
        Run(4.5);
        Assert.Equal(0.5, source.Time, 0.03);
        Assert.Equal(0.5f, heard.Loudness(0, 4), 0.03f);
        Assert.InRange(heard.Roughness(0, 4.4), 0, 0.01f);

        source.Loop = false;
        // About 1.5 seconds of the round are left, so 1.6 are enough to reach the end.
        Run(1.6);
        Assert.False(source.IsPlaying);
        source.Play();
        Run(0.3);
        Assert.True(source.IsPlaying);
        music.Destroy();
        Run(0.1);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Damaged_files_are_refused_and_cut_ones_play_as_far_as_they_go()
    {
        game.Expect("está cortado");
        byte[] wav = Wav.Write(Hum(0.5f)), ogg = Ogg.Write(Hum(0.5f, seconds: 5));
        // In turn: nothing, three stray bytes, both formats cut inside their first bytes, a WAV
        // with byte 20 changed, and an Ogg with 500 bytes zeroed from 60 on. Each must throw and
        // leave no line in the log.
        foreach (byte[] file in (byte[][])[[], [1, 2, 3], wav[..30], ogg[..40], [.. wav[..20], 9, .. wav[21..]], [.. ogg[..60], .. new byte[500], .. ogg[560..]]])
            Assert.Throws<InvalidDataException>(() => Load(file));
        Assert.DoesNotContain(game.Lines, line => line.Contains("[Audio]"));

        // Half of a one-second WAV gives half a second. The Ogg is compressed, so two thirds of
        // its bytes only give a rough range. Each cut file adds one line to the log.
        Assert.Equal(0.5, Load(wav[..(wav.Length / 2)]).Seconds, 0.01);
        Assert.Single(game.Lines, line => line.Contains("[Audio]"));
        Assert.InRange(Load(ogg[..(ogg.Length * 2 / 3)]).Seconds, 1, 4);
        Assert.Equal(2, game.Lines.Count(line => line.Contains("[Audio]")));
    }

    [Fact]
    public void A_device_that_hangs_holds_up_neither_the_game_nor_its_sounds()
    {
        // The library can play into a file. A pipe holds it up until somebody reads; only some systems have them.
        if (OperatingSystem.IsWindows())
            return;
        string pipe = Path.Combine(folder, "device");
        using (var making = Process.Start("mkfifo", pipe))
            making.WaitForExit();
        // SDL picks its driver when audio starts, so both hints must come before Speakers.Open.
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "disk"u8);
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DISK_OUTPUT_FILE, pipe);

        var source = Play(Load(Wav.Write(Hum(0.5f))), loop: false);
        Speakers.Open();
        // Nobody reads the pipe yet, so the device is stuck; the one-second sound must end on time
        // all the same.
        Run(1.1);
        Assert.False(source.IsPlaying);

        Play(Load(Wav.Write(Hum(0.5f))));
        using var device = new FileStream(pipe, FileMode.Open, FileAccess.Read, FileShare.ReadWrite, bufferSize: 0);
        // Silence is written as zeros, so the first other byte shows that sound gets through once
        // somebody reads.
        while (device.ReadByte() == 0)
            continue;
        Speakers.Close();
    }
}
