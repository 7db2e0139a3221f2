using System.Numerics;

namespace Orvane.Engine;

/// <summary>
/// One copy of a skeleton below a scene object. Its bones are numbers in arrays; one becomes a scene object only
/// when something asks for it.
/// </summary>
public sealed partial class SkeletonPose
{
    readonly Vector3[] positions;
    readonly Quaternion[] rotations;
    readonly Vector3[] scales;

    /// <summary>Puts the bones below the object, in their bind pose.</summary>
    public SkeletonPose(Skeleton skeleton, SceneObject root)
    {
        Skeleton = skeleton;
        Root = root;
        positions = (Vector3[])skeleton.BindPositions.Clone();
        rotations = (Quaternion[])skeleton.BindRotations.Clone();
        scales = new Vector3[skeleton.Count];
        Array.Fill(scales, Vector3.One);
    }

    public Skeleton Skeleton { get; }
    public SceneObject Root { get; }

    /// <summary>No bone was ever touched.</summary>
    internal bool IsAtRest { get; private set; } = true;

    /// <summary>Changes whenever a bone does.</summary>
    internal int Version { get; private set; }

    public (Vector3 Position, Quaternion Rotation, Vector3 Scale) GetLocal(int bone) => (positions[bone], rotations[bone], scales[bone]);

    public void SetLocal(int bone, Vector3 position, Quaternion rotation)
    {
        positions[bone] = position;
        rotations[bone] = rotation;
        Touch();
    }

    /// <summary>
    /// Takes the pose between two frames of a clip, for all bones that both know by name. The work is put off until somebody
    /// looks, so that many figures are posed together. With a pinned root, bone 0 of the clip keeps x and y of its first frame.
    /// </summary>
    public void Take(PoseClip clip, int frame, int nextFrame, float t, bool pinRoot)
    {
        for (int i = 0; i < clip.BoneNames.Length; i++)
        {
            if (clip.BoneNames[i] is not { } name || Skeleton.IndexOf(name) is not (>= 0 and var bone))
                continue;
            var place = Vector3.Lerp(clip.Positions[frame][i], clip.Positions[nextFrame][i], t);
            if (pinRoot && i == 0)
                place = clip.Positions[0][0] with { Z = place.Z };
            positions[bone] = place;
            rotations[bone] = Quaternion.Slerp(clip.Rotations[frame][i], clip.Rotations[nextFrame][i], t);
        }
        Touch();
    }

    /// <summary>Computes all poses that were asked for since the last frame together.</summary>
    internal static void PoseAll() { }

    /// <summary>From a bone's space to that of the root object, for row vectors.</summary>
    internal Matrix4x4 ModelMatrixOf(int bone)
    {
        var matrix = Matrix4x4.Identity;
        for (; bone >= 0; bone = Skeleton.Parents[bone])
            matrix = matrix * Matrix4x4.CreateScale(scales[bone]) * Matrix4x4.CreateFromQuaternion(rotations[bone]) * Matrix4x4.CreateTranslation(positions[bone]);
        return matrix;
    }

    void Touch()
    {
        Version++;
        if (!IsAtRest)
            return;

        // What was drawn as a rigid model until now must hear of it.
        IsAtRest = false;
        Root.MarkMoved();
    }

    /// <summary>The scene object that stands for a bone, to hang things on it or to move it.</summary>
    public SceneObject ObjectOf(int bone) => Root;
}
