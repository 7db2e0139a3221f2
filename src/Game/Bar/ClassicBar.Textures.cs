using Orvane.Engine;

namespace Orvane;

partial class ClassicBar
{
    // Missing ones are kept too, so that nobody looks for them again.
    static readonly Dictionary<string, Texture?> Pictures = [];

    /// <summary>A picture of the classic interface by its file name, which may begin with a sub-folder; null when it is missing.</summary>
    public static Texture? Picture(string file)
    {
        if (!Pictures.TryGetValue(file, out var texture))
        {
            string root = CharacterModelFactory.ConvertedAssetsRoot;
            string folder = Path.Combine(root, "Interface", Path.GetDirectoryName(file) ?? "");
            (texture, _) = RynTextures.LoadTexture(Path.GetFileName(file), root, folder);
            Pictures.Add(file, texture);
        }
        return texture;
    }

    static void ResetTextures() => Pictures.Clear();
}
