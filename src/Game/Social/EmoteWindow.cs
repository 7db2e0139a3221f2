namespace Orvane;

/// <summary>Gestures.</summary>
sealed partial class EmoteWindow() : GameWindow("emote");
