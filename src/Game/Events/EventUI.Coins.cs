namespace Orvane;

partial class EventUI
{
    public static void OnLuckyCoin(ReadOnlySpan<byte> packet) { }
}
