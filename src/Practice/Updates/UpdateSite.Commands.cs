using System.Globalization;

namespace Orvane.Practice;

partial class UpdateSite
{
    const string COMMANDS = """
        updates sample [MB]           offers twenty generated files, of so many megabytes in all
        updates none                  there is no manifest
        updates pack on|off           whether all files are offered as one pack, too
        updates app CODE [OLDEST]     offers an app package
        updates config JSON           offers a remote configuration
        updates range ok|ignored|refused
        updates speed BYTES           so many bytes a second; 0 for no limit
        updates cut BYTES             the line breaks after so many bytes of each file; 0 for never
        updates damaged PATH          files whose path ends so arrive wrong; "-" for none
        """;

    /// <summary>Does what the words ask for. Gives the reason when it cannot, otherwise null.</summary>
    internal string? Run(string[] words)
    {
        int number = words.Length > 1 && int.TryParse(words[1], CultureInfo.InvariantCulture, out int parsed) ? parsed : -1;
        switch (words)
        {
            case ["sample"]:
                Publish(Sample(1 << 20));
                return null;
            case ["sample", _] when number > 0:
                Publish(Sample(number << 20));
                return null;
            case ["none"]:
                assets.Clear();
                served.Clear();
                return null;
            case ["pack", "on" or "off"]:
                HasPack = words[1] == "on";
                break;
            case ["app", _] when number >= 0:
                (AppVersion, OldestAppVersion) = (number, 0);
                break;
            case ["app", _, var oldest] when number >= 0 && int.TryParse(oldest, out int oldestVersion):
                (AppVersion, OldestAppVersion) = (number, oldestVersion);
                break;
            case ["config", _, ..]:
                Configuration = string.Join(' ', words[1..]);
                break;
            case ["range", "ok" or "ignored" or "refused"]:
                Range = words[1] switch { "ok" => RangeAnswer.Honoured, "ignored" => RangeAnswer.Ignored, _ => RangeAnswer.Refused };
                return null;
            case ["speed", _] when number >= 0:
                BytesPerSecond = number;
                return null;
            case ["cut", _] when number >= 0:
                CutAfter = number == 0 ? int.MaxValue : number;
                return null;
            case ["damaged", var path]:
                Damaged = path == "-" ? null : path;
                return null;
            default:
                return $"The update server knows:\n{COMMANDS}";
        }
        if (served.Count > 0)
            Rebuild();
        return null;
    }

    /// <summary>Twenty files as a small game would have them: one is empty, one has a blank in its name.</summary>
    static Dictionary<string, byte[]> Sample(int bytes)
    {
        var files = new Dictionary<string, byte[]> { ["Local/empty.txt"] = [], ["Data/with a blank.bin"] = Noise(0, bytes / 20) };
        for (int i = 1; files.Count < 20; i++)
            files[$"World{i % 4 + 1}/part{i:00}.bin"] = Noise(i, bytes / 20);
        return files;
    }

    /// <summary>Equal for every run, half of it compressible.</summary>
    static byte[] Noise(int seed, int length)
    {
        var bytes = new byte[length];
        new Random(seed).NextBytes(bytes.AsSpan(length / 2));
        return bytes;
    }
}
