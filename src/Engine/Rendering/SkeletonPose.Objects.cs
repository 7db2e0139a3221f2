using System.Numerics;

namespace Orvane.Engine;

partial class SkeletonPose
{
    // One for each bone that somebody asked for, its parents included.
    SceneObject?[]? objects;
    // Those whose place somebody has read since the model last moved. The others needn't hear of the next move.
    List<SceneObject>? placed;

    /// <summary>The layer of bones that become objects later.</summary>
    internal int Layer { get; set; }

    /// <summary>The scene object that stands for a bone, to hang things on it or to move it. -1 is the model's root.</summary>
    public SceneObject ObjectOf(int bone)
    {
        if (bone < 0)
            return Root;
        objects ??= new SceneObject?[Skeleton.Count];
        if (objects[bone] is not { } found)
            objects[bone] = found = new SceneObject(this, bone, ObjectOf(Skeleton.Parents[bone]));
        return found;
    }

    internal SceneObject? MadeObjectOf(int bone) => objects?[bone];

    /// <summary>Null for a destroyed bone.</summary>
    internal string? NameOf(int bone) => MadeObjectOf(bone) is { } made ? made.IsDestroyed ? null : made.Name : Skeleton.Names[bone];

    /// <summary>Where a bone stands now, without making an object of it.</summary>
    public Matrix4x4 WorldMatrixOf(int bone) => bone < 0 ? Root.WorldMatrix : Matrices[bone] * Root.WorldMatrix;

    /// <summary>Whether neither the bone nor anything above it was destroyed.</summary>
    public bool IsAlive(int bone)
    {
        while (bone >= 0 && MadeObjectOf(bone) is null)
            bone = Skeleton.Parents[bone];
        return ObjectOf(bone).Alive();
    }

    /// <summary>How many living bones hang directly on a bone, or on the root (-1).</summary>
    internal int CountBelow(int bone)
    {
        int count = 0;
        for (int b = Skeleton.Tree.FirstBelow(bone); b >= 0; b = Skeleton.Tree.NextBeside(b))
        {
            if (MadeObjectOf(b) is not { IsDestroyed: true })
                count++;
        }
        return count;
    }

    /// <summary>The living bone at an index among those that hang directly on a bone.</summary>
    internal int BoneBelow(int bone, int index)
    {
        int b = Skeleton.Tree.FirstBelow(bone);
        while (MadeObjectOf(b) is { IsDestroyed: true } || index-- > 0)
            b = Skeleton.Tree.NextBeside(b);
        return b;
    }

    /// <summary>Where the bone's object stands in the world.</summary>
    internal Matrix4x4 Place(SceneObject boneObject, int bone)
    {
        (placed ??= []).Add(boneObject);
        return WorldMatrixOf(bone);
    }

    void MarkObjectsMoved()
    {
        if (placed is null)
            return;
        foreach (var bone in placed)
            bone.MarkMoved();
        placed.Clear();
    }
}
