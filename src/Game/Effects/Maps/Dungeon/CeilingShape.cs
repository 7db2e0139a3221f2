/*
 * Builds the meshes that close the dungeon's holes from above, with skirts hanging from them to
 * the neighbouring floor. The public Build first finds a usual floor height, then goes over the
 * map in square chunks and collects the meshes that hold anything. For a chunk, Cover lays a flat
 * quad over each covered tile with floor near it, and Hang adds the skirts. Both write through Add
 * into four shared lists, which the chunk's mesh copies before they are emptied.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>The meshes of a ceiling over holes, and of its skirts down to the floor around them.</summary>
sealed class CeilingShape(DungeonTiles tiles, Section settings)
{
    public const float HEIGHT = 295;

    const int SIZE = MapLoader.SIZE;

    /// <summary>
    /// These lists grow together, and triangles holds indices into places. They must be empty when
    /// a chunk starts, or its mesh would repeat the previous one.
    /// </summary>
    readonly List<Vector3> places = [];
    readonly List<Vector2> uv = [];
    readonly List<Vector4> colors = [];
    readonly List<int> triangles = [];

    readonly float high = settings.Number("height", HEIGHT), repeats = settings.Number("tile", 0.5f), inset = settings.Number("inset", 18);
    readonly bool hasSkirts = settings.Is("skirt", true);
    float usualFloor;

    /// <summary>In squares, so that only those near the eye are drawn.</summary>
    public List<Mesh> Build()
    {
        // CeilingAt falls back on this, so it has to be known before the first chunk.
        usualFloor = UsualFloor();
        List<Mesh> meshes = [];
        int chunk = (int)settings.Number("chunk", 32, 8, 128);
        for (int bottom = 0; bottom < SIZE; bottom += chunk)
        {
            for (int left = 0; left < SIZE; left += chunk)
            {
                if (Build(left, bottom, chunk) is { } mesh)
                    meshes.Add(mesh);
            }
        }
        return meshes;
    }

    static float FloorAt(int x, int y) => DungeonDressing.GroundAt((x * 100 + 50, y * 100 + 50, 0));

    float UsualFloor()
    {
        const float WITHOUT_ANY = 170;
        List<float> floors = [];
        for (int cell = 0; cell < MapLoader.CELLS; cell++)
        {
            // About one tile in seven is sampled, along diagonals: (3, 4) counts, (3, 5) does not.
            // The median taken below is hardly moved by a few very deep or high floors.
            if ((cell % SIZE + cell / SIZE) % 7 == 0 && !tiles.IsVoid(cell % SIZE, cell / SIZE))
                floors.Add(FloorAt(cell % SIZE, cell / SIZE));
        }
        floors.Sort();
        return floors.Count > 0 ? floors[floors.Count / 2] : WITHOUT_ANY;
    }

    /// <summary>Farther away from the edge nobody looks into a hole.</summary>
    bool HasFloorNear(int x, int y)
    {
        for (int j = -6; j <= 6; j += 2)
        {
            for (int i = -6; i <= 6; i += 2)
            {
                if (!tiles.IsVoid(x + i, y + j))
                    return true;
            }
        }
        return false;
    }

    /// <summary>So high above the floor around it.</summary>
    float CeilingAt(int x, int y)
    {
        // The smallest square with any floor in it decides, from 3 by 3 up to 9 by 9 tiles. Floors
        // at 160 and 180 average 170, which puts the ceiling at 465 by default.
        for (int reach = 1; reach <= 4; reach++)
        {
            float sum = 0;
            int count = 0;
            for (int j = y - reach; j <= y + reach; j++)
            {
                for (int i = x - reach; i <= x + reach; i++)
                {
                    if (tiles.IsVoid(i, j))
                        continue;
                    sum += FloorAt(i, j);
                    count++;
                }
            }
            if (count > 0)
                return sum / count + high;
        }
        return usualFloor + high;
    }

    Mesh? Build(int left, int bottom, int chunk)
    {
        for (int y = bottom; y < Math.Min(bottom + chunk, SIZE); y++)
        {
            for (int x = left; x < Math.Min(left + chunk, SIZE); x++)
            {
                if (tiles.IsCovered(x, y) && HasFloorNear(x, y))
                    Cover(x, y);
            }
        }
        if (places.Count == 0)
            return null;
        var mesh = new Mesh { Name = $"TechoVacio_{left}_{bottom}", Vertices = [.. places], Uv = [.. uv], Colors = [.. colors] };
        mesh.SetTriangles([.. triangles]);
        mesh.RecalculateNormals();
        mesh.RecalculateBounds();
        places.Clear();
        uv.Clear();
        colors.Clear();
        triangles.Clear();
        return mesh;
    }

    void Cover(int x, int y)
    {
        float top = CeilingAt(x, y), west = x * 100, south = y * 100, east = west + 100, north = south + 100;
        // Map Y goes into the mesh's Z, and height into its Y. The picture's coordinates come from
        // the tile's own, so it runs on across borders: at 0.5, tile 3 covers 1.5 to 2.
        Add(new(west, top, south), new(east, top, south), new(east, top, north), new(west, top, north), new Vector2(x, y) * repeats, new(repeats), 1);
        if (!hasSkirts)
            return;
        // From the edge of the floor up to the ceiling.
        Hang(x + 1, y, new(east - inset, south), new(east - inset, north), top);
        Hang(x - 1, y, new(west + inset, south), new(west + inset, north), top);
        Hang(x, y + 1, new(west, north - inset), new(east, north - inset), top);
        Hang(x, y - 1, new(west, south + inset), new(east, south + inset), top);
    }

    void Hang(int floorX, int floorY, Vector2 from, Vector2 to, float top)
    {
        // A skirt is needed where the neighbour has floor; toward another hole there is nothing to
        // hang down to.
        if (tiles.IsVoid(floorX, floorY))
            return;
        float floor = FloorAt(floorX, floorY);
        Add(new(from.X, floor, from.Y), new(to.X, floor, to.Y), new(to.X, top, to.Y), new(from.X, top, from.Y), default, new(repeats, repeats * (top - floor) / 100), 0.8f);
    }

    void Add(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector2 at, Vector2 size, float shade)
    {
        int first = places.Count;
        places.AddRange([a, b, c, d]);
        uv.AddRange([at, at + new Vector2(size.X, 0), at + size, at + new Vector2(0, size.Y)]);
        var color = new Vector4(shade, shade, shade, 1);
        colors.AddRange([color, color, color, color]);
        // Both triangles run the same way round, a-c-b and a-d-c. Reversing one would flip the
        // normal that RecalculateNormals gives it.
        triangles.AddRange([first, first + 2, first + 1, first, first + 3, first + 2]);
    }
}
