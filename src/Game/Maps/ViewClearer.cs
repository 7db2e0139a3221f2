using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Trees, walls and houses between the camera and the hero become see-through.</summary>
[Order(110)]
sealed class ViewClearer : Component
{
    const float CLEAR = 0.1f, A_SECOND = 2.5f, REACH = 2000, LOW = 150, CHECK_SECONDS = 0.15f;

    sealed class Cleared(SceneObject thing)
    {
        public readonly SceneObject Thing = thing;
        public float Alpha = 1;
        public bool IsBetween;
        /// <summary>What its renderers are made of, while they show it as glass.</summary>
        public readonly List<(Renderer Renderer, Material?[] Materials)> Solid = [];
    }

    static readonly ValueId seeThrough = "_SeeThrough";

    static ViewClearer? inst;

    readonly List<Cleared> cleared = [];
    readonly List<Renderer> renderers = [];
    float nextCheck;

    public static void EnsureExists()
    {
        if (!inst.Alive())
            inst = new SceneObject("[ViewClearer]").Add<ViewClearer>();
    }

    /// <summary>How much of a thing of the map is seen: what hangs on it goes along.</summary>
    public static float ShareOf(SceneObject thing)
    {
        if (inst.Alive())
        {
            foreach (var one in inst.cleared)
            {
                if (one.Thing == thing)
                    return one.Alpha;
            }
        }
        return 1;
    }

    protected override void OnLateUpdate()
    {
        if (Hero.Figure is not { } hero || Camera.Main is not { } camera)
            return;
        if ((nextCheck -= Clock.StepF) <= 0)
        {
            nextCheck = CHECK_SECONDS;
            LookFor(camera.Owner.Position, hero.Owner.Position);
        }
        for (int i = cleared.Count - 1; i >= 0; i--)
        {
            var one = cleared[i];
            one.Alpha = Maths.MoveTowards(one.Alpha, one.IsBetween ? CLEAR : 1, A_SECOND * Clock.StepF);
            if (one.Thing.Alive())
                Show(one);
            if (!one.Thing.Alive() || one is { IsBetween: false, Alpha: 1 })
                cleared.RemoveAt(i);
        }
    }

    void LookFor(Vector3 eye, Vector3 hero)
    {
        foreach (var one in cleared)
            one.IsBetween = false;
        foreach (var placed in PlacedThing.All)
        {
            if (MathF.Abs(placed.Place.X - hero.X) > REACH || MathF.Abs(placed.Place.Y - hero.Z) > REACH || placed.Shown is not { } thing || !thing.Alive() || !Hides(thing, eye, hero))
                continue;
            int at = 0;
            while (at < cleared.Count && cleared[at].Thing != thing)
                at++;
            if (at == cleared.Count)
                cleared.Add(new(thing));
            cleared[at].IsBetween = true;
        }
    }

    /// <summary>His chest, or his legs.</summary>
    bool Hides(SceneObject thing, Vector3 eye, Vector3 hero)
    {
        const float CHEST = 100, KNEES = 30;
        var bounds = Bounds.Empty;
        thing.GetAllBelow(renderers, includeInactive: false);
        foreach (var renderer in renderers)
            bounds = bounds.Union(renderer.WorldBounds);
        renderers.Clear();
        return !bounds.IsEmpty && bounds.Size.Y >= LOW
            && (IsBetween(bounds, eye, hero + Vector3.UnitY * CHEST) || IsBetween(bounds, eye, hero + Vector3.UnitY * KNEES));
    }

    static bool IsBetween(Bounds bounds, Vector3 eye, Vector3 hero)
    {
        // Corners of the box are mostly empty. What stands right behind the hero begins beyond the first steps towards the camera.
        const float FILLED = 0.84f, FIRST_STEPS = 0.06f;

        // The share of the way from the hero to the camera at which the line is inside of the box.
        var half = bounds.HalfSize * FILLED;
        half = half with { X = WithBody(half.X), Z = WithBody(half.Z) };
        Vector3 way = eye - hero, from = hero - bounds.Centre;
        float enters = FIRST_STEPS, leaves = 1;
        for (int axis = 0; axis < 3; axis++)
        {
            if (MathF.Abs(way[axis]) < 0.001f)
            {
                if (MathF.Abs(from[axis]) > half[axis])
                    return false;
                continue;
            }
            float a = (-half[axis] - from[axis]) / way[axis], b = (half[axis] - from[axis]) / way[axis];
            (enters, leaves) = (MathF.Max(enters, MathF.Min(a, b)), MathF.Min(leaves, MathF.Max(a, b)));
        }
        return enters < leaves;
    }

    /// <summary>A post that is thinner than the hero hides him also where it stands a little aside.</summary>
    static float WithBody(float half)
    {
        const float THIN = 40, ASIDE = 25;
        return MathF.Max(half, MathF.Min(half + ASIDE, THIN));
    }

    /// <summary>It goes and comes pixel by pixel. What stays clear would be a screen of dots, so that turns to glass.</summary>
    void Show(Cleared one)
    {
        // So little is left of each leaf; many lie on each other.
        const float GLASS = 0.05f;
        bool isGlass = one.Alpha <= CLEAR;
        one.Thing.GetAllBelow(renderers, includeInactive: true);
        if (isGlass && one.Solid.Count == 0)
            TurnToGlass(one);
        else if (!isGlass)
            TurnBack(one);
        foreach (var renderer in renderers)
        {
            var values = renderer.OwnValues ??= new();
            var colour = values.TryGet(Material.COLOR, out Vector4 tint) ? tint : Vector4.One;
            values.Set(Material.COLOR, colour with { W = isGlass ? GLASS : one.Alpha });
            if (one.Alpha < 1)
                values.Set(seeThrough, 1);
            else
                values.Unset(seeThrough);
        }
        renderers.Clear();
    }

    void TurnToGlass(Cleared one)
    {
        foreach (var renderer in renderers)
        {
            var materials = renderer.Materials;
            one.Solid.Add((renderer, materials));
            renderer.Materials = Array.ConvertAll(materials, GlassOf);
        }
    }

    static void TurnBack(Cleared one)
    {
        foreach (var (renderer, materials) in one.Solid)
        {
            if (renderer.Alive())
                renderer.Materials = materials;
        }
        one.Solid.Clear();
    }

    /// <summary>What is blended anyway stays as it is.</summary>
    static Material? GlassOf(Material? solid)
    {
        const int BLENDED = 3000;
        if (solid is null || !solid.Has(Material.TARGET_BLEND) || solid.Queue >= BLENDED)
            return solid;
        var glass = new Material(solid) { Queue = BLENDED };
        glass.Set(Material.SOURCE_BLEND, Blend.SOURCE_ALPHA);
        glass.Set(Material.TARGET_BLEND, Blend.ONE_MINUS_SOURCE_ALPHA);
        // Effects behind it are seen.
        glass.Set(Material.WRITES_DEPTH, 0);
        return glass;
    }
}
