using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>The first town at Christmas: snow on the ground and on all roofs, decorated trees on the plaza, and footprints.</summary>
sealed class ChristmasTown : Ambience
{
    const int HOUSE_FLOOR = 4, MOST_PRINTS = 400;
    const float STRIDE = 55, PRINT_TICKS = 150, FADES_BELOW = 50;

    static readonly ValueId snowed = "_Snowed", snow = "_Snow";
    static readonly Sheet shoe = new("QelFoot01.jpg", SheetBlend.Darken, "World1");

    /// <summary>Around each of the four places on the plaza, in units: what stands there, how far beside it and how high.</summary>
    static readonly (string Model, float X, float Y, float Height, float Turn, float TurnEach, float Scale)[] gifts =
    [
        ("QelXmasTree01",   0,   0,      0,   0, 90, 0.9f),
        ("QelXmasStar01",   0,   0, 247.5f, -60, 90, 0.63f),
        ("QelXmasGift01",  45, -35,      0,  30, 40, 0.8f),
        ("QelXmasGift02", -40,  40,      0,  70, 40, 0.8f),
    ];

    static readonly GamePoint[] places = [new(13600, 12250, 0), new(13600, 13350, 0), new(14800, 12500, 0), new(14800, 13100, 0)];

    readonly List<Renderer> renderers = [];
    Prints prints = new(shoe);
    Walkers walkers = new(STRIDE);
    // Half of each print. The town's own picture is a square with a margin.
    float length, width;
    static byte[]? ground;

    /// <summary>Whether the loaded map is dressed: its ground, its light and what falls from the sky must agree.</summary>
    public static bool IsOn { get; private set; }

    /// <summary>Called once for each map, before anything of it is built.</summary>
    public static void Plan(int map) => IsOn = map == MapNumbers.TOWN && Section.Gfx("navidad") is { IsOn: true } settings && settings.Amount("ziruride", 1) >= 0.5f;

    /// <summary>How many flakes fall at once.</summary>
    public static int Flakes => (int)Maths.Clamp(Section.Gfx("navidad").Amount("snowMax", 200), 0, 600);

    protected override Section Wish => IsOn ? Section.Gfx("navidad") : Section.None;

    /// <summary>One of the four tiles around a corner of the ground is a house's floor.</summary>
    public static bool IsIndoors(MapLoader.Grids grids, int x, int y)
    {
        for (int row = Math.Max(y - 1, 0); row <= y; row++)
        {
            for (int column = Math.Max(x - 1, 0); column <= x; column++)
            {
                if (grids.Layer1(column + MapLoader.SIZE * row) == HOUSE_FLOOR)
                    return true;
            }
        }
        return false;
    }

    /// <summary>A house stands there; no snow falls into it.</summary>
    public static bool IsRoofed(GamePoint place) => IsHouse(ground, place);

    /// <summary>The same on the first town's ground, also without Christmas.</summary>
    public static bool IsHouse(byte[]? ground, GamePoint place)
    {
        int x = (int)(place.X / RynSpace.TerrainScale), y = (int)(place.Y / RynSpace.TerrainScale);
        return ground is { } tiles && x is >= 0 and < MapLoader.SIZE && y is >= 0 and < MapLoader.SIZE && tiles[x + MapLoader.SIZE * y] == HOUSE_FLOOR;
    }

    protected override void Enter()
    {
        walkers = new(MathF.Max(Settings.Number("stride", STRIDE), 1));
        (prints, length, width) = shoe.IsThere ? (new Prints(shoe), 30, 30) : (new Prints(Sheets.SnowStep), 22, 11);
        ground = MapLoader.ReadLayer1(MapNumbers.TOWN);
        if (Has("xmas"))
            Decorate();
        if (!Has("roofs"))
            return;
        // Most of it, from a slope of 70 degrees on and all below 40.
        Tell(snow, new Vector4(0.92f, 0.35f, 0.4f, 0.1f));
        CoverWithSnow(1);
    }

    protected override void Leave()
    {
        CoverWithSnow(0);
        walkers.Clear();
        prints.Clear();
    }

    public override void Tick()
    {
        prints.Age(1);
        if (!Has("steps"))
            return;
        walkers.Tick();
        foreach (var walker in walkers.All)
        {
            if (walker is { HasStepped: true, Flies: false } && (walker.Figure.IsHero || walker.Figure.Equipment is not null) && IsSnowy(walker.Foot))
                prints.Add(walker.Foot, walker.Way, length, width, PRINT_TICKS + Whole(32), MOST_PRINTS);
        }
    }

    public override void Draw() => prints.Draw(new Color(0.45f, 0.4f, 0.3f), FADES_BELOW);

    /// <summary>Parts are on unless the configuration says no, as a number or a word.</summary>
    bool Has(string part) => Settings.Number(part, Settings.Is(part, true) ? 1 : 0) >= 0.5f;

    void Decorate()
    {
        int count = 0;
        for (int i = 0; i < places.Length; i++)
        {
            foreach (var gift in gifts)
            {
                if (EffectModels.Load("Object1/" + gift.Model) is not { } thing)
                    continue;
                thing.SetParent(Home);
                EffectModels.Place(thing, OnGround(places[i] + (gift.X, gift.Y, 0)) + (0, 0, gift.Height), gift.Turn + gift.TurnEach * i, gift.Scale);
                RynLighting.Apply(thing, MapLoader.LightAt(thing.Position), 1);
                count++;
            }
        }
        Log.Info($"[Navidad] árboles de la plaza: {count} objetos");
    }

    /// <summary>Fires, lamps and furniture stay free of it.</summary>
    void CoverWithSnow(float value)
    {
        foreach (var thing in PlacedThing.All)
        {
            if (thing.Type is not (>= 50 and <= 52 or >= 130 and <= 132 or >= 140 and <= 153 or > 159))
                Cover(thing.Instance, value);
        }
        Cover(Home, value);
    }

    void Cover(SceneObject? thing, float value)
    {
        if (!thing.Alive())
            return;
        thing.GetAllBelow(renderers, includeInactive: true);
        foreach (var renderer in renderers)
        {
            if (value > 0)
                (renderer.OwnValues ??= new()).Set(snowed, value);
            else
                renderer.OwnValues?.Unset(snowed);
        }
        renderers.Clear();
    }

    /// <summary>Not in houses, on water, on boards or in the ring.</summary>
    bool IsSnowy(GamePoint place)
    {
        int x = (int)(place.X / 100), y = (int)(place.Y / 100);
        return ground is not null && (uint)x < MapLoader.SIZE && (uint)y < MapLoader.SIZE && ground[x + MapLoader.SIZE * y] is < HOUSE_FLOOR or > 6 && !DuelRing.Covers(x, y);
    }
}
