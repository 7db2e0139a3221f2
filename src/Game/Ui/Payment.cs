using Orvane.Engine;

namespace Orvane;

/// <summary>How the server answers a payment, by code and sub-code.</summary>
readonly record struct Reply(int Code, int Sub = Reply.ANY)
{
    const int ANY = -1;

    /// <summary>The hero is taken somewhere else.</summary>
    public static readonly Reply Journey = new(0x1C);

    public bool Is(int code, int sub) => code == Code && (Sub == ANY || sub == Sub);
}

/// <summary>
/// What pays, gives or takes a ticket happens once for each press: until the server has answered, at most some seconds, nothing else of
/// the kind is sent.
/// </summary>
static class Payment
{
    /// <summary>After the answer another thing may lie under the pointer than the one that was pressed.</summary>
    const double PATIENCE = 4, MOMENT = 0.5;

    static double sentAt, restsUntil;
    static bool isAwaited, isForMore;
    static Reply[] replies = [];
    static int inventoryBefore;

    /// <summary>Buttons that pay rest now.</summary>
    public static bool IsUnderWay
    {
        get
        {
            if (isAwaited && replies.Length == 0 && Hero.InventoryChanges != inventoryBefore)
                End();
            return Clock.Unscaled < restsUntil;
        }
    }

    /// <summary>
    /// False when another payment is under way, or without a connection. Any of the replies ends the pause; a change of the bag does only
    /// where the server says nothing else.
    /// </summary>
    public static bool Send(byte[] message, params ReadOnlySpan<Reply> answeredBy)
    {
        if (IsUnderWay || !NetworkManager.TrySend(message))
            return false;
        (isAwaited, isForMore, replies, inventoryBefore) = (true, false, answeredBy.ToArray(), Hero.InventoryChanges);
        sentAt = Clock.Unscaled;
        restsUntil = sentAt + PATIENCE;
        return true;
    }

    /// <summary>
    /// For what one takes many of, and which still lies under the pointer afterwards: the next press means one more. Only after a slow
    /// answer it may be one of impatience.
    /// </summary>
    public static bool SendForMore(byte[] message, Reply answeredBy)
    {
        if (!Send(message, answeredBy))
            return false;
        isForMore = true;
        return true;
    }

    /// <summary>Tells the player to be patient while a payment is under way, and false when none is.</summary>
    public static bool MustWait()
    {
        if (IsUnderWay)
            Status.Show("Espera un momento...");
        return IsUnderWay;
    }

    /// <summary>Every message of the server passes here.</summary>
    public static void OnMessage(int code, int sub)
    {
        if (isAwaited && Array.Exists(replies, reply => reply.Is(code, sub)))
            End();
    }

    static void End()
    {
        isAwaited = false;
        restsUntil = isForMore && Clock.Unscaled - sentAt < MOMENT ? 0 : Clock.Unscaled + MOMENT;
    }

    static void ForgetHero() => Reset();

    public static void Reset() => (restsUntil, isAwaited) = (0, false);
}
