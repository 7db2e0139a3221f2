/*
 * Parses JSON by recursive descent over one text, with a single position shared by its methods.
 * Parse skips a byte order mark, has Value read one value and then insists that only white space
 * is left. Value picks the reader by the next character, and ObjectV and ArrayV call it again for
 * what they contain. Each reader starts on the first character of its value and leaves the
 * position just after the last. Errors surface as a FormatException, and the half-read reader is
 * dropped.
 */
using System.Globalization;
using System.Text;

namespace Orvane;

partial class UiConfig
{
    /// <summary>
    /// Reads a JSON text into plain values: Dictionary, List, string, double, bool and null.
    /// It forgives odd numbers and escapes, but no broken structure.
    /// </summary>
    public ref struct MiniJson
    {
        // Each level costs stack, and an overflow would end the process.
        const int MAX_DEPTH = 1000;

        readonly ReadOnlySpan<char> text;
        int at;
        /// <summary>
        /// Counts the objects and arrays now open. Open raises it and Closed lowers it, so siblings
        /// don't add up: "[[],[]]" reaches 2.
        /// </summary>
        int depth;

        MiniJson(string text)
        {
            this.text = text;
            // Positions in messages count from the start of the text, a byte order mark included.
            at = text.StartsWith('\uFEFF') ? 1 : 0;
        }

        /// <summary>Throws a FormatException, which names the place, on the first fault.</summary>
        public static object? Parse(string text)
        {
            var reader = new MiniJson(text);
            object? value = reader.Value();
            reader.Ws();
            // Without this check, "1 2" would pass as 1.
            if (reader.at < text.Length)
                throw new FormatException($"texto sobrante en la posición {reader.at}");
            return value;
        }

        object? Value()
        {
            Ws();
            if (at >= text.Length)
                throw new FormatException("fin inesperado");
            // Lit moves the position on when it matches, so these guards do the reading as well. A
            // word that matches none of them ends in Num, which rejects its first letter.
            return text[at] switch
            {
                '"' => Str(),
                '[' => ArrayV(),
                '{' => ObjectV(),
                _ when Lit("true") => true,
                _ when Lit("false") => false,
                _ when Lit("null") => null,
                _ => Num(),
            };
        }

        Dictionary<string, object?> ObjectV()
        {
            var members = new Dictionary<string, object?>();
            Open();
            if (Take('}'))
                return Closed(members);
            do
            {
                Ws();
                // A key is required after each comma too, so {"a":1,} throws.
                if (at >= text.Length || text[at] != '"')
                    throw new FormatException($"se esperaba una clave en la posición {at}");
                string key = Str();
                if (!Take(':'))
                    throw new FormatException($"se esperaba ':' en la posición {at}");
                // A repeated key overwrites the earlier value: {"a":1,"a":2} gives 2.
                members[key] = Value();
            }
            while (Take(','));
            return Take('}') ? Closed(members) : throw new FormatException($"se esperaba ',' o '}}' en la posición {at}");
        }

        List<object?> ArrayV()
        {
            var items = new List<object?>();
            Open();
            if (Take(']'))
                return Closed(items);
            do
                items.Add(Value());
            while (Take(','));
            return Take(']') ? Closed(items) : throw new FormatException($"se esperaba ',' o ']' en la posición {at}");
        }

        string Str()
        {
            var value = new StringBuilder();
            // Starts by stepping over the opening quote. Each round ends on the last character it
            // used, and the loop's own step moves past it. Raw line breaks are accepted.
            for (at++; at < text.Length; at++)
            {
                char c = text[at];
                if (c == '"')
                {
                    at++;
                    return value.ToString();
                }
                value.Append(c == '\\' ? Escaped() : c);
            }
            throw new FormatException("string sin cerrar");
        }

        /// <summary>Ends on the last character of the escape.</summary>
        char Escaped()
        {
            if (++at >= text.Length)
                throw new FormatException("string sin cerrar");
            switch (text[at])
            {
                case 'b': return '\b';
                case 'f': return '\f';
                case 'n': return '\n';
                case 'r': return '\r';
                case 't': return '\t';
                case 'u':
                    // The position is on the u, and all four digits must lie within the text.
                    if (at + 4 >= text.Length)
                        throw new FormatException("escape \\u incompleto");
                    at += 4;
                    return (char)ushort.Parse(text.Slice(at - 3, 4), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture);
                // Covers the quote, the backslash and the slash, and takes an unknown escape as
                // its bare character: \q is q.
                default: return text[at];
            }
        }

        double Num()
        {
            // Takes the longest run of characters a number may hold and leaves the judgement to
            // double.Parse. So "+5", "007" and ".5" pass, while "1-2" throws.
            int length = text[at..].IndexOfAnyExcept("+-0123456789.eE");
            if (length < 0)
                length = text.Length - at;
            if (length == 0)
                throw new FormatException($"carácter inesperado '{text[at]}' en la posición {at}");

            const NumberStyles styles = NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint | NumberStyles.AllowExponent;
            double value = double.Parse(text.Slice(at, length), styles, CultureInfo.InvariantCulture);
            at += length;
            return value;
        }

        bool Lit(string word)
        {
            // Compares exactly, so "True" is no match. What follows the word is not checked here:
            // in "truex" the x fails at the caller.
            if (!text[at..].StartsWith(word))
                return false;
            at += word.Length;
            return true;
        }

        void Open()
        {
            // A thousand nested levels pass, and the next one throws before any more stack is
            // used.
            if (++depth > MAX_DEPTH)
                throw new FormatException($"demasiados niveles en la posición {at}");
            at++;
        }

        T Closed<T>(T value)
        {
            depth--;
            return value;
        }

        /// <summary>Steps over white space and then over this character, if it is there.</summary>
        bool Take(char wanted)
        {
            // The white space stays skipped even when the answer is false, so a caller's message
            // points at the offending character.
            Ws();
            if (at >= text.Length || text[at] != wanted)
                return false;
            at++;
            return true;
        }

        void Ws()
        {
            // Takes whatever .NET counts as white space, such as a no-break space, which strict
            // JSON would refuse.
            while (at < text.Length && char.IsWhiteSpace(text[at]))
                at++;
        }
    }
}
