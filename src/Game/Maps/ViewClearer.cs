using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Trees, walls and houses between the camera and the hero become see-through, and with them what rests on them.</summary>
[Order(110)]
sealed class ViewClearer : Component
{
    const float CLEAR = 0.1f, A_SECOND = 2.5f, REACH = 2000, LOW = 150, CHECK_SECONDS = 0.15f;

    /// <summary>Of some things only the fire or the light is seen.</summary>
    sealed class Cleared(PlacedThing placed)
    {
        public readonly PlacedThing Placed = placed;
        public readonly SceneObject? Thing = placed.Shown;
        public float Alpha = 1;
        public bool IsBetween;
        /// <summary>What its renderers are made of, while they show it as glass.</summary>
        public readonly List<(Renderer Renderer, Material?[] Materials)> Solid = [];
    }

    static readonly ValueId seeThrough = "_SeeThrough";

    static ViewClearer? inst;

    readonly List<Cleared> cleared = [];
    readonly List<Renderer> renderers = [];
    /// <summary>What hides the hero, and what around him rests on something.</summary>
    readonly List<(PlacedThing Placed, Bounds Bounds)> hiding = [], resting = [];
    float nextCheck;

    public static void EnsureExists()
    {
        if (!inst.Alive())
            inst = new SceneObject("[ViewClearer]").Add<ViewClearer>();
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
            one.Placed.Seen = (one.Alpha - CLEAR) / (1 - CLEAR);
            if (one.Thing.Alive())
                Show(one, one.Thing);
            if (one is { IsBetween: false, Alpha: 1 })
                cleared.RemoveAt(i);
        }
    }

    void LookFor(Vector3 eye, Vector3 hero)
    {
        foreach (var one in cleared)
            one.IsBetween = false;
        Sort(PlacedThing.All, eye, hero, IsOffGround);
        Sort(PlacedThing.Added, eye, hero, static _ => true);
        foreach (var (placed, _) in hiding)
            Clear(placed);
        foreach (var (placed, bounds) in resting)
        {
            if (IsOnHiding(bounds))
                Clear(placed);
        }
        hiding.Clear();
        resting.Clear();
    }

    void Sort(List<PlacedThing> things, Vector3 eye, Vector3 hero, Predicate<Bounds> rests)
    {
        foreach (var placed in things)
        {
            if (MathF.Abs(placed.Place.X - hero.X) > REACH || MathF.Abs(placed.Place.Y - hero.Z) > REACH)
                continue;
            var bounds = BoundsOf(placed);
            if (Hides(bounds, eye, hero))
                hiding.Add((placed, bounds));
            else if (rests(bounds))
                resting.Add((placed, bounds));
        }
    }

    void Clear(PlacedThing placed)
    {
        int at = 0;
        while (at < cleared.Count && (!ReferenceEquals(cleared[at].Placed, placed) || cleared[at].Thing != placed.Shown))
            at++;
        if (at == cleared.Count)
            cleared.Add(new(placed));
        cleared[at].IsBetween = true;
    }

    /// <summary>A mere point where nothing but a fire or a light is seen.</summary>
    Bounds BoundsOf(PlacedThing placed)
    {
        var bounds = Bounds.Empty;
        if (placed.Shown is { } thing && thing.Alive())
            thing.GetAllBelow(renderers, includeInactive: false);
        foreach (var renderer in renderers)
            bounds = bounds.Union(renderer.WorldBounds);
        renderers.Clear();
        return bounds.IsEmpty ? bounds.With(placed.Place.ToEngine()) : bounds;
    }

    /// <summary>His chest, or his legs.</summary>
    static bool Hides(Bounds bounds, Vector3 eye, Vector3 hero)
    {
        const float CHEST = 100, KNEES = 30;
        return bounds.Size.Y >= LOW && (IsBetween(bounds, eye, hero + Vector3.UnitY * CHEST) || IsBetween(bounds, eye, hero + Vector3.UnitY * KNEES));
    }

    static bool IsOffGround(Bounds bounds)
    {
        const float OFF_GROUND = 50;
        return MapLoader.TryHeightAt(bounds.Centre.X, bounds.Centre.Z, out float ground) && bounds.Min.Y > ground + OFF_GROUND;
    }

    /// <summary>Chimneys on roofs, torches on walls: no larger than what carries them.</summary>
    bool IsOnHiding(Bounds bounds)
    {
        const float ASIDE = 80, ABOVE = 40;
        var middle = bounds.Centre;
        foreach (var (_, carrier) in hiding)
        {
            // Around a corner hangs what belongs to the next wall.
            var away = Vector3.Abs(middle - carrier.Centre) - carrier.HalfSize;
            if (MathF.Min(away.X, away.Z) < 0 && MathF.Max(away.X, away.Z) < ASIDE && bounds.Min.Y < carrier.Max.Y + ABOVE && bounds.Size.X <= carrier.Size.X && bounds.Size.Z <= carrier.Size.Z)
                return true;
        }
        return false;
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
    void Show(Cleared one, SceneObject thing)
    {
        // So little is left of each leaf; many lie on each other.
        const float GLASS = 0.05f;
        bool isGlass = one.Alpha <= CLEAR;
        thing.GetAllBelow(renderers, includeInactive: true);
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
