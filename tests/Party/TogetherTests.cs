/*
 * Plays against a server whose line is dropped on command, and checks that the party is restored
 * after the automatic reconnection while the duel has ended.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class TogetherTests
{
    [Fact]
    public void A_party_outlives_a_broken_line_and_a_duel_does_not()
    {
        using var game = RunningGame.InWorld();
        game.Expect("[NET]");
        // Without models she has no figure of her own.
        var iria = new SceneObject("Iria").Add<NetEntity>();
        (iria.ServerId, iria.DisplayName) = (0x4000, "Iria");
        Party.Invite(iria);
        game.Until(() => Party.Members.Count == 2);
        Duels.Challenge(iria);
        game.Until(() => Duels.InDuel);

        game.Do("server \"drop\"");
        // Both conditions must hold at once, so the duel is checked while the client is still
        // reconnecting.
        game.Until(() => AutoReconnect.Busy && Party.Members.Count == 0);
        Assert.False(Duels.InDuel);
        game.Until(() => Party.Members.Count == 2);
    }
}
