/*
 * Feeds packets to the client and compares the hero's experience, points, life and mana with what
 * they must become. Much of it concerns totals above 65535 of which the classic protocol sends
 * just the low 16 bits, and which Hero completes from the maximum and the previous value. The
 * tests therefore depend on the order of packets: level and maximum come first, then the values
 * read against them. Experience tests route packets in a bare game scene, the others use
 * QuietServer, which also shows what the client sent.
 */
namespace Orvane.Tests;

/// <summary>Experience, stat points and what the classic protocol cuts off.</summary>
public sealed class HeroGrowthTests
{
    // Level 10, which lasts from 14,580 to 19,000.
    const string ENTERED = "C1 18 F3 03 0A 0B 00 00 00 00 00 00 00 00 38 F4 00 00 00 00 00 00 4A 38";

    /// <summary>
    /// Gains are added to 14580: 01 2C is 300 and gives 14880, while FF FF would pass the next
    /// level and stops at 19000. The same gain under a C2 header is not counted. F3 04 sets the
    /// total from its last bytes: 40 00 is 16384 and lies within the level, FF 00 is 65280 and is
    /// dropped, as is 40 00 with an FF further up. F3 05 with level 11 moves the total to where
    /// that level begins.
    /// </summary>
    [Theory]
    // packet, normal total, master total
    [InlineData("C3 07 16 00 00 01 2C",                            14880, 0)]
    [InlineData("C3 07 16 00 00 FF FF",                            19000, 0)] // no further than the next level
    [InlineData("C3 10 16 01 10 27 00 00 00 00 00 00 00 00 00 00", 19000, 0)]
    [InlineData("C3 10 16 05 10 27 00 00 00 00 00 00 00 00 00 00", 14580, 0)]
    [InlineData("C2 00 07 16 00 01 2C",                            14580, 0)]
    [InlineData("C1 18 F3 04 0A 0B 00 00 00 00 00 00 00 00 00 00 00 00 00 00 00 00 40 00", 16384, 0)]
    [InlineData("C1 18 F3 04 0A 0B 00 00 00 00 00 00 00 00 00 00 00 00 00 00 00 00 FF 00", 14580, 0)]
    [InlineData("C1 18 F3 04 0A 0B 00 00 00 00 00 00 00 00 00 00 FF 00 00 00 00 00 40 00", 14580, 0)]
    [InlineData("C1 08 F3 05 0B 00 00 00",                         19000, 0)]
    public void Experience_stays_within_the_level(string packet, long normal, long master)
    {
        using var game = new RunningGame("GameScene");
        ToldHero.Is(10);
        PacketRouter.Route(PacketRouterTests.Hex(ENTERED));
        // Both totals stand high byte first: 38 F4 is 14580 and 4A 38 is 19000.
        Assert.Equal((14580, 19000), (Hero.Experience, Hero.NextExperience));
        PacketRouter.Route(PacketRouterTests.Hex(packet));
        Assert.Equal((normal, master), (Hero.Experience, Hero.MasterExperience));
    }

    [Fact]
    public void Masters_earn_another_experience()
    {
        using var game = new RunningGame("GameScene");
        ToldHero.Is(400);
        Assert.Equal((0, 100), (Hero.NormalLowerBound(1), Hero.NormalLowerBound(2)));
        Assert.False(Hero.MasterExpActive);
        // Master levels count on from 400, so master level 2 starts at the base of 402 and ends at
        // that of 403. The packet holds six bytes of head and level and two numbers of eight
        // bytes, which makes its 22.
        long start = Hero.MasterBase(400 + 2), goal = Hero.MasterBase(400 + 3);
        Assert.Equal(0, Hero.MasterBase(400));
        PacketRouter.Route([0xC1, 22, 0xF3, 0x50, 2, 0, .. BigEndian(start), .. BigEndian(goal)]);
        Assert.Equal((true, 0f), (Hero.MasterExpActive, Hero.ExpFraction()));
        // The packet that gave a normal hero 300 now raises the master total, since master
        // experience is active.
        PacketRouter.Route(PacketRouterTests.Hex("C3 07 16 00 00 01 2C"));
        Assert.Equal(start + 300, Hero.MasterExperience);
        PacketRouter.Route(PacketRouterTests.Hex("C1 06 F3 51 03 00"));
        Assert.Equal((goal, Hero.MasterBase(404)), (Hero.MasterExperience, Hero.MasterNextExperience));

        // BitConverter uses the machine's own order, low byte first on common machines, hence the
        // reversal.
        static byte[] BigEndian(long value) => [.. BitConverter.GetBytes(value).Reverse()];
    }

    /// <summary>
    /// In the classic answer 13 joins the success 1 to stat 3, and 2C 01 is the new most mana, 300;
    /// a zero there leaves the old one. The extended answer gives the number of points instead: 0A
    /// adds ten energy, and the five points left end at 0, not below. With no points granted its
    /// life, 90000, is ignored too.
    /// </summary>
    [Theory]
    // extended, packet, energy, points, most life, most mana
    [InlineData(false, "C1 0C F3 06 13 00 2C 01 00 00 00 00", 11, 4, 1, 300)]
    [InlineData(false, "C1 0C F3 06 13 00 00 00 00 00 00 00", 11, 4, 1, 1)]
    [InlineData(false, "C1 05 F3 06 03",                      10, 5, 1, 1)]
    [InlineData(true,  "C1 18 F3 06 03 00 0A 00 90 5F 01 00 00 00 00 00 00 00 00 00 00 00 00 00", 20, 0, 90000, 1)]
    [InlineData(true,  "C1 18 F3 06 03 00 00 00 90 5F 01 00 00 00 00 00 00 00 00 00 00 00 00 00", 10, 5, 1, 1)]
    public void A_point_makes_the_hero_stronger(bool extended, string packet, int energy, int points, int life, int mana)
    {
        using var server = new QuietServer(extended);
        server.Game.Expect("[Stats] el servidor rechazó un punto");
        // Without points to spend nothing may be sent; the same call after five points have come
        // sends one request.
        Hero.SendAddStat(3);
        Assert.Empty(server.Heard());
        ToldHero.Is(1, energy: 10);
        server.Says("C1 08 F3 09 05 00 00 00");
        Hero.SendAddStat(3);
        Assert.Equal(["C105F30603"], server.Heard());
        server.Says(packet);
        Assert.Equal((energy, points, life, mana), (Hero.Ene, Hero.Points, Hero.MaxHp, Hero.MaxMp));
    }

    /// <summary>
    /// Candidates are the raw value plus multiples of 65536, up to the maximum. With no previous
    /// value, -1, 4464 becomes 70000 because that is exactly the maximum, but 100 stays 100. After
    /// 60000, a raw 1000 becomes 66536. The fourth row expects 81708 although 16172 lies closer to
    /// 41220, so distance alone does not decide. A maximum of 65535 leaves nothing to complete.
    /// </summary>
    [Theory]
    [InlineData(70000, 4464, -1, 70000)]
    [InlineData(70000, 100, -1, 100)]
    [InlineData(200000, 1000, 60000, 66536)]
    [InlineData(90000, 16172, 41220, 81708)]
    [InlineData(65535, 1000, 60000, 1000)]
    public void A_cut_value_is_the_nearest_that_fits(int max, int raw, int previous, int value)
    {
        Assert.Equal(value, Hero.UnwrapCur(raw, max, previous, "maná"));
        // 98304 and 163840 lie halfway between two multiples of 65536, and both ties go to the
        // even one, 2 * 65536 = 131072. A reference of 64999 leaves 5 as it is.
        Assert.Equal((131072, 131072, 5), (Hero.Unwrap16(0, 98304), Hero.Unwrap16(0, 163840), Hero.Unwrap16(5, 64999)));
    }

    [Fact]
    public void A_maximum_grows_only_when_life_stays_above_it()
    {
        using var server = new QuietServer();
        server.Says("C1 09 26 FE 03 E8 00 00 00");
        // Life is 1200 against a maximum of 1000. That alone must not raise the maximum, since it
        // falls back to 1000 half a second later.
        server.Says("C1 09 26 FF 04 B0 00 00 00");

        // A buff has ended: for a moment there is more life than fits.
        server.Game.Seconds(0.5);
        server.Says("C1 09 26 FF 03 E8 00 00 00");
        server.Game.Seconds(2);
        Assert.Equal((1000, 1000), (Hero.Hp, Hero.MaxHp));

        server.Says("C1 09 26 FF EA 60 00 00 00");
        // Now 60000 stays above 1000 long enough, and the maximum becomes 1000 + 65536.
        server.Game.Seconds(1.2);
        Assert.Equal((60000, 66536), (Hero.Hp, Hero.MaxHp));

        // Full, scratched, all but dead, dead.
        (string Health, int Is)[] cases = [("03 E8", 66536), ("01 2C", 65836), ("80 00", 32768), ("00 00", 0), ("A1 04", 41220), ("01 2C", 65836)];
        // The order matters, for each value is read against the one before. 300 after 41220 means
        // 65836, which is 24616 away, and not 300, which is 40920 away.
        foreach (var (health, now) in cases)
        {
            server.Says($"C1 09 26 FF {health} 00 00 00");
            Assert.Equal(now, Hero.Hp);
        }
        server.Says("C1 09 26 FE 07 D0 00 00 00");
        Assert.Equal(67536, Hero.MaxHp);
    }

    [Fact]
    public void A_buff_without_an_answer_is_reported()
    {
        using var server = new QuietServer();
        server.Game.Expect("sin confirmación del servidor");
        Hero.KnowId(5);
        Hero.ExpectSkillAck(26);
        // Skill 1A, which is 26, arrives in time and clears the wait, so three seconds later there
        // is still no message.
        server.Says("C1 09 19 00 1A 00 05 00 05");
        server.Game.Seconds(3);
        Assert.Equal("", Status.Last);
        Hero.ExpectSkillAck(26);
        server.Game.Seconds(3);
        Assert.Equal("Skill 26 no se aplicó: el servidor la rechazó (maná/AG, rango o requisito).", Status.Last);

        server.Says("C1 07 07 01 00 05 52");
        // Figure 6 is not the hero: its effect changes neither his list nor the message.
        server.Says("C1 07 07 01 00 06 08");
        Assert.Equal((true, "Expansion of Wizardry activa."), (Hero.HasSwellOfMagicPower, Status.Last));
        Assert.Equal([82], Hero.LocalBuffs);
    }
}
