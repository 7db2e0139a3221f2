namespace Orvane;

/// <summary>The archer who collects what invasions leave behind.</summary>
sealed partial class ArcherWindow() : GameWindow("garcher");
