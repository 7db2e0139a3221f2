namespace Orvane;

partial class RynHelper
{
    public static void OnConfig(ReadOnlySpan<byte> packet) { }
}
