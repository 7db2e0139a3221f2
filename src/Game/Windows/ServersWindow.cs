namespace Orvane;

/// <summary>Changes to another server without leaving the game.</summary>
sealed partial class ServersWindow() : GameWindow("servers");
