/*
 * Turns each command into something the companion does, mostly by building the message that a
 * player's client would send and passing it to Say, which hands it to her own connection. A few
 * orders skip the messages and act on Session directly, such as Suffer, Wear and Dress. Friend is
 * looked up anew at each use and may be null, so an order either puts NOBODY or an empty name in
 * its place, falls back to the companion herself, or does nothing.
 */
using System.Text;

namespace Orvane.Practice;

// What commands make the companion do.
partial class Companion
{
    /// <summary>
    /// Fills both bytes of an id field when there is no target.
    /// </summary>
    const int NOBODY = 0xFFFF;

    internal void Speak(string text) => Talk(0x00, Hero.Name, text);

    void Talk(byte code, string name, string text)
    {
        // The length counts UTF-8 bytes, not characters: "ñ" takes two. The text starts at 13,
        // behind the ten bytes of the name, and one byte stays free after it.
        byte[] line = Encoding.UTF8.GetBytes(text);
        Say(Packet.Short(14 + line.Length, code).Text(3, name, 10).Block(13, line).Bytes);
    }

    internal void Emote(int number) => Say(0xC1, 0x05, 0x18, (byte)Hero.Direction, (byte)number);

    internal void Cast(int skill, string? way)
    {
        Hero.Restore();
        var target = Friend?.Hero ?? Hero;
        switch (way)
        {
            case null:
                Aim(skill, Friend?.Id ?? Session.Id);
                break;
            case "self":
                Aim(skill, Session.Id);
                break;
            case "monster":
                // Distance is the sum of both axes, so 3 across and 4 down counts as 7. With no
                // living monster on her map this is null, and the cast goes to NOBODY.
                var nearest = server.World.Creatures.Where(one => one is { IsMonster: true, IsThere: true } && one.Map == Hero.Map)
                    .MinBy(one => Math.Abs(one.X - Hero.X) + Math.Abs(one.Y - Hero.Y));
                Aim(skill, nearest?.Id ?? NOBODY);
                break;
            case "area":
                // An area cast names a spot and a direction instead of a target. A spot straight
                // along positive x gives 64, along negative x -64, which the mask turns into 192;
                // her own spot gives 0.
                Say(Packet.Short(13, 0x1E).Bytes16BE(3, skill).Byte(5, target.X).Byte(6, target.Y).Byte(7, Heading(target.X - Hero.X, target.Y - Hero.Y)).Bytes16BE(10, NOBODY).Bytes);
                break;
            default:
                throw new FormatException($"Nobody casts at \"{way}\".");
        }
    }

    /// <summary>A full turn is 256; 0 looks down along the y axis.</summary>
    static int Heading(int x, int y) => (int)(MathF.Atan2(x, -y) / MathF.Tau * 256) & 0xFF;

    void Aim(int skill, int target) => Say(Packet.Short(7, 0x19).Bytes16BE(3, skill).Bytes16BE(5, target).Bytes);

    internal void Invite() => Say(Packet.Short(5, 0x40).Bytes16BE(3, Friend?.Id ?? NOBODY).Bytes);
    internal void JoinGuild() => Say(Packet.Short(5, 0x50).Bytes16BE(3, Friend?.Id ?? NOBODY).Bytes);
    internal void Befriend() => Say(Packet.Short(13, 0xC1).Text(3, Friend?.Hero?.Name ?? "", 10).Bytes);
    internal void Whisper(string text) => Talk(0x02, Friend?.Hero?.Name ?? "", text);
    internal void Challenge() => Say(Packet.Short(16, 0xAA, 0x01).Bytes16BE(4, Friend?.Id ?? NOBODY).Text(6, Friend?.Hero?.Name ?? "", 10).Bytes);
    internal void Suffer(int damage) => Session.Suffer(damage);

    internal void Trade() => Say(Packet.Short(5, 0x36).Bytes16BE(3, Friend?.Id ?? NOBODY).Bytes);

    /// <summary>She looks into the player's shop, and takes the first thing that she can pay.</summary>
    internal void Shop()
    {
        if (Friend is not { Hero: { } seller } friend)
            return;
        Say(Packet.Short(16, 0x3F, 0x05).Bytes16BE(4, friend.Id).Text(6, seller.Name, 10).Bytes);
        // The lowest slot wins, not the lowest price: with 200 to spend and prices of 500 in slot
        // 12 and 100 in slot 14, she picks 14. DefaultIfEmpty keeps Min from throwing when nothing
        // qualifies.
        int slot = seller.Prices.Where(price => price.Value <= Hero.Money && seller.Items.ContainsKey(price.Key)).Select(price => price.Key).DefaultIfEmpty().Min();
        Say(Packet.Short(17, 0x3F, 0x06).Bytes16BE(4, friend.Id).Text(6, seller.Name, 10).Byte(16, slot).Bytes);
        Say(Packet.Short(16, 0x3F, 0x07).Bytes16BE(4, friend.Id).Text(6, seller.Name, 10).Bytes);
    }

    /// <summary>Whenever she opens her shop, everything is there again.</summary>
    internal void KeepShop(bool isOpen)
    {
        // Closing comes first in both cases, so the stock is laid out while the shop is shut and
        // only then offered.
        Say(0xC1, 0x04, 0x3F, 0x03);
        if (!isOpen)
            return;
        foreach (var (slot, item, price) in Samples.ForSale)
            (Hero.Items[slot], Hero.Prices[slot]) = (item, price);
        Say(Packet.Short(30, 0x3F, 0x02).Text(4, "Tesoros de Iria", 26).Bytes);
    }

    internal void Walk(int x, int y)
    {
        const int MOST_STEPS = 15;
        WalkTowards(x, y, Math.Min(Away(x - Hero.X, y - Hero.Y), MOST_STEPS));
    }

    /// <summary>Whatever she had there is gone.</summary>
    internal void Wear(Item item)
    {
        const int LEFT = 1, WINGS = 7;
        // The first arm must stand before the second, which would otherwise put bows into the
        // right hand. Armour groups 7 to 11 land on places 2 to 6.
        int place = item switch
        {
            { Group: 6 } or { Group: 4, Number: < 7 or 17 or >= 20 } => LEFT,
            { Group: <= 5 } => 0,
            { Group: <= 11 } => item.Group - 5,
            _ => WINGS,
        };
        // Nobody holds a bow and a staff.
        if (place <= LEFT)
            Session.PutOn(LEFT - place, null);
        Session.PutOn(place, item);
    }

    internal void Dress(int set, int level, string? kind)
    {
        // 63 sets all six excellent bits; 5 is binary 0101, set 1 with bonus 1. Another kind gives
        // plain pieces.
        for (int group = 7; group <= 11; group++)
            Session.PutOn(group - 5, new(group, set, level) { Excellent = kind == "excellent" ? 63 : 0, Ancient = kind == "ancient" ? 5 : 0 });
        // That a set is whole is told only when somebody comes into view.
        if (kind == "ancient")
            Session.Reappear();
    }

    internal void Celebrate(int count) => Session.Celebrate(Hero, count);

    /// <summary>Stands beside the player whom commands mean, on any map.</summary>
    internal void Come()
    {
        if (Friend?.Hero is not { } friend)
            return;
        // The offset keeps her off the player's own square.
        Session.MoveTo(friend.Map, friend.X + 2, friend.Y + 1);
        Say(0xC1, 0x04, 0xF3, 0x12);
    }
}
