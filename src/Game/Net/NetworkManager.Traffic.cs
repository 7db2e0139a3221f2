using Orvane.Engine;

namespace Orvane;

// What the connection knows about its own traffic, for the log and for the search for dead connections.
partial class NetworkManager
{
    static readonly int[] perSec = new int[10];
    static int perSecIdx;
    static double perSecT;
    static int recvCount;
    static DateTime lastPacketUtc;
    static byte[] lastPacket = [];
    static double lastSendAt;

    /// <summary>Real time of the last message, 0 before the first.</summary>
    public static double LastReceive { get; private set; }

    /// <summary>Messages that wait for the next frame; -1 without a socket.</summary>
    public int PendingQueue()
    {
        if (ws is not { } socket)
            return -1;
        lock (socket.Received)
            return socket.Received.Count;
    }

    /// <summary>Messages in each of the last ten seconds, the oldest first.</summary>
    public static string RecentRate() =>
        string.Join(',', Enumerable.Range(1, perSec.Length).Select(i => perSec[(perSecIdx + i) % perSec.Length]));

    /// <summary>For the timer that runs while the game is paused.</summary>
    public bool SendFromThread(byte[] packet) => ws?.Send(packet) == true;

    /// <summary>
    /// Looks through the messages that nobody has handled yet, from an index on, and leaves them where they are.
    /// After a match the index points behind it. Usable from any thread.
    /// </summary>
    public bool PeekIncoming(ref int from, Predicate<byte[]> match)
    {
        if (ws is not { } socket)
            return false;
        lock (socket.Received)
        {
            if (from > socket.Received.Count)
                from = 0;
            while (from < socket.Received.Count)
            {
                if (match(socket.Received[from++]))
                    return true;
            }
            return false;
        }
    }

    static void CountSeconds()
    {
        if (Clock.RealNow - perSecT < 1)
            return;
        perSecT = Clock.RealNow;
        perSecIdx = (perSecIdx + 1) % perSec.Length;
        perSec[perSecIdx] = 0;
    }

    static void NoteReceived(byte[] message)
    {
        expectSince = -1;
        LastReceive = Clock.RealNow;
        SuspectDead = false;
        probed = false;
        recvCount++;
        lastPacketUtc = DateTime.UtcNow;
        perSec[perSecIdx]++;
        if (message.Length > 2)
            lastPacket = message;
    }
}
