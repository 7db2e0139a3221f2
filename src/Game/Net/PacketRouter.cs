using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Brings every packet of the game server to whom it concerns. What belongs to the world waits until the world's scene is there.
/// </summary>
sealed partial class PacketRouter : Component
{
    const int MOST_WAITING = 2000;

    static readonly Queue<byte[]> pendingWorld = new();
    static bool replaying;

    public static PacketRouter? Instance { get => field.Alive() ? field : null; private set; }

    public static bool InGameScene => Scenes.ActiveName == "GameScene";

    /// <summary>Handles one whole packet. What it throws is for the caller, who guards each packet on its own.</summary>
    public static void Route(byte[] packet)
    {
        if (packet.Length < 3)
            return;
        int codeAt = IsLong(packet) ? 3 : 2;
        if (codeAt >= packet.Length)
            return;

        byte code = packet[codeAt];
        if (!replaying && rowsByCode[code] is [{ When: When.World }, ..] && !InGameScene)
        {
            if (pendingWorld.Count < MOST_WAITING)
                pendingWorld.Enqueue(packet);
            return;
        }
        Dispatch(packet, codeAt);
    }

    /// <summary>The same, with an error logged instead of thrown.</summary>
    public static void RouteGuarded(byte[] packet)
    {
        try
        {
            Route(packet);
        }
        catch (Exception error)
        {
            Log.Error($"[NET] Excepción procesando paquete {Summary(packet)}", error);
        }
    }

    /// <summary>Forgets what waits for the world's scene: another character will enter it.</summary>
    public static void DropPendingWorld() => pendingWorld.Clear();

    /// <summary>Code, sub-code and length, for the log.</summary>
    public static string Summary(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 3)
            return $"({packet.Length} B)";
        int codeAt = packet[0] is 0xC1 or 0xC3 ? 2 : 3;
        string code = codeAt < packet.Length ? $" {packet[codeAt]:X2}" : " ";
        string sub = codeAt + 1 < packet.Length ? $" {packet[codeAt + 1]:X2}" : "";
        return $"{packet[0]:X2}{code}{sub} ({packet.Length} B)";
    }

    /// <summary>An object id: 15 bits, high byte first.</summary>
    public static new ushort Id(ReadOnlySpan<byte> packet, int at) => (ushort)((packet[at] & 0x7F) << 8 | packet[at + 1]);

    public static void Reset()
    {
        pendingWorld.Clear();
        replaying = false;
        hitParts.Clear();
        petAttackLogs = 0;
    }

    protected override void OnCreate()
    {
        if (Instance is not null)
        {
            Owner.Destroy();
            return;
        }
        Instance = this;
        Owner.KeepAcrossScenes();
        Scenes.Loaded += OnSceneLoaded;
    }

    protected override void OnDestroy()
    {
        // A second one that had to go must not take the listener of the first along.
        if (Instance is null)
            Scenes.Loaded -= OnSceneLoaded;
    }

    static void OnSceneLoaded(string scene)
    {
        if (scene != "GameScene" || pendingWorld.Count == 0)
            return;
        Log.Info($"[NET] GameScene lista: procesando {pendingWorld.Count} paquete(s) del mundo en espera.");
        MapLoader.ResetForNewScene();

        replaying = true;
        while (pendingWorld.TryDequeue(out byte[]? packet))
            RouteGuarded(packet);
        replaying = false;
    }

    static bool IsLong(ReadOnlySpan<byte> packet) => packet[0] is 0xC2 or 0xC4;
}
