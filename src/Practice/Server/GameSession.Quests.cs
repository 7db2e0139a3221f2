namespace Orvane.Practice;

/// <summary>Quests, from the offer to the reward.</summary>
partial class GameSession
{
    void ListClassQuests(Character hero, byte[] message) { }
    void AdvanceClassQuest(Character hero, byte[] message) { }
    void ListOfferedQuests(Character hero, byte[] message) { }
    void AnswerQuest(Character hero, byte[] message) { }
    void FinishQuest(Character hero, byte[] message) { }
    void AbandonQuest(Character hero, byte[] message) { }
    void ListRunningQuests(Character hero, byte[] message) { }
    void TellQuestProgress(Character hero, byte[] message) { }
    void ListTalkQuests(Character hero, byte[] message) { }
}
