/*
 * Builds characters to be looked at, grouped into named rooms. Find looks up a room and runs its
 * function, which puts the figures together with the small helpers below. The helpers write
 * straight into Items by place number and do not ask Equipment.Takes, so a figure can wear what
 * its class could not put on in play.
 */
namespace Orvane.Practice;

/// <summary>Figures to look at, in rows: everything that can be worn, ridden or led, and all creatures by their numbers.</summary>
static class Gallery
{
    /// <summary>
    /// Classes are numbered in fours: 4 is the first rank of the knight, 6 and 7 are higher ones.
    /// </summary>
    const int KNIGHT = 4, ELF = 8;

    /// <summary>
    /// The values are functions, so each call to Find makes new characters, and changing one leaves
    /// later visits untouched.
    /// </summary>
    static readonly Dictionary<string, Func<Character[]>> rooms = new()
    {
        ["classes"] = () => [.. new[] { 0, 4, 8, 12, 16, 20, 24 }.Select(one => Person("Clase", one))],
        ["ranks"] = () => [.. new[] { 2, 6, 10, 22, 3, 7, 11, 13, 17 }.Select(one => Person("Clase", one))],
        ["levels"] = () =>
        [
            .. new[] { 0, 3, 7, 9, 11, 13, 15 }.Select(level => Knight($"+{level}", piece => piece with { Level = level })),
            Knight("Excelente", piece => piece with { Excellent = 63 }),
            Knight("Antiguo", piece => piece with { Ancient = 5 }),
        ],
        ["masters"] = () => [.. new[] { 1, 3, 5, 7, 9, 12, 15, 18, 20 }.Select(count => new Character { Name = $"Maestro{count}", Class = KNIGHT, MasterResets = count })],
        ["sets"] = () => [.. new[] { 0, 3, 5, 9, 11, 13, 15, 21, 33 }.Select(set => Knight($"Conjunto {set}", piece => piece with { Level = 11 }, set))],
        ["weapons"] = () =>
        [
            Armed("Espada", KNIGHT, new(0, 3), new(6, 4)), Armed("Dos", KNIGHT, new(0, 5), new(0, 5)), Armed("Hacha", KNIGHT, new(1, 2)),
            Armed("Maza", KNIGHT, new(2, 1), new(6, 9)), Armed("Lanza", KNIGHT, new(3, 5)), Armed("Arco", ELF, new(4, 15), new(4, 6)),
            Armed("Ballesta", ELF, new(4, 9), new(4, 7)), Armed("Vara", 0, new(5, 5), new(6, 6)), Armed("Libro", 20, new(5, 14), new(5, 21)),
        ],
        ["wings"] = () => [.. new[] { 0, 1, 2, 3, 4, 5, 6, 36, 37 }.Select(Winged)],
        ["capes"] = () => [.. new[] { 38, 39, 40, 41, 42, 43, 49, 50, 130 }.Select(Winged)],
        ["mounts"] = () => [Led(2), Led(3), Led(4), Led(37), Led(37, 1), Led(37, 2), Led(37, 4)],
        ["pets"] = () => [Led(0), Led(1), Led(64), Led(65), Led(67), Led(80), Led(106), Led(123), Armed("Cuervo", 16, new(0, 3), new(13, 5))],
    };

    public static string Rooms => string.Join(", ", rooms.Keys);

    /// <summary>Null for an unknown room.</summary>
    public static Character[]? Find(string room) => rooms.GetValueOrDefault(room)?.Invoke();

    static Character Person(string name, int characterClass) => new() { Name = $"{name} {characterClass}", Class = characterClass };

    /// <summary>
    /// Without a left item, place 1 gets no entry at all, rather than a null one.
    /// </summary>
    static Character Armed(string name, int characterClass, Item right, Item? left = null)
    {
        var person = new Character { Name = name, Class = characterClass };
        person.Items[0] = right;
        if (left is not null)
            person.Items[1] = left;
        return person;
    }

    /// <summary>
    /// The change is applied to the sword and to all five pieces, so the whole figure shows one
    /// level or quality. The set number affects only the armour; the sword stays the same.
    /// </summary>
    static Character Knight(string name, Func<Item, Item> change, int set = 1)
    {
        var knight = Armed(name, KNIGHT, change(new(0, 3)));
        // Groups 7 to 11 go to places 2 to 6, the same shift that Equipment checks.
        for (int group = 7; group <= 11; group++)
            knight.Items[group - 5] = change(new(group, set));
        return knight;
    }

    /// <summary>
    /// Wings and capes share group 12 and place 7, so both rooms use this.
    /// </summary>
    static Character Winged(int number)
    {
        var person = Person("Alas", KNIGHT);
        person.Items[7] = new(12, number);
        return person;
    }

    /// <summary>
    /// The excellent bits tell variants of one mount apart: number 37 is shown with 0, 1, 2 and 4.
    /// </summary>
    static Character Led(int number, int excellent = 0)
    {
        var person = Person("Jinete", KNIGHT);
        person.Items[8] = new(13, number) { Excellent = excellent };
        return person;
    }
}
