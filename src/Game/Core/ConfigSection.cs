using System.Globalization;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// One object of the remote configuration. A missing one reads like an empty one: every value is then the one to fall back to.
/// </summary>
readonly struct ConfigSection(Dictionary<string, object?>? values, string path)
{
    public ConfigSection Part(string key) => new(Whole(key), PathOf(key));

    /// <summary>The object as it was parsed, or null.</summary>
    public Dictionary<string, object?>? Whole(string key) => this[key] as Dictionary<string, object?>;

    public List<object?>? List(string key) => this[key] as List<object?>;

    public float Number(string key, float otherwise, float least, float most)
    {
        switch (this[key])
        {
            case double number when !double.IsNaN(number):
                return Math.Clamp((float)number, least, most);
            case not (null or double):
                Log.Warning($"[UiConfig] {PathOf(key)}: se esperaba un número");
                break;
        }
        return otherwise;
    }

    public bool Switch(string key, bool otherwise, bool warn = false)
    {
        if (this[key] is bool value)
            return value;
        if (warn && values?.ContainsKey(key) == true)
            Log.Warning($"[UiConfig] {PathOf(key)}: se esperaba true/false");
        return otherwise;
    }

    public Color Color(string key, Color otherwise)
    {
        object? value = this[key];
        if (value is string text && UiConfig.TryColor(text, out var color))
            return color;
        if (value is not null)
            Log.Warning($"[UiConfig] {PathOf(key)}: color inválido (usar \"#RRGGBB\" o \"#RRGGBBAA\")");
        return otherwise;
    }

    /// <summary>Tells when neither a list of maps nor "all" stands there. Who reads it takes what it usually is.</summary>
    public void CheckMaps(string key)
    {
        if (values?.TryGetValue(key, out object? value) == true && value is not List<object?> && !"all".Equals(value as string, StringComparison.OrdinalIgnoreCase))
            Log.Warning($"[UiConfig] {PathOf(key)}: se esperaba una lista de números o \"all\"");
    }

    public string Text(string key, string otherwise) => this[key] as string ?? otherwise;

    /// <summary>A date without a zone counts as UTC.</summary>
    public DateTime Date(string key, DateTime otherwise)
    {
        const DateTimeStyles styles = DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal;
        return DateTime.TryParse(this[key] as string, CultureInfo.InvariantCulture, styles, out var date) ? date : otherwise;
    }

    /// <summary>The numbers of a list, without their fractions; what is no number is left out.</summary>
    public int[] Numbers(string key, int[] otherwise) =>
        List(key) is { } list ? [.. list.OfType<double>().Select(number => (int)number)] : otherwise;

    public int[]? NumbersOrNull(string key) => List(key) is null ? null : Numbers(key, []);

    /// <summary>The texts of a list that are not empty.</summary>
    public string[] Texts(string key, string[] otherwise) =>
        List(key) is { } list ? [.. list.OfType<string>().Where(text => text.Length > 0)] : otherwise;

    object? this[string key] => values?.GetValueOrDefault(key);

    string PathOf(string key) => path.Length == 0 ? key : path + "." + key;
}
