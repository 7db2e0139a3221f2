using System.Numerics;

namespace Orvane.Engine;

partial class Mesh
{
    MeshSkin? skin;

    /// <summary>What posing needs to know of the vertices, computed once and again after they change.</summary>
    internal MeshSkin Skin => skin?.Version == Version ? skin : skin = new(this);
}

/// <summary>A skinned mesh as its bones see it.</summary>
sealed class MeshSkin
{
    internal MeshSkin(Mesh mesh)
    {
        Version = mesh.Version;
        var bindPoses = mesh.BindPoses;
        BindColumns = new Vector4[bindPoses.Length * 3];
        var boxes = new Bounds[bindPoses.Length];
        for (int i = 0; i < bindPoses.Length; i++)
        {
            var columns = Matrix4x4.Transpose(bindPoses[i]);
            (BindColumns[i * 3], BindColumns[i * 3 + 1], BindColumns[i * 3 + 2]) = (columns.X, columns.Y, columns.Z);
            boxes[i] = Bounds.Empty;
        }

        int count = Math.Min(mesh.Vertices.Length, mesh.BoneIndices.Length);
        for (int i = 0; i < count; i++)
        {
            int entry = mesh.BoneIndices[i];
            if ((uint)entry < boxes.Length)
            {
                Widen(entry);
            }
            else if (entry - boxes.Length is var at && (uint)at < mesh.BoneMixes.Length)
            {
                // Wherever its bones go, the vertex is somewhere between.
                for (int bone = 0; bone < 4; bone++)
                {
                    if (mesh.BoneMixes[at].Weights[bone] > 0)
                        Widen(mesh.BoneMixes[at][bone]);
                }
            }

            void Widen(int to) => boxes[to] = boxes[to].With(Vector3.Transform(mesh.Vertices[i], bindPoses[to]));
        }
        Boxes = boxes.Select((box, entry) => new BoneBox(entry, box.Centre, box.HalfSize)).Where(box => !boxes[box.Entry].IsEmpty).ToArray();
    }

    internal int Version { get; }

    /// <summary>The first three columns of each bind pose.</summary>
    internal Vector4[] BindColumns { get; }

    /// <summary>For each entry of the bone list that moves anything: the box around its vertices, in the space of the bone.</summary>
    internal BoneBox[] Boxes { get; }

    internal readonly record struct BoneBox(int Entry, Vector3 Centre, Vector3 HalfSize);
}
