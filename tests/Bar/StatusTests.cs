/*
 * Checks the order in which status lines appear: lines shown at one moment wait for each other,
 * and a later one pushes aside what still waits.
 */
namespace Orvane.Tests;

public sealed class StatusTests
{
    [Fact]
    public void Lines_of_one_moment_follow_each_other_and_a_later_one_takes_their_place()
    {
        using var game = new RunningGame("GameScene");
        // "Nivel 10" takes the place of "Nivel 9", so three lines are expected on screen, about
        // 1.6 seconds apart.
        foreach (string line in (string[])["¡Quest completada!", "Nivel 9", "Nivel 10", "Recibido: Joya de bendición"])
            Status.Show(line);
        Assert.Equal("Recibido: Joya de bendición", Status.Last);
        foreach (string line in (string[])["¡Quest completada!", "Nivel 10", "Recibido: Joya de bendición"])
        {
            game.Frames(2);
            Assert.True(game.Shows(line), line);
            game.Seconds(1.6);
        }
        Status.Show("uno");
        Status.Show("dos");
        game.Seconds(0.5);
        Status.Show("Sin skills.");
        game.Seconds(2);
        Assert.True(game.Shows("Sin skills."));

        // With insteadOf, the second text replaces the first at once.
        Status.Show("already active");
        Status.Show("Ya está activo.", insteadOf: "already active");
        game.Frames(2);
        Assert.True(game.Shows("Ya está activo."));
    }
}
