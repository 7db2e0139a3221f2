/*
 * Runs the chat button while the newer chat is closed. DrawClosedChat places and paints it in each
 * pass, then TakeButton turns presses into two times, heldSince and tappedAt. EndHold judges a
 * release, while the repaint pass judges time that has run out: a lone tap opens the chat, and a
 * long hold starts the voice. OpenInput calls ForgetButton, so neither time outlives the closed
 * chat.
 */
using Orvane.Engine;

namespace Orvane;

// The button beside the mini chat, in pixels. A tap opens the chat, two taps pin the mini chat, and who holds it dictates.
partial class Chat
{
    /// <summary>
    /// A release within 0.6 s is a tap, and a hold of 4 s starts dictation. A release in between
    /// does nothing.
    /// </summary>
    const double HOLD_SECONDS = 4, TAP_SECONDS = 0.6, SECOND_TAP_SECONDS = 0.3;

    /// <summary>
    /// Null until first read from the preferences.
    /// </summary>
    static bool? isPinned;

    // Unscaled times; below 0 for none.
    static double heldSince = -1, tappedAt = -1;

    /// <summary>The mini chat stays, however old its lines are.</summary>
    public static bool IsPinned => isPinned ??= Preferences.GetInt("chat.pinned") != 0;

    /// <summary>Where the button is, in pixels; empty while the chat is open.</summary>
    public static Rect ChatButtonRect { get; private set; }

    static void DrawClosedChat()
    {
        float dp = Ui.ScreenDp, high = MathF.Max(22 * Ui.Scale, 32 * dp);
        var button = new Rect(MiniRight + UiConfig.ChatBtnOffset * dp, ChatFloor - UiConfig.ChatBtnY * dp - high, MathF.Max(34 * Ui.Scale, 50 * dp), high);
        ChatButtonRect = button;
        Pane.Shield(button);
        Marks.Set("chat.button", button);
        DrawMiniChat();
        DrawButton(button);
        DrawVoiceHint(button);
        DrawUnread(button);
        // Stays last: it may open the chat, which empties ChatButtonRect, and the assignment above
        // would fill it again.
        TakeButton(button);
    }

    static void DrawButton(Rect button)
    {
        if (!Gui.Event.IsRepaint)
            return;
        float dp = Ui.ScreenDp, corner = 8 * dp;
        bool isListening = voice == Voice.Listening;
        // Listening wins over pinned. Its opacity swings between 0.425 and 0.85, about once in 0.8
        // s.
        Flat.Round(button, isListening ? new(0.85f, 0.12f, 0.1f, 0.85f * (0.75f + 0.25f * (float)Math.Sin(8 * Clock.Unscaled)))
            : IsPinned ? new(0.25f, 0.62f, 0.9f, 0.75f) : new(0.04f, 0.035f, 0.03f, 0.55f), corner);
        if (heldSince >= 0 && voice == Voice.Idle)
        {
            // The bar starts only after the time of a tap, so a tap doesn't flash it. After 2.3 s
            // it is at 1.7 / 3.4, half the button.
            float part = Maths.Clamp01((float)((Clock.Unscaled - heldSince - TAP_SECONDS) / (HOLD_SECONDS - TAP_SECONDS)));
            Flat.Round(button with { Width = part * button.Width }, new(0.95f, 0.3f, 0.25f, 0.55f), corner);
        }
        Flat.Round(button, isListening ? new(1, 0.6f, 0.55f) : IsPinned ? new(0.55f, 0.85f, 1) : ChatLook.Gold, corner, MathF.Max(1, (isListening || IsPinned ? 2 : 1.2f) * dp));
        Gui.Label(button, "Chat", Ui.Text(0.42f * button.Height, IsPinned && !isListening ? Color.White : ChatLook.Cream, TextAlign.MiddleCentre, bold: true));
    }

    static void DrawUnread(Rect button)
    {
        if (UnreadWhispers < 1)
            return;
        float side = MathF.Max(14, 16 * Ui.ScreenDp);
        // Hangs over the upper right corner by 0.4 of its side.
        var badge = new Rect(button.Right - 0.6f * side, button.Y - 0.4f * side, side, side);
        Flat.Round(badge, new(1, 0.78f, 0.2f), side / 2);
        var text = Ui.Text(0.62f * side, Color.Black, TextAlign.MiddleCentre, bold: true);
        if (UnreadWhispers > 9)
            Gui.Label(badge, "9+", text);
        else
            Gui.Label(badge, $"{UnreadWhispers}", text);
    }

    static void TakeButton(Rect button)
    {
        // With so wide a limit, a press that slid off the button can still end as a tap, so
        // EndHold is told where the pointer was lifted.
        var press = Press.On(button, still: float.MaxValue);
        if (press.Began)
            heldSince = Clock.Unscaled;
        else if (press.IsTap)
            EndHold(isInside: button.Contains(Gui.Event.Position));
        else if (!press.IsHeld)
            ForgetHold();
        if (!Gui.Event.IsRepaint)
            return;

        // A second tap counts when it is lifted, so it must end within these 0.3 s or the chat
        // opens first.
        if (tappedAt >= 0 && Clock.Unscaled - tappedAt > SECOND_TAP_SECONDS)
            OpenInput();
        else if (heldSince >= 0 && voice == Voice.Idle && Clock.Unscaled - heldSince >= HOLD_SECONDS)
            StartVoice();
        PollVoice();
    }

    /// <summary>No pointer is down, although nobody saw it lifted.</summary>
    static void ForgetHold()
    {
        // Without this the hold would go on counting and start the voice with no finger down.
        heldSince = -1;
        if (voice == Voice.Listening)
            StopVoice();
    }

    /// <summary>The first tap waits whether a second one follows.</summary>
    static void EndHold(bool isInside)
    {
        // Needs heldSince, so it is worked out before that is cleared. A press that began
        // elsewhere has none and is no tap.
        bool isTap = isInside && heldSince >= 0 && Clock.Unscaled - heldSince <= TAP_SECONDS;
        heldSince = -1;
        if (voice == Voice.Listening)
            StopVoice();
        else if (isTap && tappedAt >= 0)
        {
            // Cleared so that TakeButton doesn't open the chat after the pair.
            tappedAt = -1;
            Pin(!IsPinned);
        }
        else if (isTap)
            tappedAt = Clock.Unscaled;
    }

    static void Pin(bool pinned)
    {
        isPinned = pinned;
        Preferences.Set("chat.pinned", pinned ? 1 : 0);
        Preferences.Save();
        Status.Show(pinned ? "Chat fijo: el chat de fondo queda siempre visible (2 toques para quitarlo)." : "Chat fijo apagado.");
        Log.Info($"[Chat] fijo = {pinned}");
    }

    /// <summary>However the chat opens, what the button was waiting for is over.</summary>
    static void ForgetButton()
    {
        // A tappedAt left behind would be long overdue when the chat closes, and would open it
        // again at once.
        heldSince = tappedAt = -1;
        ChatButtonRect = default;
    }

    static void ResetButton()
    {
        ForgetButton();
        // The next look at IsPinned reads the stored choice again.
        isPinned = null;
    }
}
