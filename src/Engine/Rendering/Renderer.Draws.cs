using System.Numerics;

namespace Orvane.Engine;

partial class Renderer : IMoveListener
{
    // The numbers of its draws, one for each material; -1 for a missing one.
    int[] draws = [];
    int lastSeen = -2;
    bool isReported, needsNewDraws, needsColors, isMirrored, hasOwnLooks;

    // The box around the mesh in its own space, in whatever pose.
    Vector3 centre, halfSize;
    float roam;
    BoneList? drawnBones;
    IMoveListener? otherListener;

    /// <summary>Whether some camera drew it in the last frame.</summary>
    public bool WasSeen
    {
        get
        {
            int last = lastSeen;
            foreach (int draw in draws)
            {
                if (draw >= 0)
                    last = Math.Max(last, DrawList.SeenIn(draw));
            }
            return last >= Clock.Frame - 1;
        }
    }

    /// <summary>See <see cref="CopiesRenderer"/>.</summary>
    private protected virtual bool HasCopies => false;

    /// <summary>The box around what is drawn, in its own space and as it was modelled.</summary>
    private protected virtual Bounds BoxFor(Mesh mesh) => mesh.Bounds;

    /// <summary>Its draws have other numbers or boxes.</summary>
    private protected virtual void DrawsChanged() { }

    /// <summary>The bones, once one of them was moved.</summary>
    private protected virtual BoneList? MovedBones => null;

    protected internal override void OnCreate()
    {
        // The object tells one listener, which tells the next.
        otherListener = Owner.MoveListener;
        Owner.MoveListener = this;
    }

    protected internal override void OnEnable() => MarkChanged();
    protected internal override void OnDisable() => RemoveDraws();

    void IMoveListener.OwnerMoved()
    {
        otherListener?.OwnerMoved();
        Report();
    }

    /// <summary>Something else than its place is different: mesh, materials, order or own values.</summary>
    internal void MarkChanged()
    {
        needsNewDraws = true;
        Report();
    }

    /// <summary>Own values changed: new colours only need to be passed on.</summary>
    internal void ValuesChanged()
    {
        needsNewDraws |= hasOwnLooks != NeedsOwnLooks();
        needsColors = true;
        Report();
    }

    internal override void MarkDestroyed()
    {
        base.MarkDestroyed();
        RemoveDraws();
        ownValues?.RemoveHolder(this);
        foreach (var ofPart in ownOfParts)
            ofPart?.RemoveHolder(this);
    }

    internal void Refresh()
    {
        isReported = false;
        if (!IsActive || IsDestroyed)
            return;
        if (!Mesh.Alive())
        {
            RemoveDraws();
            return;
        }
        PlaceDraws();
    }

    /// <summary>Another draw left, and this one took its number.</summary>
    internal void DrawMoved(int part, int draw)
    {
        draws[part] = draw;
        DrawsChanged();
    }

    internal void BoundsChanged()
    {
        if (!Mesh.Alive())
            return;
        FindBox(Mesh);
        PlaceDraws();
    }

    /// <summary>Reading the owner's matrix makes it report the next move.</summary>
    private protected virtual void PlaceDraws() => PlaceDraws(Owner.WorldMatrix, Matrix4x4.Transpose(Owner.WorldMatrix));

    /// <summary>Whether it needs more than a new place.</summary>
    private protected bool HasNews => needsNewDraws || needsColors;

    internal static bool IsMirror(in Matrix4x4 world) =>
        Vector3.Dot(Vector3.Cross(world.X.AsVector3(), world.Y.AsVector3()), world.Z.AsVector3()) < 0;

    /// <summary>Tells a pose which of the draws move with it.</summary>
    internal void AddDraws(ref PosedDraw[] posed, ref int count)
    {
        if (count + draws.Length > posed.Length)
            Array.Resize(ref posed, Math.Max(posed.Length * 2, count + draws.Length));
        foreach (int draw in draws)
        {
            if (draw >= 0)
                posed[count++] = new(draw, centre, halfSize);
        }
    }

    internal void PlaceDraws(in Matrix4x4 world, in Matrix4x4 columns)
    {
        if (!Mesh.Alive())
            return;
        var mesh = Mesh;
        Vector4 x = world.X, y = world.Y, z = world.Z;

        var bones = MovedBones;
        bool mirrored = IsMirror(world);
        if (bones is not null && bones.Mirrors(mesh))
            mirrored = !mirrored;
        if (needsNewDraws || mirrored != isMirrored || bones != drawnBones)
        {
            (isMirrored, drawnBones) = (mirrored, bones);
            MakeDraws(mesh);
        }
        if (needsColors)
            PassColors();
        if (bones is not null && bones.Pose.Roam > roam)
            FindBox(mesh);

        var middle = x * centre.X + y * centre.Y + z * centre.Z + world.W;
        var half = Vector4.Abs(x) * halfSize.X + Vector4.Abs(y) * halfSize.Y + Vector4.Abs(z) * halfSize.Z;
        uint layer = 1u << Owner.Layer;
        foreach (int draw in draws)
        {
            if (draw >= 0)
                DrawList.Place(draw, columns, middle.AsVector3(), half.AsVector3(), layer);
        }
    }

    internal void Report()
    {
        if (isReported || !IsActive)
            return;
        isReported = true;
        DrawList.Report(this);
    }

    void MakeDraws(Mesh mesh)
    {
        RemoveDraws();
        needsNewDraws = false;
        needsColors = true;
        FindBox(mesh);
        if (draws.Length != materials.Length)
            draws = new int[materials.Length];

        // Own colours travel with each copy; only further own values need a look of their own.
        hasOwnLooks = NeedsOwnLooks();
        for (int i = 0; i < draws.Length; i++)
        {
            draws[i] = -1;
            if (materials[i] is not { } material)
                continue;
            var look = hasOwnLooks ? new DrawLook(material, ownValues, GetOwnValues(i)) : material.Look;
            draws[i] = DrawList.Add(this, i, new(mesh, i, look, isMirrored, DrawOrder, CastsShadows, HasCopies), drawnBones);
        }
    }

    void RemoveDraws()
    {
        DrawsChanged();
        for (int i = 0; i < draws.Length; i++)
        {
            if (draws[i] < 0)
                continue;
            lastSeen = Math.Max(lastSeen, DrawList.SeenIn(draws[i]));
            DrawList.Remove(draws[i]);
            draws[i] = -1;
        }
        needsNewDraws = true;
    }

    bool NeedsOwnLooks()
    {
        foreach (var ofPart in ownOfParts)
        {
            if (ofPart?.HasMoreThan(Material.COLOR) == true)
                return true;
        }
        return ownValues?.HasMoreThan(Material.COLOR) == true;
    }

    void PassColors()
    {
        needsColors = false;
        for (int i = 0; i < draws.Length; i++)
        {
            if (draws[i] < 0)
                continue;
            if (GetOwnValues(i) is not { } ofPart || !ofPart.TryGet(Material.COLOR, out Vector4 color))
                color = ownValues is not null && ownValues.TryGet(Material.COLOR, out Vector4 own) ? own : GlobalValues.UNSET;
            DrawList.SetColor(draws[i], color);
        }
    }

    void FindBox(Mesh mesh)
    {
        DrawsChanged();
        // Without bounds it is always drawn.
        var box = BoxFor(mesh);
        (centre, halfSize) = box.IsEmpty ? (default, new(1e9f)) : (box.Centre, box.HalfSize);
        if (drawnBones is null)
            return;

        // Bones swing as far as they reach, about wherever the clip takes them.
        roam = drawnBones.Pose.Roam;
        float reach = (Vector3.Abs(centre) + halfSize).Length();
        halfSize = new(reach + MathF.Max(roam, reach / 2));
        centre = default;
    }
}
