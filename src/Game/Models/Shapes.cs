/*
 * Builds two small meshes in code on first use and keeps each in its property until it is no
 * longer alive, when the next read builds it anew. Callers get the same instance, so changing it
 * changes it for all who hold it.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Simple meshes that many share.</summary>
static class Shapes
{
    /// <summary>One unit wide and high, around its middle, facing against its z axis.</summary>
    [field: MaybeNull]
    public static Mesh Quad => field.Alive() ? field : field = MakeQuad();

    /// <summary>One unit in each direction, standing on its place.</summary>
    [field: MaybeNull]
    public static Mesh Box => field.Alive() ? field : field = MakeBox();

    static Mesh MakeBox()
    {
        var places = new List<Vector3>();
        var normals = new List<Vector3>();
        var triangles = new List<int>();
        foreach (var normal in (Vector3[])[Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ])
        {
            // Rotating the components gives an axis at right angles to the normal: (1, 0, 0)
            // yields (0, 0, 1).
            var side = new Vector3(normal.Y, normal.Z, normal.X);
            var up = Vector3.Cross(normal, side);
            // Four corners of its own for each side, since a shared corner could hold only one
            // normal.
            int first = places.Count;
            foreach (var (across, along) in ((float, float)[])[(-1, -1), (1, -1), (-1, 1), (1, 1)])
            {
                // Adding UnitY before halving lifts the height from -0.5..0.5 to 0..1.
                places.Add((normal + side * across + up * along + Vector3.UnitY) / 2);
                normals.Add(normal);
            }
            triangles.AddRange([first, first + 1, first + 3, first, first + 3, first + 2]);
        }
        var box = new Mesh { Name = "Box", Vertices = [.. places], Normals = [.. normals], Uv = new Vector2[places.Count] };
        box.SetTriangles([.. triangles]);
        box.RecalculateBounds();
        return box;
    }

    static Mesh MakeQuad()
    {
        var quad = new Mesh
        {
            Name = "Quad",
            Vertices = [new(-0.5f, -0.5f, 0), new(0.5f, -0.5f, 0), new(-0.5f, 0.5f, 0), new(0.5f, 0.5f, 0)],
            Normals = [-Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ],
            Uv = [new(0, 0), new(1, 0), new(0, 1), new(1, 1)],
        };
        // Wound so that the edges' cross product follows the normals, as in the box.
        quad.SetTriangles([0, 3, 1, 3, 0, 2]);
        quad.RecalculateBounds();
        return quad;
    }
}
