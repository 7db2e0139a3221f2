/*
 * Keeps the attacks that were sent but not answered, the oldest first, and decides from them
 * whether another may go out. NoteSent adds one at the end; OnServerAck and OnTargetHit take one
 * out through Acknowledge. CanSendAttack drops what is too old, compares the rest with the limits
 * and starts or ends the pause. While pausedSince is 0 or more, CheckTargetProgress doesn't hold
 * the lost time against the target.
 */
using Orvane.Engine;

namespace Orvane;

// Every attack waits for the server's answer. When too many do, the next ones are held back, so that a slow server is not flooded.
partial class RynHelper
{
    /// <summary>
    /// In seconds. An unanswered attack at the head of the list holds back others from 2.5 s after
    /// it was sent until it is dropped after 8 s.
    /// </summary>
    const double LATE = 2.5, FORGOTTEN = 8;
    const int MOST_PENDING = 40;

    /// <summary>What the server acknowledged.</summary>
    public enum AckKind { Basic, Skill, Area }

    readonly record struct PendingAttack(AckKind Kind, ushort Target, double SentAt);

    static readonly List<PendingAttack> pending = new(MOST_PENDING + 1);
    static double answeredAt = LONG_AGO, pausedSince = -1;

    /// <summary>An attack was sent; a skill below 0 is the plain one.</summary>
    public static void NoteSent(int skill, ushort target)
    {
        if (!Running)
            return;
        pending.Add(new(skill < 0 ? AckKind.Basic : PacketBuilder.AreaSkills.Contains(skill) ? AckKind.Area : AckKind.Skill, target, Clock.Game));
        // The 41st entry pushes out the oldest, which is counted neither as acknowledged nor as
        // expired.
        if (pending.Count > MOST_PENDING)
            pending.RemoveAt(0);
        sent++;
    }

    public static void OnServerAck(AckKind kind, int target)
    {
        if (pending.Count == 0)
            return;
        // The first of the same kind is the fallback. For a skill the search goes on for one with
        // the same target; for the other kinds the first one is taken.
        int found = -1;
        for (int i = 0; i < pending.Count; i++)
        {
            if (pending[i].Kind != kind)
                continue;
            if (found < 0)
                found = i;
            if (kind != AckKind.Skill || pending[i].Target == target)
            {
                found = i;
                break;
            }
        }
        // A skill or area answer without a match of its kind still settles the oldest attack,
        // whatever that was. A basic one without a match is ignored.
        if (found >= 0 || kind != AckKind.Basic)
            Acknowledge(Math.Max(found, 0));
    }

    /// <summary>Somebody else lost so much life and shield, or died.</summary>
    public static void OnTargetHit(ushort id, int amount)
    {
        // A blow that took nothing is no progress against the target, yet below it still answers a
        // plain attack.
        if (amount > 0 && id == watched)
            lifeChangedAt = Clock.Game;
        for (int i = 0; i < pending.Count; i++)
        {
            if (pending[i].Kind != AckKind.Basic || pending[i].Target != id)
                continue;
            Acknowledge(i);
            return;
        }
    }

    /// <summary>Not too many attacks wait for the server's answer.</summary>
    public static bool CanSendAttack
    {
        get
        {
            if (!Running)
                return true;
            // Reading this property changes state: old entries go first, so that they don't count
            // towards the limit, and then a pause may begin or end.
            ForgetUnanswered();
            bool isFull = pending.Count >= PcAttackSpeed.HelperMaxPending || pending.Count > 0 && Clock.Game - pending[0].SentAt > LATE;
            if (isFull && pausedSince < 0)
                BeginPause();
            else if (!isFull && pausedSince >= 0)
                EndPause();
            return !isFull;
        }
    }

    static void Acknowledge(int index)
    {
        pending.RemoveAt(index);
        acknowledged++;
        answeredAt = Clock.Game;
    }

    static void ForgetUnanswered()
    {
        // The list is in the order of sending, so the search can stop at the first entry that is
        // young enough.
        while (pending.Count > 0 && Clock.Game - pending[0].SentAt > FORGOTTEN)
        {
            pending.RemoveAt(0);
            expired++;
        }
    }

    static void BeginPause()
    {
        pausedSince = Clock.Game;
        pauses++;
        LogRate("lag", 5, $"[Helper] pausa por atraso: {pending.Count} sin respuesta, el más viejo hace {Clock.Game - pending[0].SentAt:F1} s (última respuesta hace {Clock.Game - answeredAt:F1} s)");
    }

    static void EndPause()
    {
        double length = Clock.Game - pausedSince;
        pausedSeconds += length;
        pausedSince = -1;
        LogRate("lagok", 5, $"[Helper] servidor al día tras {length:F1} s de pausa");
    }

    static void ResetLag()
    {
        pending.Clear();
        // A pause that is cut off here is not added to pausedSeconds.
        pausedSince = -1;
        watched = NOBODY;
    }
}
