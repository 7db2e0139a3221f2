using System.Numerics;

namespace Orvane.Engine;

partial class Mesh
{
    /// <summary>Normals from the triangles of each vertex, weighted by area, without welding. A vertex without triangles gets zero.</summary>
    public void RecalculateNormals()
    {
        // Meshes that change in every frame keep their array.
        var sums = IsDynamic && normals.Length == vertices.Length ? normals : new Vector3[vertices.Length];
        Array.Clear(sums);
        foreach (var indices in triangles)
        {
            for (int i = 0; i + 2 < indices.Length; i += 3)
            {
                int a = indices[i], b = indices[i + 1], c = indices[i + 2];
                var normal = Vector3.Cross(vertices[b] - vertices[a], vertices[c] - vertices[a]);
                sums[a] += normal;
                sums[b] += normal;
                sums[c] += normal;
            }
        }
        for (int i = 0; i < sums.Length; i++)
            sums[i] = sums[i] == Vector3.Zero ? Vector3.Zero : Vector3.Normalize(sums[i]);
        Normals = sums;
    }
}
