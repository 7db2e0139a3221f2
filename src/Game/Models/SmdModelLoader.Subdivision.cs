namespace Orvane;

partial class SmdModelLoader
{
    /// <summary>Creatures that are loaded now get finer meshes.</summary>
    public static bool SubdivScope { get; set; }

    public static bool SubdivListed(int type, string? model) => false;
}
