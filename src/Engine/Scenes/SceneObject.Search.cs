namespace Orvane.Engine;

partial class SceneObject
{
    /// <summary>
    /// The first object below this one with exactly this name, depth first, inactive ones included. Objects whose name begins
    /// with the exception are passed over with all that hangs on them.
    /// </summary>
    public SceneObject? FindBelow(string name, string? except = null) => Find(new(name, except));

    /// <summary>The direct child with this name.</summary>
    public SceneObject? FindChild(string name)
    {
        if (pose is not null)
        {
            for (int b = pose.Skeleton.Tree.FirstBelow(bone); b >= 0; b = pose.Skeleton.Tree.NextBeside(b))
            {
                if (pose.NameOf(b) == name)
                    return pose.ObjectOf(b);
            }
        }
        for (int i = 0; i < (children?.End ?? 0); i++)
        {
            if (children!.At(i) is { } child && child.Name == name)
                return child;
        }
        return null;
    }

    /// <summary>Appends the skeletons of this object and of all below it, leaving out what hangs on objects whose name begins so.</summary>
    public void GetSkeletonsBelow(List<SkeletonPose> found, string? except = null)
    {
        if (Skeleton is { } own && !IsDestroyed)
            found.Add(own);
        foreach (var child in MadeChildren)
        {
            if (!child.IsDestroyed && (except is null || !child.Name.StartsWith(except, StringComparison.Ordinal)))
                child.GetSkeletonsBelow(found, except);
        }
    }

    SceneObject? Find(in NameWish wish)
    {
        if (pose is not null && FindBone(bone, wish) is { } found)
            return found;
        for (int i = 0; i < (children?.End ?? 0); i++)
        {
            if (children!.At(i) is not { } child || wish.Excepts(child.Name))
                continue;
            if (wish.Fits(child.Name))
                return child;
            if (child.Find(wish) is { } below)
                return below;
        }
        return null;
    }

    /// <summary>Looks among the bones below one without making objects of them, and at what hangs on those that are objects.</summary>
    SceneObject? FindBone(int above, in NameWish wish)
    {
        for (int b = pose!.Skeleton.Tree.FirstBelow(above); b >= 0; b = pose.Skeleton.Tree.NextBeside(b))
        {
            if (pose.NameOf(b) is not { } name || wish.Excepts(name))
                continue;
            if (wish.Fits(name))
                return pose.ObjectOf(b);
            if ((pose.MadeObjectOf(b) is { } made ? made.Find(wish) : FindBone(b, wish)) is { } below)
                return below;
        }
        return null;
    }

    readonly record struct NameWish(string Name, string? Except)
    {
        internal bool Fits(string name) => name == Name;
        internal bool Excepts(string name) => Except is not null && name.StartsWith(Except, StringComparison.Ordinal);
    }
}
