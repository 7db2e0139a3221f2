/*
 * Entry points for event entry whose bodies are empty: packets stay unread, and the open calls
 * show nothing.
 */
namespace Orvane;

partial class EventUI
{
    public static void OnEnterResult(ReadOnlySpan<byte> packet, string eventName, int resultAt) { }
    public static void OnDoppelgangerEnter(ReadOnlySpan<byte> packet) { }

    public static void UseGuardsmanArmor(int slot, int level) { }
    public static void OpenEnter(int window) { }
    public static void OpenDoppelganger(int minutes) { }
}
