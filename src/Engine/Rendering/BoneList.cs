using System.Numerics;

namespace Orvane.Engine;

/// <summary>The bones that a skinned mesh refers to, in the mesh's order. Renderers that share one list share its matrices.</summary>
public sealed class BoneList(SkeletonPose pose, int[] bones)
{
    public SkeletonPose Pose { get; } = pose;
    /// <summary>Numbers of the skeleton's bones; -1 is the model's root.</summary>
    public int[] Bones { get; } = bones;

    /// <summary>No bone was ever touched: the mesh stands as it was modelled, below <see cref="SkeletonPose.Root"/>.</summary>
    internal bool IsAtRest => Pose.IsAtRest;

    /// <summary>Changes whenever a bone does.</summary>
    internal int Version => Pose.Version;

    /// <summary>
    /// Writes three rows for each entry: dotted with (vertex, 1) they give its place relative to the skeleton's root object.
    /// Gives the number of vectors written.
    /// </summary>
    internal int WriteTo(Span<Vector4> target, Mesh mesh)
    {
        var bindPoses = mesh.BindPoses;
        var matrices = Pose.Matrices;
        int count = Math.Min(Bones.Length, bindPoses.Length);
        for (int i = 0; i < count; i++)
        {
            var m = Matrix4x4.Transpose(Bones[i] < 0 ? bindPoses[i] : bindPoses[i] * matrices[Bones[i]]);
            target[i * 3] = new(m.M11, m.M12, m.M13, m.M14);
            target[i * 3 + 1] = new(m.M21, m.M22, m.M23, m.M24);
            target[i * 3 + 2] = new(m.M31, m.M32, m.M33, m.M34);
        }
        return count * 3;
    }
}
