/*
 * Carries out the commands that the server sends as numbers. OnServerCommand reads the command and
 * up to two arguments, then starts fireworks, plays a sound, turns to EventPeople or shows a text.
 * For its own texts it adds a base to the first argument; ShowNumberedText looks the sum up in
 * TextOf and passes what it finds to Refuse. A number without a text only leaves a line in the
 * log.
 */
using Orvane.Engine;

namespace Orvane;

// Commands of the server that come as a number: fireworks, a sound, or one of the texts that people say.
partial class Matches
{
    public static void OnServerCommand(ReadOnlySpan<byte> packet)
    {
        // The command and its first argument must be there; a missing second argument reads as 0.
        if (packet.Length < 6)
            return;
        int command = packet[4], first = packet[5], second = packet.Length > 6 ? packet[6] : 0;
        Log.Info($"[Evento] ServerCommand F3 40 cmd {command} {first} {second}");
        // A command without a case here does nothing beyond the log line above.
        switch (command)
        {
            case 0:
                ShowFireworks(first, second);
                break;
            case 1:
                // One command serves two ranges of texts: 5 gives 650 + 5 = 655, and 20 gives 810
                // + 20 = 830.
                ShowNumberedText((first >= 20 ? 810 : 650) + first);
                break;
            case 2:
                RynAudio.Play(90);
                break;
            case 3:
                // Another base into the same table: 710 + 120 = 830. An argument that leads to a
                // gap in the table shows nothing.
                ShowNumberedText(710 + first);
                break;
            case 4:
                ShowNumberedText(725 + first);
                break;
            case 16:
                EventPeople.ShowSantaText(first);
                break;
            // Takes no argument; both bytes are ignored.
            case 17:
                EventPeople.OpenSnowman();
                break;
        }
    }

    static void ShowFireworks(int x, int y)
    {
        // The arguments are a tile, not a point of the world, so they are turned into its centre
        // first.
        var place = RynSpace.TileCenter(x, y);
        // The hero's own height goes into the search for the ground under the fireworks; without a
        // figure it is 0.
        float height = Hero.Figure?.Owner.Position.Y ?? 0;
        Effect.Show(new Fireworks(GamePoint.Of(place with { Y = RynSpace.GroundHeight(place.X, place.Z, height) })));
    }

    static void ShowNumberedText(int number)
    {
        // These two texts also end the task shown for Blood Castle: the thanks after it, and the
        // call to leave. This happens before the lookup, so it doesn't depend on the text being in
        // the table.
        if (number is 833 or 856)
            bloodCastleTask = "";
        if (TextOf(number) is { } text)
            Refuse(text);
        else
            Log.Info($"[Evento] ServerCommand: texto {number} sin traducir");
    }

    /// <summary>
    /// Null means that there is no text, as for 663 to 829 and 846 to 854. A new text needs an arm
    /// here and a command whose base and argument add up to its number.
    /// </summary>
    static string? TextOf(int number) => number switch
    {
        650 => "Dicen que hay monstruos rondando por Noria. Ten cuidado si vas para allá.",
        651 => "Si quieres saber qué es Devil Square, busca a Charon en Noria.",
        652 => "Devil Square es una plaza llena de demonios. Para entrar, lleva al Chaos Goblin de Noria un Devil Eye, una Devil Key, una Jewel of Chaos y algo de zen.",
        653 => "Llegaste muy temprano: Devil Square todavía está cerrada. Vuelve más tarde.",
        654 => "Los monstruos del continente sueltan Devil Eyes. Cuando tengas uno, llévaselo a Charon.",
        655 => "Los aventureros se reúnen en Devil Square para probar su valor.",
        656 => "Con un Devil Eye y una Devil Key podrás demostrar lo que vales.",
        657 => "Los Devil Eyes y las Devil Keys volvieron a aparecer en todo el continente. Llévalos al Chaos Goblin.",
        658 => "Casi todos los monstruos del continente pueden soltar un Devil Eye.",
        659 => "Trae un Devil Eye, una Devil Key y una Jewel of Chaos, y recibirás la invitación.",
        660 => "Así que trajiste el tesoro del demonio. ¡Buena suerte!",
        661 => "La puerta de Devil Square se abrió de nuevo. Charon deja pasar a los jugadores.",
        662 => "Para la invitación hacen falta los dos: el Devil Eye y la Devil Key.",
        830 => "Ya tienes el Invisibility Cloak, pero la puerta de Blood Castle aún no se abre. Espera un poco.",
        831 => "Sin un Invisibility Cloak no puedes entrar a Blood Castle.",
        832 => "Gracias por ayudar al Arcángel. Ten cuidado: Blood Castle es peligroso.",
        833 => "Gracias por proteger estas tierras. El Arcángel comparte su experiencia contigo.",
        834 => "Ve, derrota a las criaturas y trae de vuelta el arma del Arcángel.",
        835 => "Los guerreros valientes pueden ir a Blood Castle a buscar la bendición del Arcángel.",
        836 => "Para obtener un Invisibility Cloak, lleva al Chaos Goblin un Scroll of Archangel y un Blood Bone.",
        837 => "Pregunta por Blood Castle al mensajero del Arcángel, en Ruzuvo.",
        838 => "Blood Castle es muy peligroso. No vayas solo.",
        839 => "Por favor, ayuda al Arcángel en Blood Castle.",
        840 => "Los monstruos sueltan el Scroll of Archangel y el Blood Bone.",
        841 => "El Arcángel ha protegido estas tierras de Rurovu.",
        842 => "Solo tú puedes ayudar al Arcángel.",
        843 => "El licor que vendo aquí da fuerza a los guerreros.",
        844 => "Las criaturas de Blood Castle son crueles.",
        845 => "El Arcángel lucha solo contra las criaturas de Rurovu en Blood Castle.",
        855 => "No te desconectes antes de terminar la misión, o no recibirás tu premio.",
        856 => "¡El arma apareció! Sal de aquí cuanto antes.",
        _ => null,
    };
}
