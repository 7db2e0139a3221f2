namespace Orvane.Practice;

/// <summary>Duels between two players.</summary>
partial class GameSession
{
    void ChallengeToDuel(Character hero, byte[] message) { }
    void AnswerDuel(Character hero, byte[] message) { }
    void EndDuel(Character hero, byte[] message) { }
}
