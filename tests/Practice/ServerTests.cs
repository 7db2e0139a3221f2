/*
 * Drives the practice server with messages written as hex and compares its answers byte by byte.
 * xunit builds a new instance for each test case, so each one starts with a fresh server that
 * nobody has joined. A test connects through ServerClient, sends with Say, moves the server's
 * clock with Advance and steers it with text commands through Run. Take and TakeAll collect the
 * answers and remove them from the queue, so the order of calls decides which message an assertion
 * sees. The last test goes through a real port instead.
 */
using System.IO.Compression;
using System.Net;
using System.Net.Http.Headers;
using System.Net.WebSockets;
using Orvane.Practice;

namespace Orvane.Tests;

public class ServerTests
{
    readonly PracticeServer server = new();

    ServerClient Enter(string character, string account = "orvane") => ServerClient.Enter(server, character, account);

    /// <summary>
    /// Both protocols follow the same path and differ here in two sizes: the bytes of one character
    /// in the list, and the bytes of the message on entering the world.
    /// </summary>
    [Theory]
    [InlineData(false, 34, 72)]
    [InlineData(true, 43, 92)]
    public void From_login_to_the_world_in_both_protocols(bool extended, int entry, int information)
    {
        var client = new ServerClient(server, "/ws?port=55900");
        Assert.Equal("C107F10001", client.Take()[..10]);

        // A wrong password is answered with 00 but leaves the connection open, so the right one
        // can follow on it.
        client.Say(ServerClient.Login("orvane2", "falsch", extended));
        Assert.Equal("C105F10100", client.Take());
        client.Say(ServerClient.Login("orvane2", "orvane2", extended));
        Assert.Equal("C105F10101", client.Take());

        client.Say("C1 05 F3 00 00");
        string list = client.Take();
        // Two hex digits make a byte, so half the text length is the packet's size: 8 bytes and
        // two characters, 8 + 2 * 34 = 76 or 8 + 2 * 43 = 94.
        Assert.Equal(8 + 2 * entry, list.Length / 2);
        Assert.Equal("C105DE000F", client.Take());

        // "Nueva", a knight, takes the free place; a second one of the name is refused, and so is a class that was not earned.
        client.Say("C1 0F F3 01 4E75657661 0000000000 10");
        // The 02 behind the ten bytes of the name is the place. Places count from zero, and the
        // list held two characters.
        Assert.Equal("C113F30101" + "4E756576610000000000" + "02" + "0100" + "20", client.Take());
        client.Say("C1 0F F3 01 4E75657661 0000000000 10");
        Assert.Equal("C113F30100", client.Take()[..10]);
        // This request and the next differ only in their last ten bytes: the first is refused with
        // 02, the second accepted with 01.
        client.Say("C1 18 F3 02 4E75657661 0000000000 66616C73636800000000");
        Assert.Equal("C105F30202", client.Take());
        client.Say("C1 18 F3 02 4E75657661 0000000000 6F7276616E6532000000");
        Assert.Equal("C105F30201", client.Take());

        client.Say("C1 0E F3 03 466162696F6C61 000000");
        string entered = client.Take();
        Assert.Equal(information, entered.Length / 2);
        // 0x82 and 0x79 are 130 and 121, the spot on map 0 where a character enters; other tests
        // use it again.
        Assert.Equal("8279", entered[8..12]);
        string[] rest = client.TakeAll();
        // A C2 message has two length bytes and a C1 message one, so the code starts at digit 6 or
        // 4. Codes under F3 are told apart by their second byte too; whatever else arrives is read
        // as a C2 message, with its code in digits 6 and 7.
        Assert.Equal(["F310", "F311", "F330", "F350", "F353", "0C", "12", "12", "13", "65", "3F"], rest.Select(message =>
            message[(message.StartsWith("C2") ? 6 : 4)..] is ['F', '3', ..] code ? code[..4] : message[6..8]));
        // Index 6 is the first of the two 12 messages; it has to show the character that just
        // entered.
        Assert.Contains("466162696F6C61", rest[6]);

        // 01 is answered and leaves the connection usable for the next request, while 02 is
        // answered and then closes it.
        client.Say("C1 05 F1 02 01");
        Assert.Equal("C105F10201", client.Take());
        client.Say("C1 05 F1 02 02");
        Assert.Equal("C105F10202", client.Take());
        Assert.True(client.IsClosed);
    }

    [Fact]
    public void A_client_in_the_world_always_hears_something_within_five_seconds()
    {
        var client = Enter("Bruno");
        for (int i = 0; i < 4; i++)
        {
            // TakeAll empties the queue, so each round of five seconds needs a message of its own.
            server.Advance(5);
            Assert.NotEmpty(client.TakeAll());
        }
        client.Say("C1 04 EE 00");
        Assert.StartsWith("C108EF01", client.Take());

        // Silence covers both what the server sends by itself and its answers: the same request
        // that was just answered now brings nothing.
        server.Run("silent on");
        server.Advance(20);
        client.Say("C1 04 EE 00");
        Assert.Empty(client.TakeAll());
    }

    [Fact]
    public void A_monster_dies_leaves_money_and_comes_back()
    {
        var client = Enter("Bruno");
        string[] told = client.Strike(server, "0004");
        // The order counts here. The code is read at digit 6 of a C2 message and at digit 4 of the
        // others.
        Assert.Equal(["11", "17", "16", "20"], told[..4].Select(message => message.StartsWith("C2") ? message[6..8] : message[4..6]));

        // Picking up thing 0001 removes it from the ground and tells the new sum: 0xBEBC84 is
        // 12,500,100, which is 100 more than the 12,500,000 Bruno starts with.
        client.Say("C3 05 22 00 01");
        Assert.Equal(["C2000721010001", "C10822FE00BEBC84"], client.TakeAll());
        // After eight seconds number 0004, the monster struck above, has to appear again.
        server.Advance(8);
        Assert.Contains(client.TakeAll(), message => message.StartsWith("C2000F13010004"));
    }

    [Fact]
    public void A_monster_that_was_hit_comes_and_strikes_back()
    {
        var client = Enter("Amaya");
        server.Run("map 0 158 125");
        client.Say("C1 07 11 00 08 78 01");
        // The 0008 in the answer is the number of the monster that was hit, so a blow from another
        // one wouldn't pass.
        Assert.Contains(Wait(15), message => message.StartsWith("C109180008"));

        // Goes back to the entrance, far from the monster. The first wait throws away blows that
        // were still on their way; only the 15 seconds after it must be free of them.
        server.Run("map 0 130 121");
        Wait(3);
        Assert.DoesNotContain(Wait(15), message => message.StartsWith("C10918"));

        IEnumerable<string> Wait(int seconds)
        {
            // Time passes in tenths of a second, 150 steps for 15 seconds, so that the server
            // updates many times instead of making one long jump.
            for (int i = 0; i < seconds * 10; i++)
                server.Advance(0.1);
            return client.TakeAll();
        }
    }

    [Fact]
    public void Things_pass_between_bag_merchant_vault_and_ground()
    {
        var client = Enter("Bruno");
        client.Say("C3 05 30 0001");
        Assert.Equal(["C1043000", "C2"], client.TakeAll().Select(message => message.StartsWith("C2") ? "C2" : message));
        client.Say("C3 04 32 00");
        // The thing lands in place 0D and its 12 bytes follow. Only the first answer is compared,
        // but TakeAll also clears the rest, so that the next Take sees the answer to the sale.
        Assert.Equal("C110320D" + "01000500" + "00E000" + "FFFFFFFFFF", client.TakeAll()[0]);
        client.Say("C3 04 33 0D");
        Assert.StartsWith("C1083301", client.Take());
        // The same sale again is refused with 00, because place 0D is empty by now.
        client.Say("C3 04 33 0D");
        Assert.StartsWith("C1083300", client.Take());

        // The vault opens only at its keeper.
        string toVault = "C3 13 24 00 0C" + new string('0', 24) + "02 07";
        client.Say(toVault);
        Assert.Equal("C10524FF00", client.Take());
        client.Say("C3 05 30 0003");
        client.TakeAll();
        client.Say(toVault);
        Assert.StartsWith("C111240207", client.Take());
        client.Say("C1 08 81 00 10270000");
        Assert.StartsWith("C10C8101" + "10270000", client.Take());

        // Drops what lies in place 0E at 130, 121, where the hero stands. The second try finds the
        // place empty and is refused with 00.
        client.Say("C3 06 23 82 79 0E");
        Assert.Equal(["C10523010E", "C2"], client.TakeAll().Select(message => message.StartsWith("C2") ? "C2" : message));
        client.Say("C3 06 23 82 79 0E");
        Assert.Equal("C10523000E", client.Take());
    }

    [Fact]
    public void The_dead_wake_at_the_start()
    {
        var client = Enter("Bruno");
        // The numbers of the command come back in the message: map 02, 0xD2 = 210 and 0x28 = 40.
        server.Run("map 2 210 40");
        Assert.Equal("C1071C0102D228", client.Take());
        client.Say("C1 04 F3 12");
        Assert.Contains("4272756E6F", client.Take());
        server.Run("hurt 100000");
        Assert.Contains(client.TakeAll(), message => message.StartsWith("C10917"));
        // Three seconds after the death on map 2 the hero is back at 0x82, 0x79 on map 00, the
        // entrance.
        server.Advance(3);
        Assert.Contains(client.TakeAll(), message => message.StartsWith("C11CF304827900"));
    }

    [Fact]
    public void Life_and_mana_come_back_while_others_walk_about_but_not_in_a_fight()
    {
        var client = Enter("Bruno");
        // This is the server's own object, so the test can empty the mana directly and read the
        // values without decoding messages.
        var hero = server.FindPlayer("Bruno")!.Hero!;
        server.Run("hurt 300");
        (int health, hero.Mana) = (hero.Health, 0);
        // Twelve seconds pass in steps of two. An announcement in each round makes other traffic,
        // which must not hold up the recovery, and a hit in the first round takes one point.
        for (int i = 0; i < 6; i++)
        {
            server.Advance(2);
            server.Run("announce Hola");
            if (i == 0)
                server.Run("hurt 1");
        }
        // Exactly two recoveries are expected. The divisions drop the remainder: a maximum of 120
        // would give 120 / 50 + 1 = 3 health each time, 6 in all.
        Assert.Equal((health - 1 + 2 * (hero.MostHealth / 50 + 1), 2 * (hero.MostMana / 25 + 1)), (hero.Health, hero.Mana));
        Assert.Contains(client.TakeAll(), message => message.StartsWith("C10926FF"));
    }

    [Fact]
    public void The_list_of_servers_can_be_changed_and_empty()
    {
        var client = new ServerClient(server, "/cs");
        client.Say("C1 04 F4 06");
        // The length 0x17 is 23: 7 bytes of header and count, then four servers of 4 bytes, each
        // starting with its number. The command without numbers leaves just the 7 bytes.
        Assert.Equal("C20017F4060004" + "00000C00" + "01006400" + "02000500" + "03002200", client.Take());
        server.Run("servers");
        client.Say("C1 04 F4 06");
        Assert.Equal("C20007F4060000", client.Take());
        // Server 2 can still be asked for while the list is empty. The port comes low byte first:
        // 5E DA is 0xDA5E = 55902.
        client.Say("C1 06 F4 03 02 00");
        Assert.Equal("C116F403" + "3132372E302E302E3100000000000000" + "5EDA", client.Take());
    }

    [Fact]
    public void The_companion_answers_and_does_what_commands_ask()
    {
        var client = Enter("Bruno");
        client.Say("C1 12 02 4972696100000000000000 486F6C6100");
        server.Advance(1);
        Assert.Contains(client.TakeAll(), message => message[4..14] == "0249726961");

        server.Run("say Hola");
        Assert.EndsWith("486F6C6100", client.Take());
        // Skill 45 is 0x2D. Players are numbered in the order they come: the companion is 4000,
        // Bruno 4001 and whoever enters next 4002. An area skill names a spot instead of a target.
        server.Run("cast 45");
        Assert.Equal("C10919002D" + "4000" + "4001", client.Take());
        server.Run("cast 10 area");
        Assert.StartsWith("C10A1E000A" + "4000" + "8279", client.Take());
        // Run gives null when it understood a command and a text when it didn't.
        Assert.NotNull(server.Run("cast 10 sideways"));
    }

    [Fact]
    public void Orders_in_the_chat_are_answered_and_not_repeated()
    {
        ServerClient speaker = Enter("Bruno"), other = Enter("Fabiola", "orvane2");
        // Clears what the arrival of the other player brought, so that the 0D message can only be
        // the answer to the order.
        speaker.TakeAll();
        speaker.Say("C1 15 00 4272756E6F0000000000 2F6E6164616100");
        Assert.Contains(speaker.TakeAll(), message => message[4..6] == "0D");
        Assert.Empty(other.TakeAll());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nonsense_does_no_harm(bool extended)
    {
        var client = ServerClient.Enter(server, "Bruno", extended: extended);
        // A fixed seed gives the same messages on each run, so a failure can be repeated.
        var dice = new Random(7);
        for (int i = 0; i < 60_000; i++)
        {
            byte[] message = new byte[dice.Next(1, 50)];
            dice.NextBytes(message);
            // One message in twenty takes the C2 form. The length bytes stay random, so they
            // seldom match the real size.
            message[0] = (byte)(dice.Next(20) == 0 ? 0xC2 : 0xC1);
            // Small numbers mean something more often; nobody logs out.
            for (int at = 3; at < message.Length; at++)
                message[at] = (byte)(dice.Next(3) == 0 ? message[at] : message[at] % 12);
            if (message.Length > 2 && message[2] == 0xF1)
                continue;
            client.Say(Convert.ToHexString(message));
            // Time has to move as well, so that what the messages set off gets its turn.
            if (i % 100 == 0)
                server.Advance(1);
            // Nonsense may cost the player his place; without a new entry, the remaining messages
            // would reach nobody in the world.
            if (server.FindPlayer("Bruno") is null)
                client = ServerClient.Enter(server, "Bruno", extended: extended);
        }
        Assert.NotEmpty(client.TakeAll());
    }

    [Fact]
    public void Troubles_come_as_ordered()
    {
        var client = Enter("Bruno");
        Assert.Null(server.Run("send unknown"));
        Assert.Equal("C104FE00", client.Take());
        // Messages keep only their first three bytes until "cut 0" ends it.
        Assert.Null(server.Run("cut 3"));
        server.Run("send C1 05 F3 FE 00");
        Assert.Equal("C105F3", client.Take());
        server.Run("cut 0");
        // Delayed messages come out only when the clock moves, which is why nothing is there
        // before Advance.
        server.Run("late 2");
        server.Run("send unknown");
        Assert.Empty(client.TakeAll());
        server.Advance(2);
        Assert.Contains("C104FE00", client.TakeAll());
        Assert.NotNull(server.Run("dance"));

        server.Run("drop");
        Assert.True(client.IsDropped);
        server.Run("gone on");
        Assert.Null(server.Connect("/ws", client));
        server.Run("gone off");
        // The delay has to go first, or the login answers below would not have arrived when they
        // are taken. "login 3" spoils one login only; the second gets the usual 01.
        server.Run("late 0");
        server.Run("login 3");
        client = new ServerClient(server, "/ws");
        client.TakeAll();
        client.Say(ServerClient.Login("orvane", "orvane", extended: false));
        client.Say(ServerClient.Login("orvane", "orvane", extended: false));
        Assert.Equal(["C105F10103", "C105F10101"], client.TakeAll());
    }

    [Fact]
    public async Task One_port_serves_sockets_files_logs_and_commands()
    {
        await using (server)
        {
            await server.Listen();
            using var web = new HttpClient { BaseAddress = new($"http://{server.Authority}/") };
            var stop = TestContext.Current.CancellationToken;

            // There is no manifest until a command makes the updates. The later request with
            // another query finds it.
            Assert.Equal(HttpStatusCode.NotFound, (await web.GetAsync("manifest.json?t=1", stop)).StatusCode);
            Assert.Equal(HttpStatusCode.OK, (await web.PostAsync("command", new StringContent("updates sample 1"), stop)).StatusCode);
            Assert.Equal(HttpStatusCode.BadRequest, (await web.PostAsync("command", new StringContent("updates monday"), stop)).StatusCode);
            Assert.Contains("lists/", await web.GetStringAsync("manifest.json?t=2", stop));

            byte[] whole = await web.GetByteArrayAsync("assets/Data/with%20a%20blank.bin", stop);
            var request = new HttpRequestMessage(HttpMethod.Get, "assets/Data/with%20a%20blank.bin") { Headers = { Range = new RangeHeaderValue(1000, null) } };
            var part = await web.SendAsync(request, stop);
            Assert.Equal(HttpStatusCode.PartialContent, part.StatusCode);
            Assert.Equal(whole[1000..], await part.Content.ReadAsByteArrayAsync(stop));
            // The body breaks off before its announced length, which HttpClient reports as an
            // exception. The cut must be lifted again before the pack is read.
            server.Run("updates cut 500");
            await Assert.ThrowsAsync<HttpRequestException>(() => web.GetByteArrayAsync("assets/World2/part01.bin", stop));
            server.Run("updates cut 0");

            // Clients read the pack front to back, so no entry may announce its size behind the data.
            byte[] pack = await web.GetByteArrayAsync("packs/assets.zip", stop);
            // Byte 6 starts the flags in the local header of the first zip entry; bit 3, value 8,
            // would mean that sizes follow the data.
            Assert.Equal(0, pack[6] & 8);
            Assert.Equal(20, new ZipArchive(new MemoryStream(pack)).Entries.Count);

            await web.PostAsync("log", new StringContent("""{"lines":"a"}"""), stop);
            Assert.Equal(["""{"lines":"a"}"""], server.Logs());

            using var socket = new ClientWebSocket();
            await socket.ConnectAsync(new($"ws://{server.Authority}/ws?port=55900"), stop);
            var buffer = new byte[100];
            Assert.Equal(7, (await socket.ReceiveAsync(buffer, stop)).Count);
            // The connection ends without the closing handshake, so the waiting read throws
            // instead of returning a close message.
            server.Run("drop");
            await Assert.ThrowsAsync<WebSocketException>(() => socket.ReceiveAsync(buffer, stop));
        }
    }
}
