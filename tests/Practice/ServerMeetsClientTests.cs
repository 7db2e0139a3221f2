using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>Client and server were written apart, each from the bytes on the line. Here they meet.</summary>
public class ServerMeetsClientTests : IClientEnd
{
    readonly Queue<byte[]> received = [];

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_client_understands_all_that_entering_the_world_brings(bool extended)
    {
        using var game = new RunningGame();
        UiConfig.ApplyText($$"""{ "net": { "protocol106": {{(extended ? "true" : "false")}} } }""", "prueba");
        new SceneObject("[PacketRouter]").Add<PacketRouter>();
        var server = new PracticeServer();
        var connection = server.Connect("/ws?port=55900", this)!;
        void Ask(byte[] request)
        {
            connection.Receive(request);
            while (received.TryDequeue(out byte[]? message))
                PacketRouter.Route(message);
        }

        Ask(PacketBuilder.Login("orvane", "orvane"));
        Ask(PacketBuilder.RequestCharacterList());
        Assert.Equal(["Amaya", "Bruno", "Celia", "Dorian", "Ezequiel"], GameStateManager.CharacterList.Select(one => one.Name));
        var bruno = GameStateManager.CharacterList[1];
        Assert.Equal((220, 4, 128), (bruno.Level, bruno.ServerClass, bruno.GuildRole));
        var look = bruno.Appearance!.Value;
        Assert.Equal((5, 6 * 512 + 4, 7 * 512 + 1, 11 * 512 + 1, 12 * 512 + 2), (look.Weapon0, look.Weapon1, look.Helm, look.Boots, look.Wing));
        Assert.Equal([4, 3, 4, 4, 4, 4, 4], look.Levels);
        Assert.Equal(0x40, look.ExcMask);
        Assert.Equal(0, GameStateManager.CharacterList[2].Appearance!.Value.Helper);

        GameStateManager.Choose(bruno);
        Ask(PacketBuilder.SelectCharacter("Bruno"));
        Scenes.Load("GameScene");
        game.Frame();
        Assert.Equal((620, 310, 240, 60, 12_500_000L), (Hero.Str, Hero.Agi, Hero.Vit, Hero.Ene, Hero.Money));
        Assert.Equal((60 + 240 * 3 + 220 * 2, 4, 52), (Hero.MaxHp, Hero.Skills.Count, Hero.Inventory.Count));
        Assert.Equal((0, 5, 9, true), (Hero.Inventory[0].Group, Hero.Inventory[0].Number, Hero.Inventory[0].Level, Hero.Inventory[0].Luck));
        Assert.NotNull(GameStateManager.LocalAppearance);
        Assert.Equal((130, 121), GameStateManager.StartTile);
        Assert.DoesNotContain(game.Lines, line => line.Contains("Unhandled") || line.Contains("Excepción") || line.Contains("cortado"));
    }

    void IClientEnd.Deliver(byte[] message) => received.Enqueue(message);
    void IClientEnd.Close() { }
    void IClientEnd.Drop() { }
}
