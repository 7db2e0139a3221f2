using System.Numerics;

namespace Orvane.Engine;

partial class SceneObject
{
    Vector3 localPosition;
    Quaternion localRotation = Quaternion.Identity;
    Vector3 localScale = Vector3.One;
    Matrix4x4 world = Matrix4x4.Identity;

    // Whoever is stale has only stale objects below it, so marking can stop at the first stale one.
    bool worldIsStale = true;

    /// <summary>
    /// Hears that the object moved, once until somebody reads <see cref="WorldMatrix"/> again. For the renderer on the object.
    /// </summary>
    internal IMoveListener? MoveListener { get; set; }

    public Vector3 LocalPosition
    {
        get => localPosition;
        set { localPosition = value; MarkMoved(); }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set { localRotation = value; MarkMoved(); }
    }

    /// <summary>Models are mirrored by negative values here.</summary>
    public Vector3 LocalScale
    {
        get => localScale;
        set { localScale = value; MarkMoved(); }
    }

    /// <summary>From local space to the world, for row vectors: scale, rotation and place of the whole chain, multiplied out.</summary>
    public ref readonly Matrix4x4 WorldMatrix
    {
        get
        {
            if (worldIsStale)
                RefreshWorld();
            return ref world;
        }
    }

    public Vector3 Position
    {
        get => WorldMatrix.Translation;
        set => LocalPosition = Parent is null ? value : Parent.ToLocal(value);
    }

    /// <summary>The turn of the whole chain. Below a mirrored parent a turn runs the other way round.</summary>
    public Quaternion Rotation
    {
        get
        {
            if (Parent is null)
                return localRotation;
            return Parent.Rotation * Mirrored(localRotation, Parent.Handedness);
        }
        set
        {
            if (Parent is null)
                LocalRotation = value;
            else
                LocalRotation = Mirrored(Quaternion.Inverse(Parent.Rotation) * value, Parent.Handedness);
        }
    }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Vector3 ToWorld(Vector3 point) => Vector3.Transform(point, WorldMatrix);

    public Vector3 ToLocal(Vector3 point) =>
        Matrix4x4.Invert(WorldMatrix, out var inverse) ? Vector3.Transform(point, inverse) : Vector3.Zero;

    public Vector3 DirectionToWorld(Vector3 direction) => Vector3.Transform(direction, Rotation);

    public void Place(Vector3 position, Quaternion rotation)
    {
        Position = position;
        Rotation = rotation;
    }

    /// <summary>The signs of all scales from the root down to here.</summary>
    Vector3 Handedness
    {
        get
        {
            var own = new Vector3(localScale.X < 0 ? -1 : 1, localScale.Y < 0 ? -1 : 1, localScale.Z < 0 ? -1 : 1);
            return Parent is null ? own : own * Parent.Handedness;
        }
    }

    /// <summary>The rotation that does behind a mirror what this one does in front of it.</summary>
    static Quaternion Mirrored(Quaternion q, Vector3 signs)
    {
        float all = signs.X * signs.Y * signs.Z;
        return new(q.X * signs.X * all, q.Y * signs.Y * all, q.Z * signs.Z * all, q.W);
    }

    void RefreshWorld()
    {
        var local = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation);
        local.Translation = localPosition;
        world = Parent is null ? local : local * Parent.WorldMatrix;
        worldIsStale = false;
    }

    internal void MarkMoved()
    {
        if (worldIsStale)
            return;
        worldIsStale = true;
        MoveListener?.OwnerMoved();
        foreach (var child in children)
            child.MarkMoved();
    }

    /// <summary>Finds local values that put the object where it stood; a sheared chain keeps its place and turn, not its shear.</summary>
    void TakePlace(in Matrix4x4 place, Quaternion turn)
    {
        Position = place.Translation;
        Rotation = turn;
        var wanted = new Vector3(
            new Vector3(place.M11, place.M12, place.M13).Length(),
            new Vector3(place.M21, place.M22, place.M23).Length(),
            new Vector3(place.M31, place.M32, place.M33).Length());
        var signs = new Vector3(MathF.Sign(localScale.X), MathF.Sign(localScale.Y), MathF.Sign(localScale.Z));
        localScale = Vector3.One;
        MarkMoved();
        var now = WorldMatrix;
        LocalScale = signs * wanted / new Vector3(
            new Vector3(now.M11, now.M12, now.M13).Length(),
            new Vector3(now.M21, now.M22, now.M23).Length(),
            new Vector3(now.M31, now.M32, now.M33).Length());
    }
}
