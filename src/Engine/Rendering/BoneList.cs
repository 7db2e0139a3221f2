using System.Numerics;

namespace Orvane.Engine;

/// <summary>The bones that a skinned mesh refers to, in the mesh's order. Renderers that share one list share its matrices.</summary>
public sealed class BoneList(SkeletonPose pose, int[] bones)
{
    // What was written last into the stream, and for which bind poses: meshes made of one model share them.
    Matrix4x4[]? sentBindPoses;
    BoneMix[]? sentMixes;
    int sentVersion, sentFrame = -1, sentGeneration, sentAt;

    static readonly Matrix4x4 rootSpace = Matrix4x4.Identity;
    static Vector4[] rows = [];

    public SkeletonPose Pose { get; } = pose;
    /// <summary>Numbers of the skeleton's bones; -1 is the model's root.</summary>
    public int[] Bones { get; } = bones;

    /// <summary>No bone was ever touched: the mesh stands as it was modelled, below <see cref="SkeletonPose.Root"/>.</summary>
    internal bool IsAtRest => Pose.IsAtRest;

    /// <summary>Changes whenever a bone does.</summary>
    internal int Version => Pose.Version;

    /// <summary>
    /// Writes three rows for each entry: dotted with (vertex, 1) they give its place relative to the skeleton's root object.
    /// Gives the number of vectors written. Mixes read again what it wrote, so for these the target is no mapped memory.
    /// </summary>
    internal int WriteTo(Span<Vector4> target, Mesh mesh)
    {
        var matrices = Pose.Matrices;
        var binds = mesh.Skin.BindColumns;
        int count = Math.Min(Bones.Length * 3, binds.Length);
        for (int i = 0; i + 2 < count; i += 3)
        {
            ref readonly var bone = ref MatrixOf(matrices, Bones[i / 3]);
            Vector4 x = binds[i], y = binds[i + 1], z = binds[i + 2];
            var to = target.Slice(i, 3);
            to[0] = x * bone.M11 + y * bone.M21 + z * bone.M31 + Vector4.UnitW * bone.M41;
            to[1] = x * bone.M12 + y * bone.M22 + z * bone.M32 + Vector4.UnitW * bone.M42;
            to[2] = x * bone.M13 + y * bone.M23 + z * bone.M33 + Vector4.UnitW * bone.M43;
        }
        for (int i = 0; i < mesh.BoneMixes.Length; i++, count += 3)
        {
            ref readonly var mix = ref mesh.BoneMixes[i];
            for (int row = 0; row < 3; row++)
            {
                target[count + row] = target[mix.A * 3 + row] * mix.Weights.X + target[mix.B * 3 + row] * mix.Weights.Y
                    + target[mix.C * 3 + row] * mix.Weights.Z + target[mix.D * 3 + row] * mix.Weights.W;
            }
        }
        return count;
    }

    internal static int RowsFor(Mesh mesh) => (mesh.BindPoses.Length + mesh.BoneMixes.Length) * 3;

    /// <summary>Writes the matrices into the stream, once a frame for all renderers. Gives where they begin, counted in vectors.</summary>
    internal int Send(Mesh mesh)
    {
        if (sentFrame == FrameStream.Frame && sentVersion == Version && sentBindPoses == mesh.BindPoses && sentMixes == mesh.BoneMixes && sentGeneration == FrameStream.Generation)
            return sentAt;
        int size = RowsFor(mesh);
        var target = FrameStream.Reserve<Vector4>(size, 16, out int at);
        if (mesh.BoneMixes.Length == 0)
        {
            WriteTo(target.Memory, mesh);
        }
        else
        {
            if (rows.Length < size)
                rows = new Vector4[size];
            WriteTo(rows, mesh);
            target.Take(rows.AsSpan(0, size));
        }
        (sentFrame, sentVersion, sentGeneration) = (FrameStream.Frame, Version, FrameStream.Generation);
        (sentBindPoses, sentMixes) = (mesh.BindPoses, mesh.BoneMixes);
        return sentAt = at / 16;
    }

    /// <summary>Whether the bones turn the mesh inside out. Only scales can do that.</summary>
    internal bool Mirrors(Mesh mesh) =>
        Pose.IsScaled && Bones.Length > 0 && mesh.BindPoses.Length > 0 &&
        (mesh.BindPoses[0] * MatrixOf(Pose.Matrices, Bones[0])).GetDeterminant() < 0;

    /// <summary>The box in the world around the mesh in its present pose.</summary>
    internal Bounds BoundsOf(Mesh mesh)
    {
        var matrices = Pose.Matrices;
        var root = Pose.Root.WorldMatrix;
        var (min, max) = (new Vector4(float.PositiveInfinity), new Vector4(float.NegativeInfinity));
        foreach (ref readonly var box in mesh.Skin.Boxes.AsSpan())
        {
            if (box.Entry >= Bones.Length)
                continue;
            ref readonly var bone = ref MatrixOf(matrices, Bones[box.Entry]);
            var x = root.X * bone.M11 + root.Y * bone.M12 + root.Z * bone.M13;
            var y = root.X * bone.M21 + root.Y * bone.M22 + root.Z * bone.M23;
            var z = root.X * bone.M31 + root.Y * bone.M32 + root.Z * bone.M33;
            var place = root.X * bone.M41 + root.Y * bone.M42 + root.Z * bone.M43 + root.W;
            var centre = x * box.Centre.X + y * box.Centre.Y + z * box.Centre.Z + place;
            var half = Vector4.Abs(x) * box.HalfSize.X + Vector4.Abs(y) * box.HalfSize.Y + Vector4.Abs(z) * box.HalfSize.Z;
            min = Vector4.Min(min, centre - half);
            max = Vector4.Max(max, centre + half);
        }
        return new(min.AsVector3(), max.AsVector3());
    }

    static ref readonly Matrix4x4 MatrixOf(Matrix4x4[] matrices, int bone)
    {
        if (bone < 0)
            return ref rootSpace;
        return ref matrices[bone];
    }
}
