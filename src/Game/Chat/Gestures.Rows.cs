/*
 * Holds the gesture table that the emote window draws in this order, three to a row.
 * Gestures.TryCommand searches it by chat word and Gestures.RemoteAction by server code; both take
 * the first row that fits, so a word or code used twice would never reach the later row.
 */
namespace Orvane;

partial class Gestures
{
    /// <summary>
    /// With "female" true, ActionOf adds 1 for women: "Hola" is 187 for men and 188 for women, so
    /// the number after such an action is taken too. Words must be written as Plain leaves them, in
    /// small letters without accents or dashes and at most 16 long, or no typed command can match:
    /// "/Señalar" is looked up as "senalar".
    /// </summary>
    public static readonly Emote[] All =
    [
        // name        sign  action female code words in the chat
        new("Hola",       "✋", 187, true,  131, ["hola", "hello", "hi"]),
        new("Adiós",      "☁", 189, true,  132, ["adios", "chao", "bye"]),
        new("Aplauso",    "✦", 191, true,  133, ["aplauso", "aplaudir", "clap"]),
        new("Ven",        "☚", 197, true,  134, ["ven", "come"]),
        new("Señalar",    "☛", 195, true,  135, ["senalar", "alla", "point"]),
        new("No",         "✖", 199, true,  136, ["no", "negar"]),
        new("Perdón",     "☹", 203, true,  139, ["perdon", "sorry"]),
        new("Llorar",     "☂", 201, true,  137, ["llorar", "cry"]),
        new("Molesto",    "☠", 205, true,  140, ["molesto", "annoyed"]),
        new("Sonreír",    "☺", 209, true,  142, ["sonreir", "reir", "smile"]),
        new("Celebrar",   "★", 193, true,  138, ["celebrar", "cheer"]),
        new("Ganar",      "♔", 207, true,  141, ["ganar", "victoria", "win"]),
        new("Dormir",     "☾", 211, true,  143, ["dormir", "sleep"]),
        new("Frío",       "❄", 213, true,  144, ["frio", "cold"]),
        new("Otra vez",   "↺", 215, true,  145, ["otravez", "ok", "again"]),
        new("Respeto",    "♦", 217, false, 146, ["respeto", "respect"]),
        new("Saludo",     "⚔", 218, false, 147, ["saludo", "salute"]),
        new("Cargar",     "➤", 228, false, 148, ["cargar", "atacar", "rush"]),
        new("Meneo",      "♫", 222, false, 152, ["hustle", "meneo"]),
        new("Baile",      "♪", 227, false, 227, ["baile", "bailar", "dance"]),
        new("Palmas",     "❀", 226, false, 226, ["palmas", "handclap"]),
        new("Provocar",   "☢", 223, false, 153, ["provocar", "comeon"]),
        new("Mirar",      "◉", 224, false, 154, ["mirar", "lookaround"]),
        new("Brindis",    "☕", 225, false, 155, ["brindis", "salud", "cheers"]),
        new("Piedra",     "●", 220, false, 150, ["piedra", "rock"]),
        new("Papel",      "□", 221, false, 151, ["papel", "paper"]),
        new("Tijera",     "✂", 219, false, 149, ["tijera", "tijeras", "scissors"]),
    ];
}
