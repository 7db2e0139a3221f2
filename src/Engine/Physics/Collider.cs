using System.Numerics;

namespace Orvane.Engine;

/// <summary>Something that rays hit. Its layer is that of its object.</summary>
public abstract class Collider : Component
{
    Matrix4x4 toLocal;
    Vector3 min, max;
    int seenMove = -1;

    private protected Collider() { }

    /// <summary>Its place in the list of its layer; -1 while rays pass it.</summary>
    internal int PlaceInLayer { get; set; } = -1;

    protected internal sealed override void OnEnable() => JoinLayer();
    protected internal sealed override void OnDisable() => LeaveLayer();

    /// <summary>Only active ones are in a layer's list.</summary>
    internal void JoinLayer()
    {
        if (IsActive && PlaceInLayer < 0)
            Rays.Add(this);
    }

    internal void LeaveLayer()
    {
        if (PlaceInLayer >= 0)
            Rays.Remove(this);
    }

    /// <summary>Finds where the ray enters the collider. One that begins inside passes it.</summary>
    internal bool Meets(in RaySearch search, out float distance, out Vector3 normal)
    {
        distance = 0;
        normal = default;
        if (Owner.MoveCount != seenMove)
            FollowOwner();
        if (!search.Touches(min, max) || IsDestroyed)
            return false;

        // The direction may become longer or shorter on the way, so that distances stay those of the world.
        var origin = Vector3.Transform(search.Ray.Origin, toLocal);
        var direction = Vector3.TransformNormal(search.Ray.Direction, toLocal);
        if (!MeetsLocal(origin, direction, search.Length, out distance, out normal))
            return false;
        normal = Vector3.TransformNormal(normal, Matrix4x4.Transpose(toLocal)).Normalised();
        return true;
    }

    /// <summary>The box around it in the space of its object.</summary>
    private protected abstract Bounds LocalBounds { get; }

    private protected abstract bool MeetsLocal(Vector3 origin, Vector3 direction, float length, out float distance, out Vector3 normal);

    private protected void ShapeChanged() => seenMove = -1;

    void FollowOwner()
    {
        seenMove = Owner.MoveCount;
        // What is squashed flat has no inside, so rays pass it.
        var bounds = Matrix4x4.Invert(Owner.WorldMatrix, out toLocal) ? LocalBounds.Transformed(Owner.WorldMatrix) : Bounds.Empty;
        (min, max) = (bounds.Min, bounds.Max);
    }
}
