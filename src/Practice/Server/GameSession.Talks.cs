namespace Orvane.Practice;

/// <summary>People who have more to say than a merchant.</summary>
partial class GameSession
{
    void JoinGens(Character hero, byte[] message) { }
    void LeaveGens(Character hero, byte[] message) { }
    void ClaimGensReward(Character hero, byte[] message) { }
}
