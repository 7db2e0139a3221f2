/*
 * Runs labels inside a small window and checks what they show, with interpolated texts nested in
 * one another and numbers written by the Spanish rules, then checks three ways to write a count of
 * seconds.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class CaptionTests
{
    [Fact]
    public void A_text_is_written_only_while_painting_as_players_read_it()
    {
        using var game = new RunningGame();
        int written = 0;
        var window = new SmallWindow("w", new(100, 100, 400, 200))
        {
            Content = () =>
            {
                // A null hole leaves nothing, so the character after it follows the space
                // directly.
                Gui.Label(new(10, 40, 300, 20), $"{1234567:N0} de {0.5:N1}, {"vacío"} {null as string}{'!'}");
                Gui.Label(new(10, 60, 300, 20), $"fuera {Inner()} fuera");
            },
        };
        SmallWindow.Show(game, window);
        game.Click(new GuiPoint(200, 200));
        // Earlier frames ran the content too. From zero, the one frame below has to evaluate the
        // hole exactly once, though a frame brings more than the paint event.
        written = 0;
        game.Frame();
        Assert.Equal(1, written);
        Assert.True(game.Shows("1.234.567 de 0,5, vacío !"));
        Assert.True(game.Shows("dentro 7"));
        Assert.True(game.Shows("fuera 1 fuera"));

        // A text within a text, in the buffer that both share.
        int Inner()
        {
            Gui.Label(new(10, 80, 300, 20), $"dentro {7}");
            return ++written;
        }
    }

    /// <summary>
    /// 3725 is 1 h, 2 min and 5 s: the duration drops the seconds once there are hours, the clock
    /// keeps them, and a tenth is 372,5. 3659 has no full minute left, hence "1 h".
    /// </summary>
    [Theory]
    [InlineData(3725, "1 h 2 min", "01:02:05", "372,5")]
    [InlineData(3659, "1 h", "01:00:59", "365,9")]
    [InlineData(120, "2 min", "00:02:00", "12")]
    [InlineData(125, "2 min 5 s", "00:02:05", "12,5")]
    [InlineData(0, "0 s", "00:00:00", "0")]
    [InlineData(360000, "100 h", "100:00:00", "36.000")]
    public void Numbers_are_written_as_times_and_tenths(int value, string duration, string clock, string tenths) =>
        Assert.Equal((duration, clock, tenths), (Numbers.Duration((uint)value), Numbers.Clock(value), Numbers.Tenths((uint)value)));
}
