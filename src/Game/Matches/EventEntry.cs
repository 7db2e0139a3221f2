/*
 * Takes the player from the wish to enter an event to the server's answer. For events with rooms,
 * Open notes the kind and shows the window, and Enter sends the chosen room. Chaos Castle needs
 * more steps: UseGuardsmanArmor keeps the item and asks the server, AskAboutCastle sets the
 * question, and AnswerCastle sends the entry and forgets both. OnEnterResult and
 * OnDoppelgangerEnter turn result codes into messages.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The way into the events that have rooms, and into Chaos Castle.</summary>
static class EventEntry
{
    /// <summary>What the player is asked before he enters Chaos Castle, or how long he must wait.</summary>
    public sealed record CastleEntry(string Text, bool IsOpen, double AskedAt);

    /// <summary>The windows of the people who let one into an event with rooms.</summary>
    public const int BLOOD_CASTLE_ENTRY = 6;

    /// <summary>The armour that is given for the entry.</summary>
    static StoreItem? armour;

    /// <summary>Whose rooms the player chooses from.</summary>
    public static int EntryKind { get; private set; }

    /// <summary>
    /// CastleEntryWindow is open as long as this is not null.
    /// </summary>
    public static CastleEntry? CastleQuestion { get; set; }

    /// <summary>
    /// At least 1, even if the setting is negative or rounds to 0. Here it only serves the texts;
    /// no entries are counted with it.
    /// </summary>
    public static int DailyLimit => Math.Max(1, (int)MathF.Round(Section.Of("events").Amount("dailyLimit", 6)));
    static int CastleRoom => (int)MathF.Round(Section.Of("events").Amount("ccMax", 70));

    public static bool IsMaster => Hero.ServerClass is 3 or 7 or 11 or 13 or 17 or 23 or 25;

    static void ForgetHeroEntry() => armour = null;

    static void ResetEntry() => ForgetHeroEntry();

    public static void Open(int window)
    {
        // Set before the window is shown, because its rooms and height depend on it.
        EntryKind = window;
        Dealings.ShowIn(HudWindows.Now.Entry);
    }

    /// <summary>Rooms count from 0; the castle's own count begins with 1.</summary>
    public static void Enter(int room)
    {
        bool isCastle = EntryKind == BLOOD_CASTLE_ENTRY;
        byte code = isCastle ? (byte)0x9A : (byte)0x90;
        // The window closes only when Send returns true; otherwise it stays open with its rooms.
        if (Payment.Send(Request.Of(code).Byte(isCastle ? room + 1 : room).Byte(0xFF), new(code), Reply.Journey))
            Dealings.CloseNpc();
    }

    /// <summary>Asks the server whether the castle is open; the answer asks the player.</summary>
    public static void UseGuardsmanArmor(in StoreItem item)
    {
        // Without a figure there is no tile to check, and the question goes out anyway.
        if (Hero.Figure is { } hero && !MapAttributes.IsSafeZone(hero.TileX, hero.TileY))
        {
            Messages.Show("La Armor of Guardsman solo se puede usar en una zona segura.");
            return;
        }
        // Kept because the player is asked only after the server has answered; AnswerCastle then
        // looks for this item.
        armour = item;
        Matches.AllRows[Matches.CHAOS_CASTLE_ROW].Asked = 0;
        Matches.Send(Request.Of(0x91, Matches.CHAOS_CASTLE).Byte(item.Level));
    }

    /// <summary>
    /// At 0 minutes the question counts as open, and the window offers the entry. Otherwise it only
    /// tells the time: 130 minutes read 2 h 10 min. The time of asking starts the short wait before
    /// the button works.
    /// </summary>
    public static void AskAboutCastle(int minutes, int users) => CastleQuestion = new(
        minutes > 0
            ? $"Faltan {minutes / 60} h {minutes % 60} min para poder entrar a Chaos Castle."
            : $"Ya puedes entrar a Chaos Castle.\nAdentro hay {users}/{CastleRoom} jugadores.\n¿Entrar ahora?",
        minutes == 0, Clock.Unscaled);

    public static void AnswerCastle(bool enters)
    {
        // Cleared first, so the window closes whatever comes of the answer.
        CastleQuestion = null;
        // A yes without the armour in reach sends nothing and shows nothing.
        if (enters && armour is { } wanted && WhereIs(wanted) is { } slot)
            Payment.Send(Request.Of(0xAF, 0x01).Byte(wanted.Level).Byte(slot), new(0xAF, 0x01), Reply.Journey);
        armour = null;
    }

    /// <summary>It may have been moved since the player was asked; then any of the same kind and level serves.</summary>
    static int? WhereIs(in StoreItem item)
    {
        // The slot from which it was used goes first; the search is only for an armour that has
        // moved.
        if (BagItems.IsStillThere(item))
            return item.Slot;
        foreach (var (slot, other) in Hero.Inventory)
        {
            // Slots before the bag don't count. The level must match, since it is sent along with
            // the slot.
            if (slot >= BagItems.FirstBagSlot && other.Code == item.Code && other.Level == item.Level)
                return slot;
        }
        return null;
    }

    /// <summary>
    /// The caller says at which byte the result stands. A packet too short to hold it is dropped
    /// without a message.
    /// </summary>
    public static void OnEnterResult(ReadOnlySpan<byte> packet, string eventName, int resultAt)
    {
        if (resultAt >= packet.Length)
            return;
        if (packet[resultAt] == 0)
            Status.Show($"Entrando a {eventName}...");
        else
            Matches.Refuse(RefusalOf(packet[resultAt], eventName));
    }

    /// <summary>
    /// Cases with a name must stand before the general ones of the same number. So 6 means a killer
    /// at Devil Square, but the daily limit at Blood Castle. The names must be spelled just as the
    /// callers pass them; an unlisted number is shown as a code.
    /// </summary>
    static string RefusalOf(int result, string name) => (result, name) switch
    {
        (1, "Devil Square") => "Trae la Devil's Invitation del nivel de la plaza para entrar (o ya usaste tus entradas de hoy).",
        (1, "Blood Castle") => "El nivel del Invisibility Cloak no corresponde a ese castillo (o ya usaste tus entradas de hoy).",
        (1, "Chaos Castle") => "No puedes entrar a Chaos Castle (nivel del personaje fuera de rango, falta la Armor of Guardsman o, en Chaos Castle 7, tu personaje aún no es master).",
        (2, _) => $"Ya pasó la hora de entrada a {name}.",
        (3, _) => "Te estás subestimando: elige una sala de nivel más alto.",
        (4, _) => "Si quieres seguir vivo, elige una sala de nivel más bajo.",
        (5, "Blood Castle") => "Blood Castle está lleno. El máximo permitido es 10 jugadores.",
        (5, "Chaos Castle") => $"Chaos Castle está lleno. El máximo permitido es {CastleRoom} jugadores.",
        (5, _) => $"{name} está lleno.",
        (6, "Devil Square") or (7, "Blood Castle") or (8, "Chaos Castle") => $"Los asesinos (PK) no pueden entrar a {name}.",
        (6, _) => $"No puedes entrar a {name} más de {DailyLimit} veces por día.",
        (7, "Chaos Castle") => "No tienes zen suficiente para la entrada a Chaos Castle.",
        _ => $"No se pudo entrar a {name} (código {result}).",
    };

    public static void OnDoppelgangerEnter(ReadOnlySpan<byte> packet)
    {
        // The result is the fifth byte, so anything shorter holds none.
        if (packet.Length < 5)
            return;
        int result = packet[4];
        Log.Info($"[Evento] Doppelganger resultado de entrada {result}");
        if (result == 0)
            Status.Show("Entrando al Doppelganger...");
        // Both 0 and unlisted numbers give null and end below. An unlisted one thus leaves only
        // the line in the log, and the person's window isn't closed here.
        string? refusal = result switch
        {
            1 => "No puedes entrar al Doppelganger: necesitas el Mirror of Dimensions o no es la hora de entrada.",
            2 => "La batalla ya comenzó. No puedes entrar.",
            3 => "No puedes entrar si eres asesino (PK) de 1ª etapa.",
            _ => null,
        };
        if (refusal is null)
            return;
        // Only a refusal gets this far: the person's window goes away, then the reason is shown.
        EventPeople.ClosePerson("doppel");
        Matches.Refuse(refusal);
    }
}
