/*
 * Checks gestures from three sides: which chat texts are taken as gesture commands, which action
 * and speed-like number a remote code maps to, and that the hero can play the whole list against a
 * practice server with sample assets.
 */
namespace Orvane.Tests;

public sealed class EmoteTests
{
    /// <summary>
    /// Spaces around it and capitals do not matter. An unknown word such as "/otra-vez" is taken
    /// too, but not one with a space inside, a bare slash or 27 characters after the slash.
    /// </summary>
    [Theory]
    [InlineData(" /HOLA ", true)]
    [InlineData("/señalar", true)]
    [InlineData("/otra-vez", true)]
    [InlineData("/hola amigo", false)]
    [InlineData("/", false)]
    [InlineData("/hola-a-todo-el-mundo-entero", false)]
    [InlineData("hola", false)]
    public void A_gesture_played_from_the_chat_is_read_by_nobody(string text, bool isGesture)
    {
        using var game = new RunningGame("GameScene");
        Assert.Equal(isGesture, Gestures.TryCommand(text));
    }

    [Fact]
    public void Others_show_the_gesture_of_their_kind()
    {
        Assert.Equal((206, 0.28f), Gestures.RemoteAction(140, female: true));
        Assert.Equal((217, 0.32f), Gestures.RemoteAction(146, female: true));
        Assert.Null(Gestures.RemoteAction(200, female: true));
    }

    [Fact]
    public void The_hero_can_play_every_gesture()
    {
        using var game = RunningGame.InWorld("Bruno", withAssets: true);
        foreach (var emote in Gestures.All)
        {
            // Waits for the previous gesture to end, so that it cannot be what stops the next.
            game.Until(() => !Hero.Figure!.EmoteBusy);
            Assert.True(Gestures.Play(emote), $"{emote.Name}: {Status.Last}");
            // Takes the newest gesture packet; its fifth byte must carry this gesture's code.
            Assert.Equal((byte)emote.Code, game.Sent.Last(packet => packet is [0xC1, 0x05, 0x18, ..])[4]);
            game.Frame();
        }
    }
}
