namespace Orvane;

/// <summary>Messages that the player has to confirm, one after the other.</summary>
sealed partial class MessageBox() : FixedWindow("message");
