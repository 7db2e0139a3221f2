namespace Orvane;

/// <summary>When the next events begin.</summary>
sealed partial class CountdownWindow() : FixedWindow("countdown");
