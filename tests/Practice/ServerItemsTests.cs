/*
 * Moves, uses, mixes and stores items on a practice server and checks the answers and where the
 * things end up. Tests bring things into play with console commands such as "item", pick the drops
 * up by their ids, and then send move or use requests for slots written in hex. Storage 00 is the
 * hero's own, others belong to mix boxes that must be opened by talking to their keeper first. The
 * later tests fill the bag on purpose, to see that what finds no room is kept, refused or laid on
 * the ground, and not lost.
 */
using System.Text;
using Orvane.Practice;

namespace Orvane.Tests;

public class ServerItemsTests
{
    /// <summary>
    /// The twelve item bytes of a move request. Moves are accepted with zeros here, so the server
    /// goes by the slots and not by what the client says the item is.
    /// </summary>
    const string NOTHING = "000000000000000000000000";

    readonly PracticeServer server = new();

    // Bruno's bag: potions in slots 12 and 14, a mace for two hands in 28, an elf's helm nowhere.
    [Theory]
    [InlineData("0C", "0A", false)] // a potion as a ring
    [InlineData("0C", "1D", false)] // a covered cell
    [InlineData("0C", "0D", true)]
    [InlineData("0C", "0C", true)]  // where it was
    [InlineData("1C", "48", false)] // over the lower edge
    [InlineData("1C", "01", false)] // needs both hands
    [InlineData("22", "02", false)] // a helm is worn already
    [InlineData("34", "00", false)] // arrows of an elf
    public void Things_have_a_size_a_place_and_a_wearer(string from, string to, bool isAccepted)
    {
        var client = ServerClient.Enter(server, "Bruno");
        // An accepted move is answered with the new slot, a refused one with FF in place of the
        // storage.
        Assert.StartsWith(isAccepted ? $"C1112400{to}" : "C10524FF", client.Ask($"C3 13 24 00 {from} {NOTHING} 00 {to}", "C1"));
    }

    [Fact]
    public void Potions_orbs_and_jewels_are_used_up()
    {
        var client = ServerClient.Enter(server, "Bruno");
        // The potion needs something to heal.
        server.Run("hurt 500");
        client.TakeAll();
        client.Say("C3 06 26 0C 00 00");
        // The message with the new health is cut down to its code and first byte, 26 FF, because
        // the values behind them aren't part of this check.
        Assert.Equal(["C1052A0C27", "26FF"], client.TakeAll()[..2].Select(message => message.StartsWith("C109") ? message[4..8] : message));

        // The orb teaches skill 42 (2A 00) and puts it at index 4. The mace in slot 1C can't be
        // used up like this, so it gets FD.
        Assert.Equal("C10AF311FE0004" + "2A0000", client.Ask("C3 06 26 1B 00 00", "C10AF311"));
        Assert.StartsWith("C10926FD", client.Ask("C3 06 26 1C 00 00", "C1"));

        // A blessed helm is one level higher; an unlucky soul falls back, and from +7 on it begins anew.
        server.Run("luck off");
        // The level sits in bits 3 to 6 of the second item byte: 0x18 >> 3 is 3, and 00 in the
        // next answer is level 0. The blessing works although luck is off.
        Assert.StartsWith("C111F3141C" + "0418", client.Ask("C3 06 26 14 1C 00", "C111F314"));
        Assert.StartsWith("C111F3141F" + "0700", client.Ask("C3 06 26 12 1F 00", "C111F314"));
        server.Run("refuse 1");
        // The same potion was drunk above, so this FD comes from the command and not from the
        // item.
        Assert.StartsWith("C10926FD", client.Ask("C3 06 26 0C 00 00", "C1"));
    }

    [Theory]
    [InlineData("on", "01", 10)]
    [InlineData("off", "00", 0)]
    public void The_chaos_machine_makes_a_better_sword_or_takes_all(string luck, string result, int level)
    {
        var client = ServerClient.Enter(server, "Celia");
        server.Run("item 0 5 9");
        server.Run("item 12 15 0");
        server.Run("item 14 13 0");
        server.Run("item 14 14 0");
        // The four drops have the ids 1 to 4 in the order in which the commands made them, and
        // they must be picked up in that order to lie in slots 0C to 0F.
        for (int drop = 1; drop <= 4; drop++)
            client.Say($"C3 05 22 00 0{drop}");
        // The machine has to be open before anything can be moved into storage 03.
        client.Say("C3 05 30 00 0A");
        Assert.Contains("C1043003", client.TakeAll());

        // Sword, chaos, bless and soul lie where there was room: the first cells of the bag.
        (string From, string To)[] moves = [("0C", "00"), ("0D", "01"), ("0E", "02"), ("0F", "03")];
        foreach (var (from, to) in moves)
            Assert.StartsWith($"C1112403{to}", client.Ask($"C3 13 24 00 {from} {NOTHING} 03 {to}", "C1"));
        server.Run($"luck {luck}");
        string answer = client.Ask("C1 03 86", "C1");
        Assert.Equal(result, answer[6..8]);
        // Byte 4 of the answer starts the item and byte 5 holds its level: for +10 that is 10 << 3
        // = 0x50, and 0x50 >> 3 & 15 gives 10 again. A failed mix has no sword to look at.
        if (level > 0)
            Assert.Equal(level, Convert.FromHexString(answer)[5] >> 3 & 15);
    }

    // What lies in the bag, who mixes it in which storage, and what comes out.
    [Theory]
    [InlineData("51", 368, 6, "C1 03 86", "2A00010000E000FFFFFFFFFF")]          // a gemstone becomes a jewel of harmony
    [InlineData("53", 375, 9, "C1 03 86", "0E00010000E000FFFFFFFFFF")]          // a card becomes a jewel
    [InlineData("36 19 13 0D", 453, 13, "C1 05 86 2C 00", "2E203C0000A0000A04FEFFFF")] // a sphere of water goes into the first socket
    [InlineData("36", 453, 14, "C1 05 86 2D 01", "2E203C0000A000FEFEFEFFFF")]   // the sphere in the second one is lost
    public void Others_mix_in_storages_of_their_own(string slots, int npc, int storage, string request, string made)
    {
        var client = ServerClient.Enter(server, "Bruno");
        server.Run("luck on");
        // This thing goes into the first free cell, 0D, from where the case with the socket moves
        // it into the box.
        server.Run("item 12 101 0");
        client.Say("C3 05 22 00 01");
        client.Say($"C3 05 30 {server.World.Creatures.Find(one => one.Type == npc)!.Id:X4}");
        int place = 0;
        foreach (string slot in slots.Split(' '))
        {
            Assert.StartsWith($"C11124{storage:X2}", client.Ask($"C3 13 24 00 {slot} {NOTHING} {storage:X2} {place:X2}", "C1"));
            // Two columns for each thing, so that one that is two cells wide doesn't cover the
            // next: four things go to places 0, 2, 4 and 6.
            place += 2;
        }
        Assert.Equal("C1108601" + made, client.Ask(request, "C1"));
    }

    [Fact]
    public void An_account_has_eight_vaults()
    {
        var client = ServerClient.Enter(server, "Bruno");
        client.Say("C3 05 30 00 03");
        Assert.Contains(client.TakeAll(), message => message.EndsWith(Vault(1)));
        client.Speak("/baul 3");
        string[] told = client.TakeAll();
        Assert.Equal("C20006310000", told[0]);
        Assert.EndsWith(Vault(3), told[2]);
        client.Say("C1 03 31");
        client.Say("C3 05 30 00 03");
        // The vault was closed while the third one was chosen, and opens with the third one again.
        Assert.Contains(client.TakeAll(), message => message.EndsWith(Vault(3)));

        // The UTF-8 bytes of "Baúl 3/8" with a closing zero. The digit follows a 3 because '0' is
        // 0x30, so this works for numbers of one digit.
        static string Vault(int number) => $"4261C3BA6C203{number}2F3800";
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_lies_in_a_mix_box_keeps_its_room_in_the_bag(bool travels)
    {
        const int MACE = 28;
        var client = ServerClient.Enter(server, "Bruno");
        var hero = server.FindPlayer("Bruno")!.Hero!;
        var mace = hero.Items[MACE];
        client.Say("C3 05 30 00 0A");
        Assert.StartsWith("C1112403", client.Ask($"C3 13 24 00 {MACE:X2} {NOTHING} 03 00", "C1"));

        // Rings, until no more fit.
        int picked = 0;
        string answer;
        do
        {
            // Each round drops one ring and asks for it by its id, counted from 1. The ring that
            // gets "no room" (FF) stays on the ground, and picked > 1 shows that at least one did
            // fit.
            server.Run("item 13 8 0");
            answer = client.Ask($"C3 05 22 {++picked:X4}", "C1");
        }
        while (answer != "C10422FF");
        Assert.True(picked > 1);

        // A task whose prize finds no room is not over.
        var quest = Quest.All[0];
        // The task is set to finished by hand, so that nothing but the missing room can hold back
        // the prize.
        hero.Quests[quest.Group] = new() { IsRunning = true, Kills = quest.Count };
        // Stacks of the prize's kind are filled to 255, or the prize could join one of them
        // without needing a cell. ToList collects the matches before Items is written to.
        hero.Items.Where(pair => pair.Value.Type == quest.Prize!.Type).ToList().ForEach(pair => hero.Items[pair.Key] = pair.Value with { Durability = 255 });
        string end = $"C1 08 F6 0D 0200 {quest.Group:X2}00";
        Assert.EndsWith("00", client.Ask(end, "C109F60D"));

        if (travels)
            server.Run("map 1 126 50");
        else
            client.Say("C1 05 F1 02 01");
        // Travelling and leaving both give the mace back to the bag, although the rings took every
        // cell they could get. The single drop is the last ring, so the mace wasn't thrown on the
        // ground.
        Assert.Contains(mace, hero.Items.Values);
        Assert.Single(server.World.Drops);
        if (!travels)
            return;
        // With the mace gone there is room, and the request that was refused before now ends the
        // task.
        hero.Items.Remove(hero.Items.First(pair => pair.Value == mace).Key);
        Assert.EndsWith("01", client.Ask(end, "C109F60D"));
        Assert.True(hero.QuestOf(quest).IsDone);
    }

    // How many vaults are full, and where the prize is then.
    [Theory]
    [InlineData(0, "Joya del Caos te espera en el baúl 1.")]
    [InlineData(2, "Joya del Caos te espera en el baúl 3.")]
    [InlineData(8, "Joya del Caos queda en el suelo.")]
    public void A_prize_waits_in_a_vault_when_the_bag_is_full(int fullVaults, string told)
    {
        Item prize = new(12, 15, Durability: 1), ring = new(13, 8, Durability: 50);
        var client = ServerClient.Enter(server, "Bruno");
        var player = server.FindPlayer("Bruno")!;
        var account = server.Accounts.Enter("orvane", "orvane")!;
        server.Run("fill");
        foreach (var vault in account.Vaults[..fullVaults])
        {
            // Rings go in until FindRoom gives null, so a vault counts as full when not even a
            // ring fits.
            while (Cells.FindRoom(account.VaultCells, vault.Items, ring) is { } place)
                vault.Items[place] = ring;
        }
        // The vault is open when the prize comes, so the client must be shown the change if it
        // lands in the vault on display.
        client.Say("C3 05 30 00 03");
        client.TakeAll();

        player.Reward(0, 0, prize);
        string[] answers = client.TakeAll();
        Assert.Contains(answers, message => message.Contains(Convert.ToHexString(Encoding.UTF8.GetBytes(told))));
        Assert.Equal(fullVaults < 8, account.Vaults.Any(vault => vault.Items.ContainsValue(prize)));
        Assert.Equal(fullVaults < 8 ? 0 : 1, server.World.Drops.Count);
        // The first one stands open.
        Assert.Equal(fullVaults == 0, answers.Any(message => message[6..8] == "31" && message.Contains(Convert.ToHexString(prize.Classic()))));
    }

    [Theory]
    [InlineData(201)]
    [InlineData(202)]
    public void A_chest_of_the_battle_pass_opens_in_a_full_bag(int number)
    {
        const int GOAL = 9, SLOT = 12;
        var client = ServerClient.Enter(server, "Celia");
        var hero = server.FindPlayer("Celia")!.Hero!;
        Assert.Equal("C109E821" + "0009000200", client.Ask($"C1 06 E8 21 {GOAL:X2} 00", "C109E821"));
        Assert.True(hero.Items[SLOT].IsChest);
        // The chest that was won is replaced by the one under test, in the same slot, so both
        // kinds take the same path.
        hero.Items[SLOT] = new(14, number, Durability: 1);
        server.Run("fill");
        client.TakeAll();

        client.Say($"C3 06 26 {SLOT:X2} 00 00");
        string[] told = client.TakeAll();
        // The chest goes first, and its own cells make the room: slots 12, 13, 20 and 21 are a
        // block of two by two in a bag eight cells wide.
        Assert.Equal(["C104280C", "220C", "220D", "2214", "2215"], told.Select(message => message[4..6] == "22" ? message[4..8] : message));
        Assert.Equal(3, new[] { 13, 20, 21 }.Count(place => hero.Items[place].Group is 12 or 14));
        // The next prize finds no room, and says so.
        Assert.Equal("C109E821" + "0008000201", client.Ask("C1 06 E8 21 08 00", "C109E821"));
    }
}
