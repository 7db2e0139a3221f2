namespace Orvane.Practice;

/// <summary>Parties and friends.</summary>
partial class GameSession
{
    void InviteToParty(Character hero, byte[] message) { }
    void AnswerPartyInvitation(Character hero, byte[] message) { }
    void ListParty(Character hero, byte[] message) { }
    void LeaveParty(Character hero, byte[] message) { }
    void AskForFriend(Character hero, byte[] message) { }
    void AcceptFriend(Character hero, byte[] message) { }
}
