/*
 * Lets several heroes, and the companion Iria, talk, party, duel and found a guild on one practice
 * server, and follows tasks from the offer to the reward. Each ServerClient keeps its own
 * messages, so a test acts through one and looks at what arrived at another. The companion answers
 * and acts when time moves, which is why Advance follows what is asked of her. The task tests also
 * set kills, levels and prey on the server's objects, to reach a state without playing up to it.
 */
using System.Text;
using Orvane.Practice;

namespace Orvane.Tests;

public class ServerSocialTests
{
    const string BRUNO = "4272756E6F0000000000", FABIOLA = "466162696F6C61000000";

    readonly PracticeServer server = new();

    // Bruno's guild is not Fabiola's, and they have no party.
    [Theory]
    [InlineData("hola", true)]
    [InlineData("@hola", false)]
    [InlineData("~hola", false)]
    [InlineData("/post hola", true)]
    [InlineData("/nada", false)]
    public void A_line_reaches_those_for_whom_it_is(string text, bool isHeard)
    {
        ServerClient speaker = ServerClient.Enter(server, "Bruno"), other = ServerClient.Enter(server, "Fabiola", "orvane2");
        // What Bruno was told when Fabiola came in is thrown away, so that it isn't taken for an
        // answer to his line.
        speaker.TakeAll();
        speaker.Speak(text);
        // The speaker is told something in each case, even when the command is unknown or nobody
        // else may hear him.
        Assert.NotEmpty(speaker.TakeAll());
        Assert.Equal(isHeard, other.TakeAll().Length > 0);
    }

    [Fact]
    public void An_item_in_a_line_shows_its_bytes_and_its_name()
    {
        var client = ServerClient.Enter(server, "Bruno");
        client.Speak("{i:30} {i:203}");
        // The text starts after 13 bytes: three of head and ten for the speaker's name.
        string text = Encoding.UTF8.GetString(Convert.FromHexString(client.Take())[13..]);
        Assert.Equal("\u000100060D460704\u0002[Espada del zorro +13] {i:203}\0", text);
    }

    [Fact]
    public void The_companion_joins_a_party_and_is_healed()
    {
        var client = ServerClient.Enter(server, "Celia");
        client.Say("C1 05 40 40 00");
        server.Advance(1);
        string list = client.TakeAll().Single(message => message[4..6] == "42");
        // Five bytes of head and 24 for each of the two members make 53 bytes, or 106 hex digits.
        // The name at byte 5 is Celia's, so she who asked stands first.
        Assert.Equal((2 * (5 + 2 * 24), "43656C6961"), (list.Length, list[10..20]));
        Assert.Contains("49726961", list);

        server.Run("wound 600");
        string bars = client.TakeAll().Single(message => message[4..6] == "44");
        // Byte 5 is the second member's bar: the high digit 1 is her place in the party, and the
        // low digit may be 5 at most after the wound.
        Assert.InRange(Convert.FromHexString(bars)[5], 0x10, 0x15);
        client.Say("C3 07 19 00 1A 40 00");
        // Both messages are hex text of the same length, so the ordinal order of the strings is
        // the order of their bytes, and a later text means a fuller bar.
        Assert.True(string.CompareOrdinal(client.TakeAll().Last(message => message[4..6] == "44"), bars) > 0);

        client.Say("C1 04 43 00");
        Assert.Contains("C1044300", client.TakeAll());
    }

    [Fact]
    public void A_guild_is_founded_grows_and_ends()
    {
        // The order of entering gives the ids: the companion has 4000, Dorian gets 4001 and
        // Gonzalo 4002. The requests below rely on it.
        ServerClient master = ServerClient.Enter(server, "Dorian"), other = ServerClient.Enter(server, "Gonzalo", "orvane2");
        // 64 hex digits are the 32 bytes of the mark: with four bytes of head and eight for the
        // name that makes 44, the 2C in the request.
        string mark = new('1', 64);
        Assert.Equal("C1055600B3", master.Ask($"C1 2C 55 00 4175726F72610000 {mark}", "C10556"));
        // Only the name differs from the request before, so the refusal there was about the name.
        Assert.Equal("C105560100", master.Ask($"C1 2C 55 00 4D61720000000000 {mark}", "C10556"));
        Assert.StartsWith("C139660003000000004D617200000000000000000000000000" + mark, master.Ask("C1 08 66 00 03000000", "C13966"));

        other.Say("C1 05 50 40 01");
        Assert.Contains("C105504002", master.TakeAll());
        master.Say("C1 06 51 01 40 02");
        Assert.Contains("C1045101", other.TakeAll());
        // Characters 8 to 11 are bytes 4 and 5 of the list: 01 for a guild, then its two members.
        // Once it has ended both are 0.
        Assert.Equal("0102", master.Ask("C1 03 52", "C2")[8..12]);

        Assert.Contains("C1045305", master.Ask("C1 0E 53 476F6E7A616C6F000000 00", "C10453"));
        // The master names himself here, which ends the whole guild: the answer is 04 and not the
        // 05 for a member who goes.
        Assert.Contains("C1045304", master.Ask("C1 0E 53 446F7269616E00000000 00", "C10453"));
        Assert.Equal("0000", master.Ask("C1 03 52", "C2")[8..12]);
    }

    [Fact]
    public void The_companion_accepts_a_duel_and_hits_back()
    {
        var client = ServerClient.Enter(server, "Bruno");
        client.Say("C3 10 AA 01 40 00 49726961 000000000000");
        server.Advance(1);
        Assert.Contains("C111AA01000000" + "49726961000000000000", client.TakeAll());
        // The messages of all sixty strikes are gathered first, since the point and the end of the
        // duel may come at any of them.
        string[] told = [.. Enumerable.Range(0, 60).SelectMany(_ => client.Strike(server, "4000"))];
        Assert.Contains(told, message => message.StartsWith("C10AAA04") && message.EndsWith("0001"));
        Assert.Contains("C104AA03", told);
    }

    [Fact]
    public void The_companion_hunts_along_until_one_leaves_the_party()
    {
        var client = ServerClient.Enter(server, "Amaya");
        var (hero, iria) = (server.FindPlayer("Amaya")!.Hero!, server.FindPlayer("Iria")!.Hero!);
        client.Say($"C1 05 40 {server.Companion.Session.Id:X4}");
        server.Advance(1);
        server.Run("map 0 155 127");
        // Amaya strikes nobody in this test, so whatever is added from here on comes from Iria's
        // kills.
        long before = hero.Experience;
        for (int i = 0; i < 10; i++)
            server.Advance(1);
        Assert.InRange(iria.X, 150, 160);
        Assert.True(hero.Experience > before, "What she fells counts for both.");
        (hero.X, hero.Y) = (iria.X, iria.Y);
        // Put on the very same field, she steps away at once until the larger of the two distances
        // is 2.
        server.Advance(0.1);
        Assert.Equal(2, Math.Max(Math.Abs(iria.X - hero.X), Math.Abs(iria.Y - hero.Y)));

        client.Say("C1 04 43 00");
        server.Advance(1);
        // Without the party she is back at her own place, far from the hunting ground.
        Assert.Equal((134, 124), (iria.X, iria.Y));
    }

    [Fact]
    public void A_task_of_the_class_gives_its_points_once()
    {
        const string ANSWER = "C1 05 A2 00 01";
        var client = ServerClient.Enter(server, "Bruno");
        var hero = server.FindPlayer("Bruno")!.Hero!;
        Assert.Equal("C106A2000001", client.Ask(ANSWER, "C106A2"));
        Assert.Equal("C106A2000501", client.Ask(ANSWER, "C106A2"));
        // Three kills are entered by hand; with fewer, the same request was refused with 05 just
        // before.
        hero.ClassQuests[0].Kills = 3;
        Assert.Equal("C106A2000002", client.Ask(ANSWER, "C106A2"));
        // Read after the reward was given, so the two repeated requests must leave the points as
        // they are.
        int points = hero.Points;
        Assert.Equal("C106A2000502", client.Ask(ANSWER, "C106A2"));
        Assert.Equal("C106A2000502", client.Ask(ANSWER, "C106A2"));
        Assert.Equal(points, hero.Points);
    }

    [Theory]
    [InlineData(false, "C1FBF60C02000100", 21)]
    [InlineData(true, "C20110F60C010300020001", 20)]
    public void A_quest_leads_from_the_offer_to_the_reward(bool extended, string progress, int killsAt)
    {
        var client = ServerClient.Enter(server, "Bruno", extended: extended);
        string talk = $"C3 05 30 00 {server.World.Creatures.Find(one => one.Type == People.GUARD)!.Id:X2}";
        Assert.Equal("C11CF60AF9000500" + "01000D00" + "01000E00" + "01000F00" + "01001000" + "01001100", client.Ask(talk, "C1"));
        Assert.Equal("C108F60B01000100", client.Ask("C1 09 F6 0A 0100 0100 00", "C108F6"));
        // The classic answer starts with C1 and the extended one with C2, so only their common
        // first digit can be the filter.
        Assert.StartsWith(progress, client.Ask("C1 09 F6 0B 0100 0100 01", "C"));
        // Ending the task before anything is killed is answered with 00 as its last byte, not with
        // silence.
        Assert.Equal("C109F60D0200010000", client.Ask("C1 08 F6 0D 0200 0100", "C109F6"));

        string last = "";
        for (int i = 0; i < 5; i++)
        {
            last = client.Strike(server, "0004").First(message => message.StartsWith(progress[..8]));
            // Eight seconds give the felled monster time to come back, so that each of the five
            // strikes counts as a kill.
            server.Advance(8);
        }
        Assert.Equal(5, Convert.FromHexString(last)[killsAt]);
        client.Say("C1 08 F6 0D 0200 0100");
        Assert.Equal("C109F60D0200010001", client.TakeAll().First(message => message.StartsWith("C109F6")));
        // Nobody gives it twice, not even to somebody who gives it up afterwards.
        client.Say("C1 08 F6 0F 0200 0100");
        client.Say("C1 09 F6 0B 0100 0100 01");
        client.Say("C1 08 F6 0D 0200 0100");
        // Not even a refusal comes, for the task can't be taken a second time.
        Assert.DoesNotContain(client.TakeAll(), message => message.StartsWith("C109F60D"));

        // A beginner gets what he can do, and what he has taken isn't offered any more.
        var beginner = ServerClient.Enter(server, "Amaya", extended: extended);
        Assert.StartsWith("C114F60AF9000300", beginner.Ask(talk, "C1"));
        Assert.Equal("C110F60AF9000200" + "01000200" + "01000300", beginner.Ask("C1 09 F6 0B 0100 0100 01", "C110F60A"));
    }

    /// <summary>Somebody who does the guard's tasks as soon as he can, and earns nothing besides.</summary>
    [Fact]
    public void Tasks_lead_from_place_to_place_up_to_the_last()
    {
        var client = ServerClient.Enter(server, "Amaya");
        var hero = server.FindPlayer("Amaya")!.Hero!;
        // With no money at the start, the warps he can pay for later are paid from the tasks'
        // rewards alone.
        hero.Money = 0;
        string talk = $"C3 05 30 00 {server.World.Creatures.Find(one => one.Type == People.GUARD)!.Id:X2}";
        var places = new HashSet<int>();
        foreach (var quest in Quest.All.Where(quest => quest.Giver == People.GUARD))
        {
            hero.Level = quest.Level;
            (hero.Experience, long before) = (Character.ExperienceFor(quest.Level - 1), hero.Money);
            Assert.Contains($"0100{quest.Group:X2}00", client.Ask(talk, "C1"));
            client.Say($"C1 09 F6 0B 0100 {quest.Group:X2}00 01");
            Warp[] open = [.. WarpTable.All.Where(warp => warp.Level <= hero.Level && warp.Price <= hero.Money)];
            // Tasks on map 0 need no journey. For any other map a warp there must be open to his
            // level and within his money at this moment.
            Assert.True(quest.Map == 0 || open.Any(warp => warp.Map == quest.Map), $"Nobody can travel to task {quest.Group}.");
            places.UnionWith(open.Select(warp => warp.Number));
            (hero.Map, var prey) = (quest.Map, server.World.Creatures.Find(one => (one.Map, one.Type) == (quest.Map, quest.Monster))!);
            for (int i = 0; i < quest.Count; i++)
            {
                (prey.BackAt, prey.Health) = (0, 1);
                client.Strike(server, $"{prey.Id:X4}");
            }
            Assert.Equal($"C109F60D0200{quest.Group:X2}0001", client.Ask($"C1 08 F6 0D 0200 {quest.Group:X2}00", "C109F60D"));
            // A task may lead beyond the last level, so the goal is capped at MOST_LEVEL.
            Assert.True(hero.Level >= Math.Min(quest.LeadsTo, Character.MOST_LEVEL) && hero.Money > before);
            // The guard stands on map 0, where the next task is asked for.
            hero.Map = 0;
        }
        // Over the whole chain he could pay for each warp below a million at some point, and for
        // none that costs more.
        Assert.Equal(WarpTable.All.Where(warp => warp.Price < 1_000_000).Select(warp => warp.Number).Order(), places.Order());
        Assert.Contains("gracias a ti", Encoding.UTF8.GetString(Convert.FromHexString(client.Ask(talk, "C1"))));
    }
}
