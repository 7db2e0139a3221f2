using System.Numerics;

namespace Orvane.Engine;

/// <summary>Draws a mesh whose vertices follow one bone each.</summary>
public sealed partial class SkinnedRenderer : Renderer
{
    public BoneList? Bones
    {
        get;
        set
        {
            if (field == value)
                return;
            Leave();
            field = value;
            MarkChanged();
        }
    }

    // Whether it stands among the renderers of its bones.
    bool isJoined;

    private protected override BoneList? MovedBones => Bones is { IsAtRest: false } bones ? bones : null;

    protected internal override void OnDisable()
    {
        base.OnDisable();
        Leave();
    }

    internal override void MarkDestroyed()
    {
        base.MarkDestroyed();
        Leave();
    }

    /// <summary>
    /// When the bones' root moves, the first renderer of the list places the others as well. Those come here after a change of their own.
    /// </summary>
    private protected override void PlaceDraws()
    {
        if (Bones is not { } bones)
        {
            base.PlaceDraws();
            return;
        }
        if (!isJoined)
        {
            isJoined = true;
            bones.Renderers.Add(this);
            if (bones.Renderers.Count == 1)
                bones.Pose.Drawn.Add(this);
        }
        var all = bones.Renderers;
        ref readonly var world = ref bones.Pose.Root.WorldMatrix;
        var columns = Matrix4x4.Transpose(world);
        if (all[0] != this)
        {
            PlaceDraws(world, columns);
            return;
        }
        for (int i = 0; i < all.Count; i++)
            all[i].PlaceDraws(world, columns);
    }

    void Leave()
    {
        if (!isJoined)
            return;
        isJoined = false;
        var all = Bones!.Renderers;
        bool wasFirst = all[0] == this;
        all.Remove(this);
        if (!wasFirst)
            return;
        Bones.Pose.Drawn.Remove(this);
        if (all.Count == 0)
            return;
        Bones.Pose.Drawn.Add(all[0]);
        all[0].Report();
    }
}
