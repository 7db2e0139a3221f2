namespace Orvane;

/// <summary>The VIP time that is left, and what it brings.</summary>
sealed partial class VipWindow() : GameWindow(new("vip", 0.5f, 1.6f, "vip.scale"));
