namespace Orvane;

/// <summary>Counts the frames of each second. Single long frames, as when something is loaded, don't count.</summary>
sealed class FrameRate
{
    const float REPORT_SECONDS = 30, HITCH = 0.1f;

    float seconds, usual, reported, longest;
    int frames, reportedFrames, skipped;

    /// <summary>Frames in the last full second; as many as one can wish for before the first one.</summary>
    public float LastSecond { get; private set; }

    /// <summary>True when a second is full.</summary>
    public bool Count(float step)
    {
        reported += step;
        reportedFrames++;
        longest = MathF.Max(longest, step);

        bool isHitch = step > HITCH && step > 3 * usual;
        usual += (step - usual) * (isHitch ? 0.02f : 0.05f);
        if (isHitch)
        {
            skipped++;
            return false;
        }
        seconds += step;
        frames++;
        if (seconds < 1)
            return false;
        LastSecond = frames / seconds;
        (seconds, frames) = (0, 0);
        return true;
    }

    /// <summary>Every half minute: the average and the least of what was seen, long frames included.</summary>
    public (float Average, float Least)? TakeReport()
    {
        if (reported < REPORT_SECONDS)
            return null;
        var report = (reportedFrames / reported, 1 / MathF.Max(longest, 0.0001f));
        (reported, reportedFrames, longest) = (0, 0, 0);
        return report;
    }

    /// <summary>How many long frames were left out since the last time.</summary>
    public int TakeSkipped()
    {
        int count = skipped;
        skipped = 0;
        return count;
    }

    public void Reset()
    {
        (seconds, frames, skipped, reported, reportedFrames, longest) = (0, 0, 0, 0, 0, 0);
        (usual, LastSecond) = (1f / 30, 60);
    }
}
