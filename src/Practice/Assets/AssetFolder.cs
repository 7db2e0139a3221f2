namespace Orvane.Practice;

/// <summary>The folder that is being filled. Several threads may write at once.</summary>
sealed class AssetFolder(string root)
{
    int files;

    public int Files => files;

    public void Write(string path, byte[] content)
    {
        var target = Path.Combine(root, path);
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        File.WriteAllBytes(target, content);
        Interlocked.Increment(ref files);
    }
}
