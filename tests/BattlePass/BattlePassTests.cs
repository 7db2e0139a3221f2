/*
 * Checks the battle pass against packets written by hand: how long the client asks for it, how it
 * joins goals that come in several messages, and how a prize is claimed. The goals (E8 22) and the
 * hero's state (E8 20) arrive separately, and the pass is complete only when both are there.
 * Answers to a claim (E8 21) then change the prize's state or the note.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class BattlePassTests
{
    const string ASK_ALL = "C105E82001", ASK_STATE = "C104E820";

    [Fact]
    public void The_pass_is_asked_for_until_all_of_it_is_known()
    {
        using var server = new QuietServer();
        server.Game.Expect("[Pase]");
        var window = HudWindows.Now.BattlePass;
        window.IsOpen = true;
        server.Game.Seconds(0.1);
        Assert.True(server.Game.Shows("Consultando..."));
        server.Game.Seconds(3);
        // Without an answer the question is repeated once within these 3.1 seconds; after 4.6
        // seconds the window says that there is no pass.
        Assert.Equal([ASK_ALL, ASK_ALL], server.Heard());
        server.Game.Seconds(1.5);
        Assert.True(server.Game.Shows("El pase de batalla aún no está disponible en este servidor."));

        // Two goals in two messages; the second one is cut at first.
        server.Says($"C2 00 20 E8 22 02 01 01 {Goal(0, 0, 50)}");
        // The name claims five letters and only one follows, so this goal is not taken. The state
        // that comes next therefore cannot complete the pass.
        server.Says("C2 00 20 E8 22 02 00 01 01 01 C8 00 0E 0D 00 00 00 05 4A");
        server.Says("C2 00 17 E8 20 00 03 00 00 78 00 00 00 00 00 01 00 01 02 01 04 00 05");
        Assert.False(BattlePass.IsComplete);
        server.Says($"C2 00 20 E8 22 02 00 01 {Goal(1, 1, 200)}");
        server.Game.Seconds(0.1);
        Assert.True(BattlePass.IsComplete);
        // Kind 0 is a level and kind 1 a number of resets, hence "nivel 50" for the first goal and
        // "200 resets" for the second.
        Assert.Equal("Pase de este personaje · 2 metas · nivel 50 a 200 resets", BattlePass.Summary);
        foreach (string text in (string[])["Tu progreso: Nivel 120", "Cuenta VIP", "Joya", "Reclamar", "Hazte VIP", "Bloqueado", "—"])
            Assert.True(server.Game.Shows(text), text);

        server.Game.Seconds(3);
        server.Heard();
        // With the goals known only the state is asked for, and two calls in a row send one
        // question.
        BattlePass.Ask();
        BattlePass.Ask();
        Assert.Equal([ASK_STATE], server.Heard());
    }

    [Fact]
    public void A_prize_is_claimed_once()
    {
        using var server = new QuietServer();
        server.Says($"C2 00 20 E8 22 01 00 01 {Goal(0, 0, 50)}");
        server.Says("C2 00 15 E8 20 01 02 00 00 78 00 00 00 00 00 01 00 01 01 01 00");
        server.Game.Seconds(0.1);
        server.Heard();
        server.Game.Click("Reclamar");
        // The second click comes before the server has answered and must not send a second claim.
        server.Game.Click("Reclamar");
        Assert.Equal(["C106E8210000"], server.Heard());

        // This answer lacks its last byte and is ignored, so the prize can still be claimed. The
        // next one is whole and counts.
        server.Says("C1 08 E8 21 00 00 00 02");
        Assert.Equal(PrizeState.Claimable, BattlePass.StateOf(0, isVip: false));
        server.Says("C1 09 E8 21 00 00 00 02 01");
        Assert.Equal((PrizeState.Claimed, "Premio entregado (no cupo en el inventario: quedó en el baúl)."), (BattlePass.StateOf(0, isVip: false), BattlePass.Note));
        server.Says("C1 09 E8 21 02 00 01 00 00");
        Assert.Equal((PrizeState.Locked, "Ya reclamaste ese premio."), (BattlePass.StateOf(0, isVip: true), Status.Last));
        // An unknown result, FF, for a goal that is not in the list still gives the general text
        // for a failure.
        server.Says("C1 09 E8 21 FF 09 00 02 00");
        Assert.Equal("No se pudo entregar el premio (no se cobró nada).", BattlePass.Note);

        // The next hero has a pass of his own.
        Stores.ForgetHero();
        Assert.False(BattlePass.IsComplete);
    }

    /// <summary>With a jewel for everybody, and nothing for VIP accounts.</summary>
    static string Goal(byte place, byte kind, byte value) => $"{place:X2} {kind:X2} {value:X2} 00 0E 0D 00 00 00 04 4A 6F 79 61 00 FF 00 00 00 00 00 00";
}
