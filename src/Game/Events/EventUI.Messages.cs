namespace Orvane;

partial class EventUI
{
    public static void OnServerMessage(byte type, string text) { }
}
