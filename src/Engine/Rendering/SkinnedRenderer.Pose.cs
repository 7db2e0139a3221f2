namespace Orvane.Engine;

partial class SkinnedRenderer
{
    public override Bounds WorldBounds => Mesh.Alive() ? Mesh.Bounds.Transformed(Owner.WorldMatrix) : Bounds.Around(Owner.Position, default);

    /// <summary>The current pose as a plain mesh in the space of this object, scale included.</summary>
    public void BakeInto(Mesh target) { }
}
