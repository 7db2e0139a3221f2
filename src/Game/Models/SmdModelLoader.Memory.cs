/*
 * Measures the cached meshes and frees them when they pass a limit. EvictMeshes gets the total
 * from MeshCacheStats and goes through the cache by last use, sparing meshes that ShownMeshes or
 * CrossedPlanes name. ClearCard only takes unshown meshes off the graphics card and leaves the
 * cache as it is.
 */
using Orvane.Engine;

namespace Orvane;

partial class SmdModelLoader
{
    /// <summary>An estimate of what a mesh takes.</summary>
    public static long MeshBytes(Mesh? mesh)
    {
        if (!mesh.Alive())
            return 0;
        long indices = 0;
        for (int i = 0; i < mesh.SubMeshCount; i++)
            indices += mesh.GetTriangles(i).Length;
        return 104L * mesh.Vertices.Length + indices * (mesh.Vertices.Length > 65000 ? 8 : 4);
    }

    public static (int Count, long Bytes, int SubdividedCount, long SubdividedBytes) MeshCacheStats()
    {
        var cached = MeshCache.Values.Where(entry => entry.Mesh.Alive()).ToList();
        var finer = SubdivMeshes.Values.Where(mesh => mesh.Alive()).ToList();
        return (cached.Count, cached.Sum(entry => MeshBytes(entry.Mesh)), finer.Count, finer.Sum(MeshBytes));
    }

    /// <summary>Gives back the meshes that nobody has shown for the longest time, until they take 85 % of the limit.</summary>
    public static int EvictMeshes(long cap)
    {
        var stats = MeshCacheStats();
        long now = stats.Bytes + stats.SubdividedBytes;
        // A limit of zero or less turns eviction off.
        if (cap <= 0 || now <= cap)
            return 0;

        var inUse = ShownMeshes();
        inUse.UnionWith(Ambiences.Get<CrossedPlanes>().Hidden);
        int released = 0;
        // Meshes without a recorded use count as 0 and go first. The list fixes the order before
        // the loop removes entries.
        foreach (string key in MeshCache.Keys.OrderBy(key => MeshUse.GetValueOrDefault(key)).ToList())
        {
            if (now <= (long)(cap * 0.85))
                break;
            var mesh = MeshCache[key].Mesh;
            var finer = SubdivMeshes.GetValueOrDefault(mesh);
            // A mesh and its finer form stay or go together, since ApplySubdiv puts renderers back
            // on the base mesh.
            if (mesh.Alive() && (inUse.Contains(mesh) || finer.Alive() && inUse.Contains(finer)))
                continue;
            MeshCache.Remove(key);
            MeshUse.Remove(key);
            if (!mesh.Alive())
                continue;
            // Sizes must be taken before Destroy, as a dead mesh counts as 0 bytes.
            now -= MeshBytes(mesh) + MeshBytes(finer);
            SubdivMeshes.Remove(mesh);
            SoftByMesh.Remove(mesh);
            SmoothMeshes.RemoveAll(entry => entry.Mesh == mesh);
            finer?.Destroy();
            mesh.Destroy();
            released++;
        }
        return released;
    }

    /// <summary>What nobody shows here leaves the graphics card. Its triangles stay, so it is back within a frame.</summary>
    public static void ClearCard()
    {
        var shown = ShownMeshes();
        foreach (var (mesh, _) in MeshCache.Values)
        {
            if (mesh.Alive() && !shown.Contains(mesh))
                mesh.LeaveCard();
        }
    }

    /// <summary>
    /// Inactive renderers count too. One without a mesh puts null into the set.
    /// </summary>
    static HashSet<Mesh?> ShownMeshes()
    {
        List<Renderer> renderers = [];
        Scenes.FindAll(renderers, includeInactive: true);
        return [.. renderers.Select(renderer => renderer.Mesh)];
    }
}
