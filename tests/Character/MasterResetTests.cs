/*
 * Checks the master reset as the server tells it: statistics, the offer and its dialog, how often
 * others began anew, and the emptying of the skill tree. The tests feed E8 packets to the client,
 * then look at the parsed values, the texts on screen and the packets sent back. Numbers in the
 * packets go low byte first.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class MasterResetTests
{
    [Fact]
    public void The_server_tells_its_own_statistics()
    {
        using var server = new QuietServer();
        // The statistics are static, so what another test left must go first.
        MasterResets.ClearStats();
        int before = server.Game.Sent.Length;
        MasterResets.RequestStats(0.5f);
        MasterResets.RequestStats(0.5f);
        // The second request comes within half a second of the first and sends nothing.
        Assert.Equal(before + 1, server.Game.Sent.Length);
        Assert.Equal(
            ["Ataque / Attack", "Defensa / Defense", "Defensa: 0", "Recuperación / Recovery", "-", "PvP", "Tasa ataque PvP: 0", "Tasa defensa PvP: 0"], Lines());

        // Two damages, a part, a factor, an unknown id, and a record that is cut.
        server.Says($"C2 00 24 E8 09 07 {Value(1, 10)} {Value(2, 20)} {Value(20, 0.125f)} {Value(26, 0.8f)} {Value(46, 3.5f)} {Value(64, 1)} 0C 00 00");
        // A record is an id and a four-byte float. The unknown id 64 and the cut record 12 read as
        // zero. On screen 0.125 becomes 12,5%, the factor 0.8 a reduction of 20,0%, and 3.5 is
        // rounded to 4.
        Assert.Equal((true, 20, 0, 0), (MasterResets.HasStats, MasterResets.Stat(2), MasterResets.Stat(64), MasterResets.Stat(12)));
        Assert.Equal(
            [
                "Ataque / Attack", "Daño físico: 10 ~ 20", "Prob. crítico: 12,5%", "Defensa / Defense", "Defensa: 0", "Reducción de daño: 20,0%",
                "Recuperación / Recovery", "-", "PvP", "Tasa ataque PvP: 0", "Tasa defensa PvP: 0", "Daño extra PvP: 4",
            ], Lines());

        static string Value(byte id, float value) => Convert.ToHexString([id, .. BitConverter.GetBytes(value)]);
        static IEnumerable<string> Lines() => MasterResets.MoreStatsLines().Select(line => line.Text);
    }

    [Fact]
    public void A_master_may_begin_anew()
    {
        using var server = new QuietServer();
        // 64 00 is 100 resets, 2C 01 is 300 points, 32 00 is the increment of 50, and 40 0D 03 00
        // is 200000 zen.
        server.Says("C1 1A E8 01 01 00 64 00 02 00 64 00 90 01 90 01 2C 01 F4 01 32 00 40 0D 03 00");
        var offer = MasterResets.LastOffer;
        Assert.Equal((true, 100, 2, 300, 200000u, 50), (offer.CanAccept, offer.Resets, offer.MasterResets, offer.PointsPerReset, offer.Zen, offer.PointsIncrement));
        MasterResets.Accept();
        server.Says("C1 05 E8 02 05");
        // E801 accepts the offer; E800 has followed it by the time the server's answer is handled.
        Assert.Equal(["C104E801", "C104E800"], server.Heard());

        server.Says("C2 00 24 E8 03 02 41 6E 61 00 00 00 00 00 00 00 03 00 00 00 00 42 6F 00 00 00 00 00 00 00 00 00 00 00 00 00");
        // A record has ten bytes for the name and five for the rest. Bo's count is zero, so he is
        // not kept.
        Assert.Equal([("Ana", 3)], MasterResets.Known.Select(one => (one.Key, one.Value)));
    }

    /// <summary>
    /// 40 42 0F 00 is 1000000. When the offer cannot be accepted, the second byte of the answer
    /// chooses the reason, and no price is shown.
    /// </summary>
    [Theory]
    // can accept, reason, price; Spanish, English
    [InlineData("01 00", "40 42 0F 00", "Costo: 1.000.000 Zen", "Cost: 1.000.000 Zen")]
    [InlineData("00 02", "00 00 00 00", "Necesitas nivel 400.", "You need level 400.")]
    [InlineData("00 04", "00 00 00 00", "No disponible ahora.", "Not available now.")]
    public void The_offer_tells_its_price_or_what_is_missing(string answer, string price, string spanish, string english)
    {
        using var server = new QuietServer();
        server.Says($"C1 1A E8 01 {answer} 64 00 02 00 64 00 90 01 90 01 2C 01 F4 01 32 00 {price}");
        server.Game.Seconds(0.6);
        Assert.True(server.Game.Shows(spanish) && server.Game.Shows("   (1 MR: 200, 2 MR: 250...)"));
        server.Game.Click("EN");
        // The click changes the language, but the texts are only there once a frame has been
        // drawn.
        server.Game.Frame();
        Assert.True(server.Game.Shows(english));
        server.Game.Click("Not now");
        server.Game.Frame();
        Assert.False(server.Game.Shows(english));
        // The choice of English outlives the dialog as a stored preference.
        Assert.Equal(1, Preferences.GetInt("mr.en"));
    }

    [Fact]
    public void The_target_shows_how_often_it_began_anew()
    {
        using var game = RunningGame.InWorld();
        var iria = new SceneObject("Iria").Add<NetEntity>();
        iria.DisplayName = "Iria";
        Target.Instance!.SetTarget(iria);
        game.Frame();
        Assert.False(game.Shows("Iria  -  MR 3"));
        // The count is kept by name, and the target's label picks it up with the next frame.
        MasterResets.Know("Iria", 3);
        game.Frame();
        Assert.True(game.Shows("Iria  -  MR 3"));
    }

    [Fact]
    public void The_skill_tree_is_emptied_after_a_question()
    {
        using var server = new QuietServer();
        // The packet carries the price, 200000, and then the spent points, 0C for 12. The question
        // is built from these two.
        server.Says("C1 0B E8 08 00 40 0D 03 00 0C 00");
        server.Game.Frame();
        string question = "¿Reiniciar tu árbol master?\nRecuperas todos los puntos.\nPuntos gastados en el árbol: 12\nCosto: 200.000 zen\nReset your master tree? Cost: 200.000 zen.";
        Assert.True(server.Game.Shows(question));
        server.Game.Do("click mark \"yes\"");
        Assert.Equal(["C104E805"], server.Heard());
        // Result 2 means too little zen; the reason goes to the status line.
        server.Says("C1 0D E8 06 02 00 00 00 00 00 00 00 00");
        Assert.Equal("No tienes zen suficiente.", Status.Last);
    }
}
