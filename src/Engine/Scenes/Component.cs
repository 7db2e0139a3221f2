namespace Orvane.Engine;

/// <summary>Where a component stands in the passes of a frame: lower numbers come first, 0 is usual.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}

/// <summary>
/// A piece of behaviour on a scene object. Override the callbacks that are needed; those that are not cost nothing.
/// </summary>
public abstract class Component : EngineObject
{
    bool enabled = true;
    int guiDepth;
    bool isActive, isReleased;

    protected Component() => Kind = ComponentKind.Of(GetType());

    /// <summary>The object that it sits on.</summary>
    public SceneObject Owner { get; internal set; } = null!;

    public override string Name { get => Owner?.Name ?? ""; set => Owner?.Name = value; }

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            RefreshActive();
        }
    }

    /// <summary>Enabled, on an object that is active in the hierarchy: only then it gets updates and GUI events.</summary>
    public bool IsActive => isActive && !IsDestroyed;

    /// <summary>A lower depth is drawn later, on top, and gets input earlier.</summary>
    public int GuiDepth
    {
        get => guiDepth;
        set
        {
            if (guiDepth == value)
                return;
            guiDepth = value;
            Callbacks.GuiDepthChanged();
        }
    }

    internal ComponentKind Kind { get; }
    internal SetUpState SetUpState { get; set; }

    /// <summary>Runs inside the call that adds the component, before its creator can set any field.</summary>
    protected internal virtual void OnCreate() { }
    protected internal virtual void OnEnable() { }
    protected internal virtual void OnDisable() { }
    /// <summary>Once, before the first update, late update or GUI event.</summary>
    protected internal virtual void OnSetUp() { }
    protected internal virtual void OnUpdate() { }
    protected internal virtual void OnLateUpdate() { }
    /// <summary>Once for every GUI event: draw when it is "repaint", react when it is yours.</summary>
    protected internal virtual void OnGui() { }
    protected internal virtual void OnDestroy() { }
    /// <summary>This and the next two reach disabled components too.</summary>
    protected internal virtual void OnPause(bool paused) { }
    protected internal virtual void OnFocus(bool focused) { }
    protected internal virtual void OnQuit() { }

    public override void Destroy()
    {
        if (IsDestroyed)
            return;
        MarkDestroyed();
        Scenes.DestroyLater(this);
    }

    public override void DestroyNow()
    {
        MarkDestroyed();
        Release();
        Owner.Forget(this);
    }

    internal virtual void MarkDestroyed() => IsDestroyed = true;

    /// <summary>The start of its life, once it has its owner.</summary>
    internal void Create()
    {
        Callbacks.Register(this);
        Callbacks.Guard(this, "OnCreate", static c => c.OnCreate());
    }

    /// <summary>A new one of the same kind, enabled or not as this one is.</summary>
    internal Component MakeTwin()
    {
        var twin = (Component)Activator.CreateInstance(GetType(), nonPublic: true)!;
        twin.enabled = enabled;
        twin.guiDepth = guiDepth;
        return twin;
    }

    internal void RefreshActive()
    {
        bool now = enabled && !IsDestroyed && !Owner.IsDestroyed && Owner.ActiveInHierarchy;
        if (now == isActive)
            return;
        isActive = now;
        if (now)
        {
            Callbacks.Guard(this, "OnEnable", static c => c.OnEnable());
            Callbacks.AwaitSetUp(this);
        }
        else
        {
            Callbacks.Guard(this, "OnDisable", static c => c.OnDisable());
        }
    }

    /// <summary>Ends it: disabled first, then destroyed.</summary>
    internal void Release()
    {
        if (isReleased)
            return;
        isReleased = true;
        RefreshActive();
        Callbacks.Unregister(this);
        Callbacks.Guard(this, "OnDestroy", static c => c.OnDestroy());
    }
}

enum SetUpState : byte { NotAsked, Waiting, Done }
