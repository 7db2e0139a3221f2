/*
 * Holds int, float and string values boxed in one dictionary. The Set overloads meet in Change,
 * which stores a value and calls NoteChange only if it differs from the present one; Delete
 * reports a removed key with null as its value. Save just raises a flag.
 */
namespace Orvane.Engine;

/// <summary>
/// Small values that outlive the program. "Save" marks them for writing, which happens shortly after, at a pause and at the end.
/// </summary>
public static partial class Preferences
{
    static readonly Dictionary<string, object> values = [];

    public static bool Has(string key) => values.ContainsKey(key);
    /// <summary>
    /// A value of another type counts as absent: after Set(key, 5f), GetInt(key, 2) gives 2.
    /// </summary>
    public static int GetInt(string key, int absent = 0) => values.GetValueOrDefault(key) is int value ? value : absent;
    public static float GetFloat(string key, float absent = 0) => values.GetValueOrDefault(key) is float value ? value : absent;
    public static string GetText(string key, string absent = "") => values.GetValueOrDefault(key) is string value ? value : absent;
    public static void Set(string key, int value) => Change(key, value);
    public static void Set(string key, float value) => Change(key, value);
    public static void Set(string key, string value) => Change(key, value);

    public static void Delete(string key)
    {
        if (values.Remove(key))
            NoteChange(key, null);
    }

    public static void Save() => needsWriting = true;

    static void Change(string key, object value)
    {
        // Boxed values are equal only within one type, so 1f after 1 is a change.
        if (values.TryGetValue(key, out object? now) && now.Equals(value))
            return;
        values[key] = value;
        NoteChange(key, value);
    }
}
