namespace Orvane.Practice;

/// <summary>Messages that a command sends as they stand: "send NAME".</summary>
static class NamedPackets
{
    static readonly (string Name, string Hex)[] packets =
    [
        // name           bytes
        ("unknown",       "C1 04 FE 00"),
        ("unknown-f3",    "C1 05 F3 FE 00"),
        ("too-short",     "C1 02"),
        ("long-too-short","C2 00 03"),
    ];

    /// <summary>By name, or bytes in hexadecimal; null when it is neither.</summary>
    public static byte[]? Find(string name)
    {
        string hex = packets.FirstOrDefault(packet => packet.Name == name).Hex ?? name;
        hex = hex.Replace(" ", "");
        return hex.Length > 0 && hex.Length % 2 == 0 && hex.All(char.IsAsciiHexDigit) ? Convert.FromHexString(hex) : null;
    }

    public static string Names => string.Join(", ", packets.Select(packet => packet.Name));
}
