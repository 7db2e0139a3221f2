namespace Orvane;

/// <summary>Files of "key = value" lines; "#" begins a comment line, the last entry of a key counts.</summary>
static class ConfigLines
{
    /// <summary>Adds the entries, with their keys in lower case. What was read before an error stays.</summary>
    public static void Read(TextReader file, Dictionary<string, string> entries)
    {
        while (file.ReadLine() is { } line)
        {
            line = line.Trim();
            int equals = line.IndexOf('=');
            if (equals > 0 && line[0] != '#')
                entries[line[..equals].Trim().ToLowerInvariant()] = line[(equals + 1)..].Trim();
        }
    }
}
