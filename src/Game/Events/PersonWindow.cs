namespace Orvane;

/// <summary>What an NPC offers beside goods: entries, exchanges, gateways.</summary>
sealed partial class PersonWindow() : FixedWindow("person");
