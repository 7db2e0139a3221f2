using System.Numerics;

namespace Orvane.Engine;

partial class SkinnedRenderer
{
    public override Bounds WorldBounds
    {
        get
        {
            if (!Mesh.Alive())
                return Bounds.Around(Owner.Position, default);
            if (Bones is null)
                return Mesh.Bounds.Transformed(Owner.WorldMatrix);
            return Bones.IsAtRest ? Mesh.Bounds.Transformed(Bones.Pose.Root.WorldMatrix) : Bones.BoundsOf(Mesh);
        }
    }

    /// <summary>
    /// Makes a plain mesh of the current pose: placed with this object's world matrix, it covers what is drawn now.
    /// </summary>
    public void BakeInto(Mesh target)
    {
        if (!Mesh.Alive())
            return;

        var (vertices, normals) = ((Vector3[])Mesh.Vertices.Clone(), (Vector3[])Mesh.Normals.Clone());
        if (Bones is not null)
            Move(vertices, normals, MatricesToOwner(Bones, Mesh), Mesh.BoneIndices);
        target.Vertices = vertices;
        target.Normals = normals;
        target.Uv = Mesh.Uv;
        target.Uv2 = Mesh.Uv2;
        target.Colors = Mesh.Colors;
        target.BoneIndices = [];
        target.BindPoses = [];
        target.BoneMixes = [];
        target.SubMeshCount = Mesh.SubMeshCount;
        for (int i = 0; i < Mesh.SubMeshCount; i++)
            target.SetTriangles((int[])Mesh.GetTriangles(i).Clone(), i);
        target.RecalculateBounds();
    }

    /// <summary>For each entry of the bone list the way from the mesh as it was modelled to this object's space.</summary>
    Matrix4x4[] MatricesToOwner(BoneList bones, Mesh mesh)
    {
        var way = bones.Pose.Root.WorldMatrix;
        if (!Matrix4x4.Invert(Owner.WorldMatrix, out var toOwner))
            toOwner = Matrix4x4.Identity;
        way *= toOwner;

        var rows = new Vector4[BoneList.RowsFor(mesh)];
        int count = bones.WriteTo(rows, mesh) / 3;
        var matrices = new Matrix4x4[count];
        for (int i = 0; i < count; i++)
        {
            var columns = new Matrix4x4 { X = rows[i * 3], Y = rows[i * 3 + 1], Z = rows[i * 3 + 2], W = Vector4.UnitW };
            matrices[i] = Matrix4x4.Transpose(columns) * way;
        }
        return matrices;
    }

    static void Move(Vector3[] vertices, Vector3[] normals, Matrix4x4[] matrices, int[] boneIndices)
    {
        // Normals take the inverse transpose, which also holds behind mirrors and uneven scales.
        var turns = Array.ConvertAll(matrices, m => Matrix4x4.Invert(m, out var inverse) ? Matrix4x4.Transpose(inverse) : m);
        for (int i = 0; i < vertices.Length && i < boneIndices.Length; i++)
        {
            int entry = boneIndices[i];
            if ((uint)entry >= matrices.Length)
                continue;
            vertices[i] = Vector3.Transform(vertices[i], matrices[entry]);
            if (i < normals.Length)
                normals[i] = Vector3.TransformNormal(normals[i], turns[entry]).Normalised();
        }
    }
}
