/*
 * Follows a party and a duel through a dropped connection and the reconnection after it.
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
        SocialUI.Invite(iria);
        game.Until(() => SocialUI.Party.Count == 2);
        PvpUI.RequestDuel(iria);
        game.Until(() => PvpUI.InDuel);

        game.Do("server \"drop\"");
        // The empty party must be seen first, or the last wait would be content with the two from
        // before the break.
        game.Until(() => AutoReconnect.Busy && SocialUI.Party.Count == 0);
        Assert.False(PvpUI.InDuel);
        game.Until(() => SocialUI.Party.Count == 2);
    }
}
