using Orvane.Engine;

namespace Orvane;

// Models that other threads read before they are needed.
partial class SmdModelLoader
{
    static readonly Dictionary<string, Task<ParsedSmd?>> ahead = [];
    static readonly Dictionary<Mesh, Task<Mesh?>> finerAhead = [];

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
        return MeshOf(parsed, BonesInOrder(parsed), name + "_Mesh", CharacterModelFactory.ConvertedAssetsRoot, key, model.BlendMesh, model.HiddenMesh, model.IsCreature);
    }

    /// <summary>The mesh that a creature will really show: at the highest level a finer one. Null while another thread makes it.</summary>
    public static Mesh? ShownAhead(in PreparedModel model, Mesh mesh)
    {
        if (!subdivOn || !model.IsCreature || !SubdivListed(model.Type, null) && !SubdivListed(-1, Path.GetFileNameWithoutExtension(model.Path)))
            return mesh;
        if (SubdivMeshes.TryGetValue(mesh, out var known))
        {
            // Such a creature has appeared meanwhile.
            finerAhead.Remove(mesh);
            return known ?? mesh;
        }
        if (!finerAhead.TryGetValue(mesh, out var making))
        {
            var (steps, bulge, smooth) = (SubdivLevel, SubdivBulge, SoftByMesh.GetValueOrDefault(mesh));
            finerAhead.Add(mesh, Worker.Run(() => BuildSubdivMesh(mesh, steps, bulge, smooth)));
            return null;
        }
        if (!making.IsCompleted)
            return null;
        finerAhead.Remove(mesh);
        return (SubdivMeshes[mesh] = making.GetAwaiter().GetResult()) ?? mesh;
    }

    static ParsedSmd? TakeAhead(string path) => ahead.Remove(path, out var reading) && reading.IsCompletedSuccessfully ? reading.GetAwaiter().GetResult() : null;
}
