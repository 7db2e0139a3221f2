namespace Orvane.Engine;

/// <summary>
/// A thing in the scene: a place in the tree, a transform and the components that give it a meaning.
/// </summary>
public sealed partial class SceneObject : EngineObject
{
    bool active = true;

    /// <summary>A new object, at the root of the active scene or below a parent whose place it takes.</summary>
    public SceneObject(string name, SceneObject? parent = null)
    {
        Name = name;
        Parent = parent;
        JoinSiblings();
        ActiveInHierarchy = parent?.ActiveInHierarchy ?? true;
        if (parent is { IsDestroyed: true })
            Destroy();
    }

    /// <summary>The object that stands for a bone.</summary>
    internal SceneObject(SkeletonPose pose, int bone, SceneObject parent)
    {
        this.pose = pose;
        this.bone = bone;
        Name = pose.Skeleton.Names[bone];
        Layer = pose.Layer;
        Parent = parent;
        ActiveInHierarchy = parent.ActiveInHierarchy;
        IsDestroyed = parent.IsDestroyed;
    }

    /// <summary>0 to 31; cameras and rays choose by it.</summary>
    public int Layer
    {
        get;
        set
        {
            field = value;
            MoveListener?.OwnerMoved();
        }
    }

    public SceneObject? Parent { get; private set; }

    /// <summary>Whether the next scene keeps it. Only roots are asked.</summary>
    public bool Persistent { get; private set; }

    /// <summary>The object's own flag; see <see cref="ActiveInHierarchy"/> for what counts.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value)
                return;
            active = value;
            RefreshActive();
        }
    }

    public bool ActiveInHierarchy { get; private set; }

    /// <summary>Survives the loading of other scenes, with all that hangs below it.</summary>
    public void KeepAcrossScenes() => Persistent = true;

    public override void Destroy()
    {
        if (IsDestroyed)
            return;
        CountAsAbsent();
        Scenes.DestroyLater(this);
    }

    public override void DestroyNow()
    {
        if (!IsDestroyed)
            CountAsAbsent();
        Disable();
        Release();
    }

    void CountAsAbsent()
    {
        // A bone keeps its place in the skeleton, where its vertices still need it.
        if (bone < 0)
            LeaveSiblings();
        MarkDestroyed();
    }

    void MarkDestroyed()
    {
        foreach (var child in MadeChildren)
            child.MarkDestroyed();
        foreach (var component in components)
            component.MarkDestroyed();
        IsDestroyed = true;
    }

    /// <summary>Disables all components here and below.</summary>
    internal void Disable()
    {
        active = false;
        RefreshActive();
    }

    /// <summary>Ends all components, those of the children first.</summary>
    void Release()
    {
        foreach (var child in MadeChildren)
            child.Release();
        for (int i = components.Length - 1; i >= 0; i--)
            components[i].Release();
        if (bone >= 0)
            return;

        // Records hold destroyed objects for minutes; nothing else should live on with them.
        pose?.LeaveSample();
        components = [];
        children = null;
        Parent = null;
    }

    void RefreshActive()
    {
        bool now = active && (Parent?.ActiveInHierarchy ?? true);
        if (now == ActiveInHierarchy)
            return;
        ActiveInHierarchy = now;
        foreach (var component in components)
            component.RefreshActive();
        foreach (var child in MadeChildren)
            child.RefreshActive();
    }
}
