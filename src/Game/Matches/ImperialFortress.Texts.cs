/*
 * Turns the server's lines of text into the state of the fortress fight and into messages for the
 * player. OnServerMessage sorts each line: an answer to a recent request to enter, the notice of a
 * coming start, or news of the fight. News goes to Follow, unless hasTimer is set and
 * IsToldByPackets claims the line. Follow takes numbers out with Reads, and Play, GoOn and End
 * write the phase, progress, room counts and times that Leave clears. Nearly all texts are matched
 * by exact wording and case, so a sentence worded differently changes nothing here.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Orvane.Engine;

namespace Orvane;

// The fortress in the server's words: why one may not enter, and how the fight goes on.
partial class ImperialFortress
{
    /// <summary>When the player asked to enter: refusals are answers to that only for a while.</summary>
    static double enteredAt = LONG_AGO;

    /// <summary>How many the texts count as left; -1 for unknown.</summary>
    static int remaining = -1;

    /// <summary>
    /// Takes a single digit: "Hoy: Mapa 2" gives 2.
    /// </summary>
    [GeneratedRegex("Hoy:\\s*Mapa\\s*([0-9])")]
    private static partial Regex TodaysMap { get; }

    /// <summary>
    /// The invariant culture keeps the case-blind match the same under each system language;
    /// Turkish, for one, pairs the letter i differently.
    /// </summary>
    [GeneratedRegex("Imperial Guardian.*starts in\\s+([0-9]+)\\s+minute", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex StartsIn { get; }

    [GeneratedRegex("Tiempo limite:\\s*([0-9]+)\\s*minutos")]
    private static partial Regex TimeLimit { get; }

    [GeneratedRegex("Quedan\\s+([0-9]+)\\s+minuto")]
    private static partial Regex MinutesLeft { get; }

    /// <summary>
    /// Begins like MinutesLeft; what follows the number tells them apart: "Quedan 12 / Remaining"
    /// counts monsters, "Quedan 5 minutos" time.
    /// </summary>
    [GeneratedRegex("Quedan\\s+([0-9]+)\\s*/\\s*Remaining")]
    private static partial Regex MonstersLeft { get; }

    [GeneratedRegex("Sala despejada\\s*\\(([0-9]+)\\s*/\\s*([0-9]+)\\)")]
    private static partial Regex RoomsCleared { get; }

    public static void OnServerMessage(byte type, string text)
    {
        const int PLAIN = 1;
        // The test of the time must stand before IsAnswerToEntry, which shows a message as soon as
        // it knows the text. A text it doesn't know goes on to the rules below.
        if (type == PLAIN && Clock.Game - enteredAt < 6 && IsAnswerToEntry(text))
            return;
        bool isInside = MapNumbers.IsFortress(MapAttributes.CurrentMap);
        if (Reads(StartsIn, text, out int minutes))
        {
            // Outside the fortress the notice only moves a wait already under way. "starts in 2
            // minutes" puts the start 2 * 60 + 30 = 150 seconds ahead.
            if (isInside || phase == Phase.Waiting)
                (phase, startAt) = (Phase.Waiting, Clock.Unscaled + minutes * 60.0 + 30);
            return;
        }
        if (!isInside)
            return;
        // Must come before Follow: after a reconnection stage and roomsTotal are still 0, and the
        // rules count rooms and name the map with them.
        KnowStage();
        if (!hasTimer || !IsToldByPackets(text))
            Follow(text);
    }

    /// <summary>The first number of what matches. One that is too long counts as none.</summary>
    static bool Reads(Regex pattern, string text, out int number, int group = 1)
    {
        number = 0;
        var match = pattern.Match(text);
        return match.Success && int.TryParse(match.Groups[group].ValueSpan, NumberStyles.None, CultureInfo.InvariantCulture, out number);
    }

    /// <summary>
    /// More than a test: it shows the answer itself, and true means that the text is used up.
    /// </summary>
    static bool IsAnswerToEntry(string text)
    {
        if (Has("closed today") || Has("cerrada hoy"))
            Messages.Show("La Fortaleza Imperial está cerrada hoy.\nAbre jueves (Mapa 1), viernes (Mapa 2), sábado (Mapa 3) y domingo (Mapa 4), hora de Chile.");
        else if (Has("Necesitas un") || Has("You need a"))
            AskForTicket();
        else if (Has("You need Gaion"))
            Messages.Show(MissingTicket + "\n(Si ya lo tienes: puede ser de otro día o ya estás inscrito en otro evento.)");
        else if (Has("not experienced enough"))
            Messages.Show($"Tu nivel es muy bajo para la fortaleza de hoy (mínimo {LeastLevel(Today)}).");
        else if (Has("too experienced"))
            Messages.Show("Tu nivel es muy alto para la fortaleza de hoy.");
        else if (Has("not open right now"))
            Messages.Show("La fortaleza no está abierta en este momento.");
        else if (Has("is full"))
            Messages.Show("La fortaleza está llena (máximo 5 jugadores).");
        else if (Has("Murderers"))
            Messages.Show("Los asesinos (PK) no pueden entrar a la fortaleza.");
        else if (Has("not configured"))
            Messages.Show("La Fortaleza Imperial no está configurada en este servidor.");
        else if (Reads(TodaysMap, text, out int map))
            Status.Show($"Fortaleza Imperial: hoy Mapa {map}. Entrando...");
        else
            return false;
        return true;

        bool Has(string words) => text.Contains(words, StringComparison.Ordinal);
    }

    /// <summary>The packets are more exact about times and results. A cleared room still says where to go.</summary>
    static bool IsToldByPackets(string text)
    {
        bool isRoom = Begins(text, "Sala despejada");
        if (isRoom)
            progress = "Sala despejada: sigan hacia el portal";
        // True keeps the text from Follow. "Puerta destruida" and "Todas las salas despejadas" are
        // not listed, so they get there even while hasTimer is set.
        return isRoom || Begins(text, "Fortaleza completada") || Begins(text, "Se acabo el tiempo")
            || TimeLimit.IsMatch(text) || MinutesLeft.IsMatch(text) || MonstersLeft.IsMatch(text);
    }

    /// <summary>The first rule that fits decides.</summary>
    static void Follow(string text)
    {
        // The order matters: a numbered "Sala despejada (1/3)" also fits the plain rule further
        // down, which would only add one to roomsCleared. The numbered rule sets 1 cleared and a
        // total of at least 3 + 1 = 4; its limit on last keeps that sum from overflowing. "Todas
        // las salas despejadas" then gives 3 of 4, and the win fills the last.
        if (Begins(text, "Fortaleza Imperial: destruyan"))
            Play("Destruyan la puerta de cada sala", 30);
        else if (Reads(TimeLimit, text, out int minutes))
            Play(progress, minutes);
        else if (text.Contains("fortaleza", StringComparison.Ordinal) && Reads(MinutesLeft, text, out minutes))
            endAt = Clock.Unscaled + minutes * 60.0;
        else if (Reads(MonstersLeft, text, out int left))
            remaining = left;
        else if (Begins(text, "Puerta destruida"))
            GoOn(text.Replace("Puerta destruida! Aparece:", "Puerta destruida: aparece", StringComparison.Ordinal));
        else if (Reads(RoomsCleared, text, out int cleared) && Reads(RoomsCleared, text, out int last, group: 2) && last < int.MaxValue)
            GoOn("Sala despejada", cleared, Math.Max(roomsTotal, last + 1));
        else if (Begins(text, "Sala despejada"))
            GoOn("Sala despejada: sigan hacia el portal", roomsCleared + 1);
        else if (Begins(text, "Todas las salas despejadas"))
            GoOn(text, Math.Max(roomsCleared, roomsTotal - 1));
        else if (Begins(text, "Fortaleza completada"))
            End(Phase.Won, $"¡Fortaleza del Guardián Imperial (Mapa {stage}) completada!\nLas recompensas llegan al inventario o caen al piso.\nSerás enviado afuera en unos 2 minutos.");
        else if (Begins(text, "Se acabo el tiempo"))
            End(Phase.Failed, "No lograste conquistar la Fortaleza del Guardián Imperial.\nSe acabó el tiempo.");
    }

    static bool Begins(string text, string words) => text.StartsWith(words, StringComparison.Ordinal);

    /// <summary>
    /// Sets the end anew from now, so 30 minutes are 1800 seconds from this text. To change only
    /// the time, the caller passes progress back in.
    /// </summary>
    static void Play(string news, int minutes) => (phase, progress, endAt) = (Phase.Playing, news, Clock.Unscaled + minutes * 60.0);

    /// <summary>
    /// A null count keeps the old one. The monsters left go back to unknown, since their number
    /// belonged to the room before this news.
    /// </summary>
    static void GoOn(string news, int? cleared = null, int? total = null) =>
        (progress, remaining, roomsCleared, roomsTotal) = (news, -1, cleared ?? roomsCleared, total ?? roomsTotal);

    static void End(Phase result, string news)
    {
        (phase, exitAt, resultShownAt) = (result, Clock.Unscaled + EXIT_SECONDS, Clock.Game);
        // A win fills the count of rooms; after a defeat it stays where the fight stopped.
        if (result == Phase.Won)
            roomsCleared = roomsTotal;
        Messages.Show(news);
    }
}
