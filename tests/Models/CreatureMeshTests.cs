/*
 * Checks the geometry that refines creature models, which is averaged normals, bulging edges and
 * split triangles, against values worked out by hand. Box supplies a cube from -1 to 1 with two
 * bones, parted by the sign of X, so an edge that runs between both bones has its middle at X = 0.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class CreatureMeshTests
{
    /// <summary>Six faces of two triangles each; no corner is shared.</summary>
    static Mesh Box()
    {
        var (places, normals) = (new List<Vector3>(), new List<Vector3>());
        for (int face = 0; face < 6; face++)
        {
            Vector3 n = default, u = default;
            n[face % 3] = face < 3 ? 1 : -1;
            u[(face + 1) % 3] = 1;
            // v turns with n, so u cross v gives n on all six sides and the triangles run the same
            // way round, seen from outside.
            var v = Vector3.Cross(n, u);
            foreach (var (a, b) in ((int, int)[])[(-1, -1), (1, -1), (1, 1), (-1, -1), (1, 1), (-1, 1)])
            {
                places.Add(n + u * a + v * b);
                normals.Add(n);
            }
        }
        var mesh = new Mesh { Vertices = [.. places], Normals = [.. normals], BoneIndices = [.. places.Select(place => place.X > 0 ? 1 : 0)], BindPoses = [Matrix4x4.Identity, Matrix4x4.Identity] };
        mesh.SetTriangles([.. Enumerable.Range(0, places.Count)]);
        return mesh;
    }

    [Fact]
    public void Normals_are_averaged_over_blunt_edges_only()
    {
        var box = Box();
        // The sides of a box meet at 90 degrees. A limit of 65 leaves them flat; 100 averages the
        // three sides at a corner, which points from the centre through that corner. Seven corners
        // make no whole triangles and give null.
        Assert.Equal(box.Normals, SmdModelLoader.ComputeSmooth(box.Vertices, box.Normals, 65)!);
        var round = SmdModelLoader.ComputeSmooth(box.Vertices, box.Normals, 100)!;
        Assert.All(round.Zip(box.Vertices), pair => Assert.True(Vector3.Distance(pair.First, Vector3.Normalize(pair.Second)) < 1e-5f));
        Assert.Null(SmdModelLoader.ComputeSmooth(box.Vertices[..7], box.Normals[..7], 65));
    }

    [Fact]
    public void A_curved_edge_bulges_and_its_middle_follows_both_bones()
    {
        Vector3 left = new(-0.6f, 0, 0.8f), right = new(0.6f, 0, 0.8f), end = new(2, 0, 0);
        // The normals lean 0.6 outward, which lifts both inner control points of the cubic edge by
        // 1.2 * 0.8 / 3 = 0.32. The middle takes 6/8 of that, 0.24, and the bulge scales it: half
        // gives 0.12.
        foreach (var (bulge, height) in ((float, float)[])[(1, 0.24f), (0.5f, 0.12f), (0, 0)])
            Assert.True(Vector3.Distance(new(1, 0, height), SmdModelLoader.PnMid(Vector3.Zero, end, left, right, bulge)) < 1e-6f);
        Assert.True(Vector3.Distance(Vector3.UnitZ, SmdModelLoader.PnNormal(Vector3.Zero, end, left, right)) < 1e-6f);

        using var game = new RunningGame();
        var finer = SmdModelLoader.BuildSubdivMesh(Box(), steps: 1, bulge: 1)!;
        // One step makes four triangles out of each of the twelve.
        Assert.Equal(48, SmdModelLoader.CountTris(finer));
        Assert.Contains(finer.Vertices, vertex => vertex.Length() > 1 && MathF.Abs(vertex.X) < 1e-5f);
        Assert.Equal(new Vector4(0.5f, 0.5f, 0, 0), Assert.Single(finer.BoneMixes.Select(mix => mix.Weights).Distinct()));
        // Bones 0 and 1 are the box's own; an index from 2 up stands for a mix. Only corners at X
        // = 0 have one, half and half.
        Assert.All(finer.Vertices.Zip(finer.BoneIndices), pair => Assert.Equal(MathF.Abs(pair.First.X) < 1e-5f, pair.Second >= 2));
    }
}
