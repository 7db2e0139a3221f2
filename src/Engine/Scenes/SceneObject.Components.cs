using System.Diagnostics.CodeAnalysis;

namespace Orvane.Engine;

partial class SceneObject
{
    // Never changed in place: callbacks add and remove components while others walk over them.
    Component[] components = [];

    /// <summary>Adds a component. Its "created" runs within this call, its set-up later, so fields can be set in between.</summary>
    public T Add<T>() where T : Component, new()
    {
        var component = new T();
        Hold(component);
        component.Create();
        if (IsDestroyed)
            component.DestroyNow();
        else
            component.RefreshActive();
        return component;
    }

    /// <summary>The first living component of the kind on this object, or null.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
        {
            if (component is T wanted && !component.IsDestroyed)
                return wanted;
        }
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The nearest one on this object or above it.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var at = this; at is not null; at = at.Parent)
        {
            if (at.Get<T>() is { } found)
                return found;
        }
        return null;
    }

    /// <summary>The first one on this object or below it, depth first.</summary>
    public T? GetBelow<T>(bool includeInactive = false) where T : class
    {
        if (IsDestroyed || !includeInactive && !ActiveInHierarchy)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in MadeChildren)
        {
            if (child.GetBelow<T>(includeInactive) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Appends all on this object and below it, depth first.</summary>
    public void GetAllBelow<T>(List<T> found, bool includeInactive = false) where T : class
    {
        if (IsDestroyed || !includeInactive && !ActiveInHierarchy)
            return;
        foreach (var component in components)
        {
            if (component is T wanted && !component.IsDestroyed)
                found.Add(wanted);
        }
        foreach (var child in MadeChildren)
            child.GetAllBelow(found, includeInactive);
    }

    void Hold(Component component)
    {
        component.Owner = this;
        components = [.. components, component];
    }

    internal void Forget(Component component) => components = Array.FindAll(components, other => other != component);
}
