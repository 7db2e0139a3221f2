/*
 * Puts quests, conditions and rewards into the player's words, from QuestTexts where it has an
 * entry and otherwise from the bare numbers, so that a line can be shown for unknown ones too.
 */
using Orvane.Engine;

namespace Orvane;

partial class Quests
{
    /// <summary>
    /// Without a subject, group 3 and number 12 give "Quest 3-12", the group first.
    /// </summary>
    public static string Title(QuestId quest) => QuestTexts.Subject(quest.Group, quest.Number) ?? $"Quest {quest.Group}-{quest.Number}";

    public static string MonsterName(int number) => QuestTexts.MonsterName(number) ?? $"monstruo #{number}";

    public static string NpcWords(QuestId quest) =>
        QuestTexts.NpcText(quest.Group, quest.Number) ?? $"Oferta de quest (grupo {quest.Group}, paso {quest.Number}).";

    /// <summary>
    /// Kills and Zen are grouped in the player's culture. An unlisted kind keeps its number: kind 9
    /// at 2 of 5 reads "Condición 9: 2/5".
    /// </summary>
    public static string Describe(QuestCondition one) => one.Kind switch
    {
        KILLS => string.Create(Cultures.Player, $"Matar {MonsterName(one.Number)}: {one.Current:N0}/{one.Required:N0}"),
        4 => $"Conseguir ítem: {one.Current}/{one.Required}",
        8 => $"Nivel {one.Required}",
        0x41 => $"Monstruos del evento: {one.Current}/{one.Required}",
        0x105 => string.Create(Cultures.Player, $"Zen: {one.Required:N0}"),
        0x107 => "Hablar con el NPC",
        _ => $"Condición {one.Kind}: {one.Current}/{one.Required}",
    };

    public static string Describe(QuestReward one) => one.Kind switch
    {
        1 => string.Create(Cultures.Player, $"Experiencia {one.Count:N0}"),
        2 => string.Create(Cultures.Player, $"Zen {one.Count:N0}"),
        4 => $"Ítem x{one.Count}",
        16 => $"Contribución Gens {one.Count}",
        32 => "Premio al azar",
        _ => $"Premio {one.Kind} x{one.Count}",
    };
}
