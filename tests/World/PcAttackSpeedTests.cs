/*
 * Applies the operator's combat settings and an attack speed to a fresh game, then checks the
 * shortest interval, the pace of actions and the helper's limit that PcAttackSpeed works out from
 * them.
 */
namespace Orvane.Tests;

public sealed class PcAttackSpeedTests
{
    [Theory]
    // the operator's settings, attack speed, seconds between attacks, pace of the first attack action, attacks that the helper may have waiting
    [InlineData("",                         0,   0.45f, 0.6f, 6)]
    [InlineData("",                         250, 0.15f, 1.6f, 6)]
    [InlineData("",                         400, 0.06f, 2.2f, 6)]
    [InlineData("\"realSpeed\": 0",         400, 0.5f,  0.8f, 6)]
    [InlineData("\"minInterval\": 5",       400, 1f,    2.2f, 6)]
    [InlineData("\"serverFloor\": 0",       0,   0.06f, 0.6f, 6)]
    [InlineData("\"helperMaxPending\": 2.5", 0,  0.45f, 0.6f, 2)]
    [InlineData("\"helperMaxPending\": 50", 0,   0.45f, 0.6f, 20)]
    public void Attacks_follow_the_speed_within_limits(string settings, int attackSpeed, float interval, float pace, int pending)
    {
        using var game = new RunningGame();
        // An empty string leaves the combat object empty, so those rows show the defaults.
        UiConfig.ApplyText($$"""{ "combat": { {{settings}} } }""", "prueba");
        ToldHero.Attacks((ushort)attackSpeed);

        Assert.Equal(interval, PcAttackSpeed.Floor, 4);
        Assert.Equal(pace, PcAttackSpeed.ActionSpeed(38, 7), 4);
        // Action 37 keeps the pace it is given in every row, unlike 38.
        Assert.Equal(7, PcAttackSpeed.ActionSpeed(37, 7));
        // 2.5 becomes 2, and 50 is held at 20.
        Assert.Equal(pending, PcAttackSpeed.HelperMaxPending);
    }
}
