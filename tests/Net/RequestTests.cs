/*
 * Calls the methods that ask something of the server and compares the exact bytes that travel.
 * Simple requests stand in a table that one test works through against a single quiet server; the
 * area skill has its own test, since it needs a hero, monsters and a learned skill. Heard hands
 * over what was sent since it was last called, so it is also called just to discard what the
 * preparation sent.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class RequestTests
{
    /// <summary>What is asked, and all that travels for it. Other stores have such a check beside their answers.</summary>
    static readonly (string What, Action<GameEntity> Ask, string[] Bytes)[] rows =
    [
        ("look into a shop",      static player => PlayerShops.View(player),                               ["C3103F05" + "0123" + "41646100000000000000"]),
        ("leave a shop",          static _ => PlayerShops.CloseOther(),                                    ["C3103F07" + "0000" + "00000000000000000000"]),
        ("trade",                 static player => Trade.Ask(player),                                      ["C305360123"]),
        ("alliances",             static _ => Guilds.RequestAlliance(force: true),                         ["C103E9"]),
        ("give a role",           static _ => Guilds.AssignRole("Ada", 0x20, currentRole: 0),              ["C10FE10120" + "41646100000000000000", "C10352"]),
        ("found a guild",         static _ => Guilds.Create("Mar", [.. Enumerable.Repeat((byte)3, 64)]),   ["C12C5500" + "4D61720000000000" + string.Concat(Enumerable.Repeat("33", 32))]),
        ("quests",                static _ => Quests.RequestLists(),                                       ["C104F61A", "C103A0"]),
        ("price of a tree reset", static _ => MasterResets.RequestTreeReset(),                             ["C104E807"]),
        ("raise a master skill",  static _ => MasterTree.Raise(new MasterSkill { Number = 0x0123 }),       ["C106F3522301"]),
        ("bless somebody",        static _ => NetworkManager.TrySend(PlayerController.SkillOn(26, 0x123)), ["C30719001A0123"]),
    ];

    [Fact]
    public void Requests_travel_as_the_server_reads_them()
    {
        using var server = new QuietServer();
        var player = new SceneObject("Ada").Add<NetEntity>();
        (player.ServerId, player.DisplayName) = (0x123, "Ada");
        server.Heard();
        foreach (var (what, ask, bytes) in rows)
        {
            // Some pay, and wait for each other.
            Payment.Reset();
            ask(player);
            // The name of the row is compared along with the bytes so that a failure tells which
            // request it was.
            Assert.Equal((what, string.Join(' ', bytes)), (what, string.Join(' ', server.Heard())));
        }
    }

    [Fact]
    public void An_area_skill_tells_its_place_and_whom_it_hits()
    {
        using var server = new QuietServer();
        var hero = Hero.Figure!;
        hero.PlaceAt(40, 30);
        for (int i = 1; i <= 2; i++)
        {
            var monster = new SceneObject("monster").Add<NetEntity>();
            (monster.ServerId, monster.IsMonster) = (i, true);
            // The monsters stand at 41 and 42 beside the hero at 40, near enough for both to be
            // hit.
            monster.PlaceAt(40 + i, 30);
        }
        // Puts skill 0x29 into the first slot, which SelectSkill(0) then picks.
        server.Says("C1 0A F3 11 01 00 00 29 00 01");
        SkillBar.SelectSkill(0);
        server.Heard();

        Assert.True(hero.CastAreaSkillInPlace());
        // 281E is the hero's own place, 40 and 30. The first message names no target, FFFF; the
        // second counts two and lists the ids 1 and 2.
        Assert.Equal(["C30D1E" + "0029" + "281E" + "00" + "0000" + "FFFF" + "01", "C30FDB" + "0029" + "281E" + "01" + "02" + "000101" + "000201"], server.Heard());
    }
}
