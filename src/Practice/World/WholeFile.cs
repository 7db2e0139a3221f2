namespace Orvane.Practice;

/// <summary>Files that are either there as they were or as they shall be, also when the disk is full or the power fails.</summary>
static class WholeFile
{
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        string draft = path + ".new";
        using (var file = new FileStream(draft, FileMode.Create))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        File.Move(draft, path, overwrite: true);
    }
}
