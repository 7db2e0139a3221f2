using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>The hero in the world, connected to a server that only listens; the test says what it answers.</summary>
sealed class QuietServer : IDisposable
{
    /// <summary>The client asks for its statistics by itself, now and then.</summary>
    const string STATISTICS = "C104E80A";

    int heard;

    public QuietServer(bool extended = false)
    {
        Game = new("GameScene") { Server = static end => end.Accept() };
        Protocol.Force(extended);
        var network = new SceneObject("[Network]").Add<NetworkManager>();
        Assert.True(Game.Finish(network.Connect("ws://quiet")));
    }

    public RunningGame Game { get; }

    /// <summary>A packet of the server, in hexadecimal digits.</summary>
    public void Says(string packet) => PacketRouter.Route(PacketRouterTests.Hex(packet));

    /// <summary>What the client has sent since the last question.</summary>
    public string[] Heard()
    {
        byte[][] sent = Game.Sent;
        string[] messages = [.. sent.Skip(heard).Select(Convert.ToHexString).Where(message => message != STATISTICS)];
        heard = sent.Length;
        return messages;
    }

    /// <summary>Puts a plain item into the bag, as if the hero had bought it.</summary>
    public static StoreItem Give(int slot, int group, int number, int level = 0, int durability = 1)
    {
        var item = Item(slot, group, number, level, durability);
        Hero.PutItem(item);
        return item;
    }

    public static StoreItem Item(int slot, int group, int number, int level = 0, int durability = 1) => StoreItem.ReadClassic(
        [(byte)number, (byte)(level << 3), (byte)durability, (byte)(number >> 8 << 7), 0, (byte)(group << 4), 0, 255, 255, 255, 255, 255], 0, (byte)slot);

    public void Dispose() => Game.Dispose();
}
