/*
 * Builds the demo's terrain in the constructor: it fills a grid of corner heights, hands it to a
 * collider and draws the same heights as meshes in square chunks. Each chunk is tried twice, with
 * grass and with paving, and IsPaved gives each tile to one of them. HeightAt counts from the
 * middle of the map, IsPaved and the meshes from its corner, from 0 to 25,600.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Demo;

/// <summary>The ground of the demo: a full map of hills around a flat plaza, from which four roads lead away.</summary>
sealed class Ground
{
    public const int TILES = 256;
    public const float TILE = 100, CENTRE = TILES * TILE / 2;

    /// <summary>From the middle to the edge of the plaza and of the roads, in units.</summary>
    public const float PLAZA = 1800, ROAD = 300;

    const int CHUNK = 32;

    /// <summary>
    /// One height for each tile corner, row after row along x, hence 257 by 257 for 256 tiles.
    /// </summary>
    readonly float[] heights = new float[(TILES + 1) * (TILES + 1)];

    public Ground(Material grass, Material paving)
    {
        for (int z = 0; z <= TILES; z++)
        {
            for (int x = 0; x <= TILES; x++)
                heights[z * (TILES + 1) + x] = HeightAt(x * TILE - CENTRE, z * TILE - CENTRE);
        }

        var ground = new SceneObject("Ground") { Layer = Layers.Find("Ground") };
        var collider = ground.Add<HeightGridCollider>();
        collider.Columns = collider.Rows = TILES;
        collider.TileSize = TILE;
        collider.Heights = heights;
        collider.Tiles = new TileShape[TILES * TILES];

        for (int z = 0; z < TILES; z += CHUNK)
        {
            for (int x = 0; x < TILES; x += CHUNK)
            {
                AddChunk(ground, x, z, grass, paved: false);
                AddChunk(ground, x, z, paving, paved: true);
            }
        }
    }

    public static bool IsPaved(float x, float z)
    {
        (x, z) = (MathF.Abs(x - CENTRE), MathF.Abs(z - CENTRE));
        return MathF.Min(x, z) < ROAD || MathF.Max(x, z) < PLAZA;
    }

    void AddChunk(SceneObject ground, int left, int near, Material material, bool paved)
    {
        var shape = new Shape();
        for (int z = near; z < near + CHUNK; z++)
        {
            for (int x = left; x < left + CHUNK; x++)
            {
                // The middle of a tile decides for all of it: column 125 has its middle 250 from
                // the axis and is road, column 124 with 350 is not.
                if (IsPaved((x + 0.5f) * TILE, (z + 0.5f) * TILE) != paved)
                    continue;
                int a = Corner(x, z), b = Corner(x, z + 1), c = Corner(x + 1, z + 1), d = Corner(x + 1, z);
                shape.Triangle(a, b, c);
                shape.Triangle(a, c, d);
            }
        }
        if (shape.IsEmpty)
            return;
        var chunk = new SceneObject(material.Name, ground).Add<MeshRenderer>();
        chunk.Mesh = shape.ToMesh(material.Name);
        chunk.Material = material;

        int Corner(int x, int z)
        {
            float height = heights[z * (TILES + 1) + x];
            float east = heights[z * (TILES + 1) + Math.Min(x + 1, TILES)], north = heights[Math.Min(z + 1, TILES) * (TILES + 1) + x];
            // Taken from the height grid, not from the triangles, so that chunks and materials
            // that meet at a corner get the same normal there. On the far border the neighbour is
            // the corner itself, and the slope counts as 0.
            var normal = new Vector3(height - east, TILE, height - north).Normalised();
            return shape.Corner(new(x * TILE, height, z * TILE), normal, x / 2f, z / 2f);
        }
    }

    /// <summary>Flat where people walk, then rising in long waves.</summary>
    static float HeightAt(float x, float z)
    {
        float fromRoad = MathF.Min(MathF.Abs(x), MathF.Abs(z)) - ROAD, fromPlaza = MathF.Max(MathF.Abs(x), MathF.Abs(z)) - PLAZA;
        // The smaller value wins, so hills need distance from both plaza and roads. They begin
        // 2,700 from the middle and 800 from a road's axis, and are full at 6,700 and 2,300.
        float wild = Maths.SmoothStep(0, 1, MathF.Min((fromPlaza - 900) / 4000, (fromRoad - 500) / 1500));
        // Lies between -0.2 and 2.6, which keeps the ground between -84 and 1,092.
        float waves = MathF.Sin(x * 0.0011f + 1) * MathF.Cos(z * 0.0009f) + 0.4f * MathF.Sin(x * 0.0031f + z * 0.0023f) + 1.2f;
        return wild * waves * 420;
    }
}
