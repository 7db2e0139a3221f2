namespace Orvane;

/// <summary>The menu of the player that was touched.</summary>
sealed partial class PlayerMenu() : FixedWindow("pmenu");
