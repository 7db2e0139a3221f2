/*
 * Lays a second mesh over the ground, in which each texture runs on with falling opacity over
 * neighbouring tiles of other textures. Build computes a weight per tile corner for each texture,
 * lets Cover pick the tiles it reaches, gathers them in an Overlay as one submesh per texture and
 * shows that under the terrain object. Tiles and corners lie in flat arrays of 256 by 256: t + 1
 * is the next in the row, t + 256 the same place one row on. Painted masks stay in a static list
 * until the next Build destroys them.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Softens the hard edges between the textures of the ground: each one runs out over its neighbours.</summary>
static partial class TerrainSmooth
{
    const int SIZE = 256, CELLS = SIZE * SIZE;

    static readonly List<Texture> masks = [];

    public static void Build(int map, SceneObject terrain, MapLoader.Grids grids, Mesh ground, TileShape[] shapes)
    {
        // Stands before the checks below, so that the masks of the last build are freed even when
        // smoothing is now off.
        masks.ForEach(mask => mask.Destroy());
        masks.Clear();
        var smooth = Section.Hd("smooth", isOn: false);
        float noise = smooth.Number("noise", 0.5f, 0, 1), strength = smooth.Number("strength", 1, 0, 1);
        if (!smooth.IsOn || strength <= 0.01f)
            return;
        int blur = (int)smooth.Number("blur", 1, 0, 4);
        var pixel = smooth.Part("pixel");
        LoadHdAtlas(map, smooth.Part("hd"));
        ShaderValues.Global.Set("_RynSmooth", new Vector4(pixel.Number("noise", 0.35f, 0, 1), pixel.Number("noiseScale", 60, 5, 1000), pixel.Number("soft", 0.08f, 0.01f, 0.5f), pixel.Number("zone", 1, 0.2f, 4)));
        ShaderValues.Global.Set("_RynBorder", new Vector4(pixel.Number("warp", 120, 0, 600), pixel.Number("fine", 0.25f, 0, 1), pixel.Number("fineScale", 30, 3, 500), pixel.Number("height", 1.2f, 0, 4)));
        ShaderValues.Global.Set("_RynPatches", new Vector4(pixel.Number("patches", 0.6f, 0, 1), pixel.Number("patchScale", 90, 10, 1000), 0, 0));

        double start = Clock.RealNow;
        var same = SameOf(smooth);
        var tiles = new int[CELLS];
        for (int i = 0; i < CELLS; i++)
        {
            // Indices from 30 up count as texture 0. Grouped textures then take one number, so no
            // border arises between them.
            int tile = grids.Layer1(i) < 30 ? grids.Layer1(i) : 0;
            tiles[i] = same.GetValueOrDefault(tile, tile);
        }
        // A single texture has nothing to run out over. Sorting keeps the order of the submeshes
        // independent of which tile comes first on the map.
        int[] textures = [.. tiles.Distinct().Where(tile => !IsExcluded(map, tile)).Order()];
        if (textures.Length < 2)
            return;

        // Side by side: of all that a map needs, these pictures take longest.
        var weights = new float[textures.Length][];
        var painted = new Texture?[textures.Length];
        bool hasMasks = pixel.Is("on", true);
        int softness = (int)pixel.Number("blur", 2, 0, 8);
        // Each run writes only to its own index of weights and painted, so no lock is needed. The
        // shared list is filled after the loop, because List does not bear writes from several
        // threads.
        Parallel.For(0, textures.Length, i =>
        {
            weights[i] = WeightsOf(textures[i], tiles, blur);
            if (hasMasks && HdChannel(textures[i]) < 0)
                painted[i] = PaintMask(weights[i], softness);
        });
        masks.AddRange(painted.OfType<Texture>());

        bool[] isOpen = FindOpen(map, grids, shapes, tiles);
        var overlay = new Overlay(ground);
        for (int i = 0; i < textures.Length; i++)
        {
            int channel = HdChannel(textures[i]), before = overlay.Count;
            Cover(overlay, textures[i], tiles, isOpen, weights[i], noise, strength, channel);
            // A texture that covered no tile gets neither submesh nor material.
            if (overlay.Count > before)
                overlay.EndTexture(MaterialFor(map, textures[i], channel, painted[i]));
        }
        int taken = overlay.Count;
        if (taken == 0)
            return;
        overlay.Show($"Terrain_{map}_transicion", terrain);
        Log.Info(string.Format(Cultures.Player, "[HD] transiciones suelo mapa {0}: {1} texturas, {2} casillas, {3} vértices, blur {4} ruido {5:0.00} ({6:0} ms)",
            map, textures.Length, taken, 4 * taken, blur, noise, (Clock.RealNow - start) * 1000));
    }

    /// <summary>Tiles over which another texture may lie. Nothing may hang over a hole.</summary>
    static bool[] FindOpen(int map, MapLoader.Grids grids, TileShape[] shapes, int[] tiles)
    {
        var excluded = tiles.Distinct().Where(tile => IsExcluded(map, tile)).ToHashSet();
        var isOpen = new bool[CELLS];
        // The last row and column only close the tiles before them, as a tile needs corners t + 1
        // and t + 256. Shapes are counted with 255 to a row: t = 515 is row 2, column 3, and 515 -
        // 2 = 513 = 2 * 255 + 3.
        for (int t = 0; t < CELLS - SIZE; t++)
            isOpen[t] = t % SIZE != SIZE - 1 && shapes[t - t / SIZE] == TileShape.Whole && !excluded.Contains(tiles[t]) && !MapLoader.IsCovered(grids, t);
        return isOpen;
    }

    static void Cover(Overlay overlay, int texture, int[] tiles, bool[] isOpen, float[] weights, float noise, float strength, int channel)
    {
        for (int t = 0; t < CELLS - SIZE; t++)
        {
            // Without an HD channel, tiles that the weights do not reach are dropped before the
            // noise is worked out.
            if (!isOpen[t] || tiles[t] == texture || channel < 0 && weights[t] + weights[t + 1] + weights[t + SIZE] + weights[t + SIZE + 1] < 0.001f)
                continue;
            var opacity = new Vector4(A(weights, t, noise, texture), A(weights, t + 1, noise, texture), A(weights, t + SIZE, noise, texture), A(weights, t + SIZE + 1, noise, texture));
            // With an HD channel its cover alone decides, even where all four opacities are 0. The
            // threshold is tested before strength is applied, so a low strength fades the border
            // but does not shrink it.
            if (channel < 0 ? opacity.X + opacity.Y + opacity.Z + opacity.W >= 0.02f : hdCover[channel][t])
                overlay.Add(t, opacity * strength);
        }
    }

    /// <summary>Textures that count as one: each group by its first one.</summary>
    internal static Dictionary<int, int> SameOf(Section smooth)
    {
        var same = new Dictionary<int, int>();
        foreach (var group in (smooth.List("same") ?? []).OfType<List<object?>>())
        {
            if (group.Count == 0 || group[0] is not double first)
                continue;
            // The group [3, 7, 9] turns 7 and 9 into 3, and 3 into itself. A number in two groups
            // follows the later one, and the result is not looked up again.
            foreach (double tile in group.OfType<double>())
                same[(int)tile] = (int)first;
        }
        return same;
    }

    /// <summary>The share of a texture around a corner, a little uneven where it is half.</summary>
    public static float A(float[] weights, int i, float noise, int tile)
    {
        float weight = weights[i];
        if (noise <= 0 || weight <= 0 || weight >= 1)
            return weight;
        // The hash depends only on corner and texture, so tiles that share a corner get the same
        // opacity there and no seam shows, and each build gives the same picture.
        uint hash = unchecked((uint)i * 73856093 ^ (uint)tile * 19349663);
        hash = unchecked((hash ^ hash >> 13) * 1540483477);
        float random = ((hash ^ hash >> 15) & 0xFFFF) / 65535f;
        // The swing is largest at one half and fades to nothing at 0 and 1. With noise 0.5, a
        // weight of 0.5 moves by up to 0.4, one of 0.25 by up to 0.2.
        return Maths.Clamp01(weight + (random - 0.5f) * noise * 0.8f * (1 - MathF.Abs(2 * weight - 1)) * 2);
    }

    /// <summary>
    /// Water is left out only while it is not frozen; a texture whose file has alpha is left out in
    /// either case.
    /// </summary>
    static bool IsExcluded(int map, int tile) => tile == MapLoader.WaterIndex && !MapLoader.IsFrozen || MapLoader.TileFile(map, tile).Alpha;

    /// <summary>Of each corner: how much of the tiles around it the texture has, and then as often the mean of the corners around.</summary>
    static float[] WeightsOf(int texture, int[] tiles, int blur)
    {
        var weights = Array.ConvertAll(tiles, tile => tile == texture ? 1f : 0);
        // The first pass turns tiles into corners, so it runs even with blur 0, and blur 1 makes
        // two passes. It ends at 254, the last tile of a row, the later ones at 255, the last
        // corner.
        for (int pass = 0; pass <= blur; pass++)
            weights = Blurred(weights, SIZE, radius: 1, last: pass == 0 ? SIZE - 2 : SIZE - 1);
        return weights;
    }

    static Material MaterialFor(int map, int texture, int channel, Texture? painted)
    {
        var material = MapLoader.TerrainMaterial(map, texture, overlay: true);
        material.Queue = 2005;
        // With no mask at hand, the opacity of the corners alone shapes the border.
        if ((channel >= 0 ? hdAtlas : painted) is not { } mask)
            return material;
        material.Set("_SmMaskTex", mask);
        material.Set("_SmMask", 1);
        if (channel >= 0)
        {
            material.Set("_SmHd", 1);
            material.Set("_SmChan", new Vector4(channel == 0 ? 1 : 0, channel == 1 ? 1 : 0, channel == 2 ? 1 : 0, channel == 3 ? 1 : 0));
        }
        return material;
    }

    /// <summary>Copies of single tiles of the ground, each with an opacity for its corners.</summary>
    sealed class Overlay(Mesh ground)
    {
        /// <summary>
        /// Same order as the components of the opacity in Cover; EndTexture builds its triangles on
        /// it too.
        /// </summary>
        static readonly int[] corners = [0, 1, SIZE, SIZE + 1];

        readonly List<int> vertices = [];
        readonly List<Vector4> colors = [];
        readonly List<int[]> triangles = [];
        readonly List<Material> materials = [];
        /// <summary>
        /// First vertex that belongs to no submesh yet.
        /// </summary>
        int from;

        public int Count => vertices.Count / 4;

        public void Add(int tile, Vector4 opacity)
        {
            for (int i = 0; i < 4; i++)
            {
                vertices.Add(tile + corners[i]);
                // Colour comes from the ground, so its shading carries over; only W is replaced by
                // the opacity.
                colors.Add(ground.Colors[tile + corners[i]] with { W = Maths.Clamp01(opacity[i]) });
            }
        }

        /// <summary>
        /// Closes the tiles added since the last call into one submesh. Call it before Show, or
        /// those tiles have vertices but no triangles. Triangles and materials grow together, so
        /// submesh i is drawn with material i.
        /// </summary>
        public void EndTexture(Material material)
        {
            var list = new List<int>();
            for (int p = from; p < vertices.Count; p += 4)
                list.AddRange([p, p + 2, p + 1, p + 1, p + 2, p + 3]);
            triangles.Add([.. list]);
            materials.Add(material);
            from = vertices.Count;
        }

        public void Show(string name, SceneObject terrain)
        {
            var mesh = new Mesh
            {
                Name = name,
                Vertices = [.. vertices.Select(i => ground.Vertices[i])],
                Uv = [.. vertices.Select(i => ground.Uv[i])],
                Normals = [.. vertices.Select(i => ground.Normals[i])],
                Colors = [.. colors],
                SubMeshCount = triangles.Count,
            };
            for (int i = 0; i < triangles.Count; i++)
                mesh.SetTriangles(triangles[i], i);
            mesh.RecalculateBounds();
            var shown = new SceneObject(name, terrain);
            var renderer = shown.Add<MeshRenderer>();
            renderer.Mesh = mesh;
            renderer.Materials = [.. materials];
            renderer.CastsShadows = false;
        }
    }
}
