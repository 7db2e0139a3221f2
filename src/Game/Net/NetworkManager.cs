using System.Globalization;
using Orvane.Engine;

namespace Orvane;

/// <summary>The one connection to the servers: first to the list of them, then to the game.</summary>
sealed partial class NetworkManager : Component
{
    const double CONNECT_LIMIT = 8, PING_EVERY = 10, ARRIVALS_LIMIT = 0.004;

    string proxyHost = "";
    WebSocketClient? ws;
    TaskCompletionSource<bool>? connecting;
    double nextPing;
    readonly List<byte[]> drained = [];

    public static NetworkManager? Instance { get => field.Alive() ? field : null; private set; }

    /// <summary>What arrives is for the server list, not for the game.</summary>
    public bool ConnectServerMode { get; set; }

    /// <summary>Changes with each <see cref="Connect"/> and <see cref="Disconnect"/>: whoever still waits for an earlier socket has lost it to somebody else.</summary>
    public int SocketNumber { get; private set; }

    public bool IsConnected => ws is { IsOpen: true };

    public string ProxyHost => proxyHost;

    /// <summary>The world is up and the hero in it.</summary>
    public static bool InGame => GameStateManager.Instance?.State == GameState.InGame && PacketRouter.InGameScene;

    /// <summary>False when no connection came about within 8 s. Without an address it goes to the proxy.</summary>
    public async Task<bool> Connect(string? serverUri = null)
    {
        SocketNumber++;
        DropSocket();
        var socket = new WebSocketClient(serverUri ?? proxyHost);
        var result = new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
        ws = socket;
        connecting = result;
        socket.Opened += () =>
        {
            Log.Info("[NET] Connected");
            result.TrySetResult(true);
        };
        socket.Failed += text =>
        {
            Log.Error("[NET] Error: " + text);
            result.TrySetResult(false);
        };
        socket.Closed += code =>
        {
            result.TrySetResult(false);
            OnClosed(socket, code);
        };
        socket.Connect();

        if (!await Wait.For(result.Task, CONNECT_LIMIT) && ws == socket)
            DropSocket();
        return await result.Task;
    }

    /// <summary>Closes the socket, also one that is still connecting.</summary>
    public void Disconnect()
    {
        SuspectDead = false;
        expectSince = -1;
        SocketNumber++;
        DropSocket();
    }

    /// <summary>Without a connection the packet is dropped, with a word to the player.</summary>
    public Task Send(byte[] packet)
    {
        if (ws?.Send(packet) == true)
        {
            lastSendAt = Clock.RealNow;
            return Task.CompletedTask;
        }
        Log.Warning($"[NET] Envío descartado: no hay conexión (0x{(packet.Length > 2 ? packet[2] : 0):X2}).");
        if (InGame)
            Status.Show("Sin conexión con el servidor.");
        return Task.CompletedTask;
    }

    /// <summary>False when nothing can have left; then the player has been told why.</summary>
    public static bool TrySend(byte[] packet)
    {
        bool isConnected = Instance is { IsConnected: true };
        Instance?.Send(packet);
        return isConnected;
    }

    /// <summary>Keeps both, in memory only, for a reconnection.</summary>
    public Task SendLoginRequest(string account, string password)
    {
        AutoReconnect.Remember(account, password);
        return Send(PacketBuilder.Login(account, password));
    }

    public Task SendRequestCharacterList()
    {
        GameStateManager.AwaitCharacters();
        return Send(PacketBuilder.RequestCharacterList());
    }

    public Task SendSelectCharacter(string name)
    {
        // What an earlier session left waiting for the world must not appear in this one.
        if (GameStateManager.Instance?.State != GameState.InGame)
            PacketRouter.DropPendingWorld();
        return Send(PacketBuilder.SelectCharacter(name));
    }

    protected override void OnCreate()
    {
        if (Instance is not null)
        {
            Owner.Destroy();
            return;
        }
        Instance = this;
        GuiDepth = -50; // without a connection, no window matters
        Owner.KeepAcrossScenes();
        proxyHost = ClientConfig.ProxyUrl();
        Log.Info("[NET] proxy = " + proxyHost);
        Owner.GetOrAdd<RynBackground>();
        _ = ClientConfig.AssetsRoot;
    }

    protected override void OnUpdate()
    {
        CountSeconds();
        Drain();
        if (IsConnected && !ConnectServerMode && InGame && Clock.RealNow >= nextPing)
        {
            nextPing = Clock.RealNow + PING_EVERY;
            Send(PacketBuilder.Ping((uint)(long)(Clock.RealNow * 1000)));
        }
    }

    protected override void OnPause(bool paused)
    {
        if (!paused && InGame && !IsConnected && !ConnectServerMode && !AutoReconnect.Busy)
            AutoReconnect.Start();
    }

    protected override void OnQuit() => DropSocket();

    /// <summary>Hands over all that came since the last frame, in its order.</summary>
    void Drain()
    {
        if (ws is not { } socket)
            return;
        lock (socket.Received)
        {
            drained.AddRange(socket.Received);
            socket.Received.Clear();
        }
        if (drained.Count == 0)
            return;

        double start = Clock.RealNow;
        int handled = 0;
        while (handled < drained.Count && !MustWait(handled, start))
        {
            OnMessage(drained[handled++]);

            // What a replaced socket still brought belongs to nobody.
            if (ws != socket)
                handled = drained.Count;
        }
        if (handled < drained.Count)
        {
            drained.RemoveRange(0, handled);
            lock (socket.Received)
                socket.Received.InsertRange(0, drained);
        }
        drained.Clear();
        double milliseconds = (Clock.RealNow - start) * 1000;
        if (milliseconds > 8)
            RynHitch.Note("red", "paquetes en cola", milliseconds);
    }

    /// <summary>Those who come into view wait for their files, and for the next frame when this one has built enough.</summary>
    bool MustWait(int next, double start)
    {
        if (ConnectServerMode || !Arrivals.Is(drained[next]))
            return false;
        Arrivals.Split(drained, next);
        return Clock.RealNow - start > ARRIVALS_LIMIT || !Arrivals.IsReady(drained[next]);
    }

    void OnMessage(byte[] message)
    {
        NoteReceived(message);
        if (ConnectServerMode)
            ServerListClient.OnPacket(message);
        else
            PacketRouter.RouteGuarded(message);
    }

    void OnClosed(WebSocketClient socket, int code)
    {
        if (socket != ws)
        {
            Log.Info(string.Create(CultureInfo.InvariantCulture, $"[NET] socket anterior cerrado ({code})"));
            return;
        }
        Log.Warning(string.Create(CultureInfo.InvariantCulture,
            $"[NET] Closed: {code} (estado {GameStateManager.Instance?.State}, {(ConnectServerMode ? "ConnectServer" : "juego")})"));
        if (!ConnectServerMode && InGame && !AutoReconnect.Busy)
            AutoReconnect.Start();
    }

    /// <summary>Whoever waits for the old socket gets a "no" at once.</summary>
    void DropSocket()
    {
        var old = ws;
        ws = null;
        old?.Close();
        connecting?.TrySetResult(false);
        connecting = null;
    }
}
