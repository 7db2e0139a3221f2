/*
 * Handles the people who take things from a hero and give something back: Renas for zen, loose
 * jewels for packs and packs for jewels, coins for a prize, and zen as a donation. The handlers
 * check what the hero holds before they take anything. Goods are used up by lowering their
 * durability, which also serves as the count of a stack. Packing and unpacking share one table,
 * indexed by the kind that the client sends, and both need the window to be LAHAP's.
 */
using System.Text;

namespace Orvane.Practice;

/// <summary>People who take jewels, coins and tokens.</summary>
partial class GameSession
{
    const int RENA = 21, RENA_PRICE = 10_000_000, COIN = 100, MOST_COINS = 100;

    /// <summary>What the client may give away, in zen.</summary>
    static readonly long[] donations = [500_000_000, 1_000_000_000, 1_500_000_000, 2_000_000_000];

    /// <summary>Each kind of jewel with the number of its packs, which are things of group 12.</summary>
    static readonly (int Group, int Number, int Pack)[] packs =
        [(14, 13, 30), (14, 14, 31), (14, 16, 136), (14, 22, 137), (14, 31, 138), (14, 41, 139), (14, 42, 140), (12, 15, 141), (14, 43, 142), (14, 44, 143)];

    void TellArcher(Character hero)
    {
        // Durability is the number of pieces in a stack, so stacks of 3 and 5 make 8 held.
        int held = hero.Items.Values.Where(item => item is { Group: 14, Number: RENA }).Sum(item => item.Durability);
        Send(held == 0 ? Packet.Short(4, 0x94).Byte(3, 1) : Packet.Short(10, 0x94).Bytes32LE(4, hero.Renas).Bytes16LE(8, held));
        Send(Winners(0x40));
    }

    /// <summary>One Rena; the place counts from the bag's beginning.</summary>
    void GiveToArcher(Character hero, byte[] message)
    {
        int slot = message.U8(4) + Equipment.PLACES;
        if (hero.Items.GetValueOrDefault(slot) is { Group: 14, Number: RENA } rena)
        {
            SetDurability(hero, slot, rena.Durability - 1);
            hero.Renas++;
            hero.Money += RENA_PRICE;
            SendMoney(hero);
        }
        // Sent even when the slot held no Rena, so the client gets the true count either way.
        TellArcher(hero);
    }

    void LeaveArcher(Character hero, byte[] message) { }

    /// <summary>Who won in the last weeks, first and second.</summary>
    static Packet Winners(byte sub)
    {
        const int WEEK = 7 * 24 * 3600, FIRST_DAY = 1_797_552_000;
        (string First, string Second)[] weeks = [("Celia", "Bruno"), ("Ezequiel", "Amaya")];
        // A row's end is one second before the next newer week begins. For the newest, i = 0, that
        // is FIRST_DAY + WEEK - 1; the row after it ends at FIRST_DAY - 1.
        byte[] rows = [.. weeks.SelectMany((names, i) => (byte[])[.. Day(i), .. Day(i - 1, -1), .. Name(names.First), .. Name(names.Second)])];
        return Packet.Short(5 + rows.Length, 0xE8, sub).Byte(4, weeks.Length).Block(5, rows);

        static byte[] Day(int weeksAgo, int seconds = 0) => BitConverter.GetBytes(FIRST_DAY - weeksAgo * WEEK + seconds);
        static byte[] Name(string name) => [(byte)name.Length, .. Encoding.UTF8.GetBytes(name)];
    }

    void PackJewels(Character hero, byte[] message)
    {
        const int PRICE = 500_000, PACK = 10;
        // Size counts from 0: a size of 2 means 30 jewels and 1,500,000 zen.
        int kind = message.U8(4), size = message.U8(5), count = PACK * (size + 1);
        if (window != LAHAP || kind >= packs.Length || hero.Money < PRICE * (size + 1))
            return;
        var (group, number, pack) = packs[kind];
        // Worn things are left out. The slots are copied into an array because the loop below
        // changes the bag, and too few of them ends the trade before anything is taken.
        int[] jewels = [.. hero.Items.Where(pair => pair.Key >= Equipment.PLACES && pair.Value.Group == group && pair.Value.Number == number).Select(pair => pair.Key).Take(count)];
        if (jewels.Length < count)
            return;
        foreach (int slot in jewels)
            SetDurability(hero, slot, 0);
        hero.Money -= PRICE * (size + 1);
        SendMoney(hero);
        // The pack's level keeps the size, from which UnpackJewels works out how many jewels come
        // back: level 2 gives 30.
        Give(hero, new Item(12, pack, size, 1));
    }

    void UnpackJewels(Character hero, byte[] message)
    {
        const int PRICE = 1_000_000;
        int kind = message.U8(4), slot = message.U8(6);
        // The pack in the slot must be the one that belongs to the kind named, or the jewels would
        // be of another sort than those packed.
        if (window != LAHAP || kind >= packs.Length || hero.Money < PRICE || hero.Items.GetValueOrDefault(slot) is not { Group: 12 } pack || pack.Number != packs[kind].Pack)
            return;
        var jewels = Enumerable.Repeat(new Item(packs[kind].Group, packs[kind].Number, Durability: 1), 10 * (pack.Level + 1)).ToArray();
        // Room for all the jewels is checked while the pack still lies in the bag, so a refusal
        // costs neither pack nor zen.
        if (!HasRoomFor(hero, jewels))
        {
            SayAsServer("No tienes espacio para tantas joyas.");
            return;
        }
        SetDurability(hero, slot, 0);
        hero.Money -= PRICE;
        SendMoney(hero);
        foreach (var jewel in jewels)
            Receive(hero, jewel);
    }

    void TellCoins(Character hero, byte[] message) => Send(Packet.Short(8, 0xBF, 0x0B).Bytes32LE(4, hero.Coins));

    void RegisterCoin(Character hero, byte[] message)
    {
        // Key 0 is also what a failed search yields, so it stands for having no coin.
        int slot = hero.Items.FirstOrDefault(pair => pair.Value is { Group: 14, Number: COIN }).Key;
        bool isFull = hero.Coins >= MOST_COINS;
        if (slot == 0 || isFull)
        {
            // Byte 4 tells the cases apart: 100 when no more coins can be registered, 0 when none
            // is held, and 1 below for success.
            Send(Packet.Short(5, 0xBF, 0x0C).Byte(4, isFull ? MOST_COINS : 0));
            return;
        }
        SetDurability(hero, slot, hero.Items[slot].Durability - 1);
        hero.Coins++;
        Send(Packet.Short(12, 0xBF, 0x0C).Byte(4, 1).Bytes32LE(8, hero.Coins));
    }

    void ExchangeCoins(Character hero, byte[] message)
    {
        const int DONE = 1, FULL = 2, TOO_FEW = 0;
        int count = message.U8(4);
        // The prize depends on the count offered: 30 or more gives number 42, 20 to 29 gives 14,
        // fewer gives 13. Offering 25 costs all 25 and yields a 14.
        Item prize = new(14, count >= 30 ? 42 : count >= 20 ? 14 : 13, Durability: 1);
        int result = hero.Coins < count || count == 0 ? TOO_FEW : HasRoomFor(hero, [prize]) ? DONE : FULL;
        if (result == DONE)
        {
            hero.Coins -= count;
            Receive(hero, prize);
        }
        Send(Packet.Short(5, 0xBF, 0x0D).Byte(4, result));
    }

    void OfferDonation()
    {
        Send(Winners(0x33));
        Send(Packet.Short(5, 0xE8, 0x30));
    }

    void Donate(Character hero, byte[] message)
    {
        const int DONE = 1, POOR = 2, FAILED = 4;
        int index = message.U8(4);
        // An index beyond the table becomes an amount of 0, which is answered as FAILED.
        long amount = index < donations.Length ? donations[index] : 0;
        int result = amount == 0 ? FAILED : hero.Money < amount ? POOR : DONE;
        if (result == DONE)
            hero.Money -= amount;
        // Carries the money that is left, so no separate money packet follows.
        Send(Packet.Short(13, 0xE8, 0x32).Byte(4, result).Bytes32LE(5, amount).Bytes32LE(9, hero.Money));
    }
}
