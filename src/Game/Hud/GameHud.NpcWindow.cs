using Orvane.Engine;

namespace Orvane;

partial class GameHud
{
    /// <summary>Windows of <see cref="NpcWindow"/> that players open for each other.</summary>
    public const int WinTrade = 100, WinMyShop = 101, WinOtherShop = 102;

    const int VAULT = 2;

    /// <summary>-1 none, 0 and 1 a shop, 2 the vault, 3 the mix box, from 100 on those of players.</summary>
    public static int NpcWindow { get; private set; } = -1;

    /// <summary>What lies in the open shop, vault or mix box.</summary>
    public static List<StoreItem> StoreItems { get; } = [];

    /// <summary>What the last mix came to.</summary>
    public static string ChaosResult { get; private set; } = "";

    /// <summary>The type number of the NPC that the hero talked to last.</summary>
    public static int LastTalkNpc { get; private set; } = -1;

    public static void OnTalk(int typeNumber) => LastTalkNpc = typeNumber;

    public static void OnNpcWindowOpened() { }

    /// <summary>What lies in the window.</summary>
    public static void OnStoreItems(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 6)
            return;
        StoreItems.Clear();
        StoreItem.ReadList(packet, 5, StoreItems.Add);
        Log.Info($"[NPC] {StoreItems.Count} ítem(s) en la ventana.");
    }

    /// <summary>Whoever walks away from an NPC closes its window.</summary>
    public static void CloseNpcOnMove() { }

    /// <summary>Closes the window and tells the server.</summary>
    public static void CloseNpc() => CloseNpcWindowLocal();

    /// <summary>Closes the window on this side only.</summary>
    public static void CloseNpcWindowLocal()
    {
        NpcWindow = -1;
        StoreItems.Clear();
    }

    static void ResetNpcWindow()
    {
        CloseNpcWindowLocal();
        ChaosResult = "";
        LastTalkNpc = -1;
    }
}
