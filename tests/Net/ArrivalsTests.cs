/*
 * Checks that a packet announcing many figures is taken apart into single arrivals and that later
 * packets keep their place behind them. One test plays a crowd through the practice server into a
 * running world; the other calls Arrivals.Split directly on a list of packets. Records vary in
 * length with their spells, which is what makes the splitting delicate.
 */
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class ArrivalsTests
{
    [Fact]
    public void A_crowd_arrives_one_by_one_and_what_follows_waits_for_it()
    {
        var server = new PracticeServer();
        using var files = new SmallMap();
        using var game = RunningGame.InWorld(server: server);
        game.Expect("[TexFalta]", "[Anim]");
        Preferences.Set("zk.assets", files.Root);
        ClientConfig.Reset();
        foreach (string piece in (string[])["Helm", "Armor", "Pant", "Glove", "Boot"])
            files.Add($"Player/{piece}Male01.smd");

        // Three players in the first set, the second of them under two spells; then the last one is sent on.
        string look = "20 FF FF 00 00 03 00 00 00 00 00 00 F0 F0 00 00 00 00", name = "41 6E 61 00 00 00 00 00 00 00", place = "50 50 10";
        // The spell count ends the fixed part of a record. The second player's 02 07 08 makes his
        // record two bytes longer, so a fixed stride would misread the third.
        string[] players = [$"03 01 50 50 {look} {name} {place} 00", $"03 02 50 50 {look} {name} {place} 02 07 08", $"03 03 50 50 {look} {name} {place} 00"];
        byte[] crowd = PacketRouterTests.Hex($"C2 00 00 12 03 {string.Join(' ', players)}");
        server.Run("send " + Convert.ToHexString(crowd));
        server.Run("send C1 08 D4 03 03 55 50 10");
        game.Seconds(4);

        var world = WorldEntityManager.Instance!;
        // 0x50 is 80 and 0x55 is 85. The third player stands at 85 only if the move was handled
        // after his arrival; handled earlier, it would have found nobody to move.
        Assert.Equal([(80, 80), (80, 80), (85, 80)], new ushort[] { 0x301, 0x302, 0x303 }.Select(id => (world.Get(id)!.TileX, world.Get(id)!.TileY)));
    }

    [Theory]
    [InlineData("C2 00 00 13 02 01", 1)]            // cut in the first record
    [InlineData("C2 00 00 13 01 " + CREATURE, 1)]
    [InlineData("C2 00 00 13 02 " + CREATURE + CREATURE, 2)]
    [InlineData("C2 00 00 13 03 " + CREATURE + CREATURE, 1)] // fewer than announced: its handler says so
    public void Only_whole_packets_are_taken_apart(string packet, int parts)
    {
        using var game = new RunningGame();
        // The one-byte packet behind the crowd stands for what follows. It must survive, hence
        // parts + 1.
        List<byte[]> packets = [PacketRouterTests.Hex(packet), [1]];
        Arrivals.Split(packets, 0);
        Assert.Equal(parts + 1, packets.Count);
    }

    /// <summary>
    /// Eleven bytes, the last two being one spell and its number. It has to be a constant to be
    /// joined inside the attributes above.
    /// </summary>
    const string CREATURE = "00 01 00 03 50 50 50 50 10 01 07 ";
}
