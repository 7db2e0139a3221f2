namespace Orvane;

/// <summary>Trade between two players.</summary>
static partial class TradeUI
{
    /// <summary>What the hero offers.</summary>
    public static Dictionary<int, StoreItem> Mine { get; } = [];

    /// <summary>The hero changed his offer: nobody's consent counts any longer.</summary>
    public static void OnMyChange(bool takesBack) { }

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
