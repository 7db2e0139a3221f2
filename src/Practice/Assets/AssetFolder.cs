namespace Orvane.Practice;

/// <summary>The folder that is being filled. Several threads may write at once.</summary>
sealed class AssetFolder(string root)
{
    int files;

    public int Files => files;

    /// <summary>
    /// Saves a picture of something in the world, as its ending says. The game shows maps at two thirds of their full light, so all
    /// but lights are saved brighter than they were painted.
    /// </summary>
    public void Paint(string path, Picture picture)
    {
        if (!path.Contains("_R."))
            picture = picture.Brighter();
        Write(path, path.EndsWith(".tga") ? Tga.WithAlpha(picture) : picture.Jpeg());
    }

    public void Write(string path, byte[] content)
    {
        var target = Path.Combine(root, path);
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        File.WriteAllBytes(target, content);
        Interlocked.Increment(ref files);
    }
}
