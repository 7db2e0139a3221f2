/*
 * Names servers from a table in ServerList.bmd, which NameFor loads on first use and keeps in
 * groups until Reset drops it. A missing or unreadable file leaves an empty table, so names fall
 * back to plain numbers and the file is not tried again before a Reset.
 */
using System.Globalization;
using Orvane.Engine;

namespace Orvane;

partial class ServerListClient
{
    const int RECORD = 53, SERVERS_A_GROUP = 20, FLAGS = 15;

    /// <summary>A row of the table of names; a flag for each of its first 15 servers.</summary>
    sealed record Group(string Name, byte[] Flags);

    static Dictionary<int, Group>? groups;

    public static string NameFor(int id)
    {
        groups ??= LoadGroups(Path.Combine(ClientConfig.AssetsRoot, "Local", "ServerList.bmd"));
        // Id 23 is index 3 of group 1; without a special flag it is called by the group's name and
        // "-4".
        int index = id % SERVERS_A_GROUP;
        if (!groups.TryGetValue(id / SERVERS_A_GROUP, out var group))
            return string.Create(CultureInfo.InvariantCulture, $"Servidor {id}");

        // Indexes 15 to 19 have no flag and get the numbered name.
        return (index < FLAGS ? group.Flags[index] : 0) switch
        {
            1 => group.Name + " No-PvP",
            2 => group.Name + " PvP",
            3 => group.Name + " Vip",
            _ => string.Create(CultureInfo.InvariantCulture, $"{group.Name}-{index + 1}"),
        };
    }

    /// <summary>Records of 53 scrambled bytes, each followed by a trailer in the clear that nobody needs.</summary>
    static Dictionary<int, Group> LoadGroups(string path)
    {
        var found = new Dictionary<int, Group>();
        if (AssetPaths.Find(path) is not { } file)
            return found;

        byte[] data;
        try
        {
            data = File.ReadAllBytes(file);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"[Servers] no se pudo leer {file}: {error.Message}");
            return found;
        }
        var key = OperatorSettings.Xor3;
        for (int at = 0; at + RECORD <= data.Length;)
        {
            // The key starts over with each record, so i counts from the record's start, not the
            // file's.
            for (int i = 0; i < RECORD; i++)
                data[at + i] ^= key[i % key.Length];

            ReadOnlySpan<byte> record = data.AsSpan(at, RECORD);
            found[record.U16LE(0)] = new(record.CString(2, 32), record.Slice(36, FLAGS).ToArray());
            // A negative trailer length counts as 0, so the loop always moves on.
            at += RECORD + Math.Max(0, (int)(short)record.U16LE(51));
        }
        return found;
    }
}
