namespace Orvane;

/// <summary>How an event ended for each player.</summary>
sealed partial class ScoreWindow() : FixedWindow("scores");
