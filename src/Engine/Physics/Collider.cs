using System.Numerics;

namespace Orvane.Engine;

/// <summary>Something that rays hit. Its layer is that of its object.</summary>
public abstract class Collider : Component, IMoveListener
{
    // A box that no ray reaches.
    static readonly Bounds nowhere = new(new(float.PositiveInfinity), new(float.PositiveInfinity));

    IMoveListener? otherListener;
    ColliderLayer? layer;
    Matrix4x4 toLocal;

    private protected Collider() { }

    /// <summary>Its place in the list of its layer, as long as it is in one.</summary>
    internal int PlaceInLayer { get; set; }

    /// <summary>From the world to the space of its object.</summary>
    private protected ref readonly Matrix4x4 ToLocal => ref toLocal;

    protected internal sealed override void OnCreate()
    {
        otherListener = Owner.MoveListener;
        Owner.MoveListener = this;
    }

    protected internal sealed override void OnEnable() => Join(Rays.LayerOf(Owner));
    protected internal sealed override void OnDisable() => Join(null);

    void IMoveListener.OwnerMoved()
    {
        otherListener?.OwnerMoved();
        if (layer is not null && layer != Rays.LayerOf(Owner))
            Join(Rays.LayerOf(Owner));
        Moved();
    }

    /// <summary>The object or the shape is no longer what the layer's list knows.</summary>
    private protected void Moved() => layer?.Moved(this);

    void Join(ColliderLayer? next)
    {
        layer?.Remove(this);
        layer = next;
        layer?.Add(this);
    }

    /// <summary>Gives the box in the world around the collider.</summary>
    internal Bounds FollowOwner() =>
        // What is squashed flat has no inside, so rays pass it.
        Matrix4x4.Invert(Owner.WorldMatrix, out toLocal) ? LocalBounds.Transformed(Owner.WorldMatrix) : nowhere;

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
