namespace Orvane;

/// <summary>Loads the models of the asset tree and keeps their meshes.</summary>
static partial class SmdModelLoader
{
    public static (int Count, long Bytes, int SubdividedCount, long SubdividedBytes) MeshCacheStats() => (0, 0, 0, 0);
}
