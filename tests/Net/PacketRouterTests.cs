/*
 * Routes packets written as hex and judges the router by the log lines that Keep gathers. One test
 * covers codes it knows, doesn't know or can't read, the other the packets that wait until
 * GameScene is loaded. The constructor resets the shared scenes and stores before subscribing, and
 * Dispose unsubscribes.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public class PacketRouterTests : IDisposable
{
    readonly List<string> log = [];

    public PacketRouterTests()
    {
        Scenes.Reset();
        Stores.Reset();
        Log.Written += Keep;
    }

    public void Dispose()
    {
        Log.Written -= Keep;
        Scenes.Reset();
    }

    [Theory]
    [InlineData("C1 04 D5 00", "[NET] Unhandled opcode 0xD5, length 4")]
    [InlineData("C2 00 05 D5 00", "[NET] Unhandled opcode 0xD5, length 5")]
    [InlineData("C1 05 F1 09 00", "[NET] Unhandled 0xF1 subcode 0x09, length 5")]
    [InlineData("C2 00 06 F3 77 00", "[NET] Unhandled 0xF3 subcode 0x77, length 6")]
    [InlineData("C1 04 0F 00", null)]
    [InlineData("C1 02", null)]
    [InlineData("C2 00 03", null)]
    [InlineData("C1 03 F3", null)]
    [InlineData("C1 05 BF 77 00", null)] // gates that fail are silent
    [InlineData("C1 04 52 00", null)]
    public void Only_codes_that_nobody_knows_are_reported(string packet, string? line)
    {
        PacketRouter.Route(Hex(packet));
        // The log must hold exactly this line or nothing. Packets too short to show their code or
        // subcode pass in silence, as do known codes with too little behind them.
        Assert.Equal(line is null ? [] : [line], log);
    }

    [Fact]
    public void What_belongs_to_the_world_waits_for_its_scene()
    {
        using var game = new RunningGame("StartScene");
        // The queue takes no more than 2000, so 500 of these are dropped, as the number in the log
        // line shows.
        for (int i = 0; i < 2500; i++)
            PacketRouter.Route(Hex("C1 05 14 01 00 01"));
        PacketRouter.Route(Hex("C1 05 16 00 00")); // not of the world
        PacketRouter.Route(Hex("C1 06 F3 11 00 00")); // the hero's skills come at once, but not what shows them
        Assert.Null(GameHud.Instance);

        Scenes.Load("GameScene");
        Scenes.EndFrame();
        Assert.Contains("[NET] GameScene lista: procesando 2000 paquete(s) del mundo en espera.", log);

        log.Clear();
        // A second load finds the queue empty; packets left in it would be played twice.
        Scenes.Load("GameScene");
        Scenes.EndFrame();
        Assert.DoesNotContain(log, line => line.StartsWith("[NET] GameScene lista"));
    }

    void Keep(LogLine line) => log.Add(line.Text);

    /// <summary>
    /// Drops blanks only, so an odd number of digits throws a FormatException. Other test classes
    /// read their packets with it too.
    /// </summary>
    internal static byte[] Hex(string text) => Convert.FromHexString(text.Replace(" ", ""));
}
