/*
 * Keeps the mode and target that the client orders for the raven, and lets the raven pick prey
 * near the hero, show its attack to the players and strike a moment later.
 */
namespace Orvane.Practice;

/// <summary>The raven that fights for some heroes.</summary>
partial class GameSession
{
    const int RESTS = 0, HUNTS = 1, HELPS = 2, ATTACKS = 3;
    const int RAVEN_PLACE = 1, RAVEN_REACH = 7;
    const double RAVEN_SECONDS = 2;

    int ravenMode = RESTS, ravenTarget, lastStruck;
    double ravenActsAt;

    void CommandRaven(Character hero, byte[] message)
    {
        ravenMode = message.U8(4);
        ravenTarget = message.U16BE(5);
        Send(Packet.Short(7, 0xA7).Byte(4, ravenMode).Bytes16BE(5, ravenTarget));
    }

    void LetRavenAct(Character hero)
    {
        if (ravenMode == RESTS || server.Now < ravenActsAt || hero.Wears(RAVEN_PLACE) is not { Group: 13, Number: 5 })
            return;
        // Only ATTACKS uses the commanded target. HELPS goes for lastStruck, and HUNTS takes the
        // first monster in reach whatever its id.
        int wanted = ravenMode == ATTACKS ? ravenTarget : lastStruck;
        var prey = server.World.Creatures.Find(one => one is { IsMonster: true, IsThere: true } && one.Map == hero.Map
            && Math.Max(Math.Abs(one.X - hero.X), Math.Abs(one.Y - hero.Y)) <= RAVEN_REACH && (ravenMode == HUNTS || one.Id == wanted));
        if (prey is null)
            return;
        // Set only once prey is found, so a search that finds nothing costs no wait.
        ravenActsAt = server.Now + RAVEN_SECONDS;
        Tell(_ => Packet.Short(9, 0xA8).Bytes16BE(5, id).Bytes16BE(7, prey.Id), toSelf: true);
        Later(DIVE, () => Strike(hero, prey.Id, hero.Stats.Command / 4 + 10));
    }
}
