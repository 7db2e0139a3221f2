namespace Orvane.Practice;

/// <summary>What the people who run the servers decide. The client is built with the same file.</summary>
static class Operator
{
    static readonly Dictionary<string, string> entries = Read();

    /// <summary>Scrambles the login fields and the binary data tables.</summary>
    public static byte[] Xor3 { get; } = Bytes("xor3");

    public static byte[] Bytes(string name) => Convert.FromHexString(entries[name].Replace(" ", ""));

    static Dictionary<string, string> Read()
    {
        using var file = new StreamReader(typeof(Operator).Assembly.GetManifestResourceStream("operator.cfg")!);
        return file.ReadToEnd().Split('\n')
            .Select(line => line.Split('=', 2, StringSplitOptions.TrimEntries))
            .Where(parts => parts.Length == 2 && !parts[0].StartsWith('#'))
            .ToDictionary(parts => parts[0], parts => parts[1]);
    }
}
