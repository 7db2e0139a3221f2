/*
 * Handles the server's packets about master resets and sends the hero's requests. OnPacket picks a
 * reader by length form and subcode: an offer is stored in LastOffer and shown in the window, and
 * a tree price becomes a question whose confirmation sends the actual reset. Paid requests go
 * through Payment together with the reply they wait for. ForgetHero drops the offer and the open
 * question.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Masters may begin anew for lasting rewards: the server's offer, and its question before the skill tree is emptied. Its packets share a
/// code with other features, which are led on from here.
/// </summary>
static partial class MasterResets
{
    /// <summary>What the server offers, and what is still missing for it.</summary>
    public readonly record struct Offer(
        bool CanAccept, int Reason, int Resets, int MasterResets, int NeededResets, int NeededLevel, int Level, int PointsPerReset, int FirstResetPoints,
        int MaxMasterLevel, uint Zen, int PointsIncrement);

    static Question? treeQuestion;

    /// <summary>The last one.</summary>
    public static Offer LastOffer { get; private set; }

    /// <summary>The window stays open until the result is there.</summary>
    public static void Accept()
    {
        if (Payment.Send(Request.Of(0xE8, 0x01), new Reply(0xE8, 0x02)))
            Log.Info("[MR] Aceptar (E8 01)");
    }

    /// <summary>The server answers with the price, which the player is then asked about.</summary>
    public static void RequestTreeReset()
    {
        Send(Request.Of(0xE8, 0x07));
        Log.Info("[MR] árbol: pido datos de reinicio (E8 07)");
    }

    public static void OnPacket(ReadOnlySpan<byte> packet, bool isLong)
    {
        // These lengths cover the subcode and the byte after it, which OnResult, ReadAuras and
        // ReadStats read without a check of their own. Readers that need more test for it
        // themselves.
        if (packet.Length < (isLong ? 6 : 5))
            return;
        switch (isLong, packet[isLong ? 4 : 3])
        {
            case (true, 0x03): ReadAuras(packet); break;
            case (true, 0x09): ReadStats(packet); break;
            case (false, 0x01): ReadOffer(packet); break;
            case (false, 0x02): OnResult(packet[4]); break;
            case (false, 0x04): OnCelebration(packet); break;
            case (false, 0x06): OnTreeReset(packet); break;
            case (false, 0x08): AskTreeReset(packet); break;
            case (false, 0x30 or 0x32): EventPeople.OnZenDonation(packet); break;
            case (false, 0x33): EventPeople.OnZenWinners(packet); break;
            case (false, 0x40): GoldenArcher.OnWinners(packet); break;
        }
    }

    static void ReadOffer(ReadOnlySpan<byte> packet)
    {
        const int USUAL_INCREMENT = 50;
        var window = HudWindows.Now.MasterReset;
        // A window already open takes the new offer directly. Otherwise Dealings must accept the
        // answer first, or the packet is dropped.
        if (packet.Length < 26 || !window.IsOpen && !Dealings.Answer(null))
            return;
        // Stored before the window is shown, because the window takes its text and size from
        // LastOffer. The increment is an optional tail: packets under 28 bytes get 50.
        var offer = LastOffer = new(
            packet[4] != 0, packet[5], packet.U16LE(6), packet.U16LE(8), packet.U16LE(10), packet.U16LE(12), packet.U16LE(14), packet.U16LE(16), packet.U16LE(18),
            packet.U16LE(20), packet.U32LE(22), packet.Length >= 28 ? packet.U16LE(26) : USUAL_INCREMENT);
        Dealings.ShowIn(window);
        Log.Info($"[MR] ventana: puede {offer.CanAccept} motivo {offer.Reason} resets {offer.Resets}/{offer.NeededResets} MR {offer.MasterResets} nivel {offer.Level}/{offer.NeededLevel}");
    }

    static void OnResult(int result)
    {
        Log.Info($"[MR] resultado {result}");
        // After a failure the window stays and E8 00 is sent. After success it is closed only if
        // it is still open, so that no other dealing is ended instead.
        if (result != 0)
            Send(Request.Of(0xE8, 0x00));
        else if (HudWindows.Now.MasterReset.IsOpen)
            Dealings.CloseNpc();
    }

    static void OnCelebration(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 16)
            return;
        string name = packet.CString(4, 10);
        int count = packet.U16LE(14);
        Celebrate(name, count);
        Log.Info($"[MR] celebración {name} MR {count}");
    }

    static void ReadAuras(ReadOnlySpan<byte> packet)
    {
        const int RECORD = 15;
        int named = 0;
        // Both the announced count and the real length limit the loop: 36 bytes hold two records,
        // even if the count says 3. An empty name is neither stored nor counted.
        for (int i = 0, at = 6; i < packet[5] && at + RECORD <= packet.Length; i++, at += RECORD)
        {
            string name = packet.CString(at, 10);
            Know(name, packet.U16LE(at + 10));
            named += name.Length > 0 ? 1 : 0;
        }
        Log.Info($"[MR] auras: {named} jugador(es)");
    }

    static void AskTreeReset(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 11)
            return;
        string cost = packet.U32LE(5).ToString("N0", Cultures.Player);
        string price = packet[4] > 0
            ? "Este reinicio es GRATIS (1 vez por personaje).\nReset your master tree? This one is FREE."
            : $"Costo: {cost} zen\nReset your master tree? Cost: {cost} zen.";
        // A second answer replaces the question, so no old price stays open to be confirmed.
        treeQuestion?.Close();
        treeQuestion = Question.Ask(
            $"¿Reiniciar tu árbol master?\nRecuperas todos los puntos.\nPuntos gastados en el árbol: {packet.U16LE(9)}\n{price}",
            static () =>
            {
                // Nothing is emptied here; the outcome comes with E8 06 and is told by
                // OnTreeReset.
                if (!Payment.MustWait() && Payment.Send(Request.Of(0xE8, 0x05), new Reply(0xE8, 0x06)))
                    Log.Info("[MR] árbol: reinicio confirmado (E8 05)");
            },
            top: 0.22f);
    }

    static void OnTreeReset(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 13)
            return;
        Log.Info($"[MR] árbol reiniciado: resultado {packet[4]} gratis {packet[5]} costo {packet.U32LE(6)} puntos {packet.U16LE(10)} restantes {packet[12]}");
        // Only result 0 closes the tree window; after a refusal it stays as it was.
        if (packet[4] == 0)
            HudWindows.Now.MasterTree.IsOpen = false;
        Status.Show(packet[4] switch
        {
            0 => "Árbol master reiniciado: recuperaste tus puntos.",
            1 => "No tienes puntos gastados en el árbol.",
            2 => "No tienes zen suficiente.",
            3 => "Cierra otras ventanas / no estés en evento.",
            _ => "Reinicio del árbol desactivado.",
        });
    }

    /// <summary>
    /// Without a network manager the packet is silently dropped.
    /// </summary>
    static void Send(byte[] packet) => NetworkManager.Instance?.Send(packet);

    static void ForgetHero()
    {
        LastOffer = default;
        // An open question belongs to the hero who asked, so it must not outlast him and be
        // confirmed for another.
        treeQuestion?.Close();
        treeQuestion = null;
    }

    public static void Reset() => ForgetHero();
}
