namespace Orvane.Engine;

/// <summary>Where the mixed sound goes: to the speakers, or, without any, nowhere but into a recording.</summary>
static class Audio
{
    static readonly float[] block = new float[Mixer.BLOCK * 2];
    static double owedFrames;

    /// <summary>While it is set and no device plays, all sound is added to it, left and right in turn.</summary>
    internal static List<float>? Recording { get; set; }

    /// <summary>Looks for a device, unless the program runs without anybody who listens.</summary>
    internal static void Open(AppSettings settings)
    {
        if (!settings.Headless && !settings.Test)
            Speakers.Open();
    }

    /// <summary>Once a frame: while no device takes them, it is the frames that keep the sounds going.</summary>
    internal static void Update()
    {
        if (Speakers.AreHeard)
            return;
        owedFrames += Math.Min(Clock.UnscaledStep, Clock.LONGEST_STEP) * Mixer.RATE;
        for (; owedFrames >= Mixer.BLOCK; owedFrames -= Mixer.BLOCK)
        {
            Mixer.Mix(block);
            Recording?.AddRange(block);
        }
    }

    internal static void Close()
    {
        Speakers.Close();
        Mixer.Reset();
        owedFrames = 0;
        Recording = null;
    }
}
