/*
 * Reads the server's answers about the battle pass into the fields the window draws from. OnPacket
 * picks a reader by the packet's form and sub-code: the hero's state, the catalogue of goals, or
 * the result of a claim. State and catalogue may come in either order; IsComplete turns true once
 * no goal is missing and both have the same number of goals. A result can change one prize in the
 * state arrays and leaves a note.
 */
using Orvane.Engine;

namespace Orvane;

partial class BattlePass
{
    /// <summary>
    /// The server's result code is the index, 0 for success, so the order must stay. From code 10
    /// on, ReadResult has a text of its own.
    /// </summary>
    static readonly string[] results =
    [
        "Premio entregado en tu inventario.",
        "Esa meta todavía no está alcanzada.",
        "Ya reclamaste ese premio.",
        "Meta saltada: estaba por debajo de tu punto de partida.",
        "Ese premio es solo para cuentas VIP.",
        "Sin espacio: libera lugar en el inventario o el baúl.",
        "Muy rápido, espera un segundo.",
        "Meta inválida.",
        "El pase de batalla está desactivado.",
        "Cierra el comercio, el baúl o la tienda e inténtalo otra vez.",
    ];

    /// <summary>False when the packet is not about the battle pass.</summary>
    public static bool OnPacket(ReadOnlySpan<byte> packet, bool isLong)
    {
        // The sub-code lies at 4 in a long packet and at 3 in a short one, so a packet that ends
        // before it is turned down here.
        if (packet.Length < (isLong ? 5 : 4))
            return false;
        try
        {
            switch (isLong, packet[isLong ? 4 : 3])
            {
                case (true, 0x20): ReadState(packet); return true;
                case (true, 0x22): ReadCatalogue(packet); return true;
                case (false, 0x21): ReadResult(packet); return true;
                default: return false;
            }
        }
        catch (EndOfStreamException error)
        {
            // It was for the battle pass, so it counts as handled. ReadState stores nothing before
            // its last read and so keeps the old state; ReadCatalogue keeps the goals it got
            // before the packet ended.
            Log.Warning($"[Pase] paquete corto o inválido ({packet.Length} B): {error.Message}");
            return true;
        }
    }

    /// <summary>The goals may come in several messages.</summary>
    static void ReadCatalogue(ReadOnlySpan<byte> packet)
    {
        var reader = new PacketReader(packet[5..]);
        int total = reader.U8(), part = reader.U8(), count = reader.U8();
        // Only another total starts the catalogue afresh, so later messages add to earlier ones.
        // Goals still missing are null, which keeps HasCatalogue false, and have titles such as
        // "Meta 1" until they come.
        if (total != goals.Length)
            (goals, titles) = (new PassGoal?[total], [.. Enumerable.Range(1, total).Select(number => $"Meta {number}")]);
        for (int i = 0; i < count; i++)
        {
            int place = reader.U8();
            // Read even when the place is out of range, or the next goal would start at the wrong
            // byte.
            var goal = ReadGoal(ref reader);
            if (place < total)
                (goals[place], titles[place]) = (goal, goal.Title(isLast: place == total - 1));
        }
        if (total > 0)
            Summary = $"Pase de este personaje · {total} metas · {titles[0].ToLower(Cultures.Player)} a {titles[^1]}";
        if (part == 0)
            Log.Info($"[Pase] catálogo: {total} metas");
    }

    /// <summary>
    /// C# evaluates arguments from left to right, so their order here is the order of the bytes.
    /// </summary>
    static PassGoal ReadGoal(ref PacketReader reader) => new((PassGoal.Kinds)reader.U8(), reader.U16(), ReadPrize(ref reader), ReadPrize(ref reader));

    static PassPrize ReadPrize(ref PacketReader reader)
    {
        const int NO_ITEM = 255;
        // The other fields are read even when the group says there is no item, which keeps the
        // reader in step.
        int group = reader.U8(), number = reader.U16(), level = reader.U8(), badge = reader.U8();
        string spanish = reader.ShortText();
        reader.ShortText(); // the same in English
        return new(group == NO_ITEM ? null : new StoreItem { Group = group, Number = number, Level = level, Durability = 1 }, badge, spanish);
    }

    static void ReadState(ReadOnlySpan<byte> packet)
    {
        const int IS_VIP = 1, IS_ON = 2;
        var reader = new PacketReader(packet[5..]);
        bool opens = reader.U8() == 1;
        int flags = reader.U8();
        var hero = new Progress((flags & IS_ON) != 0, (flags & IS_VIP) != 0, reader.U16(), reader.U16(), reader.U16(), reader.U16(), reader.U16(), reader.U8());
        var states = (Usual: new PrizeState[reader.U8()], Vip: Array.Empty<PrizeState>());
        states.Vip = new PrizeState[states.Usual.Length];
        // The two rows alternate in the packet: usual 0, VIP 0, usual 1, VIP 1.
        for (int i = 0; i < states.Usual.Length; i++)
            (states.Usual[i], states.Vip[i]) = ((PrizeState)reader.U8(), (PrizeState)reader.U8());

        if (!hasState)
            Log.Info($"[Pase] estado: resets {hero.Resets} nivel {hero.Level} MR {hero.MasterResets} inicio R{hero.FirstResets}/N{hero.FirstLevel} próxima {hero.Next}/{states.Usual.Length} flags 0x{flags:X2}");
        (Own, usual, vip, hasState, waitingSince) = (hero, states.Usual, states.Vip, true, null);
        if (opens)
            HudWindows.Now.BattlePass.IsOpen = true;
        // After a recent question the goals may still be on their way, so it asks again only when
        // that is more than 2 seconds ago.
        if (!HasCatalogue && Clock.Game - lastAsk > 2)
            Ask();
    }

    static void ReadResult(ReadOnlySpan<byte> packet)
    {
        const int VAULT = 1;
        if (packet.Length < 9)
            return;
        int result = packet[4], goal = packet[5], row = packet[6], state = packet[7], target = packet[8];
        var states = row switch { 0 => usual, 1 => vip, _ => [] };
        // A refusal with state 0 leaves the prize as it was; with any other state it updates it
        // too. An unknown row gives an empty array, so nothing is written.
        if ((result == 0 || state != 0) && goal < states.Length)
            states[goal] = (PrizeState)state;

        note = result == 0 && target == VAULT ? "Premio entregado (no cupo en el inventario: quedó en el baúl)."
            : result < results.Length ? results[result]
            : "No se pudo entregar el premio (no se cobró nada).";
        noteUntil = Clock.Game + NOTE_SECONDS;
        Status.Show(note);
        Log.Info($"[Pase] reclamar meta {goal} fila {row}: resultado {result} estado {state} destino {target}");
    }
}
