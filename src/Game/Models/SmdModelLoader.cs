using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Loads the text models of the asset tree. A file is read once, a mesh built once for each way of building it;
/// every copy of a model has only bones and a renderer of its own.
/// </summary>
static partial class SmdModelLoader
{
    /// <summary>What a model file says. Shared by all, never changed.</summary>
    public sealed class ParsedSmd
    {
        public required Skeleton Skeleton { get; init; }
        /// <summary>The numbers by which the file calls its bones.</summary>
        public required int[] BoneIds { get; init; }

        // One entry for each corner of a triangle; corners are never shared.
        public required Vector3[] Vertices { get; init; }
        public required Vector3[] Normals { get; init; }
        public required Vector2[] Uvs { get; init; }
        /// <summary>Numbers of the skeleton's bones; -1 where the file names none that exists.</summary>
        public required int[] Bones { get; init; }

        /// <summary>The source meshes: a texture's file name and its corners, in the order of first appearance.</summary>
        public required (string Texture, int[] Triangles)[] Submeshes { get; init; }

        (float Angle, Vector3[]? Normals) smooth = (-1, null);

        /// <summary>Its normals averaged over neighbouring faces, computed once for an angle.</summary>
        public Vector3[]? SmoothNormals(float angle)
        {
            if (smooth.Angle != angle)
                smooth = (angle, ComputeSmooth(Vertices, Normals, angle));
            return smooth.Normals;
        }
    }

    static readonly Dictionary<string, ParsedSmd?> ParseCache = [];
    static readonly Dictionary<string, (Mesh Mesh, Material?[] Materials)> MeshCache = [];
    static readonly Dictionary<string, double> MeshUse = [];

    public static void Reset()
    {
        ParseCache.Clear();
        MeshCache.Clear();
        MeshUse.Clear();
        ahead.Clear();
        finerAhead.Clear();
        missingLogged.Clear();
        SmoothMeshes.Clear();
        SoftByMesh.Clear();
        SubdivRenderers.Clear();
        SubdivMeshes.Clear();
        smoothOn = subdivOn = SubdivScope = false;
    }

    /// <summary>The file's content, or null for one that is missing or damaged, which is reported once.</summary>
    public static ParsedSmd? Parse(string path)
    {
        if (ParseCache.TryGetValue(path, out var known))
            return known;

        double start = Clock.RealNow;
        var parsed = TakeAhead(path) ?? Read(path);
        ParseCache.Add(path, parsed);
        RynHitch.Note("smd", Path.GetFileNameWithoutExtension(path), (Clock.RealNow - start) * 1000);
        return parsed;
    }

    /// <summary>Usable from any thread.</summary>
    static ParsedSmd? Read(string path)
    {
        if (AssetPaths.Find(path) is not { } file)
        {
            Log.Error("[SMD] No existe: " + path);
            return null;
        }
        try
        {
            var reader = new SmdReader(File.ReadAllBytes(file));
            var parsed = reader.ReadModel();
            if (parsed.Vertices.Length == 0)
                Log.Error("[SMD] " + path + " no tiene vértices — no se generó nada.");
            else if (reader.IsCut)
                Log.Warning($"[SMD] {path} está cortado.");
            return parsed;
        }
        catch (Exception error) when (error is FormatException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"[SMD] No se pudo leer {path}: {error.Message}");
            return null;
        }
    }

    /// <summary>Angles in radians, about x first, then y, then z. Models, clips and placed objects all turn so.</summary>
    public static Quaternion RynRotation(float rx, float ry, float rz) =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitZ, rz) *
        Quaternion.CreateFromAxisAngle(Vector3.UnitY, ry) *
        Quaternion.CreateFromAxisAngle(Vector3.UnitX, rx);

    /// <summary>
    /// Flags behind the first underscore of a texture's name: R is added to the picture, H hidden, S gets a material of its own,
    /// N means nothing here.
    /// </summary>
    public static (bool R, bool H, bool S, bool N) TextureScript(string? file)
    {
        string name = Path.GetFileName(file ?? "");
        int from = name.IndexOf('_') + 1;
        if (from == 0)
            return default;
        int end = name.IndexOf('.', from);
        var flags = name.AsSpan(from, Math.Min((end < 0 ? name.Length : end) - from, 4));
        return flags.ContainsAnyExcept("RHSN") ? default : (flags.Contains('R'), flags.Contains('H'), flags.Contains('S'), flags.Contains('N'));
    }
}
