using System.Numerics;

namespace Orvane.Engine;

/// <summary>The frames of an animation: for each frame the local position and rotation of every bone, by the clip's own bone numbers.</summary>
public sealed class PoseClip
{
    public PoseClip(string?[] boneNames, Vector3[][] positions, Quaternion[][] rotations)
    {
        BoneNames = boneNames;
        Positions = positions;
        Rotations = rotations;
    }

    /// <summary>Null for numbers that the clip doesn't use.</summary>
    public string?[] BoneNames { get; }
    public Vector3[][] Positions { get; }
    public Quaternion[][] Rotations { get; }
    public int FrameCount => Positions.Length;
}
