using Orvane.Engine;

namespace Orvane;

/// <summary>A moment of the game's clock that the server gives in seconds from now, or does not know.</summary>
readonly record struct Due(bool IsKnown, double At)
{
    const uint UNKNOWN = uint.MaxValue;

    public static Due In(uint seconds) => seconds == UNKNOWN ? default : new(true, Clock.Unscaled + seconds);

    public bool IsOver => IsKnown && Clock.Unscaled >= At;

    /// <summary>Begun seconds count as whole ones.</summary>
    public int SecondsLeft => (int)Math.Clamp(Math.Ceiling(At - Clock.Unscaled), 0, int.MaxValue);
}
