using System.Numerics;

namespace Orvane.Engine;

partial class Mesh
{
    const int BLOCK_TRIANGLES = 256, LARGE = BLOCK_TRIANGLES * 8;

    MeshBlock[][] blocks = [];
    int blocksVersion = -1;

    /// <summary>
    /// The pieces of a large part of a rigid mesh, such as the ground of a whole map: only those in view are drawn. None for
    /// what is drawn whole. They are small where neighbouring triangles follow each other.
    /// </summary>
    internal ReadOnlySpan<MeshBlock> BlocksOf(int subMesh)
    {
        if (IsDynamic || boneIndices.Length > 0 || triangles.Length == 0)
            return [];
        if (blocksVersion != Version)
        {
            blocksVersion = Version;
            blocks = Array.ConvertAll(triangles, indices => indices.Length < LARGE * 3 ? [] : BlocksAmong(indices));
        }
        return blocks[Math.Min(subMesh, blocks.Length - 1)];
    }

    MeshBlock[] BlocksAmong(int[] indices)
    {
        var found = new MeshBlock[(indices.Length + BLOCK_TRIANGLES * 3 - 1) / (BLOCK_TRIANGLES * 3)];
        for (int i = 0; i < found.Length; i++)
        {
            int first = i * BLOCK_TRIANGLES * 3, count = Math.Min(BLOCK_TRIANGLES * 3, indices.Length - first);
            var box = Bounds.Empty;
            foreach (int index in indices.AsSpan(first, count))
                box = box.With(vertices[index]);
            found[i] = new(box.Centre, box.HalfSize, first, count);
        }
        return found;
    }
}

/// <summary>Triangles that follow each other, as a range of the part's indices, and the box around them.</summary>
readonly record struct MeshBlock(Vector3 Centre, Vector3 HalfSize, int First, int Count);
