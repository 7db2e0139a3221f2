namespace Orvane.Practice;

/// <summary>A connection to the game: login, characters, and then the world with one of them.</summary>
sealed partial class GameSession(PracticeServer server, Connection connection) : Session
{
    readonly Connection connection = connection;
    internal int Id => id;
    readonly int id = server.World.NextPlayerId();

    /// <summary>The protocol that this client speaks. It shows in its login.</summary>
    bool extended;
    Account? account;

    /// <summary>What stands open for the hero here, in a few words; empty when nothing does.</summary>
    internal string Deal => trade is not null ? $"a trade with {trade.Hero?.Name}" : visited is not null ? $"the shop of {visited.Hero?.Name}" : window != NONE ? $"window {window} of {talkingTo}" : "";

    internal override void Opened() => Send(Packet.Short(7, 0xF1, 0x00).Byte(4, 1).Bytes16BE(5, id));

    internal override void Handle(byte[] message)
    {
        int code = message.Code(), sub = message.U8(3);
        switch (code)
        {
            case 0xF1 when sub == 0x01:
                LogIn(message);
                break;
            case 0xF1 when sub == 0x02:
                LogOut(message.U8(4));
                break;
            case 0xF3 when account is not null:
                HandleCharacters(account, sub, message);
                break;
            case 0xEE:
                TellVip();
                break;
            default:
                if (Hero is { } hero)
                    HandleWorld(hero, message);
                break;
        }
    }

    internal override void Advance()
    {
        if (Hero is not { } hero)
            return;
        if (wakesAt <= server.Now)
            Wake(hero);
        LandBlows();
        EndEffects();
        LetRavenAct(hero);
        PayHelper(hero);
        if (restsAt <= server.Now)
            Rest(hero);
    }

    internal override void Closed() => LeaveWorld();

    internal void Send(Packet packet) => Send(packet.Bytes);

    internal void Send(byte[] message) => connection.Send(message);

    /// <summary>Enters without a login.</summary>
    internal void Play(Account ownAccount)
    {
        account = ownAccount;
        EnterWorld(ownAccount.Characters[0]);
    }

    void LogIn(byte[] message)
    {
        // The classic login ends in zeros; the extended one carries the client's version there.
        extended = message.U8(38) != 0;
        string name = message.ScrambledText(4, 10), password = message.ScrambledText(14, 20);
        var entered = name.Length > 0 ? server.Accounts.Enter(name, password) : null;
        int answer = server.Troubles.LoginAnswers.TryDequeue(out int ordered) ? ordered : entered is null ? 0 : 1;
        if (answer == 1 && entered is not null)
        {
            // Who comes back after a broken line finds the old session still there.
            foreach (var other in server.Players.Where(other => other != this && other.account == entered).ToArray())
                other.connection.Close();
            account = entered;
        }
        Send(Packet.Short(5, 0xF1, 0x01).Byte(4, answer));
    }

    /// <summary>1 leads back to the characters, everything else out of the game.</summary>
    void LogOut(int kind)
    {
        QuitParty();
        LeaveWorld();
        Send(Packet.Short(5, 0xF1, 0x02).Byte(4, kind));
        if (kind != 1)
            connection.Close();
    }
}
