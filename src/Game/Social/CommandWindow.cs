namespace Orvane;

/// <summary>What one can do with another player.</summary>
sealed partial class CommandWindow() : GameWindow("cmd");
