using Orvane.Engine;

namespace Orvane;

// While the game is paused the server can hunt on with the character. It closes the line when it begins.
partial class RynBackground
{
    enum HandOver { None, Awaited, Confirmed, Refused, Unanswered }

    const string AUTOMATIC = "bg.autooff", STOOD_STILL = "Tu personaje quedó quieto", NO_NUMBER = "000000000";
    const double ANSWER_LIMIT = 15, ANSWERS_AFTER_RETURN = 40, FAILURE_READ = 20;

    // The timer's thread reads and writes these too.
    static volatile bool isArmed, wasSent;
    static volatile HandOver state;
    static volatile string? refusal;

    static byte[] offlevel = [];
    static double delay, sentAt;
    static int peekFrom;

    // Late answers still belong to the pause for a while after the return.
    static double answersUntil, failureReadUntil;

    /// <summary>The player wants the server to hunt on while the game is away.</summary>
    public static bool AutoOffEnabled
    {
        get => Preferences.GetInt(AUTOMATIC, 1) != 0;
        set
        {
            Preferences.Set(AUTOMATIC, value ? 1 : 0);
            Preferences.Save();
        }
    }

    /// <summary>The character levels on the server because of the pause, not because the player asked.</summary>
    public static bool AutoOffActive => !RynHelper.IsOfflevelAwaited && (wasSent || Clock.RealNow < answersUntil);

    /// <summary>The player has just read that the server refused. Asked once.</summary>
    public static bool ConsumeFailureShown()
    {
        bool wasRead = Clock.RealNow < failureReadUntil;
        failureReadUntil = 0;
        return wasRead;
    }

    static string StateName => state switch
    {
        HandOver.Awaited => "sin respuesta todavía",
        HandOver.Confirmed => "confirmado",
        HandOver.Refused => "RECHAZADO: " + refusal,
        HandOver.Unanswered => "SIN confirmar",
        _ => "-",
    };

    static void PrepareHandOver(bool isWanted)
    {
        (isArmed, wasSent, state, refusal) = (isWanted, false, HandOver.None, null);
        // Only what arrives from now on can be an answer.
        peekFrom = Math.Max(0, NetworkManager.Instance?.PendingQueue() ?? 0);
        delay = isServiceOn && Service.IsRunning ? UiConfig.BgOffDelay : 0;
    }

    static void BeginHandOver()
    {
        RynHelper.SaveForOfflevel();
        KeepPlace();
        offlevel = Chat.RawPacket("/offlevel");
        if (delay <= 0)
            SendOfflevel();
    }

    static void SendOfflevel()
    {
        sentAt = Clock.RealNow;
        if (Send(offlevel))
        {
            state = HandOver.Awaited;
            wasSent = true;
            Log.Info("[Fondo] Helper activo en segundo plano: /offlevel enviado, esperando confirmación del servidor.");
            return;
        }
        isArmed = false;
        Log.Info("[Fondo] /offlevel NO enviado: socket cerrado.");
        Notify(STOOD_STILL, "Se perdió la conexión antes de activar el Offlevel. Vuelve a entrar al juego.");
    }

    /// <summary>Nobody handles messages during a pause; this only looks at them.</summary>
    static void WatchForAnswer()
    {
        bool isAnswered = NetworkManager.Instance?.PeekIncoming(ref peekFrom, IsAnswer) == true;
        double waited = Clock.RealNow - sentAt;
        if (isAnswered && refusal is null)
        {
            state = HandOver.Confirmed;
            Log.Info($"[Fondo] Offlevel CONFIRMADO por el servidor ({waited:F0} s después de enviarlo).");
        }
        else if (isAnswered)
        {
            state = HandOver.Refused;
            Log.Warning($"[Fondo] Offlevel RECHAZADO por el servidor: {refusal}. El personaje queda quieto hasta que vuelvas.");
            Notify("Offlevel NO activado", $"Motivo: {refusal}. Tu personaje quedó quieto: vuelve a la app.");
        }
        else if (!IsLineOpen)
        {
            state = HandOver.Confirmed;
            Log.Info($"[Fondo] socket cerrado {waited:F0} s después de /offlevel: se toma como confirmado (el servidor desconecta al iniciar).");
        }
        else if (waited >= ANSWER_LIMIT)
        {
            state = HandOver.Unanswered;
            Log.Warning($"[Fondo] /offlevel sin respuesta en {waited:F0} s con el socket abierto: NO confirmado.");
            Notify("Offlevel sin confirmar", "El servidor no respondió al Offlevel. Tu personaje puede haber quedado quieto: vuelve a la app.");
        }
    }

    /// <summary>A text of the server that answers the command.</summary>
    static bool IsAnswer(byte[] message)
    {
        if (message is not [0xC1, _, 0x0D, _, _, ..])
            return false;
        string text = new ReadOnlySpan<byte>(message).CString(4, message.Length - 4);
        if (text.StartsWith(NO_NUMBER, StringComparison.Ordinal))
            text = text[NO_NUMBER.Length..];
        bool isAnswer = RynHelper.ParseOfflevelReply(text, true, out string? reason);
        refusal = reason;
        return isAnswer;
    }

    static void EndHandOver(string duration)
    {
        if (!wasSent || state == HandOver.Refused)
            ForgetPlace();
        if (wasSent)
            answersUntil = Clock.RealNow + ANSWERS_AFTER_RETURN;
        if (wasSent && InGame)
            report = Report(duration);
        isArmed = wasSent = false;
    }

    static string Report(string duration)
    {
        switch (state)
        {
            case HandOver.Awaited or HandOver.Unanswered:
                return $"El servidor no confirmó el Offlevel: tu personaje pudo quedar quieto {duration}.";
            case HandOver.Refused:
                failureReadUntil = Clock.RealNow + FAILURE_READ;
                return $"El Offlevel NO se activó ({refusal}): tu personaje estuvo quieto {duration}. El RYN Helper sigue activo.";
            default:
                return "Volviste: tu personaje estaba en Offlevel, retomando...";
        }
    }

    static void ResetHandOver()
    {
        (isArmed, wasSent, state, refusal) = (false, false, HandOver.None, null);
        answersUntil = failureReadUntil = 0;
    }
}
