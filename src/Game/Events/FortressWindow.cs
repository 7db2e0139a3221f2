namespace Orvane;

/// <summary>The fortress event: its entry, its days and its result.</summary>
sealed partial class FortressWindow() : FixedWindow("fortress");
