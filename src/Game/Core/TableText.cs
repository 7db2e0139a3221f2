/*
 * Turns compact text tables into dictionaries or runs of numbers. Read builds its dictionary from
 * the pairs that Rows yields, while Numbers handles lists without values. Rows and Numbers are
 * lazy, so a malformed entry throws only when the enumeration reaches it.
 */
using System.Collections.Frozen;
using System.Globalization;

namespace Orvane;

/// <summary>
/// Long tables as text: "3:10 5-7:12" gives 3, 5, 6 and 7 a value. A plus lets the number at the value's end grow: "8-9:Bow01+" is Bow01 and Bow02.
/// </summary>
static class TableText
{
    /// <summary>
    /// A number that occurs twice throws, also when two ranges overlap. The converter runs once for
    /// each number, not once for each entry.
    /// </summary>
    public static FrozenDictionary<int, T> Read<T>(string text, Func<string, T> convert) =>
        Rows(text).ToFrozenDictionary(row => row.Number, row => convert(row.Value));

    public static IEnumerable<(int Number, string Value)> Rows(string text)
    {
        foreach (string entry in text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            // The dash is sought only before the colon, so "3:a-b" is number 3 with the value
            // "a-b".
            int colon = entry.IndexOf(':'), dash = entry.IndexOf('-', 0, colon);
            int first = Int(entry[..(dash < 0 ? colon : dash)]), last = dash < 0 ? first : Int(entry[(dash + 1)..colon]);
            string value = entry[(colon + 1)..];
            if (!value.EndsWith('+'))
            {
                for (int number = first; number <= last; number++)
                    yield return (number, value);
                continue;
            }

            value = value[..^1];
            string stem = value.TrimEnd("0123456789".ToCharArray()), digits = value[stem.Length..];
            // Padding keeps the width: "8-9:Bow09+" gives Bow09 and Bow10. A plus without digits
            // before it throws in Int.
            for (int number = first; number <= last; number++)
                yield return (number, stem + (Int(digits) + number - first).ToString(CultureInfo.InvariantCulture).PadLeft(digits.Length, '0'));
        }
    }

    /// <summary>"3 5-7" gives 3, 5, 6 and 7.</summary>
    public static IEnumerable<int> Numbers(string text)
    {
        foreach (string entry in text.Split(' '))
        {
            int dash = entry.IndexOf('-'), first = Int(dash < 0 ? entry : entry[..dash]), last = dash < 0 ? first : Int(entry[(dash + 1)..]);
            for (int number = first; number <= last; number++)
                yield return number;
        }
    }

    public static int Int(string text) => int.Parse(text, CultureInfo.InvariantCulture);
    /// <summary>
    /// The invariant culture takes a comma as a group separator, so "1,5" is 15.
    /// </summary>
    public static float Float(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
