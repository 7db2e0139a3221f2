using Orvane.Engine;

namespace Orvane;

/// <summary>
/// A window that the server opens when it is asked to. Whoever asks twice gets it twice, the second time perhaps when he has closed it:
/// then it is closed at the server, too, and must not open here.
/// </summary>
sealed class AskedWindow
{
    const double ANSWER_WITHIN = 4;

    int unanswered;
    double askedAt;
    bool isClosed;

    bool IsForgotten => Clock.Game - askedAt > ANSWER_WITHIN;

    /// <summary>It was asked for and has not come yet.</summary>
    public bool IsAwaited => unanswered > 0 && !IsForgotten;

    public void Ask()
    {
        unanswered = isClosed || IsForgotten ? 1 : unanswered + 1;
        (askedAt, isClosed) = (Clock.Game, false);
    }

    public void Close() => isClosed = true;

    /// <summary>The server has opened it. False when it was closed after the last time that it was asked for.</summary>
    public bool MayOpen()
    {
        if (!IsAwaited)
            return true;
        unanswered--;
        return !isClosed;
    }

    public void Reset() => (unanswered, isClosed) = (0, false);
}
