namespace Orvane.Practice;

/// <summary>
/// The second player of the practice world. It is a client like any other, only without a screen: it hears what the server
/// sends, and answers a moment later with the messages that a player's client would send.
/// </summary>
sealed partial class Companion : IClientEnd
{
    /// <summary>Nobody answers at once.</summary>
    const double THINKING_SECONDS = 0.8;

    const double BLOW_SECONDS = 1.5;

    readonly PracticeServer server;
    readonly Connection connection;
    readonly Queue<(double DueAt, byte[] Message)> heard = [];
    double strikesAt;

    internal Companion(PracticeServer server)
    {
        this.server = server;
        connection = new Connection(server, "/ws", this);
        Session.Play(Samples.Companion());
        KeepShop(true);
    }

    internal GameSession Session => (GameSession)connection.Session;

    Character Hero => Session.Hero!;

    /// <summary>The player whom commands mean: the one who came first.</summary>
    GameSession? Friend => server.Guests.FirstOrDefault(guest => guest.Hero is not null);

    void IClientEnd.Deliver(byte[] message) => heard.Enqueue((server.Now + THINKING_SECONDS, message));
    void IClientEnd.Close() { }
    void IClientEnd.Drop() { }

    internal void Advance()
    {
        while (heard.TryPeek(out var next) && next.DueAt <= server.Now)
            React(heard.Dequeue().Message);
        Duel();
        Hunt();
        Session.Advance();
    }

    void Say(params byte[] message) => connection.Receive(message);
}
