/*
 * Swaps the meshes of flat plants for fuller copies while the ambience is on. Enter groups the
 * map's renderers by mesh, keeps in flat those that IsPlant accepts, and starts Cross, where a
 * worker builds the copies and the renderers then get them, one mesh a frame. The keys of crossed
 * are also in flat, which Leave relies on to put the plain meshes back before it destroys the
 * copies. A change of entered tells a running Cross that its visit is over.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Flat plants of the map get further planes across, so that they look full from all sides. Their own meshes return when it leaves.</summary>
sealed class CrossedPlanes : Ambience
{
    static readonly string[] plants = ["Grass", "Plant", "Flower", "Bush", "Fern"],
        others = ["Tree", "House", "Wall", "StoneWall", "StoneRynWall", "SteelWall", "Furniture", "Straw", "Carriage", "Sign", "Fence", "Bridge", "Curtain", "Ship", "Tent"];

    readonly Dictionary<Mesh, List<Renderer>> flat = [];
    readonly Dictionary<Mesh, Mesh> crossed = [];
    int entered;

    /// <summary>Meshes that will be shown again, although nobody shows them now.</summary>
    public IReadOnlyCollection<Mesh> Hidden => crossed.Keys;

    /// <summary>A mesh as it is in its file, where a fuller copy is shown.</summary>
    public Mesh PlainOf(Mesh shown)
    {
        foreach (var (mesh, copy) in crossed)
        {
            if (copy == shown)
                return mesh;
        }
        return shown;
    }

    protected override Section Wish => Section.Hd("cross") is { IsOn: true } settings && settings.Is("objects", true) ? settings : Section.None;

    protected override void Enter()
    {
        List<SkinnedRenderer> renderers = [];
        MapLoader.CurrentRoot?.GetAllBelow(renderers, includeInactive: true);
        var (models, textures, excluded) = (Settings.Texts("models", plants), Settings.Texts("textures"), Settings.Texts("exclude", others));
        foreach (var renderer in renderers)
        {
            if (renderer.Mesh is not { } mesh)
                continue;
            // The first accepted renderer opens the group, and later ones with the same mesh join
            // it unasked. A refused mesh is judged again with its next renderer, whose materials
            // may differ.
            if (flat.TryGetValue(mesh, out var known))
                known.Add(renderer);
            else if (IsPlant(mesh, renderer, models, textures, excluded))
                flat.Add(mesh, [renderer]);
        }
        _ = Cross(++entered);
    }

    protected override void Leave()
    {
        entered++;
        foreach (var (mesh, copy) in crossed)
        {
            foreach (var renderer in flat[mesh])
            {
                // A renderer that was given some other mesh in the meantime keeps that one.
                if (renderer.Alive() && renderer.Mesh == copy)
                    renderer.Mesh = mesh;
            }
            copy.Destroy();
        }
        crossed.Clear();
        flat.Clear();
    }

    bool IsPlant(Mesh mesh, Renderer renderer, string[] models, string[] textures, string[] excluded)
    {
        // The model's name is what stands before "_Mesh": "Grass3_Mesh_0" gives "Grass3". A name
        // without it, or beginning with it, is taken whole.
        int end = mesh.Name.IndexOf("_Mesh", StringComparison.Ordinal);
        string model = end > 0 ? mesh.Name[..end] : mesh.Name;
        // Asked first, so that neither "auto" nor a fitting texture lets an excluded model in.
        if (BeginsLike(model, excluded))
            return false;
        return Settings.Is("auto", false) || BeginsLike(model, models)
            || Array.Exists(renderer.Materials, material => HasHoles(material) && BeginsLike(material!.MainTexture?.Name ?? "", textures));
    }

    static bool BeginsLike(string name, string[] beginnings) =>
        Array.Exists(beginnings, beginning => name.StartsWith(beginning, StringComparison.OrdinalIgnoreCase));

    static bool HasHoles(Material? material) =>
        material is not null && material.Values.GetFloat("_AlphaTest") > 0.5f && material.Values.GetFloat(Material.TARGET_BLEND) == 0;

    static int TrianglesOf(Mesh mesh) => Enumerable.Range(0, mesh.SubMeshCount).Sum(part => mesh.GetTriangles(part).Length / 3);

    async Task Cross(int mine)
    {
        double start = Clock.RealNow;
        var shape = new SheetCrosser(Settings);
        // Gathered into an array before the worker starts, because Leave may clear flat while it
        // runs. The materials of the first renderer stand for all that share the mesh.
        var wanted = flat.Select(pair => (Mesh: pair.Key, HasHoles: Array.ConvertAll(pair.Value[0].Materials, HasHoles))).ToArray();
        var made = await Worker.Run(() => Array.ConvertAll(wanted, one => (one.Mesh, Copy: shape.Cross(one.Mesh, one.HasHoles))));
        int objects = 0, added = 0;
        foreach (var (mesh, copy) in made)
        {
            if (copy is null)
                continue;
            // After Leave nobody else knows the copies that aren't in crossed yet, so the loop
            // runs on to destroy each of them. While the visit lasts, flat still has the mesh, and
            // the lookup below can't fail.
            if (mine != entered || !mesh.Alive())
            {
                copy.Destroy();
                continue;
            }
            // Each kind in a frame of its own: there are hundreds of plants.
            crossed.Add(mesh, copy);
            int more = TrianglesOf(copy) - TrianglesOf(mesh);
            foreach (var renderer in flat[mesh])
            {
                if (!renderer.Alive() || renderer.Mesh != mesh)
                    continue;
                renderer.Mesh = copy;
                objects++;
                added += more;
            }
            await Wait.NextFrame();
        }
        if (mine == entered)
            Log.Info($"[HD] cruzadas {crossed.Count} mallas ({objects} objetos, {shape.Planes} planos), +{added} tris objetos, {(Clock.RealNow - start) * 1000:F0} ms");
    }
}
