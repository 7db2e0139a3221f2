namespace Orvane;

/// <summary>Trade between two players.</summary>
static partial class TradeUI
{
    public static void OnRequest(ReadOnlySpan<byte> packet) { }
    public static void OnAnswer(ReadOnlySpan<byte> packet) { }
    public static void OnItemRemoved(ReadOnlySpan<byte> packet) { }
    public static void OnItemAdded(ReadOnlySpan<byte> packet) { }
    public static void OnMoneySet() { }
    public static void OnMoneyUpdate(ReadOnlySpan<byte> packet) { }
    public static void OnButton(ReadOnlySpan<byte> packet) { }
    public static void OnFinished(ReadOnlySpan<byte> packet) { }

    public static void Reset() { }
}
