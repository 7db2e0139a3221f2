/*
 * Runs dictation as a small state machine. StartVoice goes from Idle to Listening, StopVoice on to
 * Stopping, and PollVoice must be called again and again, as only it notices a result, an error or
 * a timeout and leads back to Idle. A result joins Draft and opens the input. The hold on the
 * button is shared through heldSince, where a negative value means that nothing is held.
 */
using Orvane.Engine;

namespace Orvane;

// The player dictates while he holds the chat button. What was understood waits in the chat window for him to send it.
partial class Chat
{
    /// <summary>
    /// Stopping means that the recogniser was told to end and its text is awaited. READY counts
    /// only here; while Listening it is passed over.
    /// </summary>
    enum Voice { Idle, Listening, Stopping }

    const int READY = 2, FAILED = 3;
    /// <summary>
    /// In seconds since voiceSince, which StopVoice sets anew, so the wait of 8 begins only after
    /// the speech has ended.
    /// </summary>
    const double LONGEST_SPEECH = 60, LONGEST_WAIT = 8;

    static Voice voice;
    static double voiceSince;
    static string partial = "";

    public static ISpeech Speech { get; set; } = new NoSpeech();

    static void StartVoice()
    {
        try
        {
            if (!Speech.IsAllowed)
            {
                // Ends the hold. Voice is still Idle here, so VoiceHint would otherwise go on with
                // its countdown.
                heldSince = -1;
                Speech.AskPermission();
                Status.Show("Permite el micrófono y vuelve a mantener el botón Chat 4 s para dictar.");
            }
            else if (!Speech.IsAvailable())
            {
                heldSince = -1;
                Status.Show("Este teléfono no tiene reconocimiento de voz disponible.");
            }
            else
            {
                Speech.Start();
                (voice, voiceSince, partial) = (Voice.Listening, Clock.Unscaled, "");
                Log.Info("[Chat] dictado: escuchando");
            }
        }
        catch (Exception error)
        {
            (voice, heldSince) = (Voice.Idle, -1);
            Log.Warning("[Chat] dictado no disponible: " + error.Message);
            Status.Show("No se pudo iniciar el dictado.");
        }
    }

    static void StopVoice()
    {
        // Even if Stop throws, the state becomes Stopping, and FollowVoice ends it.
        Try(static () => Speech.Stop());
        (voice, voiceSince) = (Voice.Stopping, Clock.Unscaled);
    }

    static void PollVoice()
    {
        if (voice != Voice.Idle)
            FollowVoice();
    }

    static void FollowVoice()
    {
        int state = 0;
        bool isWorking = Try(() =>
        {
            state = Speech.State();
            if (voice == Voice.Listening)
                partial = Speech.Partial() ?? "";
        });
        double seconds = Clock.Unscaled - voiceSince;
        // The order matters: READY is tested before the time limit, so a text first seen 8.5 s
        // after the stop is still taken, while without READY the same poll gives up.
        if (!isWorking)
            voice = Voice.Idle;
        else if (state == FAILED)
            TellVoiceError();
        else if (voice == Voice.Stopping && state == READY)
            TakeSpeech();
        else if (voice == Voice.Listening && seconds > LONGEST_SPEECH)
            StopVoice();
        else if (voice == Voice.Stopping && seconds > LONGEST_WAIT)
            GiveVoiceUp();
    }

    static void GiveVoiceUp()
    {
        Try(static () => Speech.Cancel());
        voice = Voice.Idle;
        Status.Show("El dictado no respondió. Intenta de nuevo.");
    }

    static void TellVoiceError()
    {
        int code = 0;
        // If Error throws, code stays 0 and the player reads the general notice with "error 0".
        Try(() => code = Speech.Error());
        Try(static () => Speech.Take());
        (voice, heldSince) = (Voice.Idle, -1);
        Log.Info($"[Chat] dictado: error {code}");
        Status.Show(code switch
        {
            2 or 4 => "El dictado necesita internet.",
            6 or 7 => "No se entendió. Mantén 4 s y habla de nuevo.",
            9 => "Sin permiso de micrófono.",
            _ => $"Dictado no disponible (error {code}).",
        });
    }

    /// <summary>Behind what the player has already written.</summary>
    static void TakeSpeech()
    {
        string text = "";
        Try(() => text = Speech.Take() ?? "");
        voice = Voice.Idle;
        text = NormalizeChat(text).Trim();
        // Only the length is logged, since the log leaves the player's computer.
        Log.Info($"[Chat] dictado: {text.Length} caracteres");
        if (text.Length == 0)
        {
            Status.Show("No se entendió. Mantén 4 s y habla de nuevo.");
            return;
        }
        // "Hola " and "amigo" become "Hola amigo"; a draft of blanks alone is replaced.
        Draft = Fitting(string.IsNullOrWhiteSpace(Draft) ? text : $"{Draft.TrimEnd()} {text}");
        OpenInput();
    }

    /// <summary>What the device's recogniser throws must not stop the chat.</summary>
    static bool Try(Action call)
    {
        // Callers that ignore the result rely on the value they set beforehand, such as 0 or "".
        try
        {
            call();
            return true;
        }
        catch (Exception)
        {
            return false;
        }
    }

    /// <summary>
    /// Empty means no bubble. The countdown rounds up, so 2.3 s left reads 3.
    /// </summary>
    static string VoiceHint => voice switch
    {
        Voice.Listening => partial.Length == 0 ? "Escuchando… habla y suelta el botón" : $"“{partial}”",
        Voice.Stopping => "Escribiendo lo que dijiste…",
        _ => heldSince >= 0 && Clock.Unscaled - heldSince > TAP_SECONDS ? $"Mantén para dictar ({Math.Ceiling(heldSince + HOLD_SECONDS - Clock.Unscaled):0} s)" : "",
    };

    /// <summary>A bubble above the button, in pixels.</summary>
    static void DrawVoiceHint(Rect button)
    {
        if (!Gui.Event.IsRepaint || VoiceHint is not { Length: > 0 } text)
            return;
        float dp = Ui.ScreenDp;
        bool isListening = voice == Voice.Listening;
        var style = Ui.Text(0.4f * button.Height, isListening ? new(1, 0.85f, 0.8f) : ChatLook.Cream, TextAlign.MiddleLeft, bold: true);
        var size = style.SizeOf(text);
        // The bubble ends 4 dp above the button, and its width stops 8 dp before the screen's
        // right edge.
        var bubble = new Rect(button.X, button.Y - size.Y - 12 * dp, MathF.Min(size.X + 20 * dp, Screen.Width - button.X - 8 * dp), size.Y + 8 * dp);
        Flat.Round(bubble, new(0.05f, 0.03f, 0.03f, 0.85f), 8 * dp);
        Flat.Round(bubble, isListening ? new(1, 0.45f, 0.4f) : ChatLook.Gold, 8 * dp, ChatLook.Line);
        Gui.Label(bubble with { X = bubble.X + 10 * dp, Width = bubble.Width - 14 * dp }, text, style);
    }

    /// <summary>
    /// Drops the recogniser too, so Speech must be assigned again before the next dictation.
    /// </summary>
    static void ResetVoice()
    {
        (voice, partial) = (Voice.Idle, "");
        Speech = new NoSpeech();
    }
}
