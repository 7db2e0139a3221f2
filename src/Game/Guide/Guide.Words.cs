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
            string asked = UiConfig.Help?.GetValueOrDefault("lang") as string ?? "es";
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
        return Input.HasTouchscreen || builtIn.WithMouse.Length == 0 ? builtIn.Text : builtIn.WithMouse;
    }

    /// <summary>A switch of the operator, which is on unless he says otherwise.</summary>
    static bool IsAllowed(string name) => UiConfig.Help?.GetValueOrDefault(name) is not false;

    static string? Configured(string id, string field)
    {
        if (UiConfig.Help?.GetValueOrDefault("texts") is not Dictionary<string, object?> texts)
            return null;
        return In(Language) ?? In("es");

        string? In(string language) => (texts.GetValueOrDefault(language) as Dictionary<string, object?>)?.GetValueOrDefault(id) switch
        {
            string { Length: > 0 } text when field == TEXT => text,
            Dictionary<string, object?> both => both.GetValueOrDefault(field) is string { Length: > 0 } text ? text : null,
            _ => null,
        };
    }
}
