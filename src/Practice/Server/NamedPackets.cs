namespace Orvane.Practice;

/// <summary>Messages that a command sends as they stand: "send NAME".</summary>
static class NamedPackets
{
    static readonly (string Name, string Hex)[] packets =
    [
        // name             bytes
        ("unknown",         "C1 04 FE 00"),
        ("unknown-f3",      "C1 05 F3 FE 00"),
        ("too-short",       "C1 02"),
        ("long-too-short",  "C2 00 03"),

        // What events, collectors and shops tell by themselves.
        ("happy-hour",      "C1 07 91 07 00 03 05"), // begins in 5 minutes, 3 are inside
        ("numbered-text",   "C1 07 F3 40 01 00 00"), // text 650
        ("countdown",       "C1 04 92 03"), // 30 seconds to the castle
        ("match",           "C1 0A 9B 00 84 03 28 00 0A 00"), // 900 seconds, 10 of 40
        ("collapse",        "C1 0A 9B 08 00 00 00 00 00 00"), // the first ring of the floor
        ("bridge",          "C1 0B 46 00 08 01 01 0D 46 0F 4B"), // the castle's bridge comes down
        ("result",          "C1 1D 93 01 FF 42 72 75 6E 6F 00 00 00 00 00 00 00 84 03 00 00 40 9C 00 00 50 C3 00 00"),
        ("sky",             "C1 05 0B 01 03"),
        ("invasion",        "C2 00 23 EE 01 47 6F 6C 64 65 6E 20 47 6F 62 6C 69 6E 00 00 00 00 00 00 00 00 00 01 01 05 00 03 00 96 8C"), // one group
        ("mirror-guard",    "C1 05 30 23 00"), // window 35, open now
        ("coins",           "C1 04 30 20"), // window 32
        ("donation",        "C1 05 E8 30 00"),
        ("coin-count",      "C1 08 BF 0B 19 00 00 00"), // 25
        ("gateway",         "C1 0C D1 00 02 07 00 0A 00 00 00 00"), // 10 players, 5 more are needed
        ("archer",          "C1 0A 94 00 03 00 00 00 02 00"), // 3 registered, 2 held
        ("fortress-fight",  "C1 0D F7 04 02 00 00 00 60 EA 00 00 0C"), // 60 seconds, 12 monsters
        ("fortress-won",    "C1 0C F7 06 02 00 00 00 40 42 0F 00"), // 1,000,000 experience
        ("old-boss",        "C2 00 21 ED 01 47 6F 72 67 6F 6E 61 00 00 00 00 00 00 00 00 00 00 00 00 00 01 00 02 01 58 02 00 00"), // one row of the older list
        ("catalogue",       "C1 0A D2 0C 05 00 0C 00 07 00"), // folder 005.0012.007
        ("bought",          "C1 05 D2 03 00"),
        ("vip",             "C1 08 EF 01 CD 5F 01 00"), // a day, an hour and a minute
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
