/*
 * Finds the words for an id. Configured asks the operator's section in the chosen language, then
 * in Spanish, and only when both have nothing do TitleOf and TextOf turn to GuideTexts. Title and
 * text are looked up separately, so an operator may replace just one.
 */
using System.Globalization;
using Orvane.Engine;

namespace Orvane;

// Titles and texts: the operator's, in the player's language, come before the built-in ones.
partial class Guide
{
    const string TITLE = "t", TEXT = "b";

    /// <summary>"es" or "en".</summary>
    static string Language
    {
        get
        {
            string asked = Section.Of("help").Text("lang", "es");
            if (asked.Equals("auto", StringComparison.OrdinalIgnoreCase))
                return CultureInfo.CurrentUICulture.TwoLetterISOLanguageName == "es" ? "es" : "en";
            return asked.Equals("en", StringComparison.OrdinalIgnoreCase) ? "en" : "es";
        }
    }

    internal static string TitleOf(string id) => Configured(id, TITLE) ?? GuideTexts.Find(id).Title;

    internal static string TextOf(string id)
    {
        if (Configured(id, TEXT) is { } text)
            return text;
        var builtIn = GuideTexts.Find(id);
        // The mouse's words need both: no touchscreen, and a second text that is not empty.
        return Input.HasTouchscreen || builtIn.WithMouse.Length == 0 ? builtIn.Text : builtIn.WithMouse;
    }

    /// <summary>A switch of the operator, which is on unless he says otherwise.</summary>
    static bool IsAllowed(string name) => Section.Of("help").Is(name, true);

    static string? Configured(string id, string field)
    {
        return In(Language) ?? In("es");

        string? In(string language)
        {
            var texts = Section.Of("help").Part("texts").Part(language);
            // An entry that is a bare string is the text alone and gives no title. An empty value
            // counts as missing.
            string text = field == TEXT && texts[id] is string only ? only : texts.Part(id).Text(field, "");
            return text.Length > 0 ? text : null;
        }
    }
}
