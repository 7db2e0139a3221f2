using Orvane.Engine;

namespace Orvane;

/// <summary>The pictures that come inside the program, for screens that are shown before any asset has arrived.</summary>
static class BuiltInPictures
{
    static readonly Dictionary<string, Texture?> loaded = [];

    /// <summary>Null when there is none of this name.</summary>
    public static Texture? Get(string name)
    {
        if (loaded.TryGetValue(name, out var texture) && (texture is null || texture.Alive()))
            return texture;
        return loaded[name] = Load(name);
    }

    static Texture? Load(string name)
    {
        using var stream = typeof(BuiltInPictures).Assembly.GetManifestResourceStream("pictures/" + Path.GetFileName(name) + ".jpg")
            ?? typeof(BuiltInPictures).Assembly.GetManifestResourceStream("pictures/" + Path.GetFileName(name) + ".png");
        if (stream is null)
            return null;
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        var texture = Texture.Decode(bytes, Path.GetFileName(name));
        if (texture is not null)
            texture.Wrap = TextureWrap.Clamp;
        return texture;
    }
}
