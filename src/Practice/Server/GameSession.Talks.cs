namespace Orvane.Practice;

/// <summary>People who have more to say than a merchant.</summary>
partial class GameSession
{
    /// <summary>What people say who have no window. False for all others.</summary>
    bool TalkOf(Character hero, int type) => false;

    void JoinGens(Character hero, byte[] message) { }
    void LeaveGens(Character hero, byte[] message) { }
    void ClaimGensReward(Character hero, byte[] message) { }
}
