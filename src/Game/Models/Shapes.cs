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

    static Mesh MakeQuad()
    {
        var quad = new Mesh
        {
            Name = "Quad",
            Vertices = [new(-0.5f, -0.5f, 0), new(0.5f, -0.5f, 0), new(-0.5f, 0.5f, 0), new(0.5f, 0.5f, 0)],
            Normals = [-Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ],
            Uv = [new(0, 0), new(1, 0), new(0, 1), new(1, 1)],
        };
        quad.SetTriangles([0, 3, 1, 3, 0, 2]);
        quad.RecalculateBounds();
        return quad;
    }
}
