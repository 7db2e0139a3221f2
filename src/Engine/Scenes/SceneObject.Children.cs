namespace Orvane.Engine;

partial class SceneObject
{
    SiblingList? children;

    // The bones below this object belong to the pose: those of the whole model on its root, else those of one bone.
    SkeletonPose? pose;
    readonly int bone = -1;

    internal int PlaceAmongSiblings { get; set; }

    /// <summary>The bones that hang below this object, when it is the root of a model.</summary>
    public SkeletonPose? Skeleton => bone < 0 ? pose : null;

    public int ChildCount => (children?.Count ?? 0) + (pose?.CountBelow(bone) ?? 0);

    /// <summary>Bones come first, in the order of the skeleton, then the others in the order in which they were hung here.</summary>
    public SceneObject GetChild(int index)
    {
        int bones = pose?.CountBelow(bone) ?? 0;
        if (index < bones)
            return pose!.ObjectOf(pose.BoneBelow(bone, index));
        return children is null ? throw new ArgumentOutOfRangeException(nameof(index)) : children.Get(index - bones);
    }

    /// <summary>
    /// The children in their order. They may be destroyed, moved and added meanwhile; who is added is not met any more.
    /// </summary>
    public ChildWalk GetEnumerator() => new(this, makeBones: true);

    /// <summary>Leaves out those bones that nobody has asked for yet, but not those that were destroyed.</summary>
    ChildWalk MadeChildren => new(this, makeBones: false);

    /// <summary>Hangs the object below another one, or at the root. It keeps its local values, or its place in the world.</summary>
    public void SetParent(SceneObject? parent, bool keepPlace = false)
    {
        if (bone >= 0)
            throw new InvalidOperationException($"{this} is a bone and stays in its skeleton.");
        if (IsDestroyed)
            return;
        for (var above = parent; above is not null; above = above.Parent)
        {
            if (above == this)
                throw new InvalidOperationException($"{this} cannot hang below itself.");
        }

        var place = keepPlace ? WorldMatrix : default;
        var turn = keepPlace ? Rotation : default;
        LeaveSiblings();
        Parent = parent;
        JoinSiblings();
        MarkMoved();
        if (keepPlace)
            TakePlace(place, turn);
        RefreshActive();
        if (parent is { IsDestroyed: true })
            Destroy();
    }

    /// <summary>Gives the layer to this object and to all below it, also to what becomes an object later.</summary>
    public void SetLayerOfAll(int layer)
    {
        Layer = layer;
        if (bone < 0 && pose is not null)
            pose.Layer = layer;
        foreach (var child in MadeChildren)
            child.SetLayerOfAll(layer);
    }

    /// <summary>Makes this object the root of a model's bones.</summary>
    internal void Carry(SkeletonPose skeleton)
    {
        if (pose is not null)
            throw new InvalidOperationException($"{this} carries bones already.");
        pose = skeleton;
    }

    void JoinSiblings()
    {
        if (Parent is null)
            Scenes.Roots.Add(this);
        else
            (Parent.children ??= new()).Add(this);
    }

    void LeaveSiblings() => (Parent is null ? Scenes.Roots : Parent.children)?.Remove(this);

    /// <summary>Walks over the children of one object, bones first.</summary>
    public struct ChildWalk
    {
        readonly SkeletonPose? pose;
        readonly SiblingList? others;
        readonly bool makeBones;
        readonly int end;
        int nextBone, nextPlace;

        internal ChildWalk(SceneObject above, bool makeBones)
        {
            (pose, others, this.makeBones) = (above.pose, above.children, makeBones);
            nextBone = pose?.Skeleton.Tree.FirstBelow(above.bone) ?? -1;
            end = others?.End ?? 0;
        }

        public SceneObject Current { get; private set; } = null!;

        public readonly ChildWalk GetEnumerator() => this;

        public bool MoveNext()
        {
            while (nextBone >= 0)
            {
                int bone = nextBone;
                nextBone = pose!.Skeleton.Tree.NextBeside(bone);
                var found = makeBones ? pose.ObjectOf(bone) : pose.MadeObjectOf(bone);
                if (found is null || makeBones && found.IsDestroyed)
                    continue;
                Current = found;
                return true;
            }
            while (nextPlace < end)
            {
                // The list is only closed up between frames, so the places stay.
                if (others!.At(nextPlace++) is { } found)
                {
                    Current = found;
                    return true;
                }
            }
            return false;
        }
    }
}
