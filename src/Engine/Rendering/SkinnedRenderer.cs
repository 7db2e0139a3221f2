namespace Orvane.Engine;

/// <summary>Draws a mesh whose vertices follow one bone each.</summary>
public sealed partial class SkinnedRenderer : Renderer
{
    public BoneList? Bones { get; set; }
}
