/*
 * Enter loads one material for each grass picture of the map and makes the plan and the tuft mesh
 * that the squares share. Draw then plants a few squares per frame around the view's focus, works
 * out how far grass may show, switches renderers on or off by that distance and hands reach and
 * wind to the shader. A null plan means that Enter gave up or Leave has run, and Draw then does
 * nothing. When the neighbouring settings change, Draw tears everything down and enters again.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Blades on the meadows. They stand in squares of tiles, which are planted one after the other, the nearest first, as the hero
/// comes near. Grass is only shown as far as all of it stands, and shrinks towards that limit: so no square appears in view.
/// </summary>
sealed class Grass : Ambience
{
    /// <summary>A square of the map that has been planted: one renderer for each kind of grass in it.</summary>
    sealed record Square(CopiesRenderer[] Kinds);

    const int SIDE = GrassPlan.SIDE, SQUARES = MapLoader.SIZE / SIDE, PLANTED_EACH_FRAME = 2;
    /// <summary>
    /// A square is 16 tiles of 100 units, so 1600 wide; this must agree with the tile size in
    /// GrassPlan. GROWTH is in units per second.
    /// </summary>
    const float WIDE = SIDE * 100, GROWTH = 3000;

    static readonly ValueId reachId = "_GrassReach", windId = "_GrassWind", tintId = "_GrassTint";

    /// <summary>
    /// Null means not planted yet. A square where nothing grows still gets an entry, with no
    /// renderers, so it isn't tried again.
    /// </summary>
    readonly Square?[] squares = new Square?[SQUARES * SQUARES];
    readonly Material?[] materials = new Material?[GrassPlan.KINDS];
    GrassPlan? plan;
    Mesh? tuft;
    (Section Winter, Section Cross) beside;
    float reach;
    double began;
    bool isTold;

    static bool isPlanted;

    /// <summary>Whether blades or tufts stand on this map: they hide what lies on the ground.</summary>
    public static bool IsShown => isPlanted || Foliage.HasTufts;

    protected override Section Wish => MapLoader.LoadedMap switch
    {
        7 or >= 11 and <= 23 or 30 or 52 or 53 => Section.None,
        0 when ChristmasTown.IsOn => Section.None,
        _ when Foliage.Tufts.IsOn => Section.None,
        _ => Section.Hd("grass"),
    };

    static (Section Winter, Section Cross) Beside => (Section.OfMap("winter").Part("grass"), Section.Hd("cross"));

    protected override void Enter()
    {
        if (Shader.Find("RynMobile/Grass") is not { } shader)
        {
            Log.Warning("[HD] falta el shader RynMobile/Grass: pasto apagado");
            return;
        }
        int map = MapLoader.LoadedMap;
        if (MapLoader.Ground is not { } ground || MapLoader.Light is null)
            return;

        // A kind without a picture keeps height 0, and the plan then doesn't count its ground as
        // grass.
        Span<float> heights = stackalloc float[GrassPlan.KINDS];
        for (int i = 0; i < materials.Length; i++)
        {
            // Kinds count from 0, like the ground texture numbers the plan compares them with, but
            // the picture files count from 1.
            if (GrassPicture.Read(map, i + 1, out heights[i]) is { } picture)
                materials[i] = new(shader) { Name = "RynGrass_" + picture.Name, MainTexture = picture };
        }
        if (Array.TrueForAll(materials, static material => material is null))
        {
            Log.Info($"[HD] pasto: el mapa {map} no tiene TileGrass0N.tga");
            return;
        }
        // Kept so that Draw can notice a change: the plan and the mesh are built from these values
        // and don't follow them later.
        beside = Beside;
        plan = new(map, ground, Settings, beside.Winter, heights);
        (began, isTold, isPlanted) = (Clock.RealNow, false, true);
        tuft = GrassPlan.Tuft(plan.IsClassic ? 1 : PlanesOf(beside.Cross), Settings.Is("flipV", false));
        Tell(tintId, Settings.Color("tint", Color.White));
    }

    protected override void Leave()
    {
        tuft?.Destroy();
        // The picture is reached through its material, so it goes first.
        foreach (var material in materials)
        {
            material?.MainTexture?.Destroy();
            material?.Destroy();
        }
        Array.Clear(materials);
        Array.Clear(squares);
        (plan, tuft, reach, isPlanted) = (null, null, 0, false);
    }

    /// <summary>In each frame.</summary>
    public override void Draw()
    {
        if (plan is null)
            return;
        if (beside != Beside)
        {
            // This must come before Leave, which empties the array through which the renderers are
            // found.
            foreach (var square in squares)
                Remove(square);
            Leave();
            Enter();
            return;
        }
        float far = Settings.Number("far", 2400, 500, 10000);
        // The search runs anew for each planting, since the square just filled no longer counts as
        // bare.
        for (int i = 0; i < PLANTED_EACH_FRAME && NearestBare(far) is >= 0 and var bare; i++)
            squares[bare] = Plant(bare);
        // Grass may show up to the nearest square still bare. With far at 2400 and that square
        // 1700 away, the limit is 1700; with none bare it is 2400.
        float whole = NearestBare(far) is >= 0 and var next ? DistanceTo(next) : far;
        // A bare square is strictly nearer than far, so equality means that none is left.
        if (whole == far && !isTold)
            ReportPlanted();
        // Reach grows gradually, by 50 in a frame of 1/60 s, but drops at once when the limit
        // does.
        reach = MathF.Min(whole, reach + GROWTH * Clock.StepF);
        ShowNear();

        Tell(reachId, new Vector4(View.Focus.X, View.Focus.Y, reach, 0.65f));
        Tell(windId, new Vector4(Settings.Number("wind", 1, 0, 5) * (1 + Wind.Gust), Wind.Way.X, Wind.Way.Y, Settings.Number("cutoff", 0.25f, 0.01f, 0.95f)));
    }

    static int PlanesOf(Section cross)
    {
        // One plane is a plain upright picture; crossing needs both the section and its grass
        // switch. A grassPlanes setting goes before the general planes.
        if (!cross.IsOn || !cross.Is("grass", true))
            return 1;
        float planes = (int)cross.Number("planes", 3, 2, 4);
        return (int)cross.Number("grassPlanes", planes, 1, 4);
    }

    /// <summary>The nearest square within reach that isn't planted yet, or -1.</summary>
    int NearestBare(float far)
    {
        int nearest = -1;
        for (int i = 0; i < squares.Length; i++)
        {
            // The parameter far doubles as the best distance so far. On a tie the lower index
            // stays.
            if (squares[i] is null && DistanceTo(i) is var distance && distance < far)
                (nearest, far) = (i, distance);
        }
        return nearest;
    }

    /// <summary>From the hero to the nearest edge of a square.</summary>
    static float DistanceTo(int square)
    {
        var focus = View.Focus;
        float left = square % SQUARES * WIDE, top = square / SQUARES * WIDE;
        // Clamping gives the square's closest point, so the distance is 0 inside it. For a square
        // from 0 to 1600, a focus at X 1700 is 100 away.
        float x = focus.X - Maths.Clamp(focus.X, left, left + WIDE), y = focus.Y - Maths.Clamp(focus.Y, top, top + WIDE);
        return MathF.Sqrt(x * x + y * y);
    }

    Square Plant(int number)
    {
        var kinds = new List<CopiesRenderer>();
        for (int kind = 0; kind < materials.Length; kind++)
        {
            // The plan takes its corner in tiles, not units. Kinds without a material or without
            // tufts here get no object.
            if (materials[kind] is not { } material || plan!.Plant(number % SQUARES * SIDE, number / SQUARES * SIDE, kind) is not { Places.Length: > 0 } tufts)
                continue;
            var renderer = new SceneObject($"Grass_{number % SQUARES * SIDE}_{number / SQUARES * SIDE}", Home).Add<CopiesRenderer>();
            (renderer.Mesh, renderer.Material, renderer.CastsShadows) = (tuft, material, false);
            renderer.SetCopies(tufts.Places, tufts.Colors);
            kinds.Add(renderer);
        }
        return new([.. kinds]);
    }

    void ShowNear()
    {
        for (int i = 0; i < squares.Length; i++)
        {
            if (squares[i] is not { Kinds: { Length: > 0 } kinds })
                continue;
            // The nearest edge counts, so a square is enabled as soon as any part of it comes
            // within reach.
            bool isNear = DistanceTo(i) < reach;
            foreach (var renderer in kinds)
            {
                if (renderer.Enabled != isNear)
                    renderer.Enabled = isNear;
                renderer.Share = AutoQuality.GrassShare;
            }
        }
    }

    /// <summary>Once, when all of it stands around the hero.</summary>
    void ReportPlanted()
    {
        isTold = true;
        var planted = squares.Where(static square => square is { Kinds.Length: > 0 }).ToList();
        Log.Info($"[HD] pasto mapa {MapLoader.LoadedMap}: {planted.Sum(static square => square!.Kinds.Sum(static kind => kind.Count))} matas en {planted.Count} trozos, {(Clock.RealNow - began) * 1000:0} ms");
    }

    static void Remove(Square? square)
    {
        // A square not planted yet is null and counts as empty. Destroying the owner removes the
        // whole object made for the renderer.
        foreach (var renderer in square?.Kinds ?? [])
            renderer.Owner.Destroy();
    }
}
