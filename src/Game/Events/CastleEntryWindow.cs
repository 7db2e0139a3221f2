namespace Orvane;

/// <summary>The entry to Chaos Castle.</summary>
sealed partial class CastleEntryWindow() : FixedWindow("castle");
