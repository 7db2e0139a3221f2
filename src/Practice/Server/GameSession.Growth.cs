namespace Orvane.Practice;

/// <summary>What a hero grows by beyond its levels.</summary>
partial class GameSession
{
    void LearnMasterSkill(Character hero, byte[] message) { }
    void TellMasterReset(Character hero, byte[] message) { }
    void AcceptMasterReset(Character hero, byte[] message) { }
    void ConfirmTreeReset(Character hero, byte[] message) { }
    void AskForTreeReset(Character hero, byte[] message) { }
    void TellStatBonuses(Character hero, byte[] message) { }
}
