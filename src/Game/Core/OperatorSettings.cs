namespace Orvane;

/// <summary>What the people who run the servers decided when this client was built: "src/operator.cfg".</summary>
static class OperatorSettings
{
    static readonly Dictionary<string, string> entries = Load();

    /// <summary>The three bytes that unscramble the binary data tables and scramble the login fields.</summary>
    public static byte[] Xor3 { get; } = Convert.FromHexString(Get("xor3").Replace(" ", ""));

    public static string Get(string key) => entries.GetValueOrDefault(key, "");

    static Dictionary<string, string> Load()
    {
        var found = new Dictionary<string, string>();
        using var file = new StreamReader(typeof(OperatorSettings).Assembly.GetManifestResourceStream("operator.cfg")!);
        ConfigLines.Read(file, found);
        return found;
    }
}
