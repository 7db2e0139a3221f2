using Orvane.Engine;

namespace Orvane;

/// <summary>
/// What pays, gives or takes a ticket happens once for each press: until the server has answered, at most some seconds, nothing else of
/// the kind is sent.
/// </summary>
static class Payment
{
    /// <summary>After the answer another thing may lie under the pointer than the one that was pressed.</summary>
    const double PATIENCE = 4, MOMENT = 0.5;

    static double restsUntil;
    static int awaitedCode = -1, inventoryBefore;

    /// <summary>Buttons that pay rest now.</summary>
    public static bool IsUnderWay
    {
        get
        {
            if (awaitedCode >= 0 && Hero.InventoryChanges != inventoryBefore)
                OnAnswer(awaitedCode);
            return Clock.Unscaled < restsUntil;
        }
    }

    /// <summary>False when another payment is under way, or without a connection.</summary>
    public static bool Send(byte[] message)
    {
        if (IsUnderWay || !NetworkManager.TrySend(message))
            return false;
        (awaitedCode, inventoryBefore) = (message[2], Hero.InventoryChanges);
        restsUntil = Clock.Unscaled + PATIENCE;
        return true;
    }

    /// <summary>The server answers with the code of the request, or only changes the inventory.</summary>
    public static void OnAnswer(int code)
    {
        if (code != awaitedCode)
            return;
        awaitedCode = -1;
        restsUntil = Clock.Unscaled + MOMENT;
    }

    static void ForgetHero() => Reset();

    public static void Reset() => (restsUntil, awaitedCode) = (0, -1);
}
