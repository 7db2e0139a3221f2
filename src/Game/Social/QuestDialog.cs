namespace Orvane;

/// <summary>The quest that an NPC offers.</summary>
sealed partial class QuestDialog() : FixedWindow("qdialog");
