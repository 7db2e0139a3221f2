/*
 * Lists the townspeople with type, place, direction and name, and gives names to the types that
 * other code refers to. Samples.Creatures makes a creature of each row in the order of the table,
 * and Quest uses the constants to say who gives a task. That order matters: the first three rows
 * come before the starting monsters and the rest after them, so a row put in or moved changes the
 * ids of those behind it.
 */
namespace Orvane.Practice;

/// <summary>Everybody in the town who is not a monster, each where his like would stand.</summary>
static class People
{
    /// <summary>
    /// GUARD is the giver of quests 1 to 22, so the number here and in his row of the table must
    /// stay the same one.
    /// </summary>
    public const int VAULT_KEEPER = 240, GUILD_MASTER = 241, GUARD = 249, REBORN_MASTER = 590;
    /// <summary>
    /// The quests from 30 on are given by five of these; a changed number moves both the person in
    /// the table and his tasks.
    /// </summary>
    public const int PHANTOM = 257, CARD_MASTER = 375, DUPRIAN = 543, VANERT = 544, TRAVELLER = 568, TAVERN_KEEPER = 255;

    /// <summary>Whom the client's texts name has that name here, too.</summary>
    public static readonly (int Type, int X, int Y, int Direction, string Name)[] All =
    [
        // type x    y    direction
        (253, 121, 125, 1, "Lía de las pociones"),
        (251, 126, 116, 3, "Bruno el herrero"),
        (VAULT_KEEPER, 135, 118, 5, "Clara, guardiana del baúl"),
        (TAVERN_KEEPER, 126, 130, 1, "Marta la tabernera"),
        (238, 139, 117, 7, "Chaos Goblin Gaspar"),
        (368, 138, 133, 0, "Elpis la refinadora"),
        (369, 136, 134, 0, "Osborne el refinador"),
        (370, 134, 133, 0, "Jerridon el restaurador"),
        (452, 146, 118, 7, "Maestra de semillas"),
        (453, 148, 119, 7, "Buscador de semillas"),
        (450, 138, 109, 6, "Flor de cerezo"),
        (CARD_MASTER, 137, 115, 6, "Maestro de las cartas"),
        (256, 124, 108, 4, "Lahap el envasador"),
        (236, 119, 108, 3, "Golden Archer"),
        (478, 116, 116, 3, "Delgado"),
        (712, 116, 128, 2, "Tolvek el joven"),
        (GUILD_MASTER, 115, 124, 3, "Guild Master Elías"),
        (DUPRIAN, 112, 119, 4, "Gregory de Duprian"),
        (VANERT, 112, 123, 2, "Conrad de Vanert"),
        (PHANTOM, 108, 119, 3, "Soldado fantasma"),
        (TRAVELLER, 107, 123, 2, "Zyro el viajero"),
        (237, 129, 136, 1, "Charon el barquero"),
        (254, 120, 117, 2, "Aurelio el mago"),
        (233, 132, 131, 1, "Messenger of Archangel"),
        (540, 129, 139, 1, "Lugard"),
        (522, 134, 140, 1, "Jerint el Asistente"),
        (367, 126, 148, 1, "Máquina de la torre"),
        (226, 128, 107, 5, "Entrenador de mascotas"),
        (710, 133, 107, 5, "Señor de las esmeraldas"),
        (711, 136, 110, 5, "Señor de los diamantes"),
        (407, 124, 74, 5, "Guardia lobo"),
        (408, 119, 70, 5, "Portero"),
        (235, 119, 121, 2, "Sevina la maga"),
        (467, 143, 134, 0, "Muñeco de nieve"),
        (REBORN_MASTER, 122, 130, 3, "Master Reset"),
        // Who arrives sees him first: he has the first tasks.
        (GUARD, 127, 123, 2, "Guardia del pueblo"),
    ];
}
