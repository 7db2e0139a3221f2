namespace Orvane;

/// <summary>Chooses the level of an event that one enters.</summary>
sealed partial class EntryWindow() : FixedWindow("entry");
