/*
 * Drives ChatKeyboard, which ties a screen keyboard to the chat's fields, without a phone. A test
 * opens a field, changes the scripted keyboard's text or state as a player would, and calls Poll
 * by hand; then it checks what the chat and the keyboard hold. The scripted keyboard has to be in
 * place before the first Open.
 */
using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>The chat's fields on a phone.</summary>
public sealed class ChatKeyboardTests : IDisposable
{
    readonly RunningGame game = new();
    readonly ScriptedKeyboard keyboard = new();

    /// <summary>
    /// Field initializers run before this body, so the game has already started afresh when its
    /// device is replaced.
    /// </summary>
    public ChatKeyboardTests() => ChatKeyboard.Device = keyboard;

    [Fact]
    public void Each_field_follows_the_keyboard_that_edits_it()
    {
        Chat.Draft = "hola";
        ChatKeyboard.Open(ChatKeyboard.Field.Message, 2);
        Assert.Equal(("hola", "Escribe un mensaje…", 89, true, (2, 0)), (keyboard.Text, keyboard.Last.Hint, keyboard.Last.Limit, keyboard.Last.Corrects, keyboard.Selection));
        // No Poll comes between this and the next Open: changing fields must itself carry the text
        // into the draft.
        keyboard.Text = "hola Iria";
        ChatKeyboard.Open(ChatKeyboard.Field.Recipient);
        keyboard.Text = " Iria ";
        ChatKeyboard.Poll();
        keyboard.State = KeyboardState.Cancelled;
        ChatKeyboard.Poll();
        Assert.Equal(("hola Iria", "Iria", ChatKeyboard.Field.None), (Chat.Draft, Chat.WhisperTo, ChatKeyboard.Edited));
    }

    [Fact]
    public void An_order_is_written_without_corrections()
    {
        ChatKeyboard.Open(ChatKeyboard.Field.Message);
        keyboard.Text = "/wa";
        ChatKeyboard.Poll();
        // The slash makes Poll open the keyboard a second time, with the same text and corrections
        // off.
        Assert.Equal(("/wa", false, 2), (keyboard.Last.Text, keyboard.Last.Corrects, keyboard.Times));
    }

    [Fact]
    public void What_is_written_just_before_the_keyboard_closes_fits_the_line_too()
    {
        ChatKeyboard.Open(ChatKeyboard.Field.Message);
        // The limit of 89 counts UTF-8 bytes and ñ takes two: 44 letters make 88 bytes, a 45th
        // would need 90.
        keyboard.Text = new string('ñ', 89);
        keyboard.State = KeyboardState.Done;
        ChatKeyboard.Poll();
        Assert.Equal(44, Chat.Draft.Length);
    }

    /// <summary>
    /// A second after opening, the old draft written twice at the start loses one copy; after four
    /// seconds the doubling counts as typed.
    /// </summary>
    [Theory]
    [InlineData("yaya", 1, "ya")]
    [InlineData("yaya va", 1, "ya va")]
    [InlineData("yaya", 4, "yaya")]
    public void A_text_that_the_keyboard_repeats_is_repaired(string reported, double seconds, string expected)
    {
        Chat.Draft = "ya";
        ChatKeyboard.Open(ChatKeyboard.Field.Message);
        game.Seconds(seconds);
        keyboard.Text = reported;
        ChatKeyboard.Poll();
        Assert.Equal((expected, expected), (Chat.Draft, keyboard.Text));
    }

    public void Dispose() => game.Dispose();

    /// <summary>It refuses to tell or take a selection while it is hidden.</summary>
    sealed class ScriptedKeyboard : IScreenKeyboard
    {
        (int, int) selection;

        public KeyboardRequest Last { get; private set; }
        public int Times { get; private set; }
        public KeyboardState State { get; set; } = KeyboardState.Done;
        public string? Text { get; set; }
        /// <summary>
        /// Throws while hidden, so a Poll that touches the selection after the keyboard has closed
        /// fails its test.
        /// </summary>
        public (int Start, int Length) Selection
        {
            get => IsOnScreen ? selection : throw new InvalidOperationException();
            set => selection = IsOnScreen ? value : throw new InvalidOperationException();
        }
        public float Height => 0;
        public bool IsOnScreen => State == KeyboardState.Visible;

        public void Open(KeyboardRequest request) => (Last, Times, Text, State) = (request, Times + 1, request.Text, KeyboardState.Visible);
        public void Close() => State = KeyboardState.Done;
    }
}
