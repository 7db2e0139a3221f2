namespace Orvane.Engine;

partial class SceneObject
{
    /// <summary>
    /// Copies the whole tree. Components get the public fields and properties of their originals; what refers to an object,
    /// component or bone of this tree refers to the copy's. Meshes, materials and all other objects are shared.
    /// </summary>
    public SceneObject Clone(SceneObject? parent = null)
    {
        if (bone >= 0)
            throw new InvalidOperationException($"{this} is a bone and is only copied with its skeleton.");
        var copy = new SceneObject(Name, parent);
        var tree = new TreeCopy(copy);
        CopyInto(tree, copy);
        tree.CopyValues();
        copy.EnableAll();
        return copy;
    }

    void CopyInto(TreeCopy tree, SceneObject copy)
    {
        tree.Add(this, copy);
        copy.Name = Name;
        copy.Layer = Layer;
        copy.active = active;
        copy.ActiveInHierarchy = active && (copy.Parent?.ActiveInHierarchy ?? true);
        if (bone < 0)
        {
            (copy.localPosition, copy.localRotation, copy.localScale) = (localPosition, localRotation, localScale);
            if (pose is not null)
                tree.Add(pose, pose.CopyBelow(copy));
        }

        foreach (var component in components)
        {
            if (component.IsDestroyed)
                continue;
            var twin = component.MakeTwin();
            copy.Hold(twin);
            twin.Create();
            tree.Add(component, twin);
        }
        foreach (var child in MadeChildren)
        {
            // The copy itself may hang somewhere below the original.
            if (!child.IsDestroyed && child != tree.Top)
                child.CopyInto(tree, child.bone < 0 ? new SceneObject(child.Name, copy) : copy.pose!.ObjectOf(child.bone));
        }
    }

    void EnableAll()
    {
        foreach (var component in components)
            component.RefreshActive();
        foreach (var child in MadeChildren)
            child.EnableAll();
    }
}
