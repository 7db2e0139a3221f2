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
            field = value;
            MarkChanged();
        }
    }

    private protected override SceneObject Space => Bones?.Pose.Root ?? Owner;
    private protected override BoneList? MovedBones => Bones is { IsAtRest: false } bones ? bones : null;
}
