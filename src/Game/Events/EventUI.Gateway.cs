/*
 * Accepts the gateway packet and returns without reading it.
 */
namespace Orvane;

partial class EventUI
{
    public static void OnZeruvuzGateway(ReadOnlySpan<byte> packet) { }
}
