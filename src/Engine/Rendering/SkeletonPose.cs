using System.Numerics;

namespace Orvane.Engine;

/// <summary>
/// One copy of a skeleton below a scene object. Its bones are numbers in arrays; one becomes a scene object only
/// when something asks for it.
/// </summary>
public sealed partial class SkeletonPose
{
    // What a clip gives, or values of its own since a bone was touched by hand. These are kept for the next time.
    PoseSample? sample;
    OwnPose? own;
    bool usesOwn;

    /// <summary>Puts the bones below the object, in their bind pose.</summary>
    public SkeletonPose(Skeleton skeleton, SceneObject root)
    {
        Skeleton = skeleton;
        Root = root;
        root.Carry(this);
    }

    public Skeleton Skeleton { get; }
    public SceneObject Root { get; }

    /// <summary>No bone was ever touched.</summary>
    internal bool IsAtRest => sample is null && !usesOwn;

    internal bool IsScaled => own is { IsScaled: true };

    /// <summary>Changes whenever a bone does.</summary>
    internal int Version { get; private set; }

    /// <summary>How far from the root object the model ever went. It stays in view as far around it.</summary>
    internal float Roam { get; private set; }

    /// <summary>From each bone's space to that of the root object.</summary>
    internal Matrix4x4[] Matrices => usesOwn ? own!.Matrices : sample?.Matrices ?? Skeleton.BindMatrices;

    public (Vector3 Position, Quaternion Rotation, Vector3 Scale) GetLocal(int bone)
    {
        if (usesOwn)
            return own!.GetLocal(bone);
        var (position, rotation) = sample?.LocalOf(bone) ?? (Skeleton.BindPositions[bone], Skeleton.BindRotations[bone]);
        return (position, rotation, Vector3.One);
    }

    public void SetLocal(int bone, Vector3 position, Quaternion rotation, Vector3 scale)
    {
        TakeOver().SetLocal(bone, position, rotation, scale);
        if (Skeleton.Parents[bone] < 0)
            RoamTo(position.Length());
        Changed();
    }

    /// <summary>
    /// Takes the pose between two frames of a clip, for all bones that both know by name; the others keep theirs, and all keep
    /// their scale. With a pinned root, bone 0 of the clip keeps x and y of its first frame.
    /// </summary>
    public void Take(PoseClip clip, int frame, int nextFrame, float t, bool pinRoot)
    {
        if (sample is not null && sample.Is(clip, frame, nextFrame, t, pinRoot))
            return;

        var map = sample?.Clip == clip ? sample.Map : clip.MapTo(Skeleton.Tree);
        RoamTo(map.Roam);
        var next = PoseSample.Join(Skeleton, map, clip, frame, nextFrame, t, pinRoot);
        if (NeedsOwnValues(map))
        {
            TakeOver().Take(next);
            next.Leave();
        }
        else
        {
            sample?.Leave();
            sample = next;
            usesOwn = false;
        }
        Changed();
    }

    /// <summary>Puts a copy that stands as this one does below another object.</summary>
    internal SkeletonPose CopyBelow(SceneObject root) => new(Skeleton, root)
    {
        Layer = Layer,
        Version = Version,
        Roam = Roam,
        sample = sample?.Share(),
        own = usesOwn ? own!.Copy() : null,
        usesOwn = usesOwn,
    };

    /// <summary>Gives the shared pose back.</summary>
    internal void LeaveSample()
    {
        sample?.Leave();
        sample = null;
    }

    /// <summary>Once until somebody reads again where the root stands.</summary>
    internal void RootMoved()
    {
        // It places the others as well.
        if (Renderers.Count > 0)
            Renderers[0].Report();
        MarkObjectsMoved();
    }

    /// <summary>Whether something must outlive the next pose of a clip: a scale, or a bone that the clip doesn't move.</summary>
    bool NeedsOwnValues(ClipMap map)
    {
        if (usesOwn)
            return !map.MovesAll || own!.IsScaled;
        return sample is not null && sample.Map != map && !map.MovesAllOf(sample.Map);
    }

    OwnPose TakeOver()
    {
        own ??= new(Skeleton);
        if (!usesOwn)
            own.StartFrom(sample);
        usesOwn = true;
        LeaveSample();
        return own;
    }

    void RoamTo(float distance)
    {
        if (distance <= Roam)
            return;
        Roam = distance;
        ForgetDraws();
        Root.MarkMoved();
    }

    void Changed()
    {
        // What was drawn as a rigid model until now hears of it as of a move.
        if (Version++ == 0)
            Root.MarkMoved();
        MarkObjectsMoved();
    }
}
