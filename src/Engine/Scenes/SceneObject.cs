namespace Orvane.Engine;

/// <summary>
/// A thing in the scene: a place in the tree, a transform and the components that give it a meaning.
/// </summary>
public sealed partial class SceneObject : EngineObject
{
    readonly List<SceneObject> children = [];
    string name;
    bool active = true;
    bool activeInHierarchy = true;

    /// <summary>A new object, at the root of the active scene or below a parent whose place it takes.</summary>
    public SceneObject(string name, SceneObject? parent = null)
    {
        this.name = name;
        if (parent is null)
            Scenes.AddRoot(this);
        else
            SetParent(parent, keepPlace: false);
    }

    public override string Name { get => name; set => name = value; }

    /// <summary>0 to 31; cameras and rays choose by it.</summary>
    public int Layer { get; set; }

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

    public bool ActiveInHierarchy => activeInHierarchy;

    public int ChildCount => children.Count;
    public SceneObject GetChild(int index) => children[index];

    /// <summary>The children in their order. Don't add or remove any while walking over them.</summary>
    public List<SceneObject>.Enumerator GetEnumerator() => children.GetEnumerator();

    /// <summary>Hangs the object below another one, or at the root. It keeps its local values, or its place in the world.</summary>
    public void SetParent(SceneObject? parent, bool keepPlace = false)
    {
        for (var above = parent; above is not null; above = above.Parent)
        {
            if (above == this)
                throw new InvalidOperationException($"{this} cannot hang below itself.");
        }

        var place = keepPlace ? WorldMatrix : default;
        var turn = keepPlace ? Rotation : default;

        if (Parent is not null)
            Parent.children.Remove(this);
        else
            Scenes.RemoveRoot(this);

        Parent = parent;
        if (parent is not null)
            parent.children.Add(this);
        else
            Scenes.AddRoot(this);

        MarkMoved();
        if (keepPlace)
            TakePlace(place, turn);
        RefreshActive();
    }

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
        Release();
    }

    void CountAsAbsent()
    {
        IsDestroyed = true;
        foreach (var component in components)
            component.CountAsAbsent();
        foreach (var child in children)
            child.CountAsAbsent();
    }

    /// <summary>Ends the components, children first, and leaves the tree.</summary>
    internal void Release()
    {
        while (children.Count > 0)
            children[^1].Release();

        for (int i = components.Count - 1; i >= 0; i--)
            components[i].Release();
        components.Clear();

        if (Parent is not null)
            Parent.children.Remove(this);
        else
            Scenes.RemoveRoot(this);
        Parent = null;
    }

    void RefreshActive()
    {
        bool now = active && (Parent?.activeInHierarchy ?? true);
        if (now == activeInHierarchy)
            return;
        activeInHierarchy = now;

        // By index: callbacks may add components and children.
        for (int i = 0; i < components.Count; i++)
            components[i].RefreshActive();
        for (int i = 0; i < children.Count; i++)
            children[i].RefreshActive();
    }
}
