/*
 * Carries out the operator's "updates" commands on the update site. Run matches the words: changes
 * to the files, pack, app or configuration go through Rebuild, which writes the manifest anew,
 * while range, speed, cut and damage are only stored and take effect when files are requested.
 * Sample and Noise make up the files for trying out downloads.
 */
using System.Globalization;

namespace Orvane.Practice;

partial class UpdateSite
{
    /// <summary>
    /// Serves as the error text for commands that fit no case, so it has to change together with
    /// the switch in Run.
    /// </summary>
    const string COMMANDS = """

          updates sample MB               offers twenty generated files, of so many megabytes in all
          updates none                    there is no manifest
          updates pack on|off             whether all files are offered as one pack, too
          updates app CODE OLDEST         offers an app package; the oldest one that may still play, 0 for any
          updates config JSON             offers a remote configuration
          updates range ok|ignored|refused
          updates speed BYTES             so many bytes a second; 0 for no limit
          updates cut BYTES               the line breaks after so many bytes of each file; 0 for never
          updates damaged PATH            files whose path ends so arrive wrong; "-" for none
        """;

    /// <summary>
    /// The words begin behind "updates", so "updates pack on" arrives as "pack", "on".
    /// </summary>
    internal void Run(string[] words)
    {
        switch (words)
        {
            case ["sample", var megabytes]:
                // The shift turns megabytes into bytes: 20 becomes 20,971,520. Up to 2047 fits an
                // int.
                Publish(Sample(Number(megabytes) << 20));
                break;
            case ["none"]:
                // No Rebuild here, since it would write a manifest even for no files. A later
                // pack, app or config command does so.
                assets.Clear();
                served.Clear();
                break;
            case ["pack", "on" or "off"]:
                HasPack = words[1] == "on";
                Rebuild();
                break;
            case ["app", var version, var oldest]:
                (AppVersion, OldestAppVersion) = (Number(version), Number(oldest));
                Rebuild();
                break;
            case ["config", _, ..]:
                Configuration = string.Join(' ', words[1..]);
                Rebuild();
                break;
            case ["range", "ok" or "ignored" or "refused"]:
                Range = words[1] switch { "ok" => RangeAnswer.Honoured, "ignored" => RangeAnswer.Ignored, _ => RangeAnswer.Refused };
                break;
            case ["speed", var bytes]:
                BytesPerSecond = Number(bytes);
                break;
            case ["cut", var bytes]:
                // Zero and less become int.MaxValue, which no file reaches.
                CutAfter = Number(bytes) is > 0 and var most ? most : int.MaxValue;
                break;
            case ["damaged", var path]:
                Damaged = path == "-" ? null : path;
                break;
            default:
                throw new FormatException(COMMANDS);
        }
    }

    /// <summary>
    /// A word that is no number throws from here, without the list of commands.
    /// </summary>
    static int Number(string word) => int.Parse(word, CultureInfo.InvariantCulture);

    /// <summary>Twenty files as a small game would have them: one is empty, one has a blank in its name.</summary>
    static Dictionary<string, byte[]> Sample(int bytes)
    {
        var files = new Dictionary<string, byte[]> { ["Local/empty.txt"] = [], ["Data/with a blank.bin"] = Noise(0, bytes / 20) };
        // The count of files ends the loop, so each name must be new; the number i sees to that,
        // from World2/part01.bin to World3/part18.bin.
        for (int i = 1; files.Count < 20; i++)
            files[$"World{i % 4 + 1}/part{i:00}.bin"] = Noise(i, bytes / 20);
        return files;
    }

    /// <summary>Equal for every run, half of it compressible.</summary>
    static byte[] Noise(int seed, int length)
    {
        var bytes = new byte[length];
        // The first half stays zero and compresses well. The seed fixes the rest, so checksums
        // stay equal between runs.
        new Random(seed).NextBytes(bytes.AsSpan(length / 2));
        return bytes;
    }
}
