/*
 * Supplies the fixed table of classes that the create panel lists and describes. Rows are found by
 * position as well as by code: Chosen divides a code by 4 to get an index, so row i must hold code
 * 4 * i, and a new row belongs at the end with the next multiple. Lock state is not stored; it is
 * read from the account's unlock flags at each call.
 */
using Orvane.Engine;

namespace Orvane;

partial class CharSelect3D
{
    /// <summary>
    /// Full length of a stat bar in DrawDescription. The highest stat in the table is 32, which
    /// fills 32 / 35, about 0.91.
    /// </summary>
    const float STRONGEST = 35;

    /// <summary>
    /// DrawDescription walks this array and indexes Stats with the same number, so each row needs a
    /// value for every name here.
    /// </summary>
    static readonly string[] StatNames = ["Fuerza", "Agilidad", "Vitalidad", "Energía", "Comando"];

    /// <summary>A class that can be created; an unlock bit of 0 is free to all.</summary>
    sealed record ClassRow(string Name, string Short, int Code, int UnlockBit, Color Color, int[] Stats, string Description)
    {
        /// <summary>
        /// With unlock bit 4, flags of 6 contain the bit and free the class, while flags of 3 do
        /// not and leave it locked.
        /// </summary>
        public bool IsLocked => UnlockBit != 0 && (GameStateManager.UnlockFlags & UnlockBit) == 0;
    }

    // Name, abbreviation, code, unlock bit, colour, starting stats as in StatNames.
    static readonly ClassRow[] Classes =
    [
        new("Dark Wizard",     "DW",   0, 0, new(0.45f, 0.6f, 1),     [18, 18, 15, 30, 0],
            "Mago de ataques a distancia y en área. Mucha energía y maná; frágil en el cuerpo a cuerpo."),
        new("Dark Knight",     "DK",   4, 0, new(0.9f, 0.45f, 0.35f), [28, 20, 25, 10, 0],
            "Guerrero cuerpo a cuerpo, el más resistente. Fuerza y vitalidad altas, golpes con combo."),
        new("Fairy Elf",       "ELF",  8, 0, new(0.5f, 0.85f, 0.5f),  [22, 25, 20, 15, 0],
            "Arquera ágil que también apoya a su grupo: aumenta defensa y daño y puede curar."),
        new("Magic Gladiator", "MG",  12, 4, new(0.8f, 0.6f, 1),      [26, 26, 26, 26, 0],
            "Guerrero y mago a la vez: usa espadas y hechizos. Se desbloquea al subir otro personaje."),
        new("Dark Lord",       "DL",  16, 2, new(1, 0.8f, 0.4f),      [26, 20, 20, 15, 25],
            "Comandante con cetro, caballo oscuro y cuervo. Usa Comando para potenciar al grupo."),
        new("Summoner",        "SUM", 20, 1, new(0.4f, 0.9f, 0.9f),   [21, 21, 18, 23, 0],
            "Invocadora con libros: maldiciones, daño mágico y debilitar a los enemigos."),
        new("Rage Fighter",    "RF",  24, 8, new(1, 0.6f, 0.2f),      [32, 27, 25, 20, 0],
            "Peleador de puños con combos rápidos cuerpo a cuerpo y mucha vitalidad."),
    ];
}
