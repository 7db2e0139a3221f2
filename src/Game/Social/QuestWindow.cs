namespace Orvane;

/// <summary>The quests of both quest systems.</summary>
sealed partial class QuestWindow() : GameWindow("quest");
