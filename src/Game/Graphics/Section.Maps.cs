using Orvane.Engine;

namespace Orvane;

// What a map shows: its own settings over those for all maps, member by member.
partial record struct Section
{
    static readonly Dictionary<string, string> mediumKeys = [];

    /// <summary>Wanted on these maps, without settings.</summary>
    public static Section OnMap(params ReadOnlySpan<int> maps) => new(null, maps.Contains(MapLoader.LoadedMap));

    /// <summary>
    /// A section of "gfx.hd" or a part of one, wanted where the HD tier runs at its "minLevel" or higher.
    /// <paramref name="level"/> and <paramref name="isOn"/> hold where it doesn't say "minLevel" or "on".
    /// </summary>
    public static Section Hd(string name, string? part = null, int level = 1, bool isOn = true)
    {
        if (!GraphicsLevel.HasHd)
            return None;
        var section = OfMap(name);
        if (part is not null)
        {
            // The sky has no switch of its own.
            if (name != "sky" && !section.Is("on", true))
                return None;
            section = section.Part(part);
        }
        return section.Is("on", isOn) && GraphicsLevel.Here >= (int)section.Number("minLevel", level, 1, 2) ? new(section.values, true) : None;
    }

    /// <summary>The same for sections that only count while they are there: nothing while one of both is missing or off.</summary>
    public static Section On(string name, string? part = null, int level = 1) =>
        OfMap(name) is { isWanted: true } section && (part is null || section.Part(part).isWanted) ? Hd(name, part, level) : None;

    /// <summary>A section of "gfx.hd" as it stands, whether the tier runs or not.</summary>
    public static Section OfMap(string name) => Kept(SectionStore.OfHd(name));

    /// <summary>A section of "gfx.n2", wanted where the Remaster level is above 0.</summary>
    public static Section N2(string name) => GraphicsLevel.Here > 0 ? new(Gfx("n2").Part(name).values, true) : None;

    /// <summary>A section of "gfx". A missing one is wanted, and says nothing.</summary>
    public static Section Gfx(string name) => new(SectionStore.OfGfx(name), true);

    /// <summary>Whether a list of maps, or "all", holds the one that is loaded.</summary>
    public bool HasMap(string key, params ReadOnlySpan<int> otherwise)
    {
        if (MapLoader.LoadedMap < 0)
            return false;
        switch (values?.GetValueOrDefault(key))
        {
            case string text when text.Equals("all", StringComparison.OrdinalIgnoreCase):
                return true;
            case List<object?> list:
                foreach (object? entry in list)
                {
                    if (entry is double map && ((int)map == MapLoader.LoadedMap || (int)map == -1))
                        return true;
                }
                return false;
            default:
                return otherwise.Contains(MapLoader.LoadedMap);
        }
    }

    /// <summary>How many of something there may be: fewer at a lower quality, and while the machine can't keep up.</summary>
    public int Count(string key, float otherwise, int most) => (int)Maths.Clamp(ByLevel(key, otherwise) * View.Thinning, 0, most);

    /// <summary>A number that has a smaller one for a lower quality; half of it by itself.</summary>
    public float ByLevel(string key, float otherwise)
    {
        float full = Number(key, otherwise);
        if (GraphicsLevel.Here >= 2)
            return full;
        if (!mediumKeys.TryGetValue(key, out string? medium))
            mediumKeys.Add(key, medium = key + "Medium");
        return Number(medium, full / 2);
    }

    /// <summary>The value that a list of [hour, value] gives for this hour of the day; it runs on over midnight.</summary>
    public float ByHour(string key, float otherwise) => List(key) is { } list ? AtThisHour(list, otherwise) : otherwise;

    /// <summary>The same with a course of the day that holds where none is set.</summary>
    public float ByHour(string key, params ReadOnlySpan<(float Hour, float Value)> otherwise)
    {
        if (List(key) is { } list)
            return AtThisHour(list, 0);
        var day = new Day(0);
        foreach (var (hour, value) in otherwise)
            day.Add(hour, value);
        return day.Value;
    }

    static float AtThisHour(List<object?> list, float otherwise)
    {
        var day = new Day(otherwise);
        foreach (object? entry in list)
        {
            if (entry is List<object?> { Count: >= 2 } pair && pair[0] is double hour && pair[1] is double value)
                day.Add((float)hour, (float)value);
        }
        return day.Value;
    }

    /// <summary>Keeps the nearest points before and after this hour; over midnight a day lies between.</summary>
    struct Day(float otherwise)
    {
        readonly float now = DayAndNight.Hour;
        (float Distance, float Value) before = (float.MaxValue, otherwise), after = (float.MaxValue, otherwise);

        public void Add(float hour, float value)
        {
            float ahead = Maths.Repeat(hour - now, 24), behind = Maths.Repeat(now - hour, 24);
            if (behind < before.Distance)
                before = (behind, value);
            if (ahead < after.Distance)
                after = (ahead, value);
        }

        public readonly float Value
        {
            get
            {
                float length = before.Distance + after.Distance;
                return length > 0 ? before.Value + (after.Value - before.Value) * (before.Distance / length) : before.Value;
            }
        }
    }
}
