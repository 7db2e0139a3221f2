/*
 * Holds the built-in Spanish words of the guide and finds them by id. The lists of labels, basics,
 * items, social and systems are joined by All and keyed once into a frozen dictionary, which Find
 * reads. Guide asks here only after the operator's own words, and gets empty strings, not null,
 * for an unknown id.
 */
using System.Collections.Frozen;

namespace Orvane;

/// <summary>
/// What the guide says when the operator has no words of his own. Buttons and chapters have only a text. Where a mouse does it otherwise than a
/// finger, there is a second one.
/// </summary>
readonly record struct GuideText(string Id, string Title, string Text, string WithMouse = "");

static partial class GuideTexts
{
    /// <summary>
    /// Keyed by the exact id, upper and lower case distinct, so an id must be unique across all
    /// five lists.
    /// </summary>
    static readonly FrozenDictionary<string, GuideText> texts = All().ToFrozenDictionary(static text => text.Id);

    /// <summary>Empty for an unknown name.</summary>
    public static GuideText Find(string id) => texts.TryGetValue(id, out var text) ? text : new(id, "", "");

    internal static IEnumerable<GuideText> All() => [.. Labels(), .. Basics(), .. Items(), .. Social(), .. Systems()];

    /// <summary>
    /// The ids must match those in groupNames and in the chapters. The title stays empty since
    /// buttons ask only for the text; a chapter without an entry here would show just its number,
    /// as in "1.  ".
    /// </summary>
    static GuideText[] Labels() =>
    [
        new("ui.menu",    "", "Ayuda"),
        new("ui.title",   "", "Ayuda"),
        new("ui.sub",     "", "Elige un grupo y un capítulo. Puedes repetirlos cuando quieras."),
        new("ui.next",    "", "Siguiente"),
        new("ui.done",    "", "Terminar"),
        new("ui.back",    "", "Atrás"),
        new("ui.skip",    "", "Saltar"),
        new("ui.close",   "", "Cerrar"),
        new("ui.tour",    "", "Recorrido inicial"),

        new("grp.basic",  "", "Básico"),
        new("grp.char",   "", "Personaje e ítems"),
        new("grp.social", "", "Social"),
        new("grp.sys",    "", "Sistemas"),

        new("ch.main",    "", "Pantalla principal"),
        new("ch.fight",   "", "Movimiento y combate"),
        new("ch.rap",     "", "Botones R, ALT y PK"),
        new("ch.char",    "", "Personaje (C)"),
        new("ch.vault",   "", "Baúles"),
        new("ch.win",     "", "Ventanas"),
        new("ch.inv",     "", "Inventario"),
        new("ch.pot",     "", "Pociones"),
        new("ch.chaos",   "", "Chaos Machine y Jewel of Luck"),
        new("ch.chat",    "", "Chat"),
        new("ch.pmenu",   "", "Menú al tocar un jugador"),
        new("ch.trade",   "", "Comercio (trade)"),
        new("ch.party",   "", "Party"),
        new("ch.guild",   "", "Guild"),
        new("ch.move",    "", "Teletransporte (Move)"),
        new("ch.helper",  "", "RYN Helper"),
        new("ch.off",     "", "Offlevel (cazar sin la app)"),
        new("ch.events",  "", "Eventos y bosses"),
        new("ch.mr",      "", "Resets y Master Reset"),
        new("ch.emote",   "", "Emociones"),
        new("ch.jewel",   "", "Joyas: Bless, Soul, Life"),
    ];
}
