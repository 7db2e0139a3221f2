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
    /// Only the first renderer of a bone list hears of moves; it places the others as well. Those come here after a change of their own.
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
        }
        var all = bones.Renderers;
        if (all[0] == this)
            _ = Owner.WorldMatrix; // from now on the next move is reported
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
        if (wasFirst && all.Count > 0)
            all[0].Report();
    }
}
