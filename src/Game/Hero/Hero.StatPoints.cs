namespace Orvane;

partial class Hero
{
    /// <summary>A point was spent, or refused.</summary>
    public static void OnStatIncrease(ReadOnlySpan<byte> packet) { }
}
