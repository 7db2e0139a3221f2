using Orvane.Engine;

namespace Orvane;

// The server can go on hunting with the character when the game is closed.
partial class RynHelper
{
    const double ANSWER_WAIT = 8, LOGOUT_WAIT = 30;

    // When the player asked for it; 0 while nothing is awaited.
    static double offlevelAskedAt;

    // In this order: the first that fits decides.
    static readonly (string Words, string Reason)[] refusals =
    [
        ("Could not start", "el servidor no pudo iniciarlo"),
        ("already active", "ya hay un Offlevel activo en tu cuenta"),
        ("must be alive", "tu personaje debe estar vivo"),
        ("on a map", "no estás en un mapa"),
        (NO_HELPER, "el servidor no tiene tu RYN Helper activo"),
    ];

    const string NO_HELPER = "RYN Helper must be running";

    /// <summary>The server was asked to go on levelling without the client: a logout now means that it does.</summary>
    public static bool OfflineRequested => offlevelAskedAt > 0 && Clock.Game - offlevelAskedAt < LOGOUT_WAIT;

    public static bool IsOfflevelAwaited => offlevelAskedAt > 0;

    /// <summary>The helper's texts are in Spanish, or in English when the player wants.</summary>
    public static bool IsSpanish { get; set; } = true;

    public static string L(string spanish, string english) => IsSpanish ? spanish : english;

    /// <summary>The player hands the character over.</summary>
    public static void RequestOfflevel()
    {
        if (IsOfflevelAwaited || NetworkManager.Instance is null)
            return;
        SaveForOfflevel();
        Chat.SendRaw("/offlevel");
        offlevelAskedAt = Clock.Game;
        Log.Info("[Helper] /offlevel enviado (botón): esperando confirmación del servidor");
    }

    /// <summary>On the server one threshold serves all potions, so it gets the higher one of this device.</summary>
    static (byte[] Packet, int Threshold, bool Drinks) OfflevelRecord()
    {
        int life = Cfg.AutoPotion ? InTens(HpThreshold) : 0, mana = ManaPotion ? InTens(ManaThreshold) : 0;
        bool drinks = Cfg.AutoPotion || ManaPotion;
        int threshold = Math.Max(10, drinks ? Math.Max(life, mana) : Percent(Cfg.PotionThreshold));
        byte[] packet = Cfg.Serialize();
        packet[HelperSettings.POTION_BYTE] = (byte)(packet[HelperSettings.POTION_BYTE] & 0xF0 | threshold / 10);
        packet[HelperSettings.FLAGS_BYTE] = (byte)(packet[HelperSettings.FLAGS_BYTE] & 0xFE | (drinks ? 1 : 0));
        return (packet, threshold, drinks);
    }

    /// <summary>Which potions the server will use.</summary>
    public static string OfflevelPotionText()
    {
        var (_, threshold, drinks) = OfflevelRecord();
        return drinks
            ? L($"En Offlevel: pociones de vida y maná bajo {threshold}%", $"Offlevel: HP and mana potions below {threshold}%")
            : L("En Offlevel: sin pociones", "Offlevel: no potions");
    }

    /// <summary>Sends the record for the server's own hunt, and remembers the player's potions for the return.</summary>
    public static void SaveForOfflevel()
    {
        if (NetworkManager.Instance is not { IsConnected: true } network)
            return;
        var (packet, threshold, drinks) = OfflevelRecord();
        Preferences.Set(OwnKey("offPatch"), 1);
        Preferences.Set(OwnKey("offAuto"), Cfg.AutoPotion ? 1 : 0);
        Preferences.Set(OwnKey("offThr"), Cfg.PotionThreshold);
        Preferences.Save();
        network.Send(packet);
        string life = Cfg.AutoPotion ? HpThreshold + "%" : "off", mana = ManaPotion ? ManaThreshold + "%" : "off";
        Log.Info($"[Helper] config para Offlevel: poción {(drinks ? "SÍ" : "no")} bajo {threshold}% (app: vida {life}, maná {mana})");
    }

    /// <summary>The server still has the changed potions: the player gets the own ones back, and so does the server.</summary>
    static void RestoreAfterOfflevel()
    {
        if (Preferences.GetInt(OwnKey("offPatch"), 0) == 0)
            return;
        Cfg.AutoPotion = Preferences.GetInt(OwnKey("offAuto"), Cfg.AutoPotion ? 1 : 0) != 0;
        Cfg.PotionThreshold = Preferences.GetInt(OwnKey("offThr"), Cfg.PotionThreshold);
        if (NetworkManager.TrySend(Cfg.Serialize()))
            ForgetOfflevelPotions();
        Log.Info($"[Helper] config del Offlevel restaurada a la del jugador: poción {Cfg.AutoPotion} {Cfg.PotionThreshold}%");
    }

    static void ForgetOfflevelPotions()
    {
        Preferences.Set(OwnKey("offPatch"), 0);
        Preferences.Save();
    }

    /// <summary>Each character has its own.</summary>
    static string OwnKey(string name) => $"helper.{name}.{AutoReconnect.AccountKey}.{Hero.Name}";

    /// <summary>Whether a text of the server answers the request; the reason is null when it agreed. Also called by other threads.</summary>
    public static bool ParseOfflevelReply(string text, bool isAwaited, out string? refusal)
    {
        refusal = null;
        if (text.StartsWith("Offline leveling started", StringComparison.OrdinalIgnoreCase))
            return true;
        if (text.Contains("offline leveling", StringComparison.OrdinalIgnoreCase))
        {
            foreach (var (words, reason) in refusals)
            {
                if (!text.Contains(words, StringComparison.OrdinalIgnoreCase))
                    continue;
                refusal = reason;
                return true;
            }
        }
        if (!isAwaited || !text.StartsWith("No character is selected", StringComparison.OrdinalIgnoreCase))
            return false;
        refusal = "no hay personaje seleccionado";
        return true;
    }

    public static void OnOfflevelReply(string text)
    {
        if (!ParseOfflevelReply(text, IsOfflevelAwaited || RynBackground.AutoOffActive, out string? refusal))
            return;
        if (refusal is null)
        {
            Log.Info($"[Helper] Offlevel CONFIRMADO por el servidor ({(IsOfflevelAwaited ? "botón" : "automático")})");
            return;
        }
        offlevelAskedAt = 0;
        Log.Warning($"[Helper] Offlevel RECHAZADO: {refusal} (\"{text}\"). El Helper local sigue {(Running ? "activo" : "apagado")}.");
        AutoReconnect.CancelOfflineQuit(refusal);
        if (!RynBackground.ConsumeFailureShown())
            Status.Show($"Offlevel NO activado: {refusal}. El RYN Helper sigue en el teléfono.", insteadOf: text);
        if (!Running || !text.Contains(NO_HELPER, StringComparison.OrdinalIgnoreCase) || NetworkManager.Instance is not { } network)
            return;
        network.Send(HuntRequest(stop: false));
        Log.Info("[Helper] se reenvía RynHelperStatusChangeRequest iniciar");
    }

    /// <summary>A server that doesn't know the command stays silent.</summary>
    static void EndSilentOfflevel()
    {
        if (!IsOfflevelAwaited || Clock.Game - offlevelAskedAt <= ANSWER_WAIT)
            return;
        offlevelAskedAt = 0;
        Log.Warning("[Helper] /offlevel sin respuesta en 8 s: el Helper local sigue");
        Status.Show(L("El servidor no confirmó el Offlevel: el RYN Helper sigue en el teléfono.",
            "The server did not confirm Offlevel: the RYN Helper keeps running on the phone."));
    }

    static void ForgetHeroOfflevel() => offlevelAskedAt = 0;

    static void ResetOfflevel() => (offlevelAskedAt, IsSpanish) = (0, true);
}
