using System.Numerics;

namespace Orvane.Engine;

/// <summary>Something that rays hit. Its layer is that of its object.</summary>
public abstract class Collider : Component
{
    // A box that no ray reaches.
    static readonly Bounds nowhere = new(new(float.PositiveInfinity), new(float.PositiveInfinity));

    Matrix4x4 toLocal;
    bool followsOwner;

    private protected Collider() { }

    /// <summary>Its place in the list of its layer; -1 while rays pass it.</summary>
    internal int PlaceInLayer { get; set; } = -1;

    /// <summary>From the world to the space of its object.</summary>
    private protected ref readonly Matrix4x4 ToLocal => ref toLocal;

    protected internal sealed override void OnEnable() => JoinLayer();
    protected internal sealed override void OnDisable() => LeaveLayer();

    /// <summary>Only active ones are in a layer's list.</summary>
    internal void JoinLayer()
    {
        if (!IsActive || PlaceInLayer >= 0)
            return;
        Owner.HasColliders = true;
        followsOwner = false;
        Rays.LayerOf(this).Add(this);
    }

    internal void LeaveLayer()
    {
        if (PlaceInLayer >= 0)
            Rays.LayerOf(this).Remove(this);
    }

    /// <summary>The object or the shape is no longer what the layer's list knows.</summary>
    internal void Moved()
    {
        if (!followsOwner || PlaceInLayer < 0)
            return;
        followsOwner = false;
        Rays.LayerOf(this).Moved(this);
    }

    /// <summary>Gives the box in the world around the collider.</summary>
    internal Bounds FollowOwner()
    {
        followsOwner = true;
        // What is squashed flat has no inside, so rays pass it.
        return Matrix4x4.Invert(Owner.WorldMatrix, out toLocal) ? LocalBounds.Transformed(Owner.WorldMatrix) : nowhere;
    }

    /// <summary>Finds where the ray enters the collider. One that begins inside passes it.</summary>
    internal bool Meets(in Ray ray, float length, out float distance, out Vector3 normal)
    {
        // The direction may become longer or shorter on the way, so that distances stay those of the world.
        var (origin, direction) = (Vector3.Transform(ray.Origin, ToLocal), Vector3.TransformNormal(ray.Direction, ToLocal));
        if (!MeetsLocal(origin, direction, length, out distance, out normal))
            return false;
        normal = NormalToWorld(normal);
        return !IsDestroyed;
    }

    /// <summary>As <see cref="Meets"/>, for the ray straight down from a point.</summary>
    internal virtual bool MeetsBelow(Vector3 from, float length, out float distance, out Vector3 normal) =>
        Meets(new(from, -Vector3.UnitY), length, out distance, out normal);

    /// <summary>The box around it in the space of its object.</summary>
    private protected abstract Bounds LocalBounds { get; }

    private protected abstract bool MeetsLocal(Vector3 origin, Vector3 direction, float length, out float distance, out Vector3 normal);

    private protected Vector3 NormalToWorld(Vector3 normal) => Vector3.TransformNormal(normal, Matrix4x4.Transpose(ToLocal)).Normalised();
}
