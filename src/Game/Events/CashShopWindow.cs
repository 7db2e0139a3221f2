namespace Orvane;

/// <summary>The cash shop.</summary>
sealed partial class CashShopWindow() : GameWindow(new("igs", 0.55f, 1, "igs.scale"));
