using Orvane.Engine;

namespace Orvane;

// Models that other threads read before they are needed.
partial class SmdModelLoader
{
    static readonly Dictionary<string, Task<ParsedSmd?>> ahead = [];

    /// <summary>
    /// Whether a model can be built without reading files. The first question begins the reading, on another thread: the text,
    /// smooth normals and pictures.
    /// </summary>
    public static bool IsRead(string path)
    {
        if (ParseCache.ContainsKey(path))
            return true;
        if (ahead.TryGetValue(path, out var reading))
            return reading.IsCompleted;
        if (AssetPaths.Find(path) is null)
            return true;

        string root = CharacterModelFactory.ConvertedAssetsRoot, folder = Path.GetDirectoryName(path) ?? "";
        float angle = SmoothEnabled ? SmoothAngle : 0;
        RynTextures.PrepareIndex(root);
        ahead[path] = Worker.Run(() =>
        {
            var parsed = Read(path);
            if (angle > 0)
                parsed?.SmoothNormals(angle);
            foreach (var (texture, _) in parsed?.Submeshes ?? [])
                RynTextures.ReadAhead(texture, folder);
            return parsed;
        });
        return false;
    }

    /// <summary>Makes what a creature will show, before it appears. Null when there is nothing to show.</summary>
    public static (Mesh Mesh, Material?[] Materials)? MakeAhead(in PreparedModel model)
    {
        if (Parse(model.Path) is not { Vertices.Length: > 0 } parsed)
            return null;
        RynTextures.PreferFolder = Path.GetDirectoryName(model.Path) ?? "";
        string name = Path.GetFileNameWithoutExtension(model.Path);
        string key = KeyOf(model.Path, model.BlendMesh, model.HiddenMesh, model.IsCreature);
        var made = MeshOf(parsed, BonesInOrder(parsed), name + "_Mesh", CharacterModelFactory.ConvertedAssetsRoot, key, model.BlendMesh, model.HiddenMesh, model.IsCreature);
        bool isFiner = subdivOn && model.IsCreature && (SubdivListed(model.Type, null) || SubdivListed(-1, name));
        return isFiner && GetSubdiv(made.Mesh) is { } finer ? (finer, made.Materials) : made;
    }

    static ParsedSmd? TakeAhead(string path) => ahead.Remove(path, out var reading) && reading.IsCompletedSuccessfully ? reading.GetAwaiter().GetResult() : null;
}
