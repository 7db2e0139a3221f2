namespace Orvane.Engine;

/// <summary>
/// Small values that outlive the program. "Save" marks them for writing, which happens shortly after, at a pause and at the end.
/// </summary>
public static class Preferences
{
    public static bool Has(string key) => false;
    public static int GetInt(string key, int absent = 0) => absent;
    public static float GetFloat(string key, float absent = 0) => absent;
    public static string GetText(string key, string absent = "") => absent;
    public static void Set(string key, int value) { }
    public static void Set(string key, float value) { }
    public static void Set(string key, string value) { }
    public static void Delete(string key) { }
    public static void Save() { }

    internal static void Load(string file) { }
    internal static void WriteIfDue() { }
    internal static void WriteNow() { }
    internal static void Reset() { }
}
