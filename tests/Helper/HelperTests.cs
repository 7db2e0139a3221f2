/*
 * Checks the helper's settings as a record of bytes, its reading of server texts, its repair
 * prices and the pace of its attacks. The record tests compare Serialize and Deserialize directly,
 * without a game. The attack tests need a world, where packets go straight into the router and
 * seconds are played so that waiting blows grow old.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class HelperTests
{
    [Fact]
    public void The_usual_settings_travel_as_the_server_knows_them()
    {
        // Every byte not listed below must be 0. The length 261 stands in bytes 1 and 2 as 1 and
        // 5, high byte first: 256 + 5.
        byte[] expected = new byte[261];
        foreach (var (at, value) in (ReadOnlySpan<(int, byte)>)
            [(0, 0xC2), (1, 1), (2, 5), (3, 0xAE), (5, 0x78), (6, 0x66), (7, 10), (13, 5), (17, 5), (19, 30), (27, 0x55), (28, 0x55), (29, 0x11), (30, 8), (31, 0x81), (33, 8)])
            expected[at] = value;
        Assert.Equal(expected, new HelperSettings().Serialize());
    }

    [Fact]
    public void Settings_come_back_as_far_as_the_record_holds_them()
    {
        // Values chosen to strain the record: skill 300 needs more than one byte, 45 is no
        // multiple of ten, and the second item name is too long.
        var settings = new HelperSettings
        {
            HuntingRange = 8, BasicSkill = 300, HealThreshold = 70, HealPartyThreshold = 45, DrainLife = true, PickAll = true, DarkRavenMode = 2, AGPotionThreshold = 30,
            Skill2 = new() { Number = 41, Delay = 9, OnTimer = false, OnCondition = true, CountsAttackers = true, SubCondition = 2 },
        };
        settings.Buffs[2] = 27;
        settings.ExtraItems.AddRange(["Espada", "Un nombre muy largo"]);
        byte[] packet = settings.Serialize();
        var read = HelperSettings.Deserialize(packet);
        Assert.Equal(["Espada", "Un nombre muy "], read.ExtraItems);
        // The party threshold is kept in tens, so 45 comes back as 40.
        Assert.Equal((40, 2, true), (read.HealPartyThreshold, read.Skill2.SubCondition, read.Skill2.CountsAttackers));
        // What was read must write the same first 69 bytes again, so a second trip loses nothing
        // more.
        Assert.Equal(packet[..69], read.Serialize()[..69]);

        // Empty or short records are none.
        Assert.Equal(6, HelperSettings.Deserialize(new byte[261]).HuntingRange);
        // One byte less than the 69 compared above is too short, and the usual range of 6 is used
        // instead of the 8 in the packet.
        Assert.Equal(6, HelperSettings.Deserialize(packet.AsSpan(0, 68)).HuntingRange);
    }

    /// <summary>
    /// A "?" stands for any one letter, the rest must match without regard to case, and the part
    /// may lie anywhere in the name. Other letters stay strict: "Posi?n" fails at the s.
    /// </summary>
    [Theory]
    [InlineData("Poci?n", true)]
    [InlineData("de vida", true)]
    [InlineData("?", true)]
    [InlineData("vida grande!", false)]
    [InlineData("Posi?n", false)]
    public void Accents_that_the_server_lost_fit_any_letter(string part, bool fits) => Assert.Equal(fits, RynHelper.HasPart("Gran poción de Vida", part));

    [Fact]
    public void The_own_potions_go_back_to_the_server_after_its_hunt()
    {
        using var server = new QuietServer();
        RynHelper.Cfg.AutoPotion = false;
        RynHelper.ManaPotion = true;
        // Taken before saving, since this is the record that has to come back in the end.
        string own = Convert.ToHexString(RynHelper.Cfg.Serialize());
        RynHelper.SaveForOfflevel();
        string changed = server.Heard()[^1];
        Assert.NotEqual(own, changed);
        // The server's echo of the changed record is the sign to send the own one. The echo of
        // that must get no answer, or the two would go on forever.
        server.Says(changed);
        Assert.Equal([own], server.Heard());
        server.Says(own);
        Assert.Equal((false, 0), (RynHelper.Cfg.AutoPotion, server.Heard().Length));
    }

    /// <summary>
    /// The price doesn't grow evenly with the damage: at half durability it is 4300, at none
    /// 12,200. It can also exceed the item's value, as 250 for 100.
    /// </summary>
    [Theory]
    [InlineData(10_000, 50, 100, 4300)]
    [InlineData(10_000, 0, 100, 12_200)]
    [InlineData(100, 10, 100, 250)]
    public void Repairs_on_the_way_have_their_price(long value, int durability, int most, long cost) =>
        Assert.Equal(cost, RynHelper.SelfRepairCost(value, durability, most));

    /// <summary>
    /// A refusal is a reply too: the method returns true and gives the reason. The reason is null
    /// both for a success and for a text that is no reply.
    /// </summary>
    [Theory]
    [InlineData("Offline leveling started. Bye", true, null)]
    [InlineData("Could not start offline leveling", true, "el servidor no pudo iniciarlo")]
    [InlineData("No character is selected", true, "no hay personaje seleccionado")]
    [InlineData("Hello", false, null)]
    public void The_server_agrees_to_hunt_or_says_why_not(string text, bool isReply, string? refusal)
    {
        Assert.Equal(isReply, RynHelper.ParseOfflevelReply(text, isAwaited: true, out string? reason));
        Assert.Equal(refusal, reason);
    }

    [Fact]
    public void Attacks_wait_while_the_server_is_late()
    {
        using var game = RunningGame.InWorld("Bruno");
        Route("C1 0D BF 51 00 00 00 00 00 00 00 00 00");
        // Each blow sent takes one of the places for unanswered attacks, and the last turn fills
        // them.
        for (int i = 0; i < PcAttackSpeed.HelperMaxPending; i++)
        {
            Assert.True(RynHelper.CanSendAttack);
            RynHelper.NoteSent(-1, 7);
        }
        Assert.False(RynHelper.CanSendAttack);
        // A hit on target 7, the one noted above, frees one place.
        RynHelper.OnTargetHit(7, 5);
        Assert.True(RynHelper.CanSendAttack);
        game.Seconds(2.6);
        Assert.False(RynHelper.CanSendAttack); // the oldest waits for too long
        game.Seconds(6);
        Assert.True(RynHelper.CanSendAttack);  // and is forgotten
    }

    [Fact]
    public void A_monster_with_the_number_0_is_fought_like_any_other()
    {
        using var server = new QuietServer();
        using var map = new SmallMap();
        MapLoader.Load(0);
        var hero = Hero.Figure!;
        hero.TeleportToTile(40, 30);
        var monster = new SceneObject("monster").Add<NetEntity>();
        (monster.ServerId, monster.IsMonster) = (0, true);
        monster.PlaceAt(41, 30);
        server.Game.Seconds(11);
        Route("C1 0D BF 51 00 00 00 00 00 00 00 00 00");
        server.Game.Seconds(1);
        // 0 is a real number here, so a test such as "greater than 0" for having a target would
        // pass this monster by.
        Assert.Equal(0, hero.AttackTargetId);
    }

    /// <summary>
    /// Hands the bytes to the router directly, as if they had just arrived.
    /// </summary>
    static void Route(string packet) => PacketRouter.Route(PacketRouterTests.Hex(packet));
}
