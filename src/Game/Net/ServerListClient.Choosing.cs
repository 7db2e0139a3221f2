/*
 * Leads the one shared socket first to the proxy's "/cs", for the list or a port, and then to the
 * game server behind that port. OnPacket completes listTcs and infoTcs, on which the requests here
 * wait. Since another caller may connect during a wait, SocketNumber is compared afterwards, and a
 * method that lost the socket gives up without reporting a failure. Choose records the server once
 * its port is known.
 */
using System.Globalization;
using Orvane.Engine;

namespace Orvane;

partial class ServerListClient
{
    const string NO_CONNECT_SERVER = "No se pudo hablar con el ConnectServer.", NO_ANSWER = "El ConnectServer no respondió.";


    /// <summary>
    /// Replaced means that the socket number changed while connecting; it is kept apart from Failed
    /// so that the loser does not overwrite the new owner's status.
    /// </summary>
    enum Opening { Opened, Failed, Replaced }

    /// <summary>False when no list came; the client is then connected to the proxy's own server, if that answers.</summary>
    public static async Task<bool> FetchAsync()
    {
        if (NetworkManager.Instance is not { } network || IsBusy)
            return false;

        Status = "Buscando servidores...";
        // Set before the first wait, so a second call meanwhile stops at IsBusy; the finally block
        // clears it on every way out.
        Fetching = true;
        try
        {
            var opening = await Open(network, ProxyBase + "/cs", connectServer: true);
            int socket = network.SocketNumber;
            if (opening == Opening.Opened && await AskForList(network, 5))
            {
                Status = CHOOSE;
                return true;
            }
            // Falling back is allowed only while the socket is still ours, otherwise it would take
            // the connection from its new owner.
            if (opening == Opening.Replaced || network.SocketNumber != socket)
                return false;

            Log.Warning("[Servers] ConnectServer no disponible: se conecta directo al servidor por defecto del proxy.");
            // With -1 GameUrl is null, so no earlier choice lingers, even if the direct connection
            // fails too.
            SelectedId = -1;
            SelectedName = DIRECT;
            opening = await Open(network, null, connectServer: false);
            if (opening != Opening.Replaced)
                Status = opening == Opening.Opened ? "Sin lista de servidores: conectado al servidor por defecto." : "No se pudo conectar con ningún servidor.";
            return false;
        }
        finally
        {
            Fetching = false;
        }
    }

    /// <summary>Asks for the list again, over the open connection where there is one.</summary>
    public static void Refresh()
    {
        if (IsBusy)
            return;
        // Nobody waits for the result: OnPacket fills Servers when the answer comes. Over an open
        // connection Fetching stays false, so this does not count as busy.
        if (NetworkManager.Instance is { ConnectServerMode: true, IsConnected: true } network)
            _ = AskForList(network, 5);
        else
            _ = FetchAsync();
    }

    /// <summary>True when the game connection to the server is open.</summary>
    public static async Task<bool> SelectAsync(Entry? server)
    {
        if (NetworkManager.Instance is not { } network || server is null || IsBusy)
            return false;
        // The load is the one in the given entry, as old as the list it came from.
        if (server.Load >= 100)
        {
            Status = server.Name + ": servidor lleno.";
            return false;
        }

        Connecting = true;
        Status = "Conectando a " + server.Name + "...";
        try
        {
            // A list connection that is still open is used again, which saves a reconnect after
            // FetchAsync.
            var opening = network is { ConnectServerMode: true, IsConnected: true } ? Opening.Opened : await Open(network, ProxyBase + "/cs", connectServer: true);
            if (opening != Opening.Opened)
                return Refuse(opening, NO_CONNECT_SERVER);
            int socket = network.SocketNumber;
            int? port = await AskForPort(network, server.Id);
            // This must come before the test for null: a lost socket can also end without a port,
            // and then NO_ANSWER would be the wrong message.
            if (network.SocketNumber != socket)
                return false;
            if (port is null)
                return Refuse(Opening.Failed, NO_ANSWER);

            opening = await Open(network, string.Create(CultureInfo.InvariantCulture, $"{ProxyBase}/ws?port={port}"), connectServer: false);
            if (opening != Opening.Opened)
                return Refuse(opening, $"No se pudo conectar a {server.Name} (puerto {port}).");

            // Only after the game connection stands, so a failed attempt leaves the former choice
            // and the saved preference as they were.
            Choose(server, port.Value);
            // The text has to begin with CONNECTED, because IsOldNews looks for that beginning.
            Status = CONNECTED + server.Name + (server.Vip ? " (VIP: +8 % Chaos Machine, +15 % EXP)" : "") + ". Ingresa tu cuenta.";
            Log.Info($"[Servers] Conectado a {server.Name} (id {server.Id}, puerto {port}, VIP {server.Vip}).");
            return true;
        }
        finally
        {
            Connecting = false;
        }
    }

    /// <summary>Makes another server the chosen one without connecting to it; true when its port is known.</summary>
    public static async Task<bool> ResolveAsync(Entry? server)
    {
        if (NetworkManager.Instance is not { } network || server is null)
            return false;

        var opening = await Open(network, ProxyBase + "/cs", connectServer: true);
        if (opening == Opening.Replaced)
            return false;
        if (opening == Opening.Failed)
        {
            // Leaves list mode after a failure; when replaced, the mode is left to the new owner.
            network.ConnectServerMode = false;
            return Refuse(opening, NO_CONNECT_SERVER);
        }

        int socket = network.SocketNumber;
        // The result is not needed: without an answer the load check below uses the entries
        // already in Servers, and a server missing there counts as not full.
        await AskForList(network, 4);
        if (network.SocketNumber != socket)
            return false;
        bool isFull = Servers.Find(entry => entry.Id == server.Id) is { Load: > 99 };
        int? port = isFull ? null : await AskForPort(network, server.Id);
        if (network.SocketNumber != socket)
            return false;
        // Only the port was wanted, so the list connection is closed; after Choose, GameUrl leads
        // to the new server.
        network.Disconnect();
        network.ConnectServerMode = false;
        if (port is null)
            return Refuse(Opening.Failed, isFull ? server.Name + ": servidor lleno." : NO_ANSWER);
        Choose(server, port.Value);
        return true;
    }

    /// <summary>Makes a server the one in use.</summary>
    public static void Choose(Entry server, int port)
    {
        // Id and port change together because GameUrl is built from both. Only the id is saved,
        // for LastServer; the port has to be asked for again.
        SelectedId = server.Id;
        SelectedName = server.Name;
        ConnectedPort = port;
        Preferences.Set(PREFERENCE, server.Id);
        Preferences.Save();
    }

    /// <summary>Somebody who took the socket away speaks for himself.</summary>
    static bool Refuse(Opening opening, string reason)
    {
        if (opening != Opening.Replaced)
            Status = reason;
        return false;
    }

    /// <summary>
    /// Connect is started first and awaited later, so that the number read in between is this
    /// attempt's own. Read after the wait, it could already be a successor's, and the replacement
    /// would go unnoticed. This relies on Connect changing SocketNumber before it first yields.
    /// </summary>
    static async Task<Opening> Open(NetworkManager network, string? url, bool connectServer)
    {
        network.ConnectServerMode = connectServer;
        var connecting = network.Connect(url);
        int mine = network.SocketNumber;
        bool opened = await connecting;
        return network.SocketNumber != mine ? Opening.Replaced : opened ? Opening.Opened : Opening.Failed;
    }

    static async Task<bool> AskForList(NetworkManager network, double seconds)
    {
        // Created before sending, so that even a quick answer finds it. A newer request replaces
        // the field, and the older wait then runs into its time limit.
        var answer = listTcs = new(TaskCreationOptions.RunContinuationsAsynchronously);
        await network.Send(Request.Of(0xF4, 0x06));
        return await Wait.For(answer.Task, seconds);
    }

    /// <summary>
    /// Null when no answer came within five seconds. For id 20 the bytes sent are C1 06 F4 03 14
    /// 00.
    /// </summary>
    static async Task<int?> AskForPort(NetworkManager network, int id)
    {
        var answer = infoTcs = new(TaskCreationOptions.RunContinuationsAsynchronously);
        await network.Send(Request.Of(0xF4, 0x03).Short(id));
        return await Wait.For(answer.Task, 5) ? await answer.Task : null;
    }
}
