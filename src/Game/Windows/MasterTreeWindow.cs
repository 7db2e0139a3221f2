namespace Orvane;

/// <summary>The tree of master skills.</summary>
sealed partial class MasterTreeWindow() : GameWindow(new("master", 0.6f, 1.4f));
