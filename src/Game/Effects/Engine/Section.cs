using System.Globalization;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Settings that the remote configuration holds for the ambience of a map. Whatever it doesn't say has the value to fall back to.
/// </summary>
readonly record struct Section
{
    static readonly Dictionary<string, string> mediumKeys = [];
    static (int Map, string Text) mapName = (-1, "-1");

    readonly Dictionary<string, object?>? values;
    readonly bool isWanted;

    Section(Dictionary<string, object?>? values, bool isWanted) => (this.values, this.isWanted) = (values, isWanted);

    /// <summary>Wanted everywhere, without settings.</summary>
    public static Section Always => new(null, true);

    /// <summary>Wanted nowhere.</summary>
    public static Section None => default;

    /// <summary>There, and not switched off.</summary>
    public bool IsOn => isWanted && Is("on", true);

    /// <summary>Wanted on these maps, without settings.</summary>
    public static Section OnMap(params ReadOnlySpan<int> maps) => new(null, maps.Contains(MapLoader.LoadedMap));

    /// <summary>A section of the map's settings; with a second name a part of it. Nothing while one of them is missing or off.</summary>
    public static Section On(string name, string? part = null)
    {
        var section = OfMap(name);
        if (section.values is null || !section.IsOn)
            return None;
        if (part is null)
            return section;
        section = section.Part(part);
        return section.IsOn ? section : None;
    }

    /// <summary>A section of the map's settings as it stands.</summary>
    public static Section OfMap(string name)
    {
        int map = MapLoader.LoadedMap;
        if (mapName.Map != map)
            mapName = (map, map.ToString(CultureInfo.InvariantCulture));
        var own = Whole(Whole(Whole(UiConfig.Hd, "byMap"), mapName.Text), name);
        var values = own ?? Whole(UiConfig.Hd, name);
        return new(values, values is not null);
    }

    public Section Part(string key)
    {
        var part = Whole(values, key);
        return new(part, part is not null);
    }

    public float Number(string key, float otherwise) => values?.GetValueOrDefault(key) is double number ? (float)number : otherwise;
    public bool Is(string key, bool otherwise) => values?.GetValueOrDefault(key) is bool value ? value : otherwise;
    public Color Color(string key, Color otherwise) =>
        values?.GetValueOrDefault(key) is string text && UiConfig.TryColor(text, out var color) ? color : otherwise;

    /// <summary>How many of something there may be: fewer at a lower quality, and while the machine can't keep up.</summary>
    public int Count(string key, float otherwise)
    {
        float count = Number(key, otherwise);
        if (RynHd.ActiveLevel < 2)
        {
            if (!mediumKeys.TryGetValue(key, out string? medium))
                mediumKeys.Add(key, medium = key + "Medium");
            count = Number(medium, count / 2);
        }
        return Math.Max((int)(count * View.Thinning), 0);
    }

    /// <summary>The value that a list of [hour, value] gives for this hour of the day; it runs on over midnight.</summary>
    public float ByHour(string key, float otherwise)
    {
        if (values?.GetValueOrDefault(key) is not List<object?> list)
            return otherwise;
        float hour = RynHd.DayHour;
        // The nearest points before and after this hour; over midnight a day lies between.
        (float Distance, float Value) before = (float.MaxValue, otherwise), after = before;
        foreach (object? entry in list)
        {
            if (entry is not List<object?> { Count: >= 2 } pair || pair[0] is not double at || pair[1] is not double value)
                continue;
            float ahead = Maths.Repeat((float)at - hour, 24), behind = Maths.Repeat(hour - (float)at, 24);
            if (behind < before.Distance)
                before = (behind, (float)value);
            if (ahead < after.Distance)
                after = (ahead, (float)value);
        }
        float length = before.Distance + after.Distance;
        return length > 0 ? before.Value + (after.Value - before.Value) * (before.Distance / length) : before.Value;
    }

    static Dictionary<string, object?>? Whole(Dictionary<string, object?>? from, string key) =>
        from?.GetValueOrDefault(key) as Dictionary<string, object?>;
}
