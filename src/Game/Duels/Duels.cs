/*
 * Keeps the state of the hero's duel and each player's hero or killer state, both as the server
 * tells them. Route reads the duel packets and updates the two fighters, the InDuel flag and the
 * open challenge; OnHeroStateChanged fills the table of states. Challenge, Answer and Stop only
 * send requests, and the duel itself changes when a packet comes back. Forget, ForgetHero and
 * Reset each clear more than the one before.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Duels, and who is a hero or a killer.</summary>
static partial class Duels
{
    const int USUAL_STATE = 3, NAME = 10;
    const double CHALLENGE_SECONDS = 20;

    /// <summary>One side of a duel; its bars are percentages.</summary>
    public readonly record struct Fighter(ushort Id, int Score, int Health, int Shield);

    static readonly Fighter unhurt = new(0, 0, 100, 100);
    /// <summary>
    /// Keyed by the id without its top bit; an id that is missing counts as USUAL_STATE.
    /// </summary>
    static readonly Dictionary<ushort, int> states = [];

    static Fighter first = unhurt, second = unhurt;
    /// <summary>
    /// The name from the last start packet, which NameOf falls back on while a fighter's id is
    /// still 0.
    /// </summary>
    static string opponent = "";

    static Question? challenge;

    /// <summary>A duel of the hero goes on.</summary>
    public static bool InDuel { get; private set; }

    /// <summary>In the server's order.</summary>
    public static (Fighter First, Fighter Second) Fighters => (first, second);

    /// <summary>The other side of the hero's duel. The server also tells of duels between others.</summary>
    public static bool IsOpponent(int id)
    {
        // The top bit is dropped before comparing, so 0x8005 counts as 5. Both orders are tried,
        // as the hero may be either side.
        var pair = (Hero.Id, (ushort)(id & 0x7FFF));
        return InDuel && (pair == (first.Id, second.Id) || pair == (second.Id, first.Id));
    }

    /// <summary>Below 3 a hero, above 3 a killer.</summary>
    public static int StateOf(int id) => states.GetValueOrDefault((ushort)(id & 0x7FFF), USUAL_STATE);

    public static void SetState(ushort id, int state) => states[(ushort)(id & 0x7FFF)] = state;

    public static void OnHeroStateChanged(ReadOnlySpan<byte> packet)
    {
        // The id takes bytes 4 and 5, the state byte 6.
        if (packet.Length < 7)
            return;
        ushort id = PacketRouter.Id(packet, 4);
        int state = packet[6];
        SetState(id, state);
        if (Hero.Id == id)
            Status.Show(state > USUAL_STATE ? "Ahora eres PK." : state == USUAL_STATE ? "Tu estado PK volvió a normal." : "Estado de héroe actualizado.");
    }

    public static void Challenge(GameEntity? target)
    {
        // The message appears only if the target is alive and the request was sent.
        if (target.Alive() && NetworkManager.TrySend(Request.Marked(0xAA, 0x01).Id(target.ServerId).Ascii(target.DisplayName ?? "", NAME)))
            Status.Show($"Desafiaste a {target.DisplayName} a duelo.");
    }

    /// <summary>The id goes back byte for byte as it came.</summary>
    static void Answer(byte[] challenger, string name, bool accept) =>
        NetworkManager.Instance?.Send(Request.Marked(0xAA, 0x02).Flag(accept).Bytes(challenger).Ascii(name, NAME));

    public static void Stop() => NetworkManager.Instance?.Send(Request.Marked(0xAA, 0x03));

    public static void Route(ReadOnlySpan<byte> packet)
    {
        // A packet too short to hold a subcode becomes -1 and matches no case. Each length guard
        // covers the last byte its case reads, so a shorter packet is dropped without a change.
        switch (packet.Length > 3 ? packet[3] : -1)
        {
            case 0x01 when packet.Length >= 17:
                OnStart(packet[4], packet.CString(7, NAME));
                break;
            case 0x02 when packet.Length >= 16:
                OnChallenge(packet);
                break;
            case 0x03:
                InDuel = false;
                Status.Show("Terminó el duelo.");
                break;
            case 0x04 when packet.Length >= 10:
                // Ids and scores come in pairs, first side then second. "with" leaves the bars as
                // they are. Setting InDuel here is what brings a duel back after Forget.
                first = first with { Id = PacketRouter.Id(packet, 4), Score = packet[8] };
                second = second with { Id = PacketRouter.Id(packet, 6), Score = packet[9] };
                InDuel = true;
                break;
            case 0x05 when packet.Length >= 12:
                // Both healths come before both shields: 8 and 9, then 10 and 11. The scores stay,
                // and this message alone does not begin a duel.
                first = first with { Id = PacketRouter.Id(packet, 4), Health = packet[8], Shield = packet[10] };
                second = second with { Id = PacketRouter.Id(packet, 6), Health = packet[9], Shield = packet[11] };
                break;
            case 0x0D:
                first = first with { Health = 100, Shield = 100 };
                second = second with { Health = 100, Shield = 100 };
                break;
        }
    }

    static void OnStart(int result, string name)
    {
        const int STARTED = 0;
        opponent = name;
        // Any other result leaves InDuel and the scores alone and only picks the message below.
        if (result == STARTED)
        {
            InDuel = true;
            (first, second) = (first with { Score = 0 }, second with { Score = 0 });
        }
        Status.Show(result switch
        {
            STARTED => $"¡Duelo contra {name}!",
            12 => "Nivel insuficiente para duelo.",
            15 => name + " rechazó el duelo.",
            16 => "No hay sala de duelo libre.",
            30 => "No tienes zen suficiente.",
            _ => $"No se pudo iniciar el duelo ({result}).",
        });
    }

    static void OnChallenge(ReadOnlySpan<byte> packet)
    {
        // Copied out because the answer is given later, and a lambda cannot capture a span.
        byte[] challenger = packet.Slice(4, 2).ToArray();
        string name = packet.CString(6, NAME);
        // A new challenge replaces the open one, so at most one question is held.
        challenge?.Close();
        challenge = Question.Ask(new(name + " te desafía a duelo", () => Answer(challenger, name, true), () => Answer(challenger, name, false))
        {
            Until = Clock.Game + CHALLENGE_SECONDS,
            Answers = new("Aceptar", "Rechazar"),
        });
    }

    /// <summary>What a fighter is called, also when he is out of view.</summary>
    public static string NameOf(ushort id)
    {
        if (Hero.Id == id)
            return Hero.Name is { Length: > 0 } own ? own : "Tú";
        // A name in view wins. Otherwise id 0 gives the opponent's name from the start packet, and
        // 300 gives "#300", which MeasureName takes for no real name.
        if (WorldEntityManager.Instance?.Get(id)?.DisplayName is { } name)
            return name;
        return id == 0 ? opponent : $"#{id}";
    }

    /// <summary>The connection is new: the next score shows the duel again, if it still goes on.</summary>
    public static void Forget()
    {
        // Fighters, opponent and states are kept, so the score packet that follows a reconnection
        // finds the bars as they were.
        InDuel = false;
        challenge?.Close();
        challenge = null;
    }

    static void ForgetHero()
    {
        Forget();
        (first, second, opponent) = (unhurt, unhurt, "");
    }

    public static void Reset()
    {
        ForgetHero();
        states.Clear();
        guard = default;
    }
}
