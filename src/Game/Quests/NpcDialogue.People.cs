/*
 * Holds the conversations as tables, from the NPC's number to a state's number to its words and
 * answers. A talk begins in state 0, and Pick follows an answer either to another state or to a
 * request for the server. The two stewards share one set of states, which Steward builds with the
 * names and actions of their gens. No answer leads to the states from 5 up; the code that handles
 * the server's replies selects among them.
 */
namespace Orvane;

// Who says what, and where an answer leads: to another state of the same person, or beyond 900 to the server.
partial class NpcDialogue
{
    /// <summary>
    /// Pick takes any number below FIRST_ACTION for a state, so actions must stay at 901 or above,
    /// and states below it. CLAIM_VANERT has no arm of its own in Pick's switch but falls into the
    /// default one; a new action therefore needs its own arm, or it would send the Vanert claim.
    /// </summary>
    const int ASK_QUESTS = 901, ASK_AURA = 902, JOIN_DUPRIAN = 903, JOIN_VANERT = 904, LEAVE_GENS = 905, CLAIM_DUPRIAN = 906, CLAIM_VANERT = 907;

    /// <summary>
    /// Leads is a state number or an action number, told apart only by its size. Nothing checks
    /// that the state exists; Current answers a missing one with unknown.
    /// </summary>
    public readonly record struct Answer(string Text, int Leads);
    /// <summary>
    /// Words is what the person says unless NpcDialogue.Extra is set, which goes before it.
    /// </summary>
    public readonly record struct State(string Words, params Answer[] Answers);

    /// <summary>
    /// These have to stay above people. Static fields are initialised in the order of the text, and
    /// Steward copies both answers while people is being built; placed below, they would still be
    /// default values with a null Text. Both lead to 0, the opening words.
    /// </summary>
    static readonly Answer back = new("Volver.", 0), think = new("No. Lo pensaré mejor.", 0);
    /// <summary>
    /// Current returns this for an NPC without a table and for a state number his table lacks, so
    /// an unlisted NPC can still be asked for quests.
    /// </summary>
    static readonly State unknown = new("¿En qué puedo ayudarte?", new Answer("Aceptar una misión.", ASK_QUESTS));

    /// <summary>
    /// Apart from the stewards, each person here has only state 0, and each of his answers is an
    /// action, so his state never changes. Asking for quests keeps the talk waiting until
    /// OnQuestList runs or the wait expires; asking for the aura closes it at once.
    /// </summary>
    static readonly Dictionary<int, Dictionary<int, State>> people = new()
    {
        [257] = new()
        {
            [0] = new("Bienvenido al mundo de RYN.\nHemos estado esperando la llegada de un héroe como tú para que acabe con el caos que Rurovu ha traído al reino de RYN.",
                new Answer("Recibir el aura del Shadow Phantom (aumenta daño y defensa).", ASK_AURA), new Answer("Aceptar una misión.", ASK_QUESTS)),
        },
        [375] = new()
        {
            [0] = new("Bienvenido. Soy el Chaos Card Master. Cambio Chaos Cards por premios y tengo misiones para ti.",
                new Answer("Quiero ver las misiones de cartas.", ASK_QUESTS)),
        },
        [566] = new()
        {
            [0] = new("Bienvenido, este es el gremio de mercenarios. Entregamos encargos a los mercenarios libres registrados. Hay recompensas cuando completas el encargo, así que inténtalo.",
                new Answer("Dame una carta de encargo.", ASK_QUESTS)),
        },
        [567] = new()
        {
            [0] = new("Que la gracia de Lugard te acompañe... Esta es la entrada al Templo Submarino. El ejército de Rurovu está atrapado en este templo por la piedra del sello.",
                new Answer("Vengo por tu encargo.", ASK_QUESTS)),
        },
        [568] = new()
        {
            [0] = new("Bienvenido, viajero. Soy Zyro, mercader errante. Además de vender, puedo ayudarte a ampliar tu inventario: cada ampliación suma 32 casillas, hasta 4 ampliaciones.",
                new Answer("Quiero ampliar mi inventario.", ASK_QUESTS)),
        },
        [DUPRIAN_STEWARD] = Steward(DUPRIAN_STEWARD),
        [VANERT_STEWARD] = Steward(VANERT_STEWARD),
    };

    /// <summary>
    /// Runs once for each steward while people is initialised. The texts are fixed from then on, so
    /// they can hold constants such as the least level, but nothing that depends on the current
    /// player.
    /// </summary>
    static Dictionary<int, State> Steward(int npc)
    {
        // Any number other than DUPRIAN_STEWARD gets the Vanert side. For 543 the answer that
        // joins leads to 903, for 544 to 904.
        bool isDuprian = npc == DUPRIAN_STEWARD;
        string gens = isDuprian ? "Gens Duprian" : "Gens Vanert";
        // Joining shows the path: the answer in state 0 leads to 3, and its yes is an action that
        // Pick sends while the state remains 3. OnResponse then moves on to 5, or ExplainRefusal
        // to the state with the likely reason, and from there the only answer leads back to 0. The
        // numbers are used directly in OnResponse and ExplainRefusal, so renumbering a state means
        // changing it there too. They may have gaps: there is no 20.
        return new()
        {
            [0] = new(isDuprian
                ? "¿Cómo estás? Soy Gregory, el mayordomo de Gens Duprian. ¿Qué asunto tienes con nuestro gens?"
                : "¿Qué asunto tienes con nuestro gens? Soy Conrad, el mayordomo de Gens Vanert.",
                new Answer("Aceptar una misión de gens.", ASK_QUESTS), new($"Preguntar acerca de {gens}.", 1), new("Preguntar acerca de la disputa de gens.", 2),
                new($"Unirse a {gens}.", 3), new($"Abandonar {gens}.", 4), new("Recompensa de rango del gens.", isDuprian ? CLAIM_DUPRIAN : CLAIM_VANERT)),
            [1] = new(isDuprian
                ? "Gens Duprian es un clan de los más grandes héroes de Arca y en su seno está la estirpe Duprian, la casta noble más poderosa de RYN. Nos guía Duprian Winston, un caballero sin igual en todo el imperio de RYN."
                : "Gens Vanert es una noble familia liderada por Vanert Reicht, el mayor aristócrata de todo el imperio de RYN. Nuestro señor lucha sin descanso para frenar a Duprian Winston y su sueño de dominio absoluto sobre el imperio.",
                back),
            [2] = new(isDuprian ? DUPRIAN_DISPUTE : VANERT_DISPUTE, back),
            [3] = new(isDuprian
                ? "¡Oh! ¿Deseas ser miembro de Gens Duprian? Comparte nuestras virtudes de honor y respeto, y ayuda en la lucha para aplastar la codicia de Gens Vanert y encontrar la piedra que sellará a Rurovu."
                : "Hmm... eres un guerrero sabio. Ve y logra grandes cosas en nombre de Gens Vanert, sabiendo que siempre estaré aquí para ayudarte.",
                new Answer("Sí. Deseo unirme.", isDuprian ? JOIN_DUPRIAN : JOIN_VANERT), think),
            [4] = new("Si abandonas el gens, tu contribución se reiniciará.\n¿Todavía deseas abandonarlo?",
                new Answer("Sí. Deseo abandonarlo.", LEAVE_GENS), think),
            [5] = new($"Felicitaciones por convertirte en miembro de {gens}. Mucho se te pedirá en nombre de nuestra causa. Ven a verme cuando necesites ayuda con el gens.", back),
            [6] = new("No puedes unirte al gens.", back),
            [7] = new("No puedes abandonar el gens.", back),
            [8] = new($"Debes ser al menos nivel {GENS_LEAST_LEVEL} para unirte al gens.", back),
            [9] = new("Ya te has unido a un gens.", back),
            [10] = new("Tu guild pertenece a otro gens.", back),
            [11] = new($"Abandonaste un gens hace poco: debes esperar {GENS_REJOIN_HOURS} horas para volver a unirte.", back),
            [12] = new("El maestro de tu guild no es miembro del gens. El maestro del guild debe pertenecer al gens para que puedas unirte a él.", back),
            [13] = new("No puedes unirte a un gens si eres miembro de una alianza de guilds.", back),
            [14] = new("El maestro del guild no puede abandonar el gens.", back),
            [15] = new("No te has unido al gens. Primero debes ser miembro para poder abandonarlo.", back),
            [16] = new("Has abandonado el gens. Tu contribución se reinició a 0.", back),
            [17] = new("Eres miembro de otro gens.", back),
            [18] = new("No puedes unirte a un gens mientras estás en party.", back),
            [19] = new("No puedes unirte a un gens si eres miembro de una alianza de guilds. Abandona la alianza e inténtalo de nuevo.", back),
            [21] = new("Las recompensas de rango del gens se entregan la primera semana de cada mes.", back),
            [22] = new("Lamentablemente, no calificas para una recompensa. Esfuérzate más la próxima vez.", back),
            [23] = new("No tienes espacio para el ítem. Libera tu inventario e inténtalo de nuevo.", back),
            [24] = new("La recompensa ya fue entregada.", back),
            [25] = new("No te has unido al gens.", back),
        };
    }

    /// <summary>
    /// Both dispute texts may stand below the table that uses them, because constants do not depend
    /// on the order in which static fields are initialised. Steward puts one of them into state 2.
    /// </summary>
    const string DUPRIAN_DISPUTE =
        "¿Disputa de gens? Más bien la rebelión de Gens Vanert. Nuestro señor Duprian Winston había reunido a todas las casas de Arca contra Rurovu, "
        + "y juntos teníamos al enemigo contra las murallas. Entonces Vanert Reicht, que no soportaba recibir órdenes, abandonó el frente con sus hombres. "
        + "En La Cleon pagaron por ello los que no podían huir: fue una masacre, y su nombre está escrito en ella. "
        + "Desde aquel día no hay paz entre las dos casas, ni la habrá mientras no responda por sus muertos.";

    const string VANERT_DISPUTE =
        "Puede que Vanert Reicht cediera el liderazgo de la Noble Alianza de Arca a Duprian Winston al fundarse la alianza, pero no le cedió su conciencia. "
        + "Winston quería la piedra del sello para sentarse en un trono, no para salvar a nadie. Cuando nuestro señor se negó a entregársela, lo llamaron traidor. "
        + "Nosotros no buscamos coronas: buscamos héroes. Ayuda a Vanert Reicht a sellar a Rurovu antes de que la ambición de un solo hombre nos cueste el reino.";
}
