using System.Globalization;
using System.Text.RegularExpressions;

namespace Orvane.Engine;

partial class Walkthrough
{
    /// <summary>
    /// One kind of step. In its syntax small words stand for themselves; N is a number, "T" a text in quotes, "HEX" bytes in quotes,
    /// KEY a key, W any word. What stands there becomes the arguments.
    /// </summary>
    sealed record Step(string Syntax, Func<WalkArguments, Task> Run)
    {
        public string[] Words { get; } = Syntax.Split(' ');
    }

    /// <summary>A line of the file with the step that plays it.</summary>
    sealed partial record Line(int Number, string Text, Step Step, WalkArguments Arguments)
    {
        public static Line? Read(int number, string text)
        {
            string[] words = [.. WordPattern().Matches(text).Select(match => match.Value)];
            foreach (var step in steps)
            {
                if (Match(step.Words, words) is { } arguments)
                    return new(number, text, step, new(arguments));
            }
            return null;
        }

        [GeneratedRegex("""
            "[^"]*"|\S+
            """)]
        private static partial Regex WordPattern();

        static string[]? Match(string[] syntax, string[] words)
        {
            if (syntax.Length != words.Length)
                return null;
            var arguments = new List<string>();
            for (int i = 0; i < words.Length; i++)
            {
                string word = words[i];
                bool isQuoted = word.Length >= 2 && word[0] == '"' && word[^1] == '"';
                string content = isQuoted ? word[1..^1] : word;
                bool fits = syntax[i] switch
                {
                    "N" => !isQuoted && float.TryParse(word, CultureInfo.InvariantCulture, out _),
                    "\"T\"" => isQuoted,
                    "\"HEX\"" => isQuoted && content.Replace(" ", "") is { Length: > 0 } hex && hex.Length % 2 == 0 && hex.All(char.IsAsciiHexDigit),
                    "KEY" => !isQuoted && FindKey(word) != Key.None,
                    "W" => !isQuoted,
                    _ => syntax[i] == word,
                };
                if (!fits)
                    return null;
                if (syntax[i] != word)
                    arguments.Add(content);
            }
            return [.. arguments];
        }
    }

    /// <summary>By its name in <see cref="Key"/>, a digit by itself.</summary>
    static Key FindKey(string name) =>
        Enum.TryParse(name is [>= '0' and <= '9'] ? "Digit" + name : name, ignoreCase: true, out Key key) ? key : Key.None;
}

/// <summary>What a line says in the places that its step leaves open, in order.</summary>
public sealed class WalkArguments(string[] texts)
{
    public string Text(int index) => texts[index];
    public float Number(int index) => float.Parse(texts[index], CultureInfo.InvariantCulture);
}
