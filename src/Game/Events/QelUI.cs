using Orvane.Engine;

namespace Orvane;

/// <summary>
/// What the server offers beside the game itself: cash shop, VIP time and boss timers. Here are data, packets and requests;
/// their windows are classes of their own.
/// </summary>
static partial class QelUI
{
    static void Send(byte[] packet) => NetworkManager.Instance?.Send(packet);
}
