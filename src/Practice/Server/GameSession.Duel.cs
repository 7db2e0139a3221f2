/*
 * Runs a duel from challenge to end. ChallengeToDuel passes the invitation on, and AnswerDuel
 * links the two sessions and starts the first round. StrikeRival then takes health until one side
 * falls, scores the point and begins the next round, or ends the duel at WINS points. Both
 * sessions hold each other in rival and count their own wins, so changes to the link must be made
 * on both sides.
 */
namespace Orvane.Practice;

/// <summary>Duels between two players. Who falls stands up again, and the other one gets a point.</summary>
partial class GameSession
{
    const int STARTED = 0, DECLINED = 15, BUSY = 16;
    const int WINS = 5;

    /// <summary>Nobody can fight in a town, but this one has a ring for it.</summary>
    const int RING_MAP = 0, RING_X = 140, RING_Y = 128;

    /// <summary>
    /// Null means free to duel. It is set and cleared on both sessions together.
    /// </summary>
    GameSession? rival;
    int wins;

    void ChallengeToDuel(Character hero, byte[] message)
    {
        if (PlayerNear(hero, message.U16BE(4)) is not { rival: null } other || rival is not null)
            Send(DuelResult(BUSY, message.Text(6, 10)));
        else
            other.Send(Packet.Short(16, 0xAA, 0x02).Bytes16BE(4, id).Text(6, hero.Name, 10));
    }

    static Packet DuelResult(int result, string opponent) => Packet.Short(17, 0xAA, 0x01).Byte(4, result).Text(7, opponent, 10);

    void AnswerDuel(Character hero, byte[] message)
    {
        // Both sides are checked again here, since either may have moved away or begun another
        // duel after the challenge.
        if (PlayerNear(hero, message.U16BE(5)) is not { Hero: { } challenger, rival: null } other || rival is not null)
            return;
        if (message.U8(4) == 0)
        {
            other.Send(DuelResult(DECLINED, hero.Name));
            return;
        }
        (rival, other.rival) = (other, this);
        (wins, other.wins) = (0, 0);
        if (hero.Map == RING_MAP)
        {
            // The two stand four fields apart, at 138 and 142, on the same row.
            other.StandAt(RING_X - 2, RING_Y);
            StandAt(RING_X + 2, RING_Y);
        }
        other.Send(DuelResult(STARTED, hero.Name));
        Send(DuelResult(STARTED, challenger.Name));
        BeginRound();
    }

    void TellDuelists(Packet news)
    {
        Send(news);
        rival?.Send(news);
    }

    /// <summary>Scores and bars name both sides in one order, whoever struck.</summary>
    static (GameSession First, GameSession Second) InOrder(GameSession one, GameSession other) => one.id < other.id ? (one, other) : (other, one);

    /// <summary>
    /// Sends the score and restores both heroes, so each round starts afresh. It needs the link
    /// between the sessions and does nothing without it.
    /// </summary>
    void BeginRound()
    {
        if (rival is not { Hero: { } otherHero } other || Hero is not { } hero)
            return;
        var (first, second) = InOrder(this, other);
        TellDuelists(Packet.Short(10, 0xAA, 0x04).Bytes16BE(4, first.id).Bytes16BE(6, second.id).Byte(8, first.wins).Byte(9, second.wins));
        blows.Clear();
        other.blows.Clear();
        hero.Restore();
        otherHero.Restore();
        SendBars(hero);
        other.SendBars(otherHero);
        TellDuelists(Packet.Short(4, 0xAA, 0x0D));
    }

    /// <summary>A blow at the rival. Nobody else can be hit.</summary>
    void StrikeRival(Character hero, int damage)
    {
        if (rival is not { Hero: { } otherHero } other)
            return;
        // The one who is hit works out the softening, from the striker's level.
        damage = other.Softened(otherHero, damage, hero.Level);
        otherHero.Health = Math.Max(0, otherHero.Health - damage);
        other.restsAt = server.Now + REST_SECONDS;
        // The bar has 250 steps: 300 health of 1000 shows as 75. The duel's own bars below use
        // percent, so there it is 30.
        Tell(player => player.Hit(other.id, damage, 250 * otherHero.Health / otherHero.MostHealth), toSelf: true);
        other.SendBars(otherHero);
        var (first, second) = InOrder(this, other);
        var (one, two) = (first.Hero!, second.Hero!);
        TellDuelists(Packet.Short(12, 0xAA, 0x05).Bytes16BE(4, first.id).Bytes16BE(6, second.id)
            .Byte(8, 100 * one.Health / one.MostHealth).Byte(9, 100 * two.Health / two.MostHealth)
            .Byte(10, 100 * one.Shield / one.MostShield).Byte(11, 100 * two.Shield / two.MostShield));
        if (otherHero.Health > 0)
            return;
        // The order matters: the point must count before BeginRound sends the score, and EndDuel
        // must come last because it cuts the link that BeginRound needs. So the final score is
        // still shown and both heroes leave restored.
        wins++;
        BeginRound();
        if (wins >= WINS)
            EndDuel();
    }

    void EndDuel(Character hero, byte[] message) => EndDuel();

    void EndDuel()
    {
        if (rival is null)
            return;
        // The news goes out first, as TellDuelists reaches the other side through rival. For the
        // same reason the other's link is cleared before one's own.
        TellDuelists(Packet.Short(4, 0xAA, 0x03));
        rival.rival = null;
        rival = null;
    }

    internal GameSession? Rival => rival;

    /// <summary>Below 3 a hero, above a murderer.</summary>
    internal void ChangeState(int state)
    {
        if (Hero is not { } hero)
            return;
        hero.State = state;
        Tell(_ => Packet.Short(7, 0xF3, 0x08).Bytes16BE(4, id).Byte(6, state), toSelf: true);
    }
}
