/*
 * Chooses the creatures that get finer meshes and switches their renderers. RegisterSubdiv
 * remembers a renderer with its base mesh; ApplySubdiv weighs the graphics level against the
 * settings and, when the answer changes, gives each remembered renderer its finer or its base
 * mesh. GetSubdiv builds finer meshes through BuildSubdivMesh and keeps them by base mesh, so
 * renderers with the same base share one.
 */
using System.Diagnostics;
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// At the highest level some creatures get finer, rounder meshes on the same bones.
partial class SmdModelLoader
{
    static readonly HashSet<int> SubdivDefault = [0, 1, 2, 3, 4, 6, 7, 14, 240, 247, 248, 249, 250, 251, 253, 254, 255];
    /// <summary>
    /// The base mesh is kept because the renderer itself may hold the finer one.
    /// </summary>
    static readonly List<(SkinnedRenderer Renderer, Mesh Base)> SubdivRenderers = [];
    static readonly Dictionary<Mesh, Mesh?> SubdivMeshes = [];
    static bool subdivOn;

    /// <summary>Creatures that are loaded now can get finer meshes.</summary>
    public static bool SubdivScope { get; set; }

    public static bool SubdivEnabled => Creatures.Is("subdivide", true);
    public static int SubdivLevel => OneOrTwo("subdivideLevel", 1);
    /// <summary>The lowest graphics level that shows them.</summary>
    public static int SubdivMinLevel => OneOrTwo("subdivideMinLevel", 2);
    public static float SubdivAngle => Creatures.Number("subdivideAngle", 110, 1, 179);
    public static float SubdivBulge => Creatures.Number("subdivideBulge", 1, 0, 1.5f);

    /// <summary>Whether a creature is meant, by its type or its model's name.</summary>
    public static bool SubdivListed(int type, string? model)
    {
        if (!SubdivEnabled)
            return false;
        // A list in the settings replaces the default types instead of adding to them; an empty
        // one matches nothing.
        if (Creatures.List("subdivideList") is not { } list)
            return SubdivDefault.Contains(type);
        return list.Exists(entry => entry is double number && (int)number == type || entry is string text && (text == "*" || text.Equals(model, StringComparison.OrdinalIgnoreCase)));
    }

    public static void ApplySubdiv(int level)
    {
        bool on = SubdivEnabled && level >= SubdivMinLevel;
        // Only a change between on and off gets past here; a new level, angle or bulge alone
        // rebuilds nothing.
        if (on == subdivOn)
            return;
        subdivOn = on;
        long start = Stopwatch.GetTimestamp();
        // Must run before the loop, which writes to each renderer left.
        ForgetDeadRenderers();
        // A mesh without a finer form, for which GetSubdiv gives null, stays on its base.
        foreach (var (renderer, mesh) in SubdivRenderers)
            renderer.Mesh = on ? GetSubdiv(mesh) ?? mesh : mesh;

        int before = 0, after = 0;
        foreach (var (mesh, finer) in SubdivMeshes)
        {
            if (!mesh.Alive() || !finer.Alive() || mesh.SubMeshCount == 0)
                continue;
            before += mesh.GetTriangles(0).Length / 3;
            after += finer.GetTriangles(0).Length / 3;
        }
        Log.Info($"[Subdiv] criaturas {(on ? "subdivididas" : "originales")}: {SubdivRenderers.Count} renderers, {SubdivMeshes.Count} mallas "
            + $"(submalla 0: {before} -> {after} triángulos), nivel {SubdivLevel}, {(int)Stopwatch.GetElapsedTime(start).TotalMilliseconds} ms");
    }

    /// <summary>The finer form of a creature's mesh, made when it is first asked for.</summary>
    public static Mesh? GetSubdiv(Mesh mesh)
    {
        // An entry that is null or destroyed does not count, so the mesh is built anew.
        if (SubdivMeshes.TryGetValue(mesh, out var known) && known.Alive())
            return known;
        long start = Stopwatch.GetTimestamp();
        // Without registered smooth normals null is passed on, and BuildSubdivMesh computes its
        // own.
        var finer = SubdivMeshes[mesh] = BuildSubdivMesh(mesh, SubdivLevel, SubdivBulge, SoftByMesh.GetValueOrDefault(mesh));
        double milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        RynHitch.Note("subdiv", mesh.Name.Replace("_Mesh_SmdMesh", ""), milliseconds);
        if (finer is not null)
            Log.Info($"[Subdiv] {mesh.Name}: {CountTris(mesh)} -> {CountTris(finer)} triángulos, {mesh.Vertices.Length} -> {finer.Vertices.Length} vértices, {(int)milliseconds} ms");
        return finer;
    }

    public static int CountTris(Mesh mesh) => Enumerable.Range(0, mesh.SubMeshCount).Sum(part => mesh.GetTriangles(part).Length / 3);

    static void RegisterSubdiv(SkinnedRenderer renderer, Mesh mesh)
    {
        // Whoever hunts all night meets thousands of creatures.
        if (SubdivRenderers.Count == SubdivRenderers.Capacity)
            ForgetDeadRenderers();
        SubdivRenderers.Add((renderer, mesh));
        // While finer meshes are on, a newcomer gets its own at once; otherwise it waits for
        // ApplySubdiv.
        if (subdivOn && GetSubdiv(mesh) is { } finer)
            renderer.Mesh = finer;
    }

    static void ForgetDeadRenderers() => SubdivRenderers.RemoveAll(entry => !entry.Renderer.Alive() || !entry.Base.Alive());

    /// <summary>
    /// Cuts in two steps: 1.9 gives 1, and 7 gives 2.
    /// </summary>
    static int OneOrTwo(string key, int otherwise) => Creatures.Number(key, otherwise) >= 2 ? 2 : 1;
}
