/*
 * Handles a client's request to use a thing from the bag. The outer Use checks the slot and finds
 * the item, and the inner one chooses by its kind: jewels go to Improve, skill items to Learn,
 * chests to OpenChest, potions through the table to Drink. A true result means that the item was
 * spent through SetDurability; on false nothing was spent and the client gets a refusal.
 */
namespace Orvane.Practice;

// What happens to things that are drunk, read or put onto others.
partial class GameSession
{
    const int HEALTH = 0, MANA = 1, SHIELD = 2;

    /// <summary>By number within the group of potions: what they fill, and how much of it in percent.</summary>
    static readonly Dictionary<int, (int What, int Percent)> potions = new()
    {
        [0] = (HEALTH, 10), [1] = (HEALTH, 20), [2] = (HEALTH, 30), [3] = (HEALTH, 40),
        [4] = (MANA, 20), [5] = (MANA, 30), [6] = (MANA, 40), [8] = (HEALTH, 1), [9] = (MANA, 5),
        [35] = (SHIELD, 25), [36] = (SHIELD, 35), [37] = (SHIELD, 45),
        [38] = (SHIELD, 25), [39] = (SHIELD, 35), [40] = (SHIELD, 45),
    };

    void Use(Character hero, byte[] message)
    {
        int slot = message.U8(3), target = message.U8(4);
        // Slots below Equipment.PLACES are turned away, so what is worn cannot be used up. An
        // empty slot fails in the same way.
        bool isDone = slot >= Equipment.PLACES && hero.Items.GetValueOrDefault(slot) is { } item && !IsRefused() && Use(hero, slot, item, target);
        if (!isDone)
            SendBars(hero, refusal: true);
    }

    bool Use(Character hero, int slot, Item item, int target)
    {
        if (Jewels.IsJewel(item))
            return Improve(hero, slot, item, target);
        if (item.Kind.Skill > 0 && item.Group is 12 or 15)
            return Learn(hero, slot, item);
        if (item.Group != 14 || hero.Health <= 0)
            return false;
        if (item.IsChest)
        {
            OpenChest(hero, slot, item);
            return true;
        }
        if (item.Number == 10)
        {
            SetDurability(hero, slot, item.Durability - 1);
            MoveTo(0, World.START_X, World.START_Y);
            return true;
        }
        if (!potions.TryGetValue(item.Number, out var potion))
            return false;
        SetDurability(hero, slot, item.Durability - 1);
        Drink(hero, potion.What, potion.Percent);
        SendBars(hero);
        return true;
    }

    /// <summary>What it holds takes its place in the bag, so that nobody needs more room.</summary>
    void OpenChest(Character hero, int slot, Item chest)
    {
        // The first thing lands in the chest's own slot, so the chest has to be spent before
        // anything is laid there.
        SetDurability(hero, slot, 0);
        var things = Samples.FromChest(chest, server.Dice);
        for (int i = 0; i < things.Length; i++)
        {
            // Fills the chest's cells row by row. With a width of 2, the thing with i = 3 goes one
            // column right and one row down: slot + 1 + COLUMNS.
            int place = slot + i % chest.Kind.Width + i / chest.Kind.Width * Cells.COLUMNS;
            hero.Items[place] = things[i];
            Send(ItemAnswer(things[i], 0x22, (byte)place));
        }
    }

    static void Drink(Character hero, int what, int percent)
    {
        // A drink gives at least 50 points, and never fills past the most. With a most of 300, 10
        // percent would be 30 and becomes 50; with 2000 it is 200.
        int More(int now, int most) => Math.Min(most, now + Math.Max(50, most * percent / 100));
        if (what == HEALTH)
            hero.Health = More(hero.Health, hero.MostHealth);
        else if (what == MANA)
            hero.Mana = More(hero.Mana, hero.MostMana);
        else
            hero.Shield = More(hero.Shield, hero.MostShield);
    }

    bool Learn(Character hero, int slot, Item item)
    {
        int number = item.Kind.Skill;
        if (item.Kind.Classes[hero.Class / 4] == 0 || !Equipment.IsStrongEnough(hero, item) || hero.Skills.Exists(skill => skill.Number == number))
            return false;
        // One above the highest index in use, not the count, so indexes with gaps such as 0 and 5
        // give 6 and no number is taken twice.
        var learned = new Skill(hero.Skills.Count == 0 ? 0 : hero.Skills.Max(skill => skill.Index) + 1, number);
        hero.Skills.Add(learned);
        SetDurability(hero, slot, 0);
        // The same code and entry layout as the full list from Skills, with 0xFE where that has
        // its count.
        Send(Packet.Short(10, 0xF3, 0x11).Byte(4, 0xFE).Byte(6, learned.Index).Bytes16LE(7, number));
        return true;
    }

    /// <summary>A jewel is spent whether it works or not.</summary>
    bool Improve(Character hero, int slot, Item jewel, int target)
    {
        // A null from Apply means that the jewel does not go with this item, and then neither is
        // touched.
        if (target < Equipment.PLACES || hero.Items.GetValueOrDefault(target) is not { } item || Jewels.Apply(jewel, item, server.Happens) is not { } changed)
            return false;
        hero.Items[target] = changed;
        SetDurability(hero, slot, jewel.Stacks ? jewel.Durability - 1 : 0);
        Send(ItemAnswer(changed, 0xF3, [0x14, (byte)target]));
        return true;
    }
}
