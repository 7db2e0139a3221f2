using System.Globalization;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// An object of the operator's remote configuration. Whatever it doesn't say has the value to fall back to. Two are equal when they
/// say the same.
/// </summary>
readonly partial record struct Section
{
    readonly Dictionary<string, object?>? values;
    readonly bool isWanted;
    /// <summary>Where it stands in a document that is being taken over; null later, or each reading would tell the log the same.</summary>
    readonly string? path;

    Section(Dictionary<string, object?>? values, bool isWanted, string? path = null) => (this.values, this.isWanted, this.path) = (values, isWanted, path);

    /// <summary>Of a file. Throws a FormatException where that is damaged.</summary>
    public static Section Read(string json) => Kept(UiConfig.MiniJson.Parse(json) as Dictionary<string, object?>);

    /// <summary>A section of the document, the same on all maps.</summary>
    public static Section Of(string name) => UiConfig.Document.Part(name);

    /// <summary>Wanted everywhere, without settings.</summary>
    public static Section Always => new(null, true);

    /// <summary>Wanted nowhere.</summary>
    public static Section None => default;

    /// <summary>Wanted, and not switched off.</summary>
    public bool IsOn => isWanted && Is("on", true);

    /// <summary>Nothing is said in it.</summary>
    public bool IsEmpty => values is null || values.Count == 0;

    /// <summary>The names of all that it says; a switch in its place names nothing.</summary>
    public IEnumerable<string> Keys => values is null || SectionStore.IsSwitch(values) ? [] : values.Keys;

    /// <summary>A value as it was parsed, for readers to whom its kind matters.</summary>
    public object? this[string key] => values?.GetValueOrDefault(key);

    /// <summary>The same, but the log is told of each value that is of another kind than its reader expects.</summary>
    public Section Checked() => new(values, isWanted, "");

    public Section Part(string key) => SectionStore.AsObject(this[key]) is { } part ? new(part, true, PathOf(key)) : None;

    public float Number(string key, float otherwise)
    {
        if (this[key] is double number && !double.IsNaN(number))
            return (float)number;
        if (this[key] is not (null or double))
            Tell(key, "se esperaba un número");
        return otherwise;
    }

    public float Number(string key, float otherwise, float least, float most) => Maths.Clamp(Number(key, otherwise), least, most);

    /// <summary>A number in whose place a switch may stand: that counts as 1 or 0.</summary>
    public float Amount(string key, float otherwise) => this[key] is bool value ? value ? 1 : 0 : Number(key, otherwise);

    public bool Is(string key, bool otherwise)
    {
        if (this[key] is bool value)
            return value;
        if (values?.ContainsKey(key) == true)
            Tell(key, "se esperaba true/false");
        return otherwise;
    }

    public string Text(string key, string otherwise) => this[key] as string ?? otherwise;

    public Color Color(string key, Color otherwise)
    {
        if (UiConfig.TryColor(this[key] as string, out var color))
            return color;
        if (this[key] is not null)
            Tell(key, "color inválido (usar \"#RRGGBB\" o \"#RRGGBBAA\")");
        return otherwise;
    }

    /// <summary>A date without a zone counts as UTC.</summary>
    public DateTime Date(string key, DateTime otherwise)
    {
        const DateTimeStyles styles = DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal;
        return DateTime.TryParse(this[key] as string, CultureInfo.InvariantCulture, styles, out var date) ? date : otherwise;
    }

    /// <summary>The texts of a list that are not empty.</summary>
    public string[] Texts(string key, params string[] otherwise) =>
        List(key) is { } list ? [.. list.OfType<string>().Where(text => text.Length > 0)] : otherwise;

    /// <summary>The numbers of a list, without their fractions.</summary>
    public int[] Numbers(string key, params int[] otherwise) =>
        List(key) is { } list ? [.. list.OfType<double>().Select(number => (int)number)] : otherwise;

    /// <summary>Three numbers of a list.</summary>
    public GamePoint Point(string key, GamePoint otherwise) =>
        List(key) is [double x, double y, double z, ..] ? new((float)x, (float)y, (float)z) : otherwise;

    /// <summary>The objects of a list.</summary>
    public Section[] Parts(string key)
    {
        string? at = PathOf(key);
        return [.. (List(key) ?? []).OfType<Dictionary<string, object?>>().Select(one => new Section(one, true, at))];
    }

    /// <summary>The members whose names are whole numbers, without the fractions of their values.</summary>
    public Dictionary<int, int> NumbersByNumber()
    {
        var found = new Dictionary<int, int>();
        foreach (var (key, value) in values ?? [])
        {
            if (value is double number && int.TryParse(key, CultureInfo.InvariantCulture, out int name))
                found[name] = (int)number;
        }
        return found;
    }

    /// <summary>A list as it was parsed, for readers that know its shape.</summary>
    public List<object?>? List(string key) => this[key] as List<object?>;

    /// <summary>Something is wrong with a value. Only a checked section says so.</summary>
    public void Tell(string key, string fault)
    {
        if (path is not null)
            Log.Warning($"[UiConfig] {PathOf(key)}: {fault}");
    }

    static Section Kept(Dictionary<string, object?>? values) => new(values, values is not null);

    string? PathOf(string key) => path switch { null => null, "" => key, _ => $"{path}.{key}" };
}
