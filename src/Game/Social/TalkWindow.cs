namespace Orvane;

/// <summary>A conversation with an NPC that the server scripts.</summary>
sealed partial class TalkWindow() : FixedWindow("talk");
