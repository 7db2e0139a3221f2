namespace Orvane;

/// <summary>The buttons at the right edge that open windows.</summary>
sealed partial class ShortcutColumn() : FixedWindow("shortcuts");
