namespace Orvane.Engine;

/// <summary>The bones that a skinned mesh refers to, in the mesh's order. Renderers that share one list share its matrices.</summary>
public sealed class BoneList(SkeletonPose pose, int[] bones)
{
    public SkeletonPose Pose { get; } = pose;
    /// <summary>Numbers of the skeleton's bones; -1 is the model's root.</summary>
    public int[] Bones { get; } = bones;
}

/// <summary>Draws a mesh whose vertices follow one bone each.</summary>
public sealed class SkinnedRenderer : Renderer
{
    public BoneList? Bones { get; set; }

    public override Bounds WorldBounds => Mesh.Alive() ? Mesh.Bounds.Transformed(Owner.WorldMatrix) : Bounds.Around(Owner.Position, default);

    /// <summary>The current pose as a plain mesh in the space of this object, scale included.</summary>
    public void BakeInto(Mesh target) { }
}
