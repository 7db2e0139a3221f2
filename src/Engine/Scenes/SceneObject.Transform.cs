using System.Numerics;

namespace Orvane.Engine;

partial class SceneObject
{
    // A bone's values stand in its pose instead.
    Vector3 localPosition;
    Quaternion localRotation = Quaternion.Identity;
    Vector3 localScale = Vector3.One;

    // Whoever is stale has only stale objects below it, so marking can stop at the first stale one.
    Matrix4x4 world;
    bool worldIsStale = true;

    /// <summary>
    /// Hears that the object moved, once until somebody reads <see cref="WorldMatrix"/> again, and that its layer changed. Who
    /// comes second puts itself here and passes everything on to the first.
    /// </summary>
    internal IMoveListener? MoveListener { get; set; }

    public Vector3 LocalPosition
    {
        get => bone < 0 ? localPosition : pose!.GetLocal(bone).Position;
        set => SetLocal(value, LocalRotation, LocalScale);
    }

    public Quaternion LocalRotation
    {
        get => bone < 0 ? localRotation : pose!.GetLocal(bone).Rotation;
        set => SetLocal(LocalPosition, value, LocalScale);
    }

    /// <summary>Models are mirrored by negative values here.</summary>
    public Vector3 LocalScale
    {
        get => bone < 0 ? localScale : pose!.GetLocal(bone).Scale;
        set => SetLocal(LocalPosition, LocalRotation, value);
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
        get => ToWorld(default);
        set => LocalPosition = Parent is null ? value : Parent.ToLocal(value);
    }

    /// <summary>The turn of the whole chain. Behind a mirror a turn runs the other way round.</summary>
    public Quaternion Rotation
    {
        get
        {
            var turn = LocalRotation;
            for (var above = Parent; above is not null; above = above.Parent)
                turn = above.LocalRotation * Mirrored(turn, above.LocalScale);
            return turn;
        }
        set => LocalRotation = Parent is null ? value : Parent.TurnToLocal(value);
    }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Vector3 ToWorld(Vector3 point)
    {
        // Effects ask for many bones in each frame: a single point is cheaper than a matrix that must be kept up to date.
        if (bone >= 0 && worldIsStale)
            return Vector3.Transform(Vector3.Transform(point, pose!.Matrices[bone]), pose.Root.WorldMatrix);
        return Vector3.Transform(point, WorldMatrix);
    }

    /// <summary>Where a point of the world lies in this object's space; its origin when a scale of zero leaves no way back.</summary>
    public Vector3 ToLocal(Vector3 point)
    {
        ref readonly var m = ref WorldMatrix;
        // The place goes first: far from the origin, an inverse of the whole matrix would lose the small digits.
        var offset = point - m.Translation;
        Vector3 x = new(m.M11, m.M12, m.M13), y = new(m.M21, m.M22, m.M23), z = new(m.M31, m.M32, m.M33);
        var yz = Vector3.Cross(y, z);
        float volume = Vector3.Dot(x, yz);
        return volume == 0
            ? Vector3.Zero
            : new Vector3(Vector3.Dot(offset, yz), Vector3.Dot(offset, Vector3.Cross(z, x)), Vector3.Dot(offset, Vector3.Cross(x, y))) / volume;
    }

    public void Place(Vector3 position, Quaternion rotation)
    {
        Position = position;
        Rotation = rotation;
    }

    internal void MarkMoved()
    {
        if (worldIsStale)
            return;
        worldIsStale = true;
        MoveListener?.OwnerMoved();
        if (bone < 0)
            pose?.RootMoved();
        for (int i = 0; i < (children?.End ?? 0); i++)
            children!.At(i)?.MarkMoved();
    }

    void SetLocal(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        if (bone >= 0)
        {
            pose!.SetLocal(bone, position, rotation, scale);
            return;
        }
        localPosition = position;
        localRotation = rotation;
        localScale = scale;
        MarkMoved();
    }

    void RefreshWorld()
    {
        if (bone >= 0)
        {
            world = pose!.Place(this, bone);
        }
        else
        {
            var local = Matrix4x4.CreateFromQuaternion(localRotation);
            local.X *= localScale.X;
            local.Y *= localScale.Y;
            local.Z *= localScale.Z;
            local.W = new(localPosition, 1);
            world = Parent is null ? local : local * Parent.WorldMatrix;
        }
        worldIsStale = false;
    }

    /// <summary>The local turn below this object that gives one in the world.</summary>
    Quaternion TurnToLocal(Quaternion turn)
    {
        if (Parent is not null)
            turn = Parent.TurnToLocal(turn);
        return Mirrored(Quaternion.Inverse(LocalRotation) * turn, LocalScale);
    }

    /// <summary>The rotation that does behind a mirror what this one does in front of it.</summary>
    static Quaternion Mirrored(Quaternion turn, Vector3 scale)
    {
        float x = MathF.CopySign(1, scale.X), y = MathF.CopySign(1, scale.Y), z = MathF.CopySign(1, scale.Z);
        return new(turn.X * y * z, turn.Y * x * z, turn.Z * x * y, turn.W);
    }

    /// <summary>Finds local values that put the object where it stood; a sheared chain keeps its place and turn, not its shear.</summary>
    void TakePlace(in Matrix4x4 place, Quaternion turn)
    {
        Position = place.Translation;
        Rotation = turn;
        LocalScale = Vector3.One;

        // Along each axis: how long it was, measured in what it is now. Below a new mirror that is negative.
        ref readonly var now = ref WorldMatrix;
        LocalScale = new(Share(place.X, now.X), Share(place.Y, now.Y), Share(place.Z, now.Z));

        static float Share(Vector4 was, Vector4 now) => now == Vector4.Zero ? 0 : Vector4.Dot(was, now) / now.LengthSquared();
    }
}
