namespace Orvane.Practice;

/// <summary>Guilds, their members and their vault.</summary>
partial class GameSession
{
    void AskToJoinGuild(Character hero, byte[] message) { }
    void AnswerGuildWish(Character hero, byte[] message) { }
    void ListGuild(Character hero, byte[] message) { }
    void LeaveGuild(Character hero, byte[] message) { }
    void AnswerGuildMaster(Character hero, byte[] message) { }
    void CreateGuild(Character hero, byte[] message) { }
    void CancelGuildCreation(Character hero, byte[] message) { }
    void TellGuild(Character hero, byte[] message) { }
    void AssignGuildRole(Character hero, byte[] message) { }
    void ListAlliance(Character hero, byte[] message) { }
    void ListGuildInformation(Character hero, string text) { }
    void OpenGuildVault(Character hero, string text) { }
}
