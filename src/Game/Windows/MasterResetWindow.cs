namespace Orvane;

/// <summary>The master reset.</summary>
sealed partial class MasterResetWindow() : GameWindow("mreset");
