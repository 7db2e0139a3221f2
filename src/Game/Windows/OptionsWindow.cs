namespace Orvane;

/// <summary>The options.</summary>
sealed partial class OptionsWindow() : GameWindow(new("options", 0.6f, 1));
