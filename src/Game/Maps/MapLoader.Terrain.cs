using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// The ground: one mesh with a part for each texture, and a second one for what is blended over it.
partial class MapLoader
{
    const int MOST_TILES = 30;

    static Mesh? groundMesh, groundMesh2;
    static int[]? groundKeys, groundKeys2;
    static Grids? groundGrids;
    static int groundMap = -1;
    static HeightGridCollider? groundCollider;

    /// <summary>What the ground of the loaded map is made of.</summary>
    public static Grids? Ground => groundGrids;

    /// <summary>Triangles by tile number, in the order in which the tiles were first met.</summary>
    sealed class TileLists : OrderedDictionary<int, List<int>>
    {
        public List<int> For(int tile)
        {
            if (!TryGetValue(tile, out var list))
                Add(tile, list = []);
            return list;
        }
    }

    public static Mesh? GroundMeshFor(int map) => map == groundMap && groundMesh.Alive() ? groundMesh : null;

    /// <summary>The server opened or closed ground: draws and walks on what is there now.</summary>
    public static void RefreshGround(int map)
    {
        if (map != groundMap || !groundMesh.Alive() || groundGrids is null)
            return;
        var shapes = Shapes(map);
        var (lower, upper) = CollectTiles(groundGrids, shapes);
        Replace(groundMesh, groundKeys!, lower);
        if (groundMesh2.Alive())
            Replace(groundMesh2, groundKeys2!, upper);
        if (groundCollider.Alive())
            groundCollider.Tiles = shapes;
        Log.Info($"[Mapa] suelo rehecho (TW_NOGROUND) mapa {map}");

        static void Replace(Mesh mesh, int[] keys, TileLists lists)
        {
            for (int i = 0; i < keys.Length; i++)
                mesh.SetTriangles(lists.TryGetValue(keys[i], out var triangles) ? [.. triangles] : [], i);
        }
    }

    static void BuildTerrain(int map, Grids grids, SceneObject root)
    {
        camHeights = grids.Heights;
        var places = new Vector3[CELLS];
        var uv = new Vector2[CELLS];
        for (int i = 0; i < CELLS; i++)
        {
            int x = i % SIZE, y = i / SIZE;
            places[i] = new(x * RynSpace.TerrainScale, grids.Heights[i], y * RynSpace.TerrainScale);
            uv[i] = new(x * 0.25f, y * 0.25f);
        }
        // Built again for another look, it stays as the server has changed it.
        if (map == groundMap)
            MapAttributes.ReadAgain(map);
        else
            MapAttributes.Invalidate(map);
        var shapes = Shapes(map);
        var (lower, upper) = CollectTiles(grids, shapes);

        var mesh = new Mesh { Name = $"Terrain_{map}", Vertices = places, Uv = uv };
        FindNormals(mesh, lower, map);
        var (colors, upperColors) = LightGround(map, grids, mesh.Normals);
        mesh.Colors = colors;

        var terrain = new SceneObject($"Terrain_{map}", root);
        if (Layers.Find("Ground") is >= 0 and var layer)
            terrain.Layer = layer;
        (groundMesh, groundKeys) = (mesh, ShowTiles(terrain, mesh, lower, map, overlay: false));
        (groundGrids, groundMap) = (grids, map);
        TellShore(map, grids, terrain.Get<MeshRenderer>()!);

        groundCollider = terrain.Add<HeightGridCollider>();
        groundCollider.Heights = grids.Heights;
        groundCollider.Columns = groundCollider.Rows = SIZE - 1;
        groundCollider.TileSize = RynSpace.TerrainScale;
        groundCollider.Tiles = shapes;

        Log.Info($"[DiagSuelo] mapa {map} capa 2: " + string.Concat(upper.Select(pair => $"{pair.Key}:{pair.Value.Count / 6} ")));
        (groundMesh2, groundKeys2) = (null, null);
        if (upper.Count > 0)
        {
            groundMesh2 = new Mesh { Name = $"Terrain_{map}_capa2", Vertices = places, Uv = uv, Normals = mesh.Normals, Colors = upperColors };
            groundKeys2 = ShowTiles(new SceneObject($"Terrain_{map}_capa2", terrain), groundMesh2, upper, map, overlay: true);
        }
        TerrainSmooth.Build(map, terrain, grids, mesh, shapes);
        if (map == MapNumbers.SKY || MapNumbers.IsKalima(map))
            HideGround(terrain);
        if (MapNumbers.IsKalima(map))
            KalimaWater.Create(terrain);

        CurrentMapForAtmosphere = map;
    }

    /// <summary>Usually only the first texture's slopes are shaded; the rest of the ground counts as level.</summary>
    static void FindNormals(Mesh mesh, TileLists lower, int map)
    {
        // The sun needs to know how each slope lies.
        bool all = HasRelief || Section.Hd("fixNormals", isOn: false).IsOn;
        mesh.SetTriangles([.. (all ? lower.Values : lower.Values.Take(1)).SelectMany(triangles => triangles)]);
        mesh.RecalculateNormals();
        if (!all)
            return;
        int bare = 0;
        for (int i = 0; i < mesh.Normals.Length; i++)
        {
            if (mesh.Normals[i].LengthSquared() >= 0.000001f)
                continue;
            mesh.Normals[i] = Vector3.UnitY;
            bare++;
        }
        Log.Info($"[Mapa] normales del suelo mapa {map}: toda la malla ({mesh.GetTriangles(0).Length / 3} triángulos, {bare} vértices sin casilla -> arriba)");
    }

    /// <summary>Sorts the tiles by what covers them. Fully covered ones show only the upper texture.</summary>
    static (TileLists Lower, TileLists Upper) CollectTiles(Grids grids, TileShape[] shapes)
    {
        TileLists lower = new(), upper = new();
        for (int i = 0; i < CELLS; i++)
        {
            // Neighbours follow each other, so that whatever is drawn of the ground is in one piece.
            int x = EvenBits(i), y = EvenBits(i >> 1);
            if (x == SIZE - 1 || y == SIZE - 1)
                continue;
            int t = x + SIZE * y;
            var shape = shapes[x + (SIZE - 1) * y];
            if (shape == TileShape.None)
                continue;

            int over = grids.Layer2(t), under = grids.Layer1(t);
            bool isCovered = IsCovered(grids, t);
            AddTile(lower.For(isCovered ? over : under < MOST_TILES ? under : 0), t, shape);
            bool isSeen = grids.Opacity(t) + grids.Opacity(t + 1) + grids.Opacity(t + SIZE) + grids.Opacity(t + SIZE + 1) > 0;
            if (over < MOST_TILES && isSeen && !isCovered)
                AddTile(upper.For(over), t, shape);
        }
        return (lower, upper);
    }

    static int EvenBits(int number)
    {
        int bits = 0;
        for (int i = 0; number >> i * 2 > 0; i++)
            bits |= (number >> i * 2 & 1) << i;
        return bits;
    }

    /// <summary>Nothing is seen of the lower texture.</summary>
    public static bool IsCovered(Grids grids, int t) =>
        grids.Layer2(t) < MOST_TILES && grids.Opacity(t) >= 1 && grids.Opacity(t + 1) >= 1 && grids.Opacity(t + SIZE) >= 1 && grids.Opacity(t + SIZE + 1) >= 1;

    static void AddTile(List<int> triangles, int a, TileShape shape)
    {
        int b = a + 1, c = a + SIZE, d = c + 1;
        triangles.AddRange(shape switch
        {
            TileShape.WithoutBottomLeft => [b, c, d],
            TileShape.WithoutBottomRight => [a, c, d],
            TileShape.WithoutTopLeft => [a, d, b],
            TileShape.WithoutTopRight => [a, c, b],
            _ => (ReadOnlySpan<int>)[a, c, b, b, c, d],
        });
    }

    /// <summary>Whether the loaded ground ends in slants at corners: whoever builds at its edge follows them.</summary>
    public static bool HasCutCorners { get; private set; }

    /// <summary>At an abyss, corners of tiles are cut off.</summary>
    static bool CutsCorners =>
        Section.Hd("snow", isOn: false).IsOn && Section.OfMap("winter").Part("abyss") is { IsOn: true } abyss && abyss.Is("chamfer", true);

    static TileShape[] Shapes(int map)
    {
        var walls = MapAttributes.Walls(map);
        bool cutCorners = HasCutCorners = CutsCorners;
        var shapes = new TileShape[(SIZE - 1) * (SIZE - 1)];
        for (int i = 0; walls is not null && i < shapes.Length; i++)
            shapes[i] = MapAttributes.ShapeOf(walls, i % (SIZE - 1), i / (SIZE - 1), cutCorners);
        return shapes;
    }

    /// <summary>The water is ice: it neither flows nor has a shore.</summary>
    public static bool IsFrozen => Section.Hd("ice", isOn: false).IsOn;

    /// <summary>The water and what lies around most of it, for whoever draws a finer shore.</summary>
    static void TellShore(int map, Grids grids, MeshRenderer ground)
    {
        var tiles = new byte[CELLS];
        for (int i = 0; i < CELLS; i++)
            tiles[i] = grids.Layer1(i) < MOST_TILES ? grids.Layer1(i) : (byte)0;

        var counts = new OrderedDictionary<byte, int>();
        for (int y = 1; y < SIZE - 1; y++)
        {
            for (int x = 1; x < SIZE - 1; x++)
            {
                int t = x + SIZE * y;
                if (tiles[t] != WaterIndex)
                    continue;
                foreach (int next in (ReadOnlySpan<int>)[t - 1, t + 1, t - SIZE, t + SIZE])
                {
                    if (tiles[next] != WaterIndex)
                        counts[tiles[next]] = counts.GetValueOrDefault(tiles[next]) + 1;
                }
            }
        }
        // Of equal ones the first counts.
        int shore = counts.Count == 0 ? -1 : counts.MaxBy(pair => pair.Value).Key;
        Shore.Remember(tiles, IsFrozen ? NO_TILE : WaterIndex, TextureOf(shore), TextureOf(WaterIndex));

        Texture? TextureOf(int tile) => Array.IndexOf(groundKeys!, tile) is >= 0 and var part ? ground.GetMaterial(part)?.MainTexture : null;
    }

    /// <summary>The map's light, shaded by the slopes; the upper colours carry the opacity.</summary>
    static (Vector4[] Lower, Vector4[] Upper) LightGround(int map, Grids grids, Vector3[] normals)
    {
        var lower = ReadLightMap(map, grids);
        var level = HasRelief ? (Vector4[])lower.Clone() : lower;
        var upper = new Vector4[CELLS];
        for (int i = 0; i < CELLS; i++)
        {
            var n = normals[i];
            float shade = Maths.Clamp01(0.5f + 0.5f * (n.X + n.Y - n.Z));
            lower[i] = new(lower[i].X * shade, lower[i].Y * shade, lower[i].Z * shade, 1);
            upper[i] = lower[i] with { W = grids.Opacity(i) };
        }
        Light = Section.Hd("terrainLight", isOn: false) is { IsOn: true } wish ? LightFinely(wish, map, level, lower, upper, normals) : lower;
        return (lower, upper);
    }

    /// <summary>One part of the mesh and one material for each tile number, in ascending order.</summary>
    static int[] ShowTiles(SceneObject on, Mesh mesh, TileLists lists, int map, bool overlay)
    {
        int[] keys = [.. lists.Keys.Order()];
        mesh.SubMeshCount = keys.Length;
        for (int i = 0; i < keys.Length; i++)
            mesh.SetTriangles([.. lists[keys[i]]], i);
        mesh.RecalculateBounds();
        var renderer = on.Add<MeshRenderer>();
        renderer.Mesh = mesh;
        renderer.CastsShadows = false;
        renderer.Materials = Array.ConvertAll(keys, tile => TerrainMaterial(map, tile, overlay));
        return keys;
    }

    /// <summary>There one walks on something else; the ground only carries.</summary>
    static void HideGround(SceneObject terrain)
    {
        List<Renderer> renderers = [];
        terrain.GetAllBelow(renderers, includeInactive: true);
        foreach (var renderer in renderers)
            renderer.Enabled = false;
    }

    static void ResetGround()
    {
        groundMesh = groundMesh2 = null;
        groundKeys = groundKeys2 = null;
        groundGrids = null;
        groundCollider = null;
        groundMap = -1;
    }
}
