using System.Numerics;
using Orvane.Engine;

namespace Orvane;

partial class SmdModelLoader
{
    /// <summary>No mesh; -2 and below means all of them.</summary>
    public const int NONE = -1;

    static readonly HashSet<(string Folder, string Texture)> missingLogged = [];

    /// <summary>
    /// A new copy of a model: a root with the bones in their bind pose and one mesh child. Null when there is nothing to show.
    /// The blend mesh is added to the picture, the hidden one left out; both are source meshes. Smooth marks creatures. With
    /// bones that stand as its own do, the copy is drawn by these and where they are.
    /// </summary>
    public static SceneObject? Load(string path, string textureRoot, int blendMesh = NONE, int hiddenMesh = NONE, bool smooth = false, SkeletonPose? body = null)
    {
        if (Parse(path) is not { Vertices.Length: > 0 } parsed)
            return null;
        RynTextures.PreferFolder = Path.GetDirectoryName(path) ?? "";
        string name = Path.GetFileNameWithoutExtension(path);
        var root = new SceneObject(name);
        var pose = body?.Skeleton.IsAlike(parsed.Skeleton) == true ? body : new SkeletonPose(parsed.Skeleton, root);
        AttachMesh(parsed, pose, root, name + "_Mesh", textureRoot, KeyOf(path, blendMesh, hiddenMesh, smooth), blendMesh, hiddenMesh, smooth);
        return root;
    }

    /// <summary>Hangs the record's mesh on a skeleton that may belong to another file; bones are found by name. Without a key nothing is kept.</summary>
    public static SceneObject? AttachMesh(ParsedSmd parsed, SkeletonPose pose, SceneObject root, string name, string textureRoot, string? cacheKey, int blendMesh, int hiddenMesh, bool smooth)
    {
        if (parsed.Vertices.Length == 0)
            return null;
        var used = BonesInOrder(parsed);
        var child = new SceneObject(name, root);
        var renderer = child.Add<SkinnedRenderer>();
        renderer.Bones = new(pose, [.. used.Select(bone => bone < 0 ? -1 : pose.Skeleton.IndexOf(parsed.Skeleton.Names[bone]))]);

        (renderer.Mesh, renderer.Materials) = MeshOf(parsed, used, name, textureRoot, cacheKey, blendMesh, hiddenMesh, smooth);
        if (smooth && (SubdivScope || SubdivListed(-1, root.Name)))
            RegisterSubdiv(renderer, renderer.Mesh);
        return child;
    }

    static string KeyOf(string path, int blendMesh, int hiddenMesh, bool smooth) => $"{path}|{blendMesh}|{hiddenMesh}{(smooth ? "|s" : "")}";

    /// <summary>From the cache, or new.</summary>
    static (Mesh Mesh, Material?[] Materials) MeshOf(ParsedSmd parsed, int[] used, string name, string textureRoot, string? cacheKey, int blendMesh, int hiddenMesh, bool smooth)
    {
        if (cacheKey is not null)
            MeshUse[cacheKey] = Clock.RealNow;
        if (cacheKey is not null && MeshCache.TryGetValue(cacheKey, out var known) && known.Mesh.Alive())
            return known;

        var mesh = BuildMesh(parsed, used, hiddenMesh, name);
        if (smooth)
            RegisterSmooth(mesh, parsed);
        var materials = BuildMaterials(parsed, textureRoot, blendMesh, hiddenMesh);
        if (cacheKey is not null)
            MeshCache[cacheKey] = (mesh, materials);
        RynHitch.Note("malla", name, 0);
        return (mesh, materials);
    }

    /// <summary>The sub-mesh of a built model that shows a source mesh; -1 when it is left out.</summary>
    public static int SubmeshOf(string path, int sourceMesh, int hiddenMesh)
    {
        if (sourceMesh < 0 || Parse(path) is not { } parsed || sourceMesh >= parsed.Submeshes.Length || !IsKept(parsed, sourceMesh, hiddenMesh))
            return -1;
        return Enumerable.Range(0, sourceMesh).Count(source => IsKept(parsed, source, hiddenMesh));
    }

    static bool IsKept(ParsedSmd parsed, int source, int hiddenMesh)
    {
        string texture = parsed.Submeshes[source].Texture;
        return hiddenMesh > -2 && hiddenMesh != source && !texture.StartsWith("hid", StringComparison.Ordinal) && !TextureScript(texture).H;
    }

    /// <summary>The bones that move vertices, in the order in which the vertices first name them.</summary>
    static int[] BonesInOrder(ParsedSmd parsed) => [.. parsed.Bones.Where(bone => bone >= 0).Distinct()];

    static Mesh BuildMesh(ParsedSmd parsed, int[] used, int hiddenMesh, string name)
    {
        var place = new Dictionary<int, int>();
        for (int i = 0; i < used.Length; i++)
            place[used[i]] = i;
        var kept = Enumerable.Range(0, parsed.Submeshes.Length).Where(source => IsKept(parsed, source, hiddenMesh)).ToArray();
        var mesh = new Mesh
        {
            Name = name + "_SmdMesh",
            Vertices = parsed.Vertices,
            Normals = parsed.Normals,
            Uv = parsed.Uvs,
            BoneIndices = Array.ConvertAll(parsed.Bones, bone => place.GetValueOrDefault(bone)),
            BindPoses = Array.ConvertAll(used, parsed.Skeleton.BindPoseOf),
            SubMeshCount = kept.Length,
        };
        for (int i = 0; i < kept.Length; i++)
            mesh.SetTriangles(parsed.Submeshes[kept[i]].Triangles, i);
        mesh.RecalculateBounds();
        return mesh;
    }

    static Material?[] BuildMaterials(ParsedSmd parsed, string textureRoot, int blendMesh, int hiddenMesh)
    {
        List<Material?> materials = [];
        for (int source = 0; source < parsed.Submeshes.Length; source++)
        {
            if (!IsKept(parsed, source, hiddenMesh))
                continue;
            string texture = parsed.Submeshes[source].Texture;
            var flags = TextureScript(texture);
            bool additive = blendMesh <= -2 || blendMesh == source || flags.R;
            var material = RynTextures.MaterialFor(texture, textureRoot, additive);
            string folder = RynTextures.PreferFolder;
            if (RynTextures.LoadTexture(texture, textureRoot, folder).Texture is null && missingLogged.Add((folder, texture)))
                Log.Warning($"[TexFalta] modelo '{folder}' textura '{texture}' ({(additive ? "aditiva -> invisible" : "opaca -> gris")})");
            materials.Add(flags.S ? new Material(material) { Name = material.Name + "#S" } : material);
        }
        return [.. materials];
    }
}
