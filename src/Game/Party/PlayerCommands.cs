/*
 * Runs one of eleven actions on another player, whichever comes first, the player or the command.
 * OpenFor keeps a player in Preset and Choose acts on him at once; when nobody is known, Choose
 * parks the command in Pending and TryExecuteOn completes it with a tapped player. Both ways end
 * in Execute, which hands the action to the class in charge or sends a short request through Ask,
 * and then closes the window. Preset and Pending are static, so they outlive a hero unless
 * ForgetHero or Reset clears them.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>What one can do with another player: trade, invite, follow, … The player is known before, or tapped afterwards.</summary>
static partial class PlayerCommands
{
    /// <summary>
    /// Each number is an index into Names as well as a case in Execute, so a new command needs its
    /// place in all three.
    /// </summary>
    const int TRADE = 0, BUY = 1, PARTY = 2, WHISPER = 3, GUILD = 4, ALLIANCE = 5, HOSTILITY = 6, PEACE = 7, FRIEND = 8, FOLLOW = 9, DUEL = 10;

    public static readonly string[] Names =
    [
        "Trade", "Buy", "Party", "Whisper", "Guild", "Alliance", "Hostility guild", "Suspend hostilities", "Add Friend", "Follow", "Duel",
    ];

    /// <summary>The player for whom the window was opened.</summary>
    public static GameEntity? Preset { get => field.Alive() ? field : null; private set; }

    /// <summary>The command that waits for a player; -1 for none.</summary>
    public static int Pending { get; private set; } = -1;

    public static bool HasPending => Pending >= 0;

    public static void OpenFor(GameEntity player)
    {
        HudWindows.Now.Commands.Open();
        // Without this, a command left waiting from before would still claim the next tap.
        Pending = -1;
        Preset = player;
    }

    /// <summary>The window was closed without a command.</summary>
    public static void Forget()
    {
        Pending = -1;
        Preset = null;
    }

    /// <summary>A button: for the player who is known, or for the one who is tapped next.</summary>
    public static void Choose(int command)
    {
        // The preset player goes before the current target. OtherPlayer turns an NPC or the hero
        // himself into null, so the search moves on to the next candidate.
        if ((OtherPlayer(Preset) ?? OtherPlayer(Target.Instance?.CurrentTarget)) is { } target)
        {
            Execute(command, target);
            return;
        }
        Pending = command;
        Status.Show(Names[command] + ": toca al jugador.");
    }

    /// <summary>True when the tap belonged to the waiting command.</summary>
    public static bool TryExecuteOn(GameEntity entity)
    {
        if (!HasPending)
            return false;
        // A wrong tap is used up too, but Pending stays set, so the command goes on waiting for a
        // proper player.
        if (OtherPlayer(entity) is not { } target)
        {
            Status.Show("Toca a otro jugador para: " + Names[Pending]);
            return true;
        }
        int command = Pending;
        Pending = -1;
        Execute(command, target);
        return true;
    }

    static GameEntity? OtherPlayer(GameEntity? entity) => entity is { IsPlayer: true, IsHero: false } ? entity : null;

    static void Execute(int command, GameEntity target)
    {
        string name = target.DisplayName ?? "";
        // Keeps the low 15 bits, so 0x8123 becomes 0x0123. Shop signs are looked up by this number
        // and the guild requests carry it.
        int id = target.ServerId & 0x7FFF;
        switch (command)
        {
            case TRADE: Trade.Ask(target); break;
            case BUY when PlayerShops.Signs.ContainsKey((ushort)id): PlayerShops.View(target); break;
            case BUY: Status.Show(name + " no tiene una tienda abierta."); break;
            case PARTY: Party.Invite(target); break;
            case WHISPER: Chat.StartWhisper(name); break;
            case GUILD: Guilds.RequestJoin(target); break;
            case ALLIANCE: Ask(Request.Of(0xE5, 0x01, 0x01).Id(id), $"Pediste alianza al guild de {name}."); break;
            case HOSTILITY: Ask(Request.Of(0xE5, 0x02, 0x01).Id(id), $"Declaraste hostilidad al guild de {name}."); break;
            case PEACE: Ask(Request.Of(0xE5, 0x02, 0x02).Id(id), $"Pediste terminar la hostilidad con el guild de {name}."); break;
            case FRIEND: Ask(Request.Of(0xC1).Ascii(name, 10), $"Solicitud de amistad enviada a {name}."); break;
            case FOLLOW: Follow(target); break;
            case DUEL: Duels.Challenge(target); break;
        }
        HudWindows.Now.Commands.IsOpen = false;
        Preset = null;
    }

    /// <summary>
    /// The status claims that something was sent, so it appears only when TrySend reports success.
    /// </summary>
    static void Ask(byte[] packet, string status)
    {
        if (NetworkManager.TrySend(packet))
            Status.Show(status);
    }

    static void ForgetHero()
    {
        Forget();
        CancelFollow();
    }

    public static void Reset()
    {
        ForgetHero();
        nextStepAt = 0;
    }
}
