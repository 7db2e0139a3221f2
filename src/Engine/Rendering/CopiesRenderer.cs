using System.Numerics;

namespace Orvane.Engine;

/// <summary>
/// Draws many copies of a small rigid mesh, such as tufts of grass: all of them together or none, by the box around them.
/// </summary>
public sealed class CopiesRenderer : Renderer
{
    Matrix4x4[] places = [];
    Vector4[] colors = [];
    GpuCopy[] copies = [];
    Bounds box = Bounds.Empty;
    Mesh? boxedMesh;

    /// <summary>How many of them are drawn, from 0 to 1: the first ones of the list.</summary>
    public float Share { get; set; } = 1;

    public int Count => places.Length;

    public override Bounds WorldBounds => Mesh.Alive() ? BoxFor(Mesh).Transformed(Owner.WorldMatrix) : Bounds.Around(Owner.Position, default);

    /// <summary>Where each copy stands below this object, none of them mirrored, and its colour: without one, that of the material.</summary>
    public void SetCopies(Matrix4x4[] places, Vector4[]? colors = null)
    {
        this.places = places;
        this.colors = colors ?? [];
        boxedMesh = null;
        MarkChanged();
    }

    /// <summary>Those to be drawn, in the world.</summary>
    internal ReadOnlySpan<GpuCopy> Shown => copies.AsSpan(0, (int)MathF.Ceiling(copies.Length * Maths.Clamp01(Share)));

    private protected override bool HasCopies => true;

    private protected override Bounds BoxFor(Mesh mesh)
    {
        if (boxedMesh == mesh)
            return box;
        (boxedMesh, box) = (mesh, Bounds.Empty);
        foreach (ref readonly var place in places.AsSpan())
            box = box.Union(mesh.Bounds.Transformed(place));
        return box;
    }

    private protected override void PlaceDraws()
    {
        base.PlaceDraws();
        if (copies.Length != places.Length)
            copies = new GpuCopy[places.Length];
        for (int i = 0; i < copies.Length; i++)
        {
            var columns = Matrix4x4.Transpose(places[i] * Owner.WorldMatrix);
            copies[i] = new() { RowX = columns.X, RowY = columns.Y, RowZ = columns.Z, Color = i < colors.Length ? colors[i] : GlobalValues.UNSET, Bones = -1 };
        }
    }
}
