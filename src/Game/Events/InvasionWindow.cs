namespace Orvane;

/// <summary>An invasion, and where it still goes on.</summary>
sealed partial class InvasionWindow() : FixedWindow("invasion");
