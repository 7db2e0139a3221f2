/*
 * Builds the rock wall along the map's edge once on entering, and colours it and the air while the
 * map lasts. Enter hands the building to Prepare, and Hang takes the finished mesh, makes its two
 * materials and publishes Depth. Until then Depth is null and Draw does nothing. AbyssMist reads
 * the same Depth, so it too waits for the wall.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Where the ground of the winter ends, rock hangs from a snowy rim into a hazy depth.</summary>
sealed class AbyssCurtain : Ambience
{
    static readonly ValueId hasAbyss = "_HasAbyss", depthColor = "_AbyssColor", gain = "_Gain", middleColor = "_MiddleColor", rockColor = "_RockColor", snowColor = "_SnowColor", light = "_RockLight", rimLight = "_RimLight", sunShine = "_SunShine";

    static readonly Color rock = new(0.56f, 0.6f, 0.68f), snow = new(0.86f, 0.91f, 0.98f), haze = new(0.42f, 0.48f, 0.57f);
    static readonly Color deepByNight = new(0.035f, 0.06f, 0.11f), deepByDay = new(0.09f, 0.14f, 0.22f);

    /// <summary>
    /// The wall's material first, then the lip's; empty until Hang has run, and Draw gives both the
    /// light of the hour.
    /// </summary>
    Material[] materials = [];

    /// <summary>The colour of what lies in the middle of the depth, by night and by day.</summary>
    public static readonly Color MiddleByNight = new(0.1f, 0.16f, 0.28f), MiddleByDay = new(0.26f, 0.36f, 0.5f);

    /// <summary>The heights between which it hangs; null without one.</summary>
    public static (float Top, float Floor)? Depth { get; private set; }

    protected override Section Wish => WinterScenery.Wanted("abyss");

    protected override void Enter()
    {
        // Without walls or shader nothing is built, and Depth stays null for all who ask.
        if (MapAttributes.Walls(MapLoader.LoadedMap) is not { } walls || Shader.Find("RynMobile/Abyss") is not { } shader)
            return;
        // Hang gets the very shape that built the mesh, because it reads the heights, edges and
        // rim from it afterwards.
        var shape = new AbyssRock(Settings);
        bool cutCorners = MapLoader.HasCutCorners;
        Prepare(() => shape.Build(walls, cutCorners), mesh => Hang(mesh, shape, shader));
    }

    /// <summary>
    /// Depth is static and would outlive the map, leaving its readers with heights of ground that
    /// is gone.
    /// </summary>
    protected override void Leave() => (materials, Depth) = ([], null);

    void Hang(Mesh? mesh, AbyssRock shape, Shader shader)
    {
        if (mesh is null)
            return;
        var lip = Settings.Part("lip");
        materials =
        [
            Make(shader, Settings.Text("texture", "TileRock02"), Settings.Number("gain", 1.7f)),
            Make(shader, lip.Text("texture", "TileGrass01"), lip.Number("gain", 1.1f)),
        ];
        var renderer = new SceneObject("[RuzuvoAbismo]", Home).Add<MeshRenderer>();
        (renderer.Mesh, renderer.Materials, renderer.CastsShadows) = (mesh, materials, false);
        Depth = (shape.Top, shape.Floor);
        Tell(hasAbyss, 1);
        Log.Info($"[RuzuvoFx] cortina del vacío: {shape.Edges} bordes, base {shape.Top:0} piso {shape.Floor:0}, cornisa {(shape.HasRim ? "si" : "no")}, {mesh.Vertices.Length} vértices");
    }

    /// <summary>The depth breathes its haze over everything; a blizzard is thicker.</summary>
    protected override void Tint(ref Air air)
    {
        var day = air.Daylight;
        // The haze follows the mean of the daylight, but never below 0.35 or above 1.2 of its
        // colour. With day and night on, 0.75 of it is mixed in by default, otherwise all. A storm
        // takes that back: at half strength 0.75 becomes 0.375, and at full strength the fog keeps
        // the colour it came with.
        float bright = Maths.Clamp((day.R + day.G + day.B) / 3, 0.35f, 1.2f), share = DayAndNight.IsOn ? Settings.Number("fogMix", 0.75f, 0, 1) : 1;
        air.Fog = Color.Lerp(air.Fog, Settings.Color("haze", haze) * bright, share * (1 - PassingStorm.Strength)).WithAlpha(1);
        // Its floor is too far away to be drawn, so the sky shows the depth.
        if (Depth is not null)
            air.Sky ??= SkyPicture.Material;
    }

    public override void Draw()
    {
        if (Depth is not { } depth)
            return;
        var fog = Settings.Part("fog");
        float night = Air.Now.Night;
        var deep = Color.Lerp(fog.Color("deep", deepByDay), fog.Color("nightDeep", deepByNight), night);
        // The alpha carries how much of this colour is mixed in, not how solid it is.
        var middle = Color.Lerp(fog.Color("mid", MiddleByDay), fog.Color("nightMid", MiddleByNight), night).WithAlpha(fog.Number("midMix", 0.55f, 0, 1));
        // Here the alpha carries the height of the rim, so it is far outside 0 to 1.
        Tell(depthColor, deep.WithAlpha(depth.Top));
        foreach (var material in materials)
        {
            material.Set(middleColor, middle);
            material.Set(sunShine, Air.Now.Shine);
        }
    }

    /// <summary>
    /// Called once for each material in Hang, so these values hold until the map is left; only the
    /// colours set in Draw follow the hour. A missing picture gives plain grey instead of failing.
    /// </summary>
    Material Make(Shader shader, string picture, float bright)
    {
        Section lip = Settings.Part("lip"), shine = Settings.Part("light");
        var material = new Material(shader) { Name = picture, MainTexture = Picture($"World3/{picture}.jpg") ?? RynTextures.GrayTex };
        material.Set(gain, bright);
        material.Set(rockColor, Settings.Color("wallTop", rock));
        // The snow's alpha is the share of snow on ledges.
        material.Set(snowColor, lip.Color("snow", snow).WithAlpha(shine.Number("ledgeSnow", 0.55f)));
        // Four separate light amounts travel in one vector, so their order must match what the
        // shader reads.
        material.Set(light, new Vector4(shine.Number("amb", 0.42f), shine.Number("side", 0.95f), shine.Number("down", 0.55f, 0, 1), shine.Number("min", 0.3f)));
        material.Set(rimLight, lip.Number("light", 0.48f));
        return material;
    }
}
