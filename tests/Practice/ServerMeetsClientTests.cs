/*
 * Joins the real client code to the practice server without a network and checks that each
 * understands the other, in the classic and the extended protocol. In the first test the class
 * itself is the client's end of the connection: Deliver queues what the server sends, and Ask
 * passes it to PacketRouter after each request. The second test lets RunningGame bring Bruno into
 * the world and sends through NetworkManager instead. Both end by searching the game's log for
 * messages that were unknown, failed or cut short.
 */
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>Client and server were written apart, each from the bytes on the line. Here they meet.</summary>
public class ServerMeetsClientTests : IClientEnd
{
    /// <summary>
    /// Filled by Deliver while the server handles a request and emptied by Ask afterwards, so
    /// messages are routed one after another in the order they were sent.
    /// </summary>
    readonly Queue<byte[]> received = [];

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_client_understands_all_that_entering_the_world_brings(bool extended)
    {
        using var game = new RunningGame();
        // The protocol is set before the first request is built, because both sides have to agree
        // on it.
        UiConfig.ApplyText($$"""{ "net": { "protocol106": {{(extended ? "true" : "false")}} } }""", "prueba");
        new SceneObject("[PacketRouter]").Add<PacketRouter>();
        var server = new PracticeServer();
        var connection = server.Connect("/ws?port=55900", this)!;
        void Ask(byte[] request)
        {
            connection.Receive(request);
            // The queue is emptied before Ask returns, so the next request meets a client that has
            // taken in all earlier answers.
            while (received.TryDequeue(out byte[]? message))
                PacketRouter.Route(message);
        }

        Ask(PacketBuilder.Login("orvane", "orvane"));
        Ask(PacketBuilder.RequestCharacterList());
        Assert.Equal(["Amaya", "Bruno", "Celia", "Dorian", "Ezequiel"], GameStateManager.CharacterList.Select(one => one.Name));
        var bruno = GameStateManager.CharacterList[1];
        Assert.Equal((220, 4, 128), (bruno.Level, bruno.ServerClass, bruno.GuildRole));
        var look = bruno.Appearance!.Value;
        // An item is told as group * 512 + number: 6 * 512 + 4 = 3076 is number 4 of group 6.
        // Weapon0 is 5 because its group is 0.
        Assert.Equal((5, 6 * 512 + 4, 7 * 512 + 1, 11 * 512 + 1, 12 * 512 + 2), (look.Weapon0, look.Weapon1, look.Helm, look.Boots, look.Wing));
        Assert.Equal([4, 3, 4, 4, 4, 4, 4], look.Levels);
        Assert.Equal(0x40, look.ExcMask);
        Assert.Equal(0, GameStateManager.CharacterList[2].Appearance!.Value.Helper);

        Hero.Choose(bruno);
        // The answers to the selection are routed before GameScene is loaded; the checks below
        // show that the hero's data outlives the change of scene.
        Ask(PacketBuilder.SelectCharacter("Bruno"));
        Scenes.Load("GameScene");
        game.Frame();
        Assert.Equal((620, 310, 240, 60, 12_500_000L), (Hero.Str, Hero.Agi, Hero.Vit, Hero.Ene, Hero.Money));
        // 60 + 240 * 3 + 220 * 2 = 1220, from his vitality of 240 and his level of 220.
        Assert.Equal((60 + 240 * 3 + 220 * 2, 4), (Hero.MaxHp, Hero.Skills.Count));
        Assert.Equal((0, 5, 9, true), (Hero.Inventory[0].Group, Hero.Inventory[0].Number, Hero.Inventory[0].Level, Hero.Inventory[0].Luck));
        Assert.NotNull(Hero.Appearance);
        Assert.Equal((130, 121), Hero.StartTile);
        Assert.DoesNotContain(game.Lines, line => line.Contains("Unhandled") || line.Contains("Excepción") || line.Contains("cortado"));
    }

    /// <summary>Whatever is asked of the server, its answers are whole, known to the client, and lead to the same bag on both sides.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_client_takes_every_answer(bool extended)
    {
        var server = new PracticeServer();
        using var game = RunningGame.InWorld("Bruno", server, extended: extended);
        var hero = server.FindPlayer("Bruno")!.Hero!;
        // A classic move request carries twelve item bytes between the two places; the extended
        // one leaves them out.
        string bag = extended ? "" : new string('0', 24);
        // The order matters: a merchant, vault or machine is opened before things are moved or
        // asked there, and what goes into the vault is taken out again later.
        string[] requests =
        [
            // Town: potion, orb, jewel, merchant, vault, machine, trade, shops.
            "C306260C0000", "C306261B0000", "C30626141C00", "C30623827910", "C305300001", "C3043200", "C304330D", "C3053000" + "03", $"C31324000E{bag}0207", "C1088100E8030000",
            $"C31324020700{bag}0E", "C103" + "31", "C30530000A", "C104BD09", $"C313240013{bag}0300", "C10386", "C10387", "C1053401FF",
            // People: party, friends, guild, duel, quests, gens.
            "C105404000", "C10342", "C10443" + "00", "C10DC149726961" + "00000000000000", "C10352", "C103E9", "C108660001000000", "C103A0", "C104F61A", "C30530" + "0009", "C109F60A0100010000", "C109F60B0100010001",
            "C108F61B02000100", "C108F60D02000100", "C108F60F02000100", "C104F630", "C104F801", "C104F803", "C105F80901",
            // Growth and events.
            "C104E80A", "C104E800", "C104E807", "C105E82001", "C106E8210000", "C106F3522C01", "C105910701", "C1059104" + "01", "C1059001FF", "C1059A01FF", "C106AF010110", "C105F70101",
            "C104D100", "C104D101", "C104BF0B", "C104BF0C", "C108BF0D0A000000", "C105BF0EFF", "C105E83100", "C105D20200", "C104D201", "C109D2050100000053", "C105BF5100", "C105BF5101", "C104EE00",
        ];
        foreach (string request in requests)
            NetworkManager.Instance!.Send(Convert.FromHexString(request));
        foreach (string text in (string[])["/baul 2", "/baul 1", "/ginfo", "/baulguild", "/invasiones", "/bosses", "/bosses lista", "/bosses ficha 1", "hola {i:30}", "/post hola"])
        {
            byte[] line = System.Text.Encoding.UTF8.GetBytes(text);
            // Three bytes of head, ten for the name, the text and a closing zero make 14 + length:
            // "/ginfo" gives 20. The length is a single byte, so a line may have at most 241
            // bytes.
            NetworkManager.Instance!.Send([0xC1, (byte)(14 + line.Length), 0x00, .. new byte[10], .. line, 0]);
        }
        foreach (var person in People.All)
            NetworkManager.Instance!.Send([0xC3, 5, 0x30, 0, (byte)server.World.Creatures.Find(one => one.Type == person.Type)!.Id]);
        game.Seconds(1);

        // The client's bag is sorted by slot and the server's is read in its own order, so this
        // holds only if the server keeps its items in ascending order of slots.
        Assert.Equal(hero.Items.Select(pair => (pair.Key, pair.Value.Group, pair.Value.Number, pair.Value.Level)), Hero.Inventory.OrderBy(pair => pair.Key).Select(pair => (pair.Key, pair.Value.Group, pair.Value.Number, pair.Value.Level)));
        Assert.Equal(hero.Money, Hero.Money);
        Assert.DoesNotContain(game.Lines, line => line.Contains("Unhandled") || line.Contains("Excepción") || line.Contains("cortado"));
    }

    void IClientEnd.Deliver(byte[] message) => received.Enqueue(message);
    void IClientEnd.Close() { }
    void IClientEnd.Drop() { }
}
