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
        var (lower, upper) = CollectTiles(groundGrids, MapAttributes.Walls(map));
        Replace(groundMesh, groundKeys!, lower);
        if (groundMesh2.Alive())
            Replace(groundMesh2, groundKeys2!, upper);
        if (groundCollider.Alive())
            groundCollider.Tiles = Shapes(MapAttributes.Walls(map));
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
        MapAttributes.Invalidate(map);
        var walls = MapAttributes.Walls(map);
        var (lower, upper) = CollectTiles(grids, walls);

        var mesh = new Mesh { Name = $"Terrain_{map}", Vertices = places, Uv = uv };
        FindNormals(mesh, lower, map);
        var (colors, upperColors) = LightGround(map, grids, mesh.Normals);
        mesh.Colors = colors;

        var terrain = new SceneObject($"Terrain_{map}", root);
        if (Layers.Find("Ground") is >= 0 and var layer)
            terrain.Layer = layer;
        (groundMesh, groundKeys) = (mesh, ShowTiles(terrain, mesh, lower, map, overlay: false));
        (groundGrids, groundMap) = (grids, map);

        groundCollider = terrain.Add<HeightGridCollider>();
        groundCollider.Heights = grids.Heights;
        groundCollider.Columns = groundCollider.Rows = SIZE - 1;
        groundCollider.TileSize = RynSpace.TerrainScale;
        groundCollider.Tiles = Shapes(walls);

        Log.Info($"[DiagSuelo] mapa {map} capa 2: " + string.Concat(upper.Select(pair => $"{pair.Key}:{pair.Value.Count / 6} ")));
        (groundMesh2, groundKeys2) = (null, null);
        if (upper.Count > 0)
        {
            groundMesh2 = new Mesh { Name = $"Terrain_{map}_capa2", Vertices = places, Uv = uv, Normals = mesh.Normals, Colors = upperColors };
            groundKeys2 = ShowTiles(new SceneObject($"Terrain_{map}_capa2", terrain), groundMesh2, upper, map, overlay: true);
        }
        TerrainSmooth.Build(map, terrain, grids, mesh, walls);
        if (map is 10 or >= 24 and <= 29 or 36)
            HideGround(terrain);
        if (KalimaWater.IsKalima(map))
            KalimaWater.Create(terrain);

        CurrentMapForAtmosphere = map;
        ApplyAtmosphere();
    }

    /// <summary>Usually only the first texture's slopes are shaded; the rest of the ground counts as level.</summary>
    static void FindNormals(Mesh mesh, TileLists lower, int map)
    {
        bool all = RynHd.SmoothCfg(map).FixNormals;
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
    static (TileLists Lower, TileLists Upper) CollectTiles(Grids grids, ushort[]? walls)
    {
        TileLists lower = new(), upper = new();
        for (int y = 0; y < SIZE - 1; y++)
        {
            for (int x = 0; x < SIZE - 1; x++)
            {
                int t = x + SIZE * y;
                if (walls is not null && (walls[t] & MapAttributes.TW_NOGROUND) != 0)
                    continue;

                int over = grids.Layer2(t), under = grids.Layer1(t);
                bool isCovered = IsCovered(grids, t);
                AddTile(lower.For(isCovered ? over : under < MOST_TILES ? under : 0), t);
                bool isSeen = grids.Opacity(t) + grids.Opacity(t + 1) + grids.Opacity(t + SIZE) + grids.Opacity(t + SIZE + 1) > 0;
                if (over < MOST_TILES && isSeen && !isCovered)
                    AddTile(upper.For(over), t);
            }
        }
        return (lower, upper);
    }

    /// <summary>Nothing is seen of the lower texture.</summary>
    public static bool IsCovered(Grids grids, int t) =>
        grids.Layer2(t) < MOST_TILES && grids.Opacity(t) >= 1 && grids.Opacity(t + 1) >= 1 && grids.Opacity(t + SIZE) >= 1 && grids.Opacity(t + SIZE + 1) >= 1;

    static void AddTile(List<int> triangles, int a)
    {
        int b = a + 1, c = a + SIZE, d = c + 1;
        triangles.AddRange([a, c, b, b, c, d]);
    }

    static TileShape[] Shapes(ushort[]? walls)
    {
        var shapes = new TileShape[(SIZE - 1) * (SIZE - 1)];
        for (int i = 0; walls is not null && i < shapes.Length; i++)
        {
            if ((walls[i % (SIZE - 1) + SIZE * (i / (SIZE - 1))] & MapAttributes.TW_NOGROUND) != 0)
                shapes[i] = TileShape.None;
        }
        return shapes;
    }

    /// <summary>The map's light, shaded by the slopes; the upper colours carry the opacity.</summary>
    static (Vector4[] Lower, Vector4[] Upper) LightGround(int map, Grids grids, Vector3[] normals)
    {
        var lower = ReadLightMap(map);
        var upper = new Vector4[CELLS];
        for (int i = 0; i < CELLS; i++)
        {
            var n = normals[i];
            float shade = Maths.Clamp01(0.5f + 0.5f * (n.X + n.Y - n.Z));
            lower[i] = new(lower[i].X * shade, lower[i].Y * shade, lower[i].Z * shade, 1);
            upper[i] = lower[i] with { W = grids.Opacity(i) };
        }
        ForgetRelief();
        Light = RynHd.TerrainLightFor(map) is (true, var blur, var floor) ? LightFinely(map, lower, upper, normals, blur, floor) : lower;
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
        ForgetRelief();
    }
}
