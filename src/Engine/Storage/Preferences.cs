namespace Orvane.Engine;

/// <summary>
/// Small values that outlive the program. "Save" marks them for writing, which happens shortly after, at a pause and at the end.
/// </summary>
public static partial class Preferences
{
    static readonly Dictionary<string, object> values = [];

    public static bool Has(string key) => values.ContainsKey(key);
    public static int GetInt(string key, int absent = 0) => values.GetValueOrDefault(key) is int value ? value : absent;
    public static float GetFloat(string key, float absent = 0) => values.GetValueOrDefault(key) is float value ? value : absent;
    public static string GetText(string key, string absent = "") => values.GetValueOrDefault(key) is string value ? value : absent;
    public static void Set(string key, int value) => values[key] = value;
    public static void Set(string key, float value) => values[key] = value;
    public static void Set(string key, string value) => values[key] = value;
    public static void Delete(string key) => values.Remove(key);
    public static void Save() => needsWriting = true;
}
