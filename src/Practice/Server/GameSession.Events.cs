namespace Orvane.Practice;

/// <summary>Timed events: when they begin, and the way in.</summary>
partial class GameSession
{
    void EnterDevilSquare(Character hero, byte[] message) { }
    void TellEventTime(Character hero, byte[] message) { }
    void EnterBloodCastle(Character hero, byte[] message) { }
    void EnterChaosCastle(Character hero, byte[] message) { }
    void EnterFortress(Character hero, byte[] message) { }
    void TellGateway(Character hero, byte[] message) { }
    void EnterGateway(Character hero, byte[] message) { }
    void TellInvasions(Character hero, string text) { }
    void TellBosses(Character hero, string text) { }
}
