namespace Orvane.Practice;

/// <summary>Turns the scrambled map files of the classic client into those that the game reads. Their endings are reversed.</summary>
static class ClassicMaps
{
    public const string HELP = "maps FROM TO               converts the .att, .map and .obj files of a classic tree";

    /// <summary>Converts a whole tree and tells about each file. False when one of them could not be read.</summary>
    public static bool Convert(string from, string to, Action<string> tell)
    {
        bool isWhole = true;
        foreach (string path in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            string name = Path.GetRelativePath(from, path);
            try
            {
                (string Ending, byte[] Content)? converted = Path.GetExtension(path).ToLowerInvariant() switch
                {
                    ".att" => (".tta", MapFiles.Attributes(AttReader.ReadAtt(path))),
                    ".map" when MapReader.ReadMap(path) is var (ground, cover, opacity) => (".pam", MapFiles.Layers(ground, cover, opacity)),
                    ".obj" => (".jbo", MapFiles.Objects(ObjReader.ReadObj(path))),
                    _ => null,
                };
                if (converted is not { } file)
                    continue;
                string target = Path.Combine(to, Path.ChangeExtension(name, file.Ending));
                Directory.CreateDirectory(Path.GetDirectoryName(target)!);
                File.WriteAllBytes(target, file.Content);
                tell($"{name} -> {Path.GetFileName(target)}");
            }
            catch (Exception failure) when (failure is IOException or InvalidDataException or UnauthorizedAccessException or NotSupportedException)
            {
                isWhole = false;
                tell($"{name}: {failure.Message}");
            }
        }
        return isWhole;
    }

    /// <summary>A file's bytes. A newer way of scrambling, which begins with a mark, is not known.</summary>
    internal static byte[] Read(string path, ReadOnlySpan<byte> mark = default)
    {
        byte[] file = File.ReadAllBytes(path);
        if (mark.Length > 0 && file.Length > mark.Length && file.AsSpan().StartsWith(mark))
            throw new NotSupportedException($"Variante de {Path.GetExtension(path)} no soportada.");
        return file;
    }
}
