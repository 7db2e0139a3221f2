/*
 * Runs the hunting helper in a simulated world, second by second, and fails when it stops, kills
 * too little or stands still. Tests that need a special character change the practice server's
 * data first; then RunningGame enters the world, the static RynHelper.Cfg is filled and the helper
 * is toggled on. Hero and RynHelper are static, so the tests read them directly, while kills are
 * counted from the game's log lines.
 */
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>The helper hunts on the practice world's meadow, with the real models.</summary>
[Trait("speed", "slow")]
public sealed class HuntTests
{
    /// <summary>With this variable set to a number of minutes a hunt lasts so long.</summary>
    const string MINUTES = "ORVANE_HUNT_MINUTES";

    /// <summary>
    /// TryParse also fails on null, so an unset variable gives the usual length. One variable
    /// serves two tests: 30 means thirty minutes on the meadow and thirty for each class of
    /// beginner.
    /// </summary>
    static int Minutes(int usual) => int.TryParse(Environment.GetEnvironmentVariable(MINUTES), out int asked) ? asked : usual;

    /// <summary>
    /// Class numbers go up in fours: 0, 4, 8 and so on.
    /// </summary>
    public static TheoryData<int> Classes => [.. Enumerable.Range(0, ClassSkills.Classes).Select(number => 4 * number)];

    [Fact]
    public void The_helper_lives_for_hours_and_never_stands_idle()
    {
        int minutes = Minutes(10);
        using var game = RunningGame.InWorld("Bruno", withAssets: true);
        game.Do("server \"map 0 205 129\"");
        game.Until(() => Hero.Figure!.TileX == 205);
        RynHelper.Cfg.RepairItem = true;
        // Nobody carries potions for hours: he lives on what he finds.
        RynHelper.Cfg.PickExtra = true;
        RynHelper.Cfg.ExtraItems.AddRange(["Poción", "Manzana"]);
        RynHelper.RequestToggle();
        game.Until(() => RynHelper.Running);
        // Behind a fence lies something that he wants and can't get.
        int x = Hero.Figure!.TileX + 4, y = Hero.Figure.TileY;
        // Four lines, one tile thick, close a ring two tiles around the thing. With the hero at
        // 205 it lies at 209 and the western fence at 207, so he starts outside.
        MapAttributes.Change([new(x - 2, y - 2, x + 2, y - 2), new(x - 2, y + 2, x + 2, y + 2), new(x - 2, y - 2, x - 2, y + 2), new(x + 2, y - 2, x + 2, y + 2)], MapAttributes.TW_NOMOVE, add: true);
        GroundItems.Add(0x7000, fresh: false, x, y, new() { Group = 14, Number = 13, Raw = new byte[12] }, zen: false, 0);

        int drunk = 0, lowest = 100;
        long memory = 0;
        for (int minute = 0; minute < minutes; minute++)
        {
            // What lives on the meadow hardly hurts him: once a minute something stronger passes by.
            game.Do("server \"hurt 300\"");
            int killsBefore = Kills(game);
            for (int second = 0; second < 60; second++)
            {
                game.Seconds(1);
                // Sampled once a second and rounded down, so 0 means less than one percent. The
                // range checked at the end, 1 to 95, demands both that he was really hurt and that
                // he was not seen dead.
                lowest = Math.Min(lowest, Hero.Hp * 100 / Hero.MaxHp);
            }
            Assert.True(RynHelper.Running, $"The hunt ended in minute {minute}: {Status.Last}");
            Assert.True(Kills(game) > killsBefore, $"Nothing died in minute {minute}.");
            // With ten minutes the baseline is taken at the end of minute 5, counted from 0, so
            // earlier growth is not held against him. The limit below then is 40 million bytes
            // plus ten times one million.
            if (minute == minutes / 2)
                memory = GC.GetTotalMemory(forceFullCollection: true);
        }
        // The length byte is left open; a potion key sends such a packet, for example C3 06 26
        // with the slot behind it.
        drunk = game.Sent.Count(packet => packet is [0xC3, _, 0x26, ..]);
        Assert.InRange(lowest, 1, 95);
        Assert.True(drunk > 0, "It never drank.");
        Assert.InRange(GC.GetTotalMemory(forceFullCollection: true) - memory, long.MinValue, 40_000_000 + minutes * 1_000_000L);
        Assert.InRange(game.Lines.Count(line => line.StartsWith("[Helper]")), 1, 120 * minutes);
    }

    [Fact]
    public void Out_of_mana_and_potions_he_still_kills_spiders()
    {
        const int HEAL = 26, DEFENCE = 27, ATTACK = 28, ARROW = 52;
        var server = new PracticeServer(ProjectFolder.Assets);
        // A beginner who would heal and bless herself as well: none of it is answered.
        var elf = server.Accounts.Find("Celia")!;
        (elf.Level, elf.Stats, elf.X, elf.Y) = (12, Stats.ForNew(elf.Class), 152, 127);
        // Things and skills are replaced before the world is entered, so that the client hears of
        // the new ones from the start.
        elf.Items.Clear();
        elf.Items[0] = new(4, 15, Durability: 255);
        elf.Items[1] = new(4, 0, Durability: 20);
        elf.Skills.Clear();
        elf.Skills.AddRange([new(0, HEAL), new(1, DEFENCE), new(2, ATTACK), new(3, ARROW)]);
        using var game = RunningGame.InWorld("Celia", server, withAssets: true);
        RynHelper.Cfg.BasicSkill = ARROW;
        RynHelper.Cfg.AutoHeal = true;
        (RynHelper.Cfg.Buffs[0], RynHelper.Cfg.Buffs[1]) = (DEFENCE, ATTACK);
        game.Do("server \"hurt 80\"");
        RynHelper.RequestToggle();
        for (int second = 0; second < 60; second++)
        {
            // Emptied again before each second, otherwise mana that came back meanwhile could pay
            // for a skill.
            elf.Mana = 0;
            game.Seconds(1);
        }
        Assert.InRange(Kills(game), 8, 100);
    }

    /// <summary>A beginner's mana ends long before the evening does.</summary>
    [Theory]
    [MemberData(nameof(Classes))]
    public void Beginners_of_every_class_never_stand_idle(int heroClass)
    {
        const int LONGEST_STAND = 15;
        var server = new PracticeServer(ProjectFolder.Assets);
        var hero = Newcomer.Make("Nuevo", heroClass, slot: 0);
        (hero.X, hero.Y) = (152, 127);
        server.Accounts.Enter("nueva", "nueva")!.Characters.Add(hero);
        using var game = RunningGame.InWorld(hero.Name, server, "nueva", withAssets: true);
        RynHelper.Cfg.BasicSkill = hero.Skills[0].Number;
        RynHelper.RequestToggle();
        game.Until(() => RynHelper.Running);

        (int Kills, int X, int Y) last = default;
        int stands = 0;
        for (int second = 0; second < 60 * Minutes(3); second++)
        {
            game.Seconds(1);
            var now = (Kills(game), Hero.Figure!.TileX, Hero.Figure.TileY);
            // A kill or a step to another tile starts the count anew. Fourteen unchanged seconds
            // in a row pass, the fifteenth fails.
            stands = now == last ? stands + 1 : 0;
            last = now;
            Assert.True(RynHelper.Running && stands < LONGEST_STAND, $"After {second} s and {last.Kills} kills: {Status.Last}, mana {Hero.Mp}");
        }
    }

    /// <summary>
    /// Counts over the whole log, so a caller that wants one minute takes the difference. It hangs
    /// on the wording of the log line: if that changes, the hunts seem to kill nothing.
    /// </summary>
    static int Kills(RunningGame game) => game.Lines.Count(line => line.StartsWith("[NET] Objeto") && line.Contains("muerto"));
}
