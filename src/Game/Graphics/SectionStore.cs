using System.Globalization;

namespace Orvane;

/// <summary>
/// Lays a map's own settings over those for all maps, once for each configuration and map. What says the same as before stays the
/// same object, so that whoever holds it sees at a glance that nothing changed.
/// </summary>
static class SectionStore
{
    // What a switch stands for.
    static readonly Dictionary<string, object?> on = new() { ["on"] = true }, off = new() { ["on"] = false };

    static readonly Dictionary<string, Dictionary<string, object?>?> ofHd = [], ofGfx = [];
    static Dictionary<string, Dictionary<string, object?>?> hdBefore = [], gfxBefore = [];
    static (int Version, int Map) madeFor = (-1, -1);
    static string mapName = "-1";

    /// <summary>Gets what is asked for, while somebody wants to know on which sections his work depends.</summary>
    public static List<Asked>? Listener { get; set; }

    /// <summary>A section as it was read.</summary>
    public readonly record struct Asked(bool IsHd, string Name, Dictionary<string, object?>? Said)
    {
        /// <summary>The configuration now says something else.</summary>
        public bool HasChanged => (IsHd ? OfHd(Name) : OfGfx(Name)) != Said;
    }

    /// <summary>A section of "gfx.hd"; a map's own ones stand in "byMap" beside them.</summary>
    public static Dictionary<string, object?>? OfHd(string name)
    {
        Refresh();
        if (!ofHd.TryGetValue(name, out var section))
        {
            var hd = Section.Of("gfx").Part("hd");
            ofHd.Add(name, section = Keep(hdBefore.GetValueOrDefault(name), AsObject(Lay(hd.Part("byMap").Part(mapName)[name], hd[name]))) as Dictionary<string, object?>);
        }
        Listener?.Add(new(true, name, section));
        return section;
    }

    /// <summary>A section of "gfx"; a map's own values stand in its "byMap".</summary>
    public static Dictionary<string, object?>? OfGfx(string name)
    {
        Refresh();
        if (!ofGfx.TryGetValue(name, out var section))
        {
            var gfx = Section.Of("gfx");
            ofGfx.Add(name, section = Keep(gfxBefore.GetValueOrDefault(name), AsObject(Lay(gfx.Part(name).Part("byMap")[mapName], AsObject(gfx[name])))) as Dictionary<string, object?>);
        }
        Listener?.Add(new(false, name, section));
        return section;
    }

    /// <summary>An object, or the switch that stands in its place; null for anything else.</summary>
    public static Dictionary<string, object?>? AsObject(object? value) => value switch
    {
        Dictionary<string, object?> members => members,
        true => on,
        false => off,
        _ => null,
    };

    /// <summary>No object, but the switch that stood in its place.</summary>
    public static bool IsSwitch(Dictionary<string, object?> members) => members == on || members == off;

    static void Reset()
    {
        madeFor = (-1, -1);
        ofHd.Clear();
        ofGfx.Clear();
    }

    static void Refresh()
    {
        if (madeFor == (UiConfig.Version, MapLoader.LoadedMap))
            return;
        madeFor = (UiConfig.Version, MapLoader.LoadedMap);
        mapName = madeFor.Map.ToString(CultureInfo.InvariantCulture);
        (hdBefore, gfxBefore) = (new(ofHd), new(ofGfx));
        ofHd.Clear();
        ofGfx.Clear();
    }

    /// <summary>What the upper one names replaces the lower one's; a value of another kind changes nothing.</summary>
    static object? Lay(object? upper, object? lower)
    {
        if (upper is null || lower is null)
            return upper ?? lower;
        if (upper is bool && lower is bool)
            return upper;
        if (AsObject(upper) is not { } above || AsObject(lower) is not { } below)
            return upper.GetType() == lower.GetType() ? upper : lower;
        var whole = new Dictionary<string, object?>(below);
        foreach (var (key, value) in above)
            whole[key] = Lay(value, below.GetValueOrDefault(key));
        return whole;
    }

    /// <summary>The old value where the new one says the same, down to the smallest part.</summary>
    static object? Keep(object? old, object? now)
    {
        switch (old, now)
        {
            case (Dictionary<string, object?> before, Dictionary<string, object?> after) when before != after:
                bool isSame = before.Count == after.Count;
                var kept = new Dictionary<string, object?>(after.Count);
                foreach (var (key, value) in after)
                {
                    kept[key] = Keep(before.GetValueOrDefault(key), value);
                    isSame &= before.TryGetValue(key, out object? one) && Equals(one, kept[key]);
                }
                return isSame ? before : kept;
            case (List<object?> before, List<object?> after) when before != after:
                return before.Count == after.Count && !before.Where((one, i) => !Equals(one, Keep(one, after[i]))).Any() ? before : after;
            default:
                return Equals(old, now) ? old : now;
        }
    }
}
