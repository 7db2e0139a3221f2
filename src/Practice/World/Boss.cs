/*
 * Keeps the fixed table of bosses and turns a row of it into a creature. Specimen takes type,
 * place, health, level and prize from the row and gives each the same ABSENCE. Ids begin again at
 * 1 in each tab, so a row is named by Tab and Id together.
 */
namespace Orvane.Practice;

/// <summary>A monster that has a timer of its own. Tabs are 0 for all, 1 for the golden invasion, 2 for Kalima.</summary>
readonly record struct Boss(int Tab, int Id, int Type, string Name, int Map, string Place, int X, int Y, int Level, int Health, Item Prize, string Description)
{
    public const double ABSENCE = 120;

    /// <summary>Those of this tab come only with their invasion.</summary>
    public const int GOLDEN = 1;

    /// <summary>
    /// These must stand above All: static fields are filled in the order of the text, and further
    /// down they would still be null when the rows take them as prizes.
    /// </summary>
    static readonly Item
        bless = new(14, 13, Durability: 1), soul = new(14, 14, Durability: 1), life = new(14, 16, Durability: 1), creation = new(14, 22, Durability: 1);

    public static readonly Boss[] All =
    [
        new(0, 1, 18, "Gorgona",         1,  "Sala del rey muerto", 150, 100, 60,  6_000,  bless,    "Guarda el trono del rey muerto desde hace cien años."),
        new(0, 2, 38, "Balrog del alba", 2,  "Tierras de la nieve", 150, 100, 90,  12_000, soul,     "El hielo no apaga su fuego."),
        new(0, 3, 49, "Hidra",           7,  "Fondo del mar",       140, 100, 120, 20_000, life,     "Tiene más cabezas de las que nadie ha contado."),
        new(1, 1, 82, "Rey duende",      0,  "Pueblo de la Plaza",  180, 170, 30,  2_000,  bless,    "Viene solo con la invasión dorada."),
        new(2, 1, 161, "Kundun",         24, "Pasarelas del lago",  140, 100, 150, 40_000, creation, "La ilusión del rey de los abismos."),
    ];

    /// <summary>
    /// Only rows of the golden tab become mortal, here Rey duende alone.
    /// </summary>
    public Creature Specimen() => new(Type, X, Y, direction: 1, Health, Level) { Map = Map, Absence = ABSENCE, IsMortal = Tab == GOLDEN, Prize = Prize };
}
