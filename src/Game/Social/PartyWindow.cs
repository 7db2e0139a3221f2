namespace Orvane;

/// <summary>Who is in the party, and how they are.</summary>
sealed partial class PartyWindow() : GameWindow(new("party", 0.6f, 2));
