/*
 * Carries the request for a trade and its answer in both directions. Ask sends the hero's request,
 * while OnRequest turns somebody else's into a question whose buttons call Answer. OnAnswer
 * reports a refusal, or opens the window and clears what an earlier trade left. Step has to be
 * called again and again, as it alone ends a question after its time.
 */
using System.Text;
using Orvane.Engine;

namespace Orvane;

// How a trade begins: one player asks, the other answers.
partial class Trade
{
    const double ASKED_FOR = 20;

    static Question? question;
    static double askedUntil;

    public static void Ask(GameEntity? target)
    {
        if (!target.Alive() || !Dealings.LeaveToTrade())
            return;
        NetworkManager.Instance?.Send(Request.Marked(0x36).Id(target.ServerId));
        Status.Show($"Pediste comerciar con {target.DisplayName}.");
    }

    /// <summary>Somebody wants to trade: the player has 20 s to answer. Who asks last counts.</summary>
    public static void OnRequest(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 4)
            return;
        // The name takes up to ten bytes from index 3, fewer in a shorter packet, and is padded
        // with zeros.
        string name = Encoding.ASCII.GetString(packet[3..Math.Min(13, packet.Length)]).TrimEnd('\0');
        question?.Close();
        question = Question.Ask(name + " quiere comerciar contigo", static () => Answer(true), static () => Answer(false), 0.22f);
        askedUntil = Clock.Game + ASKED_FOR;
    }

    /// <summary>The trade begins, or the other player refuses.</summary>
    public static void OnAnswer(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 14)
            return;
        string name = packet.PlayerName(4);
        if (packet[3] == 0)
        {
            Status.Show(name + " rechazó el comercio.");
            return;
        }
        if (!Dealings.OpenPlayerWindow(Dealings.WinTrade, Cancel))
        {
            // Without a window the player couldn't see the trade, so the server is asked to end
            // it.
            Cancel();
            return;
        }
        Forget();
        (PartnerName, PartnerLevel) = (name, packet.Length >= 16 ? packet.U16BE(14) : 0);
        Log.Info($"[Trade] abierto con {PartnerName} (nivel {PartnerLevel})");
    }

    /// <summary>An unanswered question goes by itself.</summary>
    public static void Step()
    {
        if (question is not null && Clock.Game >= askedUntil)
            ForgetRequest();
    }

    static void Answer(bool agrees)
    {
        question = null;
        // LeaveToTrade is only tried after a yes; if it fails, the server gets a no.
        NetworkManager.Instance?.Send(Request.Of(0x37).Flag(agrees && Dealings.LeaveToTrade()));
    }

    static void ForgetRequest()
    {
        question?.Close();
        question = null;
    }
}
