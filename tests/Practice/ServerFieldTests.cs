using Orvane.Practice;

namespace Orvane.Tests;

public class ServerFieldTests
{
    readonly PracticeServer server = new();

    /// <summary>A hero who strikes twice a second, drinks in time and picks up what falls, for ten minutes.</summary>
    [Fact]
    public void One_can_live_on_the_field_of_monsters()
    {
        const int X = 205, Y = 129, MINUTES = 10;
        var client = ServerClient.Enter(server, "Bruno");
        var hero = server.FindPlayer("Bruno")!.Hero!;
        server.Run($"map 0 {X} {Y}");
        client.Say("C1 04 F3 12");
        int kills = 0, least = int.MaxValue, potions = Potions(hero);
        Orvane.Practice.Creature? foe = null;
        for (double time = 0; time < MINUTES * 60; time += 0.5)
        {
            server.Advance(0.5);
            if (foe is { IsThere: false })
                kills++;
            foe = server.World.Creatures.Where(one => one is { Map: 0, IsMonster: true, IsThere: true }).MinBy(one => Math.Max(Math.Abs(one.X - X), Math.Abs(one.Y - Y)))!;
            client.Say($"C1 07 11 {foe.Id:X4} 78 01");
            if (hero.Health < hero.MostHealth * 6 / 10)
                client.Say($"C3 06 26 {hero.Items.First(pair => pair.Key >= 12 && pair.Value is { Group: 14, Number: 3 }).Key:X2} 00 00");
            foreach (int drop in server.World.Drops.Keys.ToArray())
                client.Say($"C3 05 22 {drop:X4}");
            least = Math.Min(least, hero.Health);
        }
        Assert.InRange(kills, MINUTES * 5, MINUTES * 30);
        Assert.InRange(least, 1, hero.MostHealth - 1);
        Assert.InRange(Potions(hero), potions / 2, potions * 5 / 2);
        Assert.InRange(hero.Items[0].Durability, 1, 59);

        // What nobody wants does not stay, nor what found no room in the full bag.
        client.Say("C3 06 23 82 79 0E");
        Assert.Single(server.World.Drops.Values, drop => drop is { X: 0x82, Y: 0x79 });
        // The last blow, too, may leave something.
        server.Advance(1);
        server.Advance(60);
        Assert.Empty(server.World.Drops);
    }

    static int Potions(Character hero) => hero.Items.Values.Where(item => item is { Group: 14, Number: 3 }).Sum(item => item.Durability);
}
