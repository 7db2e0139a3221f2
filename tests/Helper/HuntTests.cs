using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>The helper hunts on the practice world's meadow, with the real models.</summary>
[Trait("speed", "slow")]
public sealed class HuntTests
{
    /// <summary>With this variable set to a number of minutes the hunt lasts so long.</summary>
    const string MINUTES = "ORVANE_HUNT_MINUTES";

    [Fact]
    public void The_helper_lives_for_hours_and_never_stands_idle()
    {
        int minutes = int.TryParse(Environment.GetEnvironmentVariable(MINUTES), out int asked) ? asked : 10;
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
                lowest = Math.Min(lowest, Hero.Hp * 100 / Hero.MaxHp);
            }
            Assert.True(RynHelper.Running, $"The hunt ended in minute {minute}: {Status.Last}");
            Assert.True(Kills(game) > killsBefore, $"Nothing died in minute {minute}.");
            if (minute == minutes / 2)
                memory = GC.GetTotalMemory(forceFullCollection: true);
        }
        drunk = game.Sent.Count(packet => packet is [0xC3, _, 0x26, ..]);
        Assert.InRange(lowest, 1, 95);
        Assert.True(drunk > 0, "It never drank.");
        Assert.InRange(GC.GetTotalMemory(forceFullCollection: true) - memory, long.MinValue, 40_000_000 + minutes * 1_000_000L);
        Assert.InRange(game.Lines.Count(line => line.StartsWith("[Helper]")), 1, 120 * minutes);
    }

    static int Kills(RunningGame game) => game.Lines.Count(line => line.StartsWith("[NET] Objeto") && line.Contains("muerto"));
}
