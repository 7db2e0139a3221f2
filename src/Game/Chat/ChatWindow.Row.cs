/*
 * Draws the row for writing and passes what happens in it to Chat. Channel and send button take
 * the two ends, the recipient appears while whispering, and the message gets the rest. There are
 * two ways to write: where ChatKeyboard.Exists, the fields are labels whose taps open the screen
 * keyboard, which fills Chat.Draft and Chat.WhisperTo itself; elsewhere Gui.TextField edits the
 * same two texts. DrawSend closes the keyboard before it sends, so that the last text has arrived.
 */
using Orvane.Engine;

namespace Orvane;

// Where the player writes: the channel, to whom he whispers, the line, and the button that sends it.
partial class ChatWindow
{
    /// <summary>
    /// ChatKeyboard has its own constant for the same name; both must agree, or the limit would
    /// depend on the way of writing.
    /// </summary>
    const int LONGEST_NAME = 10;
    /// <summary>
    /// Names of the text fields for the focus: given by NameNext, and compared with the focused one
    /// in IsEdited.
    /// </summary>
    const string MESSAGE = "chatInput", RECIPIENT = "chatWhisper";

    static readonly Color written = new(1, 0.95f, 0.88f), hint = new(0.62f, 0.6f, 0.56f);

    GuiStyle FieldText => Ui.Text(letters, written, TextAlign.MiddleLeft) with { Clip = true, Padding = new(10, 0, 10, 0) };

    void DrawRow(Rect row)
    {
        // Before the fields, so that Enter and Escape are used up when a text field gets to see
        // the event. Escape closes the window, and then nothing of the row may be drawn.
        TakeKeys();
        if (!IsOpen)
            return;
        var channel = DrawChannel(row);
        float left = channel.Right + GAP;
        var send = new Rect(row.Right - 12 - row.Height, row.Y, row.Height, row.Height);
        Marks.Set("chat.chan", channel);
        Marks.Set("chat.input", Rect.FromEdges(left, row.Y, send.Right, row.Bottom));
        if (Chat.Speaking == ChatKind.Whisper && !Chat.IsGlobal)
        {
            var recipient = new Rect(left, row.Y, MathF.Max(110, 6 * letters), row.Height);
            DrawRecipient(recipient);
            left = recipient.Right + GAP;
        }
        DrawMessage(Rect.FromEdges(left, row.Y, send.X - GAP, row.Bottom));
        DrawSend(send);
    }

    /// <summary>A line leaves by its button only.</summary>
    void TakeKeys()
    {
        if (Gui.Event.Kind != GuiEventKind.KeyDown)
            return;
        if (Gui.Event.Key is Key.Enter or Key.PadEnter)
            Gui.Event.Use();
        else if (Gui.Event.Key == Key.Escape)
        {
            Gui.Event.Use();
            Close();
        }
    }

    /// <summary>One width for all channels.</summary>
    Rect DrawChannel(Rect row)
    {
        int channel = Chat.Channel;
        var color = Chat.ChannelColor(channel);
        var style = Ui.Text(0.85f * letters, color, TextAlign.MiddleCentre);
        // Measured with a fixed word and not the present name, so the fields beside it stay in
        // place when the channel changes.
        var pill = row with { Width = style.WidthOf("Susurro") + 22 };
        Flat.Round(pill, new(1, 1, 1, 0.08f), EDGE);
        Flat.Round(pill, color.WithAlpha(0.75f), EDGE, ChatLook.Line);
        Gui.Label(pill, Chat.ChannelName(channel), style);
        // Goes round: after the last channel comes 0 again.
        if (Ui.Clicked(pill))
            Chat.SetChannel((channel + 1) % Chat.ChannelCount);
        return pill;
    }

    void DrawRecipient(Rect area)
    {
        bool isEdited = IsEdited(ChatKeyboard.Field.Recipient, RECIPIENT);
        // Comes before WhisperTo is read, so that a name set here shows in the same pass.
        Chat.OfferLastWhisperer(isEdited);
        var color = Chat.ChannelColor(Chat.Channel);
        var style = FieldText with { TextColor = color };
        Marks.Set("chat.to", area);
        DrawField(area, color, isEdited);
        // Without the screen keyboard the hint gives way as soon as the field is edited, because
        // the text field draws there itself. With it, the hint stays until the first letter
        // arrives.
        if (Chat.WhisperTo.Length == 0 && (ChatKeyboard.Exists || !isEdited))
            Gui.Label(area, "Para: nombre", style with { TextColor = new(0.6f, 0.6f, 0.6f) });
        else if (ChatKeyboard.Exists)
            Gui.Label(area, $"Para: {Chat.WhisperTo}", style);
        if (ChatKeyboard.Exists)
        {
            if (Ui.Clicked(area))
                ChatKeyboard.Open(ChatKeyboard.Field.Recipient);
            return;
        }
        Gui.NameNext(RECIPIENT);
        Chat.WhisperTo = Gui.TextField(area, Chat.WhisperTo, LONGEST_NAME, style);
    }

    void DrawMessage(Rect area)
    {
        Marks.Set("chat.write", area);
        DrawField(area, ChatLook.Gold, IsEdited(ChatKeyboard.Field.Message, MESSAGE));
        if (ChatKeyboard.Exists)
        {
            DrawMessageLabel(area);
            return;
        }
        // Keeps the message ready for writing without a click, but takes the focus from no field
        // in which somebody types.
        if (Gui.Event.Kind == GuiEventKind.Layout && !Gui.IsTyping)
            Gui.Focus(MESSAGE);
        // The name goes to the next control, so nothing may come between this and the text field.
        Gui.NameNext(MESSAGE);
        // Chat.Fitting gets the draft from before and the new text, as in ChatKeyboard.Fitting, so
        // both ways of writing obey the same limit.
        Chat.Draft = Chat.Fitting(Chat.Draft, Gui.TextField(area, Chat.Draft, 0, FieldText));
    }

    /// <summary>A tap puts the caret where it was made. Of a long line one sees the end.</summary>
    void DrawMessageLabel(Rect area)
    {
        string text = Chat.Draft;
        bool isEmpty = string.IsNullOrWhiteSpace(text);
        var style = FieldText;
        if (isEmpty)
            Gui.Label(area, Chat.Channel == 1 ? "Mensaje global (/post)..." : "Toca para escribir...", style with { TextColor = hint });
        else
        {
            // The alignment decides more than the look: CaretAt reads it to find where the text
            // begins, so the tap below must use the very style that was drawn.
            style = style with
            {
                TextColor = Chat.Channel == 1 ? Chat.ColorOf(ChatKind.Global) : written,
                Align = style.WidthOf(text) > area.Width - 2 * EDGE ? TextAlign.MiddleRight : TextAlign.MiddleLeft,
            };
            Gui.Label(area, text, style);
        }
        if (!Ui.Clicked(area))
            return;
        // For an area from 100 to 400 and a text 500 wide, aligned right with a padding of 10, the
        // text begins at 400 - 10 - 500 = -110. A tap at 250 is then 360 into it, and the nearest
        // place between two letters is taken.
        int caret = isEmpty ? 0 : ChatKeyboard.CaretAt(text, style, area, Gui.Event.Position.X);
        // Open returns early when this field is already being written and would leave the caret
        // where it was.
        if (ChatKeyboard.IsUp && ChatKeyboard.Edited == ChatKeyboard.Field.Message)
            ChatKeyboard.MoveCaret(caret);
        else
            ChatKeyboard.Open(ChatKeyboard.Field.Message, caret);
    }

    static bool IsEdited(ChatKeyboard.Field field, string name) => ChatKeyboard.Exists ? ChatKeyboard.Edited == field : Gui.FocusedName == name;

    static void DrawField(Rect area, Color line, bool isEdited)
    {
        Flat.Round(area, Color.Black.WithAlpha(0.5f), EDGE);
        Flat.Round(area, line.WithAlpha(isEdited ? 0.95f : 0.5f), EDGE, ChatLook.Line);
    }

    void DrawSend(Rect area)
    {
        bool isEmpty = string.IsNullOrWhiteSpace(Chat.Draft);
        Flat.Round(area, isEmpty ? ChatLook.Dim : new(0.88f, 0.64f, 0.2f, 0.95f), EDGE);
        Flat.Round(area, ChatLook.Gold.WithAlpha(0.8f), EDGE, ChatLook.Line);
        if (Gui.Event.IsRepaint)
        {
            float side = 0.56f * area.Height;
            var before = Gui.Color;
            // The colour is shared by whatever is drawn later, so it is multiplied for the plane
            // alone and then put back.
            Gui.Color = before * (isEmpty ? new Color(0.6f, 0.58f, 0.52f) : new Color(0.12f, 0.08f, 0.02f));
            // The plane sits right of the centre by 0.06 of its side.
            Gui.Picture(new(area.Centre.X - 0.44f * side, area.Centre.Y - side / 2, side, side), ChatLook.Plane);
            Gui.Color = before;
        }
        Marks.Set("chat.send", area);
        if (!Ui.Clicked(area))
            return;
        // Close writes the keyboard's last text into the draft, which is why emptiness is checked
        // again below. It must also come before sending: a keyboard still open would put the sent
        // text back into the draft at its next Poll.
        ChatKeyboard.Close();
        if (string.IsNullOrWhiteSpace(Chat.Draft))
            return;
        Chat.SendDraft();
        // Who was reading older lines returns to the bottom, where new ones appear.
        ShowNewest();
    }
}
