/*
 * Applies the server's trade packets to the state of Trade: the partner's items and zen, the
 * hero's accepted zen, the buttons and the end. Changes to the partner's offer go through
 * OnTheirChange, which withdraws the hero's consent and locks his button for 3 s.
 */
using Orvane.Engine;

namespace Orvane;

partial class Trade
{
    const double ANSWER_WITHIN = 5;

    public static void OnItemAdded(ReadOnlySpan<byte> packet)
    {
        // ItemLen may only look at the item once its least length is known to be there.
        if (packet.Length < 4 + StoreItem.LeastLength || packet.Length < 4 + ExtCodec.ItemLen(packet, 4))
            return;
        Theirs[packet[3]] = StoreItem.Read(packet, 4, packet[3]);
        OnTheirChange();
    }

    public static void OnItemRemoved(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 4)
            return;
        Theirs.Remove(packet[3]);
        OnTheirChange();
    }

    /// <summary>The server took the hero's zen, or did not. Each answer belongs to its own request.</summary>
    public static void OnMoneySet(ReadOnlySpan<byte> packet)
    {
        // Drops overdue requests but keeps the last. Of two that are 6 s and 1 s old, the answer
        // settles the second; a single one of 6 s is still settled.
        while (offeredMoney.TryPeek(out var old) && Clock.Game - old.Since > ANSWER_WITHIN && offeredMoney.Count > 1)
            offeredMoney.Dequeue();
        if (offeredMoney.TryDequeue(out var offered) && packet[3] == 1)
            MyZen = offered.Amount;
    }

    public static void OnMoneyUpdate(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 8)
            return;
        long now = packet.U32LE(4);
        // The same amount sent again must not cost the hero his consent.
        if (now != TheirZen)
            OnTheirChange();
        TheirZen = now;
    }

    public static void OnButton(ReadOnlySpan<byte> packet)
    {
        const int AGREES = 1, CHANGED = 2;
        if (packet.Length < 4)
            return;
        if (packet[3] == CHANGED)
        {
            // The server has released both buttons itself.
            (IAgree, TheyAgree, Changed) = (false, false, true);
            return;
        }
        TheyAgree = packet[3] == AGREES;
        // A fresh consent is for the present offer, so Agree works again.
        if (TheyAgree)
            TheirStale = false;
    }

    public static void OnFinished(ReadOnlySpan<byte> packet)
    {
        Status.Show((packet.Length >= 4 ? packet[3] : 0) switch
        {
            1 => "Comercio completado.",
            2 => "Comercio fallido: inventario lleno.",
            3 => "Comercio cancelado por tiempo.",
            4 => "Hay ítems que no se pueden comerciar.",
            _ => "Comercio cancelado.",
        });
        Forget();
        if (Dealings.NpcWindow == Dealings.WinTrade)
            Dealings.CloseNpcWindowLocal();
    }
}
