/*
 * Plays the server towards a client in a duel: Says delivers a packet written in hex, and Heard
 * returns what the client has sent since it was last asked. The tests then compare those answers
 * with the state in Duels, the line in Status and what the game shows. The hero's own id must be
 * known first, because it decides whether a fight, or a change of a murderer's state, concerns
 * him.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class DuelTests
{
    [Fact]
    public void A_duel_goes_from_the_challenge_to_its_end()
    {
        using var server = new QuietServer();
        Hero.Choose(new() { Name = "Bruno" });
        Hero.KnowId(0x4001);

        // The id goes back as it came, and so does the name.
        server.Says("C1 10 AA 02 C0 02 49726961000000000000");
        server.Game.Frames(2);
        Assert.True(server.Game.Shows("Iria te desafía a duelo"));
        server.Game.Do("click mark \"yes\"");
        Assert.Equal(["C311AA0201C00249726961000000000000"], server.Heard());

        // A score shows the duel, also when its beginning was missed.
        server.Says("C1 0A AA 04 4002 4001 01 03");
        // Each pair of bytes holds one value for both fighters: 32 64 are 50 and 100, and 0A 14
        // are 10 and 20.
        server.Says("C1 0C AA 05 4002 4001 32 64 0A 14");
        Assert.True(Duels.InDuel);
        Assert.True(Duels.IsOpponent(0x4002));
        Assert.Equal((new Duels.Fighter(0x4002, 1, 50, 10), new Duels.Fighter(0x4001, 3, 100, 20)), Duels.Fighters);
        // Someone whose name is unknown goes by the number of his id, and 0x4002 is 16386.
        Assert.Equal(("#16386", "Bruno"), (Duels.NameOf(0x4002), Duels.NameOf(0x4001)));
        // The button does not answer at once after the duel appears, as the next test shows.
        server.Game.Seconds(0.6);
        server.Game.Click("Terminar");
        Assert.Equal(["C304AA03"], server.Heard());
        server.Says("C1 04 AA 03");
        Assert.False(Duels.InDuel || Duels.IsOpponent(0x4002));

        // The hero watches how others fight.
        server.Says("C1 0A AA 04 4002 4003 01 03");
        Assert.False(Duels.IsOpponent(0x4002));
        server.Says("C1 04 AA 03");
        server.Says("C1 11 AA 01 07 0000 49726961000000000000");
        // An unfamiliar reason is told by its number, and no duel begins.
        Assert.Equal("No se pudo iniciar el duelo (7).", Status.Last);
        Assert.False(Duels.InDuel);
    }

    [Fact]
    public void The_button_that_ends_a_duel_rests_for_a_moment_in_each_game()
    {
        // The second game is younger than the first one was.
        foreach (int frames in (ReadOnlySpan<int>)[60, 0])
        {
            using var server = new QuietServer();
            Hero.KnowId(0x4001);
            // A moment remembered from the first round, 60 frames into its game, would lie ahead
            // of the clock in the second and keep the button resting too long.
            server.Game.Frames(frames);
            server.Says("C1 0A AA 04 4002 4001 01 03");
            server.Game.Frame();
            // Empties what was sent so far, so that the next check sees the click alone.
            server.Heard();
            server.Game.Click("Terminar");
            Assert.Empty(server.Heard());
            server.Game.Seconds(0.6);
            server.Game.Click("Terminar");
            Assert.Equal(["C304AA03"], server.Heard());
        }
    }

    [Fact]
    public void Murderers_are_known_by_the_colour_of_their_names()
    {
        using var server = new QuietServer();
        Hero.KnowId(0x4001);
        server.Says("C1 07 F3 08 C0 02 09");
        // The id C002 arrives with its highest bit set and is stored as 0x4002. Whoever was never
        // reported has state 3, and the change of another player writes no status line.
        Assert.Equal((9, 3, ""), (Duels.StateOf(0x4002), Duels.StateOf(0x4001), Status.Last));
        Assert.Equal(new Color(1, 0, 0), Duels.NameColor(Duels.StateOf(0x4002)));
        server.Says("C1 07 F3 08 40 01 05");
        Assert.Equal("Ahora eres PK.", Status.Last);
    }
}
