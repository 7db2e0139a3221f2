namespace Orvane;

/// <summary>Packs jewels together and apart.</summary>
sealed partial class JewelPackWindow() : GameWindow("lahap");
