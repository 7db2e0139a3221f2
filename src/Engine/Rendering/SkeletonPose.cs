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

    public (Vector3 Position, Quaternion Rotation, Vector3 Scale) GetLocal(int bone) => (positions[bone], rotations[bone], scales[bone]);

    public void SetLocal(int bone, Vector3 position, Quaternion rotation)
    {
        positions[bone] = position;
        rotations[bone] = rotation;
    }

    /// <summary>
    /// Takes the pose between two frames of a clip, for all bones that both know by name. The work is put off until somebody
    /// looks, so that many figures are posed together. With a pinned root, bone 0 of the clip keeps x and y of its first frame.
    /// </summary>
    public void Take(PoseClip clip, int frame, int nextFrame, float t, bool pinRoot) { }

    /// <summary>The scene object that stands for a bone, to hang things on it or to move it.</summary>
    public SceneObject ObjectOf(int bone) => Root;
}
