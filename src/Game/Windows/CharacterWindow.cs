namespace Orvane;

/// <summary>The character's sheet.</summary>
sealed partial class CharacterWindow() : GameWindow("char");
