namespace Orvane;

/// <summary>When each boss comes back, as a list and as a sheet for each.</summary>
sealed partial class BossWindow() : GameWindow(new("bosses", 0.6f, 1.8f));
