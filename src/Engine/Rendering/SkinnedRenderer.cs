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

    // Whether it stands among the renderers of its bones' pose.
    bool isJoined;

    private protected override void DrawsChanged() => Bones?.Pose.ForgetDraws();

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
    /// When the bones' root moves, the first renderer of the pose places the others as well. Those come here after a change of their own.
    /// </summary>
    private protected override void PlaceDraws()
    {
        if (Bones?.Pose is not { } pose)
        {
            base.PlaceDraws();
            return;
        }
        if (!isJoined)
        {
            isJoined = true;
            pose.Renderers.Add(this);
            pose.ForgetDraws();
        }
        bool isFirst = pose.Renderers[0] == this;
        // What is new about the first one must not be missed while the others only move.
        if (!isFirst || HasNews)
            PlaceDraws(pose.Root.WorldMatrix, Matrix4x4.Transpose(pose.Root.WorldMatrix));
        if (isFirst)
            pose.PlaceDraws();
    }

    void Leave()
    {
        if (!isJoined)
            return;
        isJoined = false;
        Bones!.Pose.ForgetDraws();
        var all = Bones.Pose.Renderers;
        bool wasFirst = all[0] == this;
        all.Remove(this);
        if (wasFirst && all.Count > 0)
            all[0].Report();
    }
}
