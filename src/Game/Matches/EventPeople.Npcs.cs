/*
 * Holds the texts and buttons of people whose answer opens the mix box or asks the server for a
 * journey. The chest makers and OpenMixMenu build their buttons with Mix, which hands a mix type
 * and the person's number to Mixing.Open. The werewolf, the gatekeeper and the snowman start
 * through Begin, so their box appears only if Dealings accepts the talk. Those who take one
 * somewhere send their request from the button's act, through Payment or, for the snowman, through
 * Matches.
 */
using Orvane.Engine;

namespace Orvane;

// What the people say who bring one somewhere, or whose work is done in the mix box.
partial class EventPeople
{
    static readonly Color warning = new(1, 0.25f, 0.25f);

    /// <summary>
    /// The type and the person's number must fit together, as both are passed on unchanged to
    /// Mixing.Open.
    /// </summary>
    static PersonAnswer Mix(string label, int type, int npc) => new(label, () => Mixing.Open(type, npc));

    /// <summary>Two people make chests out of boxes.</summary>
    public static void OpenCofre(int npc)
    {
        const int EMERALD = 710;
        // Any other number gets the diamond chest. Both offers use mix type 0, so the number
        // passed along is what tells them apart.
        if (npc == EMERALD)
        {
            Talk("cofre_esmeralda", "Lord Emperor - Cofre Esmeralda", new(0.35f, 0.92f, 0.47f),
                "Tráeme 10 Box of Rurovu +5 y te entrego 1 poderoso Cofre Esmeralda.\nTrae un ítem excellent de nivel 380.\nÉxito 100 %. Sin costo de Zen.\n\n" +
                "Bring me 10 Box of Rurovu +5 and I will give you 1 mighty Emerald Chest.",
                Mix("Conseguir Cofre Esmeralda", 0, npc), new("Cerrar"));
            return;
        }
        Talk("cofre_diamante", "Blade Master - Cofre Diamante", new(0.92f, 0.96f, 1),
            "Tráeme 25 Box of Rurovu +5 y te entrego 1 poderoso Cofre Diamante.\nTrae un ítem socket (1 o 2 sockets).\nÉxito 100 %. Sin costo de Zen.\n\n" +
            "Bring me 25 Box of Rurovu +5 and I will give you 1 mighty Diamond Chest.",
            Mix("Conseguir Cofre Diamante", 0, npc), new("Cerrar"));
    }

    /// <summary>
    /// Picks the box by the window number. A number without a case here shows nothing and leaves an
    /// open box alone.
    /// </summary>
    public static void OpenMixMenu(int window)
    {
        switch (window)
        {
            case 7:
                Talk("trainer", "Trainer", EventLook.Gold, "Puedo revivir tu Dark Horse o tu Dark Raven.\n(Reparar la mascota todavía no está en el móvil.)",
                    Mix("Revivir mascota", 4, 226), new("Salir"));
                break;
            case 17:
                Talk("elpis", "Elphis", EventLook.Gold, "Refinería de la Jewel of Harmony.\nRefina la Gemstone para obtener la Jewel of Harmony.",
                    Mix("Refinar", 7, 368), new("Salir"));
                break;
            case 18:
                // The only box of this menu without a button to leave: its single answer goes on
                // to the mix.
                Talk("osbourne", "¡Atención!", warning, "Empieza la refinación.\nLa refinación puede fallar y los ítems se pierden.", Mix("OK", 5, 369));
                break;
            case 23:
                Talk("seedmaster", "Seed Master", EventLook.Gold, "Extrae semillas o arma esferas de semilla.",
                    Mix("Extraer semilla", 10, 452), Mix("Esfera de semilla", 11, 452), new("Salir"));
                break;
            case 24:
                Talk("seedresearcher", "Seed Researcher", EventLook.Gold, "Monta una esfera de semilla en un socket libre o quita una esfera montada.",
                    Mix("Montar esfera", 12, 453), Mix("Quitar esfera", 13, 453), new("Salir"));
                break;
        }
    }

    /// <summary>
    /// Null means that no goodbye is handed to Dealings, unlike the gatekeeper's SayDone.
    /// </summary>
    public static void OpenWerewolf() => Begin(null, "werewolf", "Werewolf Guardsman", Color.FromBytes(254, 176, 72),
        "¿Me conoces?\n\nSi pasaste la prueba del sacerdote Devin, puedo llevarte al Cuartel de Balgass por 3.000.000 de zen.\n\n" +
        "Tu party debe estar junta y cerca para recibir mi ayuda.",
        new("OK", PayWerewolf, Pays: true), new("Cancelar"));

    static void PayWerewolf()
    {
        const int PRICE = 3_000_000;
        // Checked before anything is sent: 2,999,999 zen ends here with a status line, exactly
        // 3,000,000 goes through. The price also stands as text in the box and in the refusal, so
        // all three must change together.
        if (Hero.Money < PRICE)
        {
            Status.Show("No tienes zen suficiente (3.000.000).");
            return;
        }
        Payment.Send(Request.Of(0xD0, 0x07), Reply.Journey);
        // The bytes in this log line are written by hand and don't follow the request above if
        // that changes.
        Log.Info("[NPC] EnterOnWerewolfRequest C1 04 D0 07");
    }

    public static void OpenGatekeeper() => Begin(Dealings.SayDone, "gatekeeper", "Gatekeeper", new(0.29f, 0.69f, 1),
        "Hmm, ¿quién eres? ¿Balgass te aprobó?\n\nLos 12 apóstoles de Lugard están ayudando.\nSi vienes por la tercera misión del apóstol Devin, te dejo pasar al Refugio de Balgass.",
        new("OK", PassGatekeeper, Pays: true), new("Cancelar"));

    /// <summary>
    /// Unlike PayWerewolf this checks nothing beforehand; the request goes out as soon as the
    /// player agrees.
    /// </summary>
    static void PassGatekeeper()
    {
        Payment.Send(Request.Of(0xD0, 0x08), Reply.Journey);
        Log.Info("[NPC] EnterOnGatekeeperRequest C1 04 D0 08");
    }

    /// <summary>Lugard lets one in when no minutes are left.</summary>
    public static void OpenDoppelganger(int minutes)
    {
        // Text and button hang on the same test for 0. With 5 minutes left the box says "entra en
        // 5 minutos." and "Entrar" is disabled.
        string time = minutes == 0 ? "ya puedes entrar." : $"entra en {minutes} minutos.";
        Talk("doppel", "Lugard", EventLook.Gold, "Solo quien tenga un Mirror of Dimensions\npuede pasar por la puerta del Doppelganger.\n¿Me muestras tu espejo?\n\nTiempo de entrada: " + time,
            new("Entrar", EnterDoppelganger, IsEnabled: minutes == 0, Pays: true), new("Cerrar"));
    }

    static void EnterDoppelganger()
    {
        // Two answers are named here, the one to this request and the journey, while the werewolf
        // and the gatekeeper name the journey alone.
        Payment.Send(Request.Of(0xBF, 0x0E, 0xFF), new(0xBF, 0x0E), Reply.Journey);
        Status.Show("Mostrando el Mirror of Dimensions a Lugard...");
        Log.Info("[NPC] DoppelgangerEnterRequest C1 05 BF 0E FF");
    }

    /// <summary>
    /// Nothing is paid here, so the button isn't marked as paying and the request goes through
    /// Matches.Send instead of Payment.
    /// </summary>
    public static void OpenSnowman() => Begin(null, "snowman", "Snowman", new(0.75f, 0.9f, 1), "¿Te gustaría volver a Ruzuvo?\nWould you like to return to Ruzuvo?",
        new("OK", static () => Matches.Send(Request.Of(0xD0, 0x0A))), new("Cancelar"));

    /// <summary>
    /// A number outside 0 to 3 becomes an empty text.
    /// </summary>
    public static void ShowSantaText(int number) => Messages.Show(number switch
    {
        0 => "Bienvenidos al Pueblo de Papá Noel. Aquí tienes un regalo. Aquí siempre encontrarás algo que te traerá una fortuna.",
        1 => "Bienvenidos al Pueblo de Papá Noel. Por favor ven a reclamar tu regalo.",
        2 => "Puedes hacer clic solo una vez.",
        3 => "No se pudo obtener el ítem. Inténtalo de nuevo.",
        _ => "",
    });
}
