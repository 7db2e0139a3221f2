namespace Orvane.Practice;

/// <summary>The battle pass and its prizes.</summary>
partial class GameSession
{
    void TellBattlePass(Character hero, byte[] message) { }
    void ClaimPassPrize(Character hero, byte[] message) { }
}
