using System.Numerics;

namespace Orvane.Engine;

/// <summary>The bones of a model: names, parents and bind places. All copies of the model share it.</summary>
public sealed class Skeleton
{
    readonly Dictionary<string, int> indexByName = [];

    /// <summary>A parent of -1 is the model's root. A later bone with the same name is the one that the name finds.</summary>
    public Skeleton(string[] names, int[] parents, Vector3[] positions, Quaternion[] rotations)
    {
        Tree = BoneTree.Of(names, parents);
        BindPositions = positions;
        BindRotations = rotations;
        for (int i = 0; i < names.Length; i++)
            indexByName[names[i]] = i;

        BindMatrices = new Matrix4x4[names.Length];
        foreach (int bone in Tree.Order)
        {
            BindMatrices[bone] = Parents[bone] < 0 ? BindLocal(bone) : BindLocal(bone) * BindMatrices[Parents[bone]];
        }
    }

    public string[] Names => Tree.Names;
    public int[] Parents => Tree.Parents;
    public Vector3[] BindPositions { get; }
    public Quaternion[] BindRotations { get; }
    public int Count => Tree.Names.Length;

    internal BoneTree Tree { get; }

    /// <summary>From each bone's space to the model's, in the bind pose.</summary>
    internal Matrix4x4[] BindMatrices { get; }

    /// <summary>Whether both have the same bones in the same places.</summary>
    public bool IsAlike(Skeleton other) =>
        this == other || Tree == other.Tree && BindPositions.AsSpan().SequenceEqual(other.BindPositions) && BindRotations.AsSpan().SequenceEqual(other.BindRotations);

    /// <summary>-1 when no bone has the name.</summary>
    public int IndexOf(string name) => indexByName.GetValueOrDefault(name, -1);

    /// <summary>From the model's space to the bone's, as meshes need it for each entry of their bone list.</summary>
    public Matrix4x4 BindPoseOf(int bone) => Matrix4x4.Invert(BindMatrices[bone], out var inverse) ? inverse : Matrix4x4.Identity;

    internal Matrix4x4 BindLocal(int bone)
    {
        var local = Matrix4x4.CreateFromQuaternion(BindRotations[bone]);
        local.Translation = BindPositions[bone];
        return local;
    }
}
