/*
 * Draws the writing bar in classic units and turns taps on it into changes of Chat and of the
 * history's rows, opacity, frame and visibility. Draw sets the scale and then calls DrawBar, which
 * goes through the buttons, the keys, the fields, the global switch and the send button in that
 * order. Text comes in by one of two ways: where ChatKeyboard exists, the fields are labels that
 * open it, and elsewhere they are text fields that write to Chat themselves.
 */
using Orvane.Engine;

namespace Orvane;

// The bar: ten buttons, and below them whom the player whispers to, what he writes and the switch for everybody on the server.
partial class ClassicChat
{
    const string MESSAGE = "chatInput", RECIPIENT = "chatWhisper";

    static readonly Rect recipient = new(5, 30, 62, 15), message = new(72, 30, 176, 15), globalSwitch = new(252, 30, 28, 15);

    /// <summary>Letters are this part of a size that is given in the classic units.</summary>
    const float LETTERS = 0.75f;

    /// <summary>Of the line above the keyboard on the screen, in pixels.</summary>
    static float KeyboardLetters => UiConfig.ChatFontSize * Ui.ScreenDp;

    /// <summary>
    /// Stands right of the bar, which ends at 281. Draw takes its right edge as the end of the
    /// shielded block, so a wider button widens that too.
    /// </summary>
    static Rect SendButton => new(284, 25, MathF.Max(32, Ui.Dp(48)), 21);

    static void DrawBar()
    {
        Classic.Picture(new(0, 0, WIDTH, BAR_HEIGHT), "newui_chat_back.jpg");
        // Global and whisper have no channel button of their own, so they light this one.
        DrawChannel(0, ChatKind.Normal, "newui_chat_normal_on.jpg", Chat.Speaking is ChatKind.Normal or ChatKind.Global or ChatKind.Whisper);
        DrawChannel(27, ChatKind.Party, "newui_chat_party_on.jpg", Chat.Speaking == ChatKind.Party);
        DrawChannel(54, ChatKind.Guild, "newui_chat_guild_on.jpg", Chat.Speaking == ChatKind.Guild);
        DrawChannel(81, ChatKind.Gens, "newui_chat_gens_on.jpg", Chat.Speaking == ChatKind.Gens);
        if (DrawSwitch(114, "newui_chat_whisper_on.jpg", Chat.AreWhispersBlocked))
            Chat.ToggleWhisperBlock();
        if (DrawSwitch(141, "newui_chat_system_on.jpg", Chat.ShowsSystemLines))
            Chat.ShowsSystemLines = !Chat.ShowsSystemLines;
        if (DrawSwitch(168, "newui_chat_chat_on.jpg", showsHistory))
            showsHistory = !showsHistory;
        if (DrawSwitch(201, "newui_chat_frame_on.jpg", showsFrame))
            showsFrame = !showsFrame;
        // The switch is drawn and asked first, but a tap counts only with the frame on. Rows go 6,
        // 9, 12, 15, 3.
        if (DrawSwitch(228, "newui_chat_btn_size.jpg", showsFrame, states: 2) && showsFrame)
            rows = rows < 15 ? rows + 3 : 3;
        // Goes 0.6, 0.8, 0.2, 0.4. The limit lies a little above 0.9, so that 0.7 from the rail
        // can still step to 0.9 in spite of rounding.
        if (DrawSwitch(255, "newui_chat_btn_alpha.jpg", showsFrame, states: 2) && showsFrame)
            opacity = opacity + 0.2f > 0.91f ? 0.2f : opacity + 0.2f;

        // Before the fields, so that Enter and Escape are used up when the text fields get the
        // event.
        TakeKeys();
        DrawFields();
        DrawGlobalSwitch();
        DrawSend();
    }

    static void DrawChannel(float x, ChatKind kind, string litPicture, bool isOn)
    {
        if (!DrawSwitch(x, litPicture, isOn))
            return;
        (Chat.Speaking, Chat.IsGlobal, Chat.WhisperTo) = (kind, false, "");
        // The other channel has other lines, so an old scroll position would mean nothing there.
        scrolledBack = 0;
    }

    /// <summary>
    /// The picture is laid over the bar's ground only when lit; a tap is reported in either state,
    /// and the caller changes the value.
    /// </summary>
    static bool DrawSwitch(float x, string litPicture, bool isOn, int states = 1)
    {
        var area = new Rect(x, 0, 27, 26);
        if (isOn)
            Classic.State(area, litPicture, 0, states);
        return Ui.Clicked(area);
    }

    /// <summary>A line leaves by its button only.</summary>
    static void TakeKeys()
    {
        if (Gui.Event.Kind != GuiEventKind.KeyDown || Gui.Event.Key is not (Key.Enter or Key.PadEnter or Key.Escape))
            return;
        if (Gui.Event.Key == Key.Escape)
            Chat.CloseInput();
        Gui.Event.Use();
    }

    static void DrawFields()
    {
        // Tells Chat whether the recipient is being edited, by focus for the text field or by
        // ChatKeyboard for the label.
        if (Chat.Speaking == ChatKind.Whisper)
            Chat.OfferLastWhisperer(Gui.FocusedName == RECIPIENT || ChatKeyboard.Edited == ChatKeyboard.Field.Recipient);
        var color = Chat.IsGlobal ? new Color(1, 0.67f, 0.24f) : new(1, 0.9f, 0.82f);
        var style = Ui.Text(11 * LETTERS, color, TextAlign.MiddleLeft) with { Clip = true, Padding = new(2, 0, 2, 0) };
        Marks.Set("chat.write", message);
        Marks.Set("chat.to", recipient);
        if (ChatKeyboard.Exists)
        {
            DrawLabels(style);
            return;
        }
        Gui.NameNext(RECIPIENT);
        Chat.WhisperTo = Gui.TextField(recipient, Chat.WhisperTo, 10, style);
        // Only when nothing is being typed in, so the message is ready without a tap and the
        // recipient does not lose the focus.
        if (Gui.Event.Kind == GuiEventKind.Layout && !Gui.IsTyping)
            Gui.Focus(MESSAGE);
        Gui.NameNext(MESSAGE);
        // Fitting gets the old draft beside the new text, and its answer is what the field shows
        // next time.
        Chat.Draft = Chat.Fitting(Chat.Draft, Gui.TextField(message, Chat.Draft, 0, style));
    }

    static void DrawLabels(in GuiStyle style)
    {
        ChatKeyboard.Poll();
        Gui.Label(recipient, Chat.WhisperTo, style);
        Gui.Label(message, Chat.Draft, style);
        if (Ui.Clicked(message))
            ChatKeyboard.Open(ChatKeyboard.Field.Message);
        if (Ui.Clicked(recipient))
            ChatKeyboard.Open(ChatKeyboard.Field.Recipient);
        ChatKeyboard.Letters = KeyboardLetters;
    }

    /// <summary>
    /// The tap is handled after the drawing, so a change shows from the next event on. Switching on
    /// goes back to the normal channel; switching off leaves Speaking as it is.
    /// </summary>
    static void DrawGlobalSwitch()
    {
        bool isOn = Chat.IsGlobal;
        Gui.Fill(globalSwitch, isOn ? new(1, 0.55f, 0.05f, 0.95f) : Color.Black.WithAlpha(0.6f));
        Gui.Label(globalSwitch, "Glob", Ui.Text(9 * LETTERS, isOn ? Color.Black : new(0.86f, 0.86f, 0.86f), TextAlign.MiddleCentre));
        if (isOn)
        {
            // Ends at 163 + 118 = 281, the bar's width, and fills just the height by which Banner
            // lifts the history.
            var banner = new Rect(163, -BANNER, 118, BANNER);
            Gui.Fill(banner, new(0.9f, 0.45f, 0, 0.85f));
            Gui.Label(banner, "GLOBAL (/post) ACTIVO", Ui.Text(9 * LETTERS, Color.Black, TextAlign.MiddleCentre));
        }
        if (!Ui.Clicked(ForFinger(globalSwitch, 36, 4)))
            return;
        Chat.IsGlobal = !isOn;
        if (Chat.IsGlobal)
            Chat.Speaking = ChatKind.Normal;
    }

    static void DrawSend()
    {
        bool isEmpty = string.IsNullOrWhiteSpace(Chat.Draft);
        var area = SendButton;
        Gui.Fill(area, Color.Black.WithAlpha(0.75f));
        Flat.Border(area, isEmpty ? new(0.45f, 0.4f, 0.32f, 0.9f) : new(1, 0.6f, 0.15f, 0.95f), 1);
        Gui.Label(area, "Enviar >", Ui.Text(10 * LETTERS, isEmpty ? new(0.6f, 0.6f, 0.6f) : new(1, 0.85f, 0.4f), TextAlign.MiddleCentre, bold: true));
        Marks.Set("chat.send", area);
        if (!Ui.Clicked(ForFinger(area, 40, 2)))
            return;
        // The keyboard closes even for an empty draft. The draft is read again afterwards, so the
        // text left after closing decides whether anything is sent.
        ChatKeyboard.Close();
        if (!string.IsNullOrWhiteSpace(Chat.Draft))
            Chat.SendDraft();
    }

    /// <summary>A little wider than it looks, and for fingers as high as they need.</summary>
    static Rect ForFinger(Rect area, float leastDp, float pixels)
    {
        // Height grows evenly from the centre: the send button spans 25 to 46, and if 40 dp are 30
        // units, it takes taps from 20.5 to 50.5.
        float height = Input.HasTouchscreen ? MathF.Max(area.Height, Ui.Dp(leastDp)) : area.Height, wider = Ui.Pixels(pixels);
        return new(area.X - wider, area.Centre.Y - height / 2, area.Width + 2 * wider, height);
    }
}
