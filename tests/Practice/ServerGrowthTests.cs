/*
 * Plays single characters on a practice server and checks what their growth is worth: stat points,
 * gear, blessings, class skills, master levels, pass prizes and paid warps. xUnit builds the class
 * anew for each case, so no state of the server field passes from one test to the next. A test
 * enters through ServerClient, sends requests as hex text and compares the answers as hex text.
 * Where the answers don't show enough, it reads or sets heroes and creatures on the server itself,
 * and moves time on with Advance.
 */
using Orvane.Practice;

namespace Orvane.Tests;

public class ServerGrowthTests
{
    readonly PracticeServer server = new();

    [Theory]
    [InlineData(false, "C10CF30610", "C10CF30600")]
    [InlineData(true, "C118F30600000100", "C118F30600000000")]
    public void Each_point_is_acknowledged_or_refused(bool extended, string accepted, string refused)
    {
        var client = ServerClient.Enter(server, "Ezequiel", extended: extended);
        // Ezequiel has exactly 1000 points to spend: the thousandth request is still accepted, and
        // the one after the loop is refused.
        for (int i = 0; i < 1000; i++)
            Assert.StartsWith(accepted, client.Ask("C1 05 F3 06 00", "C1"));
        Assert.StartsWith(refused, client.Ask("C1 05 F3 06 00", "C1"));
    }

    [Fact]
    public void Gear_and_blessings_count_in_the_sheet_and_in_each_blow()
    {
        // The first two are ids inside the sheet, SPIDER is the id of a creature in the world, and
        // the blessings are skill numbers.
        const int DAMAGE = 2, DEFENCE = 7, SPIDER = 4, ATTACK_BLESSING = 28, DEFENCE_BLESSING = 27;
        var client = ServerClient.Enter(server, "Celia");
        var player = server.FindPlayer("Celia")!;
        var spider = server.World.Creatures.Find(one => one.Id == SPIDER)!;
        var armed = Numbers();

        // Without her bow and her armour she is weaker.
        var (bow, armour) = (player.Hero!.Items[1], player.Hero.Items[3]);
        player.Hero.Items.Remove(1);
        player.Hero.Items.Remove(3);
        var plain = Numbers();
        // Wound is what she loses to the monster, so it compares the other way round: weaker means
        // a larger wound.
        Assert.True(plain.Damage < armed.Damage && plain.Defence < armed.Defence && plain.Blow < armed.Blow && plain.Wound > armed.Wound, $"{plain} {armed}");

        (player.Hero.Items[1], player.Hero.Items[3]) = (bow, armour);
        foreach (int skill in (int[])[ATTACK_BLESSING, DEFENCE_BLESSING])
            client.Say($"C3 07 19 {skill:X4} {player.Id:X4}");
        var blessed = Numbers();
        Assert.True(blessed.Damage > armed.Damage && blessed.Defence > armed.Defence && blessed.Blow > armed.Blow && blessed.Wound < armed.Wound, $"{blessed} {armed}");
        // After 125 seconds both blessings have run out. The comparison is exact, so Numbers must
        // give the same result whenever gear and blessings are the same.
        server.Advance(125);
        Assert.Equal(armed, Numbers());

        // The sheet's, and what a blow takes from a monster and one of a strong monster from her.
        (float Damage, float Defence, int Blow, int Wound) Numbers()
        {
            byte[] sheet = Convert.FromHexString(client.Ask("C1 04 E8 0A", "C2"));
            // The sheet holds sheet[5] entries of five bytes from byte 6 on: an id, then a float.
            // The entry with index 2 starts at 6 + 5 * 2 = 16 and its value at 17.
            float Told(int id) => BitConverter.ToSingle(sheet, Enumerable.Range(0, sheet[5]).Select(i => 6 + 5 * i).First(at => sheet[at] == id) + 1);
            // Filled up before each measurement, so that the difference at the end is this one
            // blow.
            spider.Health = 10_000;
            client.Strike(server, $"{SPIDER:X4}");
            // Her health is filled up after her own strike, so nothing she lost before counts
            // towards the wound.
            int health = player.Hero!.Health = player.Hero.MostHealth;
            player.SufferFrom(new(2, 0, 0, 0, health: 1, level: 500));
            server.Advance(0.5);
            return (Told(DAMAGE), Told(DEFENCE), 10_000 - spider.Health, health - player.Hero.Health);
        }
    }

    [Fact]
    public void A_beginners_arrows_for_all_around_are_lighter_than_what_others_do_to_one()
    {
        const int ELF = 8, SPIDER = 4;
        var spider = server.World.Creatures.Find(one => one.Id == SPIDER)!;
        // The arrow is measured once and then held against the other classes; the lower bound of 1
        // makes sure that it hits at all.
        int arrow = Blow(ELF);
        Assert.All((int[])[0, 4, 12, 16, 24], heroClass => Assert.InRange(arrow, 1, Blow(heroClass)));

        // With the first skill that each class knows.
        int Blow(int heroClass)
        {
            // The class number goes into the name and the account, such as Nuevo8 and cuenta8, so
            // the newcomers don't clash on the one server that they share.
            var hero = Newcomer.Make("Nuevo" + heroClass, heroClass, slot: 0);
            string account = "cuenta" + heroClass, skill = $"{hero.Skills[0].Number:X4}";
            // The hero must belong to the account before the client can enter with his name.
            server.Accounts.Enter(account, account)!.Characters.Add(hero);
            var client = ServerClient.Enter(server, hero.Name, account);
            spider.Health = 10_000;
            if (heroClass == ELF)
            {
                // The elf's skill takes two messages: the first gives the place she shoots from,
                // the second names the spider as hit.
                client.Say($"C3 0D 1E {skill} {hero.X:X2} {hero.Y:X2} 00 0000 FFFF 01");
                client.Say($"C3 0C DB {skill} {hero.X:X2} {hero.Y:X2} 01 01 {SPIDER:X4} 01");
            }
            else
            {
                client.Say($"C3 07 19 {skill} {SPIDER:X4}");
            }
            server.Advance(2);
            return 10_000 - spider.Health;
        }
    }

    [Fact]
    public void Master_skills_grow_and_the_tree_gives_the_points_back()
    {
        var client = ServerClient.Enter(server, "Celia");
        // Numbers come low byte first: 2C 01 is 300, and the answer repeats it in four bytes. The
        // 22 00 before it means 34 points are left, and the last two values are the floats 1 and
        // 2.
        Assert.Equal("C11CF35201002200" + "00000000" + "2C010000" + "01000000" + "0000803F" + "00000040", client.Ask("C1 06 F3 52 2C 01", "C1"));
        Assert.Equal("C10BE80801" + "404B4C00" + "0100", client.Ask("C1 04 E8 07", "C1"));
        client.Say("C1 04 E8 05");
        string[] told = client.TakeAll();
        // 23 00 is 35: the 34 points left above and the one spent come back together.
        Assert.Equal("C10DE806" + "0001" + "00000000" + "2300" + "00", told[0]);
        Assert.Equal("C2000CF3530000000000" + "0000", told[^1]);
    }

    [Theory]
    [InlineData(false, 20)]
    [InlineData(true, 28)]
    public void Beyond_the_last_level_masters_grow(bool extended, int length)
    {
        var client = ServerClient.Enter(server, "Celia", extended: extended);
        // One short of the whole step from master level 35 to 36, so that any gain from the next
        // blow completes it. The news then begins with 24 00, which is 36.
        server.FindPlayer("Celia")!.Hero!.MasterGain = Character.MasterExperienceFor(36) - Character.MasterExperienceFor(35) - 1;
        string news = client.Strike(server, "0004").First(message => message.StartsWith($"C1{length:X2}F351"));
        Assert.StartsWith("2400" + "0100" + "2400", news[8..]);
    }

    [Fact]
    public void A_master_reset_begins_anew()
    {
        var client = ServerClient.Enter(server, "Celia");
        server.Run("reset");
        Assert.StartsWith("C11CE8010100" + "D2000000", client.Take());
        client.Say("C1 04 E8 01");
        string[] told = client.TakeAll();
        // The first request is answered with 00; the same request straight afterwards gets 01, so
        // the reset can't be repeated at once.
        Assert.Equal("C105E80200", told[0]);
        Assert.Contains("C110E80443656C69610000000000" + "0100", told);
        Assert.Equal("C105E80201", client.Ask("C1 04 E8 01", "C105E802"));
    }

    [Fact]
    public void Prizes_of_the_pass_are_given_once()
    {
        var client = ServerClient.Enter(server, "Amaya");
        client.Say("C1 05 E8 20 01");
        string[] told = client.TakeAll();
        // These messages have a C2 head with two length bytes, so their codes stand at characters
        // 6 to 9 and not at 4 to 7.
        Assert.Equal(["E822", "E822", "E820"], told.Select(message => message[6..10]));
        Assert.Equal("01010000", told[2][38..46]); // goal 1 reached, goal 2 not
        // The first byte after E8 21 is the outcome: 00 for a prize given, 02 for the same prize
        // asked for again, 01 for a goal not reached. The second byte repeats the goal that was
        // asked for.
        Assert.Equal("C109E821" + "0000000200", client.Ask("C1 06 E8 21 00 00", "C109E8"));
        Assert.Equal("C109E821" + "0200000200", client.Ask("C1 06 E8 21 00 00", "C109E8"));
        Assert.Equal("C109E821" + "0101000000", client.Ask("C1 06 E8 21 01 00", "C109E8"));
    }

    [Theory]
    [InlineData(3, "C1071C01018022")]
    [InlineData(8, "nothing")] // too dear
    [InlineData(99, "nothing")]
    public void Warps_have_a_price(int number, string answer)
    {
        var client = ServerClient.Enter(server, "Bruno");
        // Ask gives "nothing" when no message with this prefix came, so a warp that is refused
        // shows as silence. The number is written in hex: 99 is sent as 63.
        Assert.Equal(answer, client.Ask($"C1 0A 8E 02 00000000 {number:X2} 00", "C1071C"));
    }
}
