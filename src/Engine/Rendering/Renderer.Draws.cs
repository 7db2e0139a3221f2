using System.Numerics;

namespace Orvane.Engine;

partial class Renderer : IMoveListener
{
    // The numbers of its draws, one for each material; -1 for a missing one.
    int[] draws = [];
    bool isReported, needsNewDraws, isMirrored, hasOwnLooks;
    IMoveListener? otherListener;

    /// <summary>Whether some camera drew it in the last frame.</summary>
    public bool WasSeen
    {
        get
        {
            foreach (int draw in draws)
            {
                if (draw >= 0 && DrawList.SeenIn(draw) >= Clock.Frame - 1)
                    return true;
            }
            return false;
        }
    }

    /// <summary>The object whose space the mesh stands in.</summary>
    private protected virtual SceneObject Space => Owner;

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
        Report();
    }

    internal override void MarkDestroyed()
    {
        base.MarkDestroyed();
        RemoveDraws();
    }

    internal void Refresh()
    {
        isReported = false;
        if (!IsActive || IsDestroyed)
            return;
        if (needsNewDraws)
            MakeDraws();
        PlaceDraws();
    }

    /// <summary>Another draw left, and this one took its number.</summary>
    internal void DrawMoved(int part, int draw) => draws[part] = draw;

    internal void PlaceDraws()
    {
        if (draws.Length == 0 || !Mesh.Alive())
            return;

        // Reading the owner's matrix makes it report the next move.
        ref readonly var world = ref Owner.WorldMatrix;
        if (Space != Owner)
            world = ref Space.WorldMatrix;
        var bones = MovedBones;
        bool mirrored = Vector3.Dot(Vector3.Cross(world.X.AsVector3(), world.Y.AsVector3()), world.Z.AsVector3()) < 0;
        if (bones is not null && bones.Mirrors(Mesh))
            mirrored = !mirrored;
        if (mirrored != isMirrored)
        {
            isMirrored = mirrored;
            MakeDraws();
        }

        var bounds = bones is null ? Mesh.Bounds.Transformed(world) : ReachOf(Mesh.Bounds).Transformed(world);
        var columns = Matrix4x4.Transpose(world);
        uint layer = 1u << Owner.Layer;
        for (int i = 0; i < draws.Length; i++)
        {
            if (draws[i] >= 0)
                DrawList.Place(draws[i], columns, bones, OwnColorOf(i), layer, bounds);
        }
    }

    void Report()
    {
        if (isReported || !IsActive)
            return;
        isReported = true;
        DrawList.Report(this);
    }

    void MakeDraws()
    {
        RemoveDraws();
        needsNewDraws = false;
        if (!Mesh.Alive())
            return;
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
            draws[i] = DrawList.Add(this, i, new(Mesh, i, look, isMirrored, DrawOrder));
        }
    }

    void RemoveDraws()
    {
        for (int i = 0; i < draws.Length; i++)
        {
            if (draws[i] >= 0)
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

    Vector4 OwnColorOf(int part)
    {
        if (GetOwnValues(part) is { } ofPart && ofPart.TryGet(Material.COLOR, out Vector4 color) || ownValues is not null && ownValues.TryGet(Material.COLOR, out color))
            return color;
        return GlobalValues.UNSET;
    }

    /// <summary>A box that holds the mesh in whatever pose: bones swing as far as they reach.</summary>
    static Bounds ReachOf(in Bounds atRest)
    {
        float reach = Vector3.Max(Vector3.Abs(atRest.Min), Vector3.Abs(atRest.Max)).Length() * 1.5f;
        return Bounds.Around(default, new(reach * 2));
    }
}
