namespace Orvane.Engine;

partial class SceneObject
{
    /// <summary>The first object below this one with exactly this name, depth first, inactive ones included.</summary>
    public SceneObject? FindBelow(string name)
    {
        foreach (var child in children)
        {
            if (child.IsDestroyed)
                continue;
            if (child.name == name)
                return child;
            if (child.FindBelow(name) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>As <see cref="FindBelow"/>, for names that begin so.</summary>
    public SceneObject? FindBelowByPrefix(string prefix)
    {
        foreach (var child in children)
        {
            if (child.IsDestroyed)
                continue;
            if (child.name.StartsWith(prefix, StringComparison.Ordinal))
                return child;
            if (child.FindBelowByPrefix(prefix) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>The direct child with this name.</summary>
    public SceneObject? FindChild(string name)
    {
        foreach (var child in children)
        {
            if (!child.IsDestroyed && child.name == name)
                return child;
        }
        return null;
    }
}
