/*
 * Turns two requests from the server into questions on screen: a player asking to join, and the
 * guild master's offer to found a guild. One question of each kind is kept in a static field, so a
 * newer one can close its predecessor and CloseQuestions can withdraw both.
 */
using Orvane.Engine;

namespace Orvane;

// What others ask the player: to be let into the guild, and whether he wants to found one.
partial class Guilds
{
    const double JOIN_SECONDS = 30;
    const float QUESTIONS_TOP = 0.22f;

    static Question? joinQuestion, masterQuestion;

    public static void OnJoinRequest(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 5)
            return;
        ushort requester = PacketRouter.Id(packet, 3);
        // A requester who cannot be found among the entities in view appears by number, such as
        // "#512".
        string name = WorldEntityManager.Instance?.Get(requester)?.DisplayName ?? $"#{requester}";
        Log.Info($"[Guild] {name} pide entrar al guild");
        joinQuestion?.Close();
        // With this setting the request is accepted at once and no question appears.
        if (RynHelper.Cfg.AutoAcceptGuild)
        {
            RespondJoin(requester, true);
            Status.Show($"RYN Helper: aceptaste a {name} en el guild.");
            Log.Info("[Helper] guild: pedido aceptado solo");
            return;
        }
        // Both answers hold this requester's id, so they go to the right player.
        joinQuestion = Question.Ask(new(name + " quiere entrar a tu guild", () => RespondJoin(requester, true), () => RespondJoin(requester, false), QUESTIONS_TOP)
        {
            Until = Clock.Game + JOIN_SECONDS,
            Answers = new("Aceptar", "Rechazar", AreAlwaysWritten: true),
        });
    }

    /// <summary>The guild master asks whether a guild shall be founded.</summary>
    public static void OnMasterDialog()
    {
        masterQuestion?.Close();
        // If this returns false, the offer is dropped without a question.
        if (!Dealings.Answer(null))
            return;
        masterQuestion = Question.Ask(new("Guild Master: ¿quieres crear un guild?", static () => AnswerMaster(true), static () => AnswerMaster(false), QUESTIONS_TOP)
        {
            Answers = new("Crear guild", "Cancelar", AreAlwaysWritten: true),
        });
    }

    /// <summary>The form for a new guild opens.</summary>
    public static void OnCreationDialog()
    {
        masterQuestion?.Close();
        // This alone opens the editor window, whose IsOpen reads it.
        IsCreating = true;
    }

    static void CloseQuestions()
    {
        joinQuestion?.Close();
        masterQuestion?.Close();
        joinQuestion = masterQuestion = null;
    }
}
