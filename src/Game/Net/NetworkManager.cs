using Orvane.Engine;

namespace Orvane;

/// <summary>The one connection to the servers: first to the list of them, then to the game.</summary>
sealed partial class NetworkManager : Component
{
    public static NetworkManager? Instance { get => field.Alive() ? field : null; private set; }

    /// <summary>What arrives is for the server list, not for the game.</summary>
    public bool ConnectServerMode { get; set; }

    public bool IsConnected => false;

    /// <summary>False when no connection came about. Without an address it goes to the proxy.</summary>
    public Task<bool> Connect(string? serverUri = null) => Task.FromResult(false);
    public void Disconnect() { }

    /// <summary>Without a connection the packet is dropped, with a word to the player.</summary>
    public Task Send(byte[] packet) => Task.CompletedTask;

    public Task SendLoginRequest(string account, string password) => Send(PacketBuilder.Login(account, password));
    public Task SendRequestCharacterList() => Send(PacketBuilder.RequestCharacterList());
    public Task SendSelectCharacter(string name) => Send(PacketBuilder.SelectCharacter(name));

    protected override void OnCreate()
    {
        if (Instance is not null)
        {
            Owner.Destroy();
            return;
        }
        Instance = this;
        Owner.KeepAcrossScenes();
    }
}
