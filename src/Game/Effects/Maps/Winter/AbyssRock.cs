/*
 * Builds the mesh that hangs below each border between ground and void. Build runs over the tiles;
 * AddEdges picks their borders, and AddEdge stores them, sums the outward ways of each corner and
 * lowers Top. Only then does Hang make a column of vertices for both ends of each edge, which
 * Build joins with triangles. That order matters, since Hang needs the finished sums and the Floor
 * and fogTop that follow from Top. The lists are only added to, so a second Build on the same
 * object would hang every edge twice.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// The mesh of what hangs into an abyss: a strip of rock below each edge of the ground, and the snowy rim as a part of its own.
/// Its colours say how deep a place lies, how much snow is on it, whether it is the rim, and how much fog is before it.
/// </summary>
sealed class AbyssRock(Section settings)
{
    const int TILES = MapLoader.SIZE - 1;
    const float TILE = 100, MAP = TILES * TILE;
    const float ROCK = 0, RIM = 1;

    /// <summary>
    /// Shares of the way from the top of the rock to Floor, one row of vertices each; they lie
    /// closer near the top.
    /// </summary>
    static readonly float[] ledges = [0, 0.05f, 0.14f, 0.28f, 0.46f, 0.7f, 1];

    readonly List<(Vector2 From, Vector2 To)> edges = [];
    // Ways out of the ground, added up where edges meet: so strips join without a crack.
    readonly Dictionary<Vector2, Vector2> outwards = [];
    /// <summary>
    /// These four lists grow together in Add, so one index means the same vertex in each.
    /// </summary>
    readonly List<Vector3> places = [], normals = [];
    readonly List<Vector2> uv = [];
    readonly List<Vector4> colors = [];
    readonly List<int> rock = [], rim = [];

    readonly Section lip = settings.Part("lip");
    readonly float units = MathF.Max(settings.Number("tile", 260), 50), stretch = MathF.Max(settings.Number("vStretch", 1.8f), 0.3f);
    float fogTop;

    public bool HasRim { get; } = settings.Part("lip").Is("on", true);
    public int Edges => edges.Count;

    /// <summary>The height of the lowest edge.</summary>
    public float Top { get; private set; } = float.MaxValue;
    /// <summary>
    /// Stays 0, and Top stays float.MaxValue, until Build has found an edge.
    /// </summary>
    public float Floor { get; private set; }

    /// <summary>Null where the ground has no end.</summary>
    public Mesh? Build(ushort[] walls, bool cutCorners)
    {
        for (int i = 0; i < TILES * TILES; i++)
            AddEdges(walls, i % TILES, i / TILES, cutCorners);
        if (edges.Count == 0)
            return null;

        // Top is final only here. One floor serves all edges, so the strips end level however high
        // their ground lies.
        Floor = Top - MathF.Max(settings.Number("floorDepth", 2600), 600);
        fogTop = Top - settings.Part("fog").Number("start", 250);
        foreach (var (from, to) in edges)
        {
            int first = places.Count;
            // On a straight border the running length goes on from edge to edge: one from (100, 0)
            // to (200, 0) covers 100 to 200, and the next starts at 200.
            Hang(from, from.X + from.Y);
            int second = places.Count;
            Hang(to, from.X + from.Y + Vector2.Distance(from, to));
            // A column has 11 vertices with a rim and 7 without, so 10 or 6 quads. The first three
            // join the four rim vertices; the fourth leads from rim to rock and counts as rock.
            for (int i = 0; i < second - first - 1; i++)
                (HasRim && i < 3 ? rim : rock).AddRange([first + i, second + i, first + i + 1, first + i + 1, second + i, second + i + 1]);
        }

        var mesh = new Mesh { Name = "RuzuvoAbismo", Vertices = [.. places], Normals = [.. normals], Uv = [.. uv], Colors = [.. colors], SubMeshCount = 2 };
        mesh.SetTriangles([.. rock]);
        mesh.SetTriangles([.. rim], 1);
        mesh.RecalculateBounds();
        return mesh;
    }

    void AddEdges(ushort[] walls, int x, int y, bool cutCorners)
    {
        // A slanted tile gets its diagonal alone, with the way pointing to the missing corner; the
        // returns skip the tests of its four sides.
        Vector2 a = new Vector2(x, y) * TILE, b = a + new Vector2(TILE, 0), c = a + new Vector2(0, TILE), d = a + new Vector2(TILE);
        switch (MapAttributes.ShapeOf(walls, x, y, cutCorners))
        {
            case TileShape.None:
                return;
            case TileShape.WithoutBottomLeft:
                AddEdge(b, c, new(-1, -1));
                return;
            case TileShape.WithoutBottomRight:
                AddEdge(a, d, new(1, -1));
                return;
            case TileShape.WithoutTopLeft:
                AddEdge(a, d, new(-1, 1));
                return;
            case TileShape.WithoutTopRight:
                AddEdge(b, c, new(1, 1));
                return;
        }
        if (MapAttributes.IsVoid(walls, x - 1, y))
            AddEdge(a, c, new(-1, 0));
        if (MapAttributes.IsVoid(walls, x + 1, y))
            AddEdge(b, d, new(1, 0));
        if (MapAttributes.IsVoid(walls, x, y - 1))
            AddEdge(a, b, new(0, -1));
        if (MapAttributes.IsVoid(walls, x, y + 1))
            AddEdge(c, d, new(0, 1));
    }

    void AddEdge(Vector2 from, Vector2 to, Vector2 way)
    {
        edges.Add((from, to));
        // At length 1 slanted and straight edges weigh the same. A corner with (-1, 0) and (0, -1)
        // sums to (-1, -1), which Hang shortens to about (-0.71, -0.71).
        way = Vector2.Normalize(way);
        outwards[from] = outwards.GetValueOrDefault(from) + way;
        outwards[to] = outwards.GetValueOrDefault(to) + way;
        Top = MathF.Min(Top, MathF.Min(GroundAt(from), GroundAt(to)));
    }

    static float GroundAt(Vector2 point) => MapLoader.TryHeightAt(point.X, point.Y, out float height) ? height : 0;

    /// <summary>From -1 to 1, so many units from one value to the next.</summary>
    static float Uneven(Vector2 point, float size, int seed) =>
        2 * PaintedNoise.Clouds(point.X / MAP, point.Y / MAP, (int)(MAP / size), 1, seed) - 1;

    /// <summary>A column of the strip: over the rim, and down to the floor.</summary>
    void Hang(Vector2 point, float along)
    {
        var way = outwards[point];
        // Opposite ways cancel out, as (1, 0) and (-1, 0) do, and normalizing a zero vector would
        // give NaN.
        way = way.LengthSquared() > 0.000001f ? Vector2.Normalize(way) : Vector2.UnitY;
        float ground = GroundAt(point), u = along / units, broad = Uneven(point, 108, 1), sway = broad * lip.Number("noise", 12);
        if (HasRim)
        {
            float fine = Uneven(point, 48, 2), reach = lip.Number("out", 15) + sway;
            // The rim starts 14 inside the edge and just above the ground, bulges out to reach and
            // curls back under, to about 28 below.
            Add(point - way * 14, ground + 3, way, new(u, 0), new(0, 0, RIM, 0));
            Add(point + way * reach * 0.75f, ground + 6 + 3 * fine, way, new(u, 0.06f), new(0, 0, RIM, 0));
            Add(point + way * reach, ground - 9, way, new(u, 0.14f), new(0, 0, RIM, 0));
            Add(point + way * reach * 0.55f, ground - 28 + 6 * fine, way, new(u, 0.22f), new(0, 0, RIM, 0));
        }

        // The lowest rim point is at most 34 below the ground, so the rock starts beneath it.
        float top = ground - 36, rough = lip.Number("rockNoise", 22);
        for (int i = 0; i < ledges.Length; i++)
        {
            float depth = ledges[i], height = float.Lerp(top, Floor, depth);
            // The top and bottom rows stay in line; between them the bumps shrink with depth. The
            // noise depends on place and row alone, so two edges that meet get the same column.
            float aside = i == 0 || i == ledges.Length - 1 ? 0 : (1 - depth) * rough * Uneven(point, 59, 3 + i);
            // Only the ledges at 0.14 and 0.28 carry snow, in patches where the noise is above
            // -0.1.
            float snow = i is 2 or 3 ? Maths.Clamp01(1.5f * Uneven(point, 77, 10 + i) + 0.15f) : 0;
            // 0 down to fogTop and 1 at Floor. With the default depths of 250 and 2600, a place
            // 1425 below Top gets 0.5.
            float fog = Maths.Clamp01((fogTop - height) / MathF.Max(fogTop - Floor, 1));
            // By default v grows by 1 every 260 * 1.8 = 468 units down.
            Add(point + way * (aside + (HasRim ? 0.3f * sway : 0)), height, way, new(u, (ground - height) / (units * stretch)), new(depth, snow, ROCK, fog));
        }
    }

    void Add(Vector2 point, float height, Vector2 way, Vector2 at, Vector4 color)
    {
        // Map places have their height in Z, the mesh has it in Y, so Y and Z change places here
        // and in the normals.
        places.Add(new(point.X, height, point.Y));
        normals.Add(new(way.X, 0, way.Y));
        uv.Add(at);
        colors.Add(color);
    }
}
