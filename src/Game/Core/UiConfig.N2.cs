/*
 * Keeps the settings of the N2 graphics: sun, shading, fog, water, seams, macro, detail and sky.
 * ReadN2 first reads each group with its defaults, and SwitchOffN2 then sets the amounts of the
 * groups that are false to zero. That order matters, since reading a group afterwards would bring
 * its amount back. The lists start empty and the other values at zero or false, so the defaults
 * hold only once ReadN2 has run.
 */
using Orvane.Engine;

namespace Orvane;

partial class UiConfig
{
    /// <summary>
    /// Empty until ReadN2 has run, so it can be searched at once without a null check, like the
    /// other lists here.
    /// </summary>
    public static int[] N2Maps { get; private set; } = [];
    public static bool N2On { get; private set; }
    public static string[] N2Testers { get; private set; } = [];
    public static float N2MinFps { get; private set; }

    public static float N2Sun { get; private set; }
    public static float N2Bump { get; private set; }
    public static float N2Spec { get; private set; }
    public static Color N2SunColor { get; private set; }

    public static float N2AOTex { get; private set; }
    public static float N2AOTerrain { get; private set; }

    public static float N2Fog { get; private set; }
    public static float N2FogHeight { get; private set; }
    public static float N2FogOffset { get; private set; }
    public static float N2FogNear { get; private set; }
    public static float N2FogFar { get; private set; }
    public static Color N2FogTint { get; private set; }

    public static float N2Water { get; private set; }
    public static float N2WaterBump { get; private set; }
    public static float N2WaterSpec { get; private set; }
    public static float N2WaterGloss { get; private set; }
    public static float N2Wave { get; private set; }
    public static Color N2WaterSky { get; private set; }
    public static float N2WaterEdge { get; private set; }
    public static float N2WaterEdgeSoft { get; private set; }
    public static float N2WaterEdgeNoise { get; private set; }

    public static float N2SeamWidth { get; private set; }
    public static string[] N2SeamTiles { get; private set; } = [];

    public static bool N2R3 { get; private set; }

    public static float N2MacroScale { get; private set; }
    public static float N2Macro { get; private set; }
    public static float N2MacroVary { get; private set; }
    public static float N2MacroFlat { get; private set; }
    public static float N2MacroContrast { get; private set; }
    public static float N2MacroNoise { get; private set; }

    public static float N2DetailScale { get; private set; }
    public static float N2Detail { get; private set; }
    public static float N2DetailChroma { get; private set; }
    public static float N2DetailVary { get; private set; }
    public static float N2DetailNear { get; private set; }
    public static float N2DetailFar { get; private set; }

    /// <summary>
    /// A float made from a switch: ReadN2 stores 1 or 0, never a value between.
    /// </summary>
    public static float N2Sky { get; private set; }
    public static float N2SkyFog { get; private set; }
    public static float N2SkyBright { get; private set; }
    public static float N2SkyBand { get; private set; }
    public static float N2SkyWater { get; private set; }
    public static float N2SkyFogStart { get; private set; }
    public static int[] N2SkySkip { get; private set; } = [];

    static void ReadN2(ConfigSection n2)
    {
        // The bracketed list is the default, map 3 alone.
        N2Maps = n2.Maps("maps", [3]);
        // Off by default, unlike "r3" and the sky's "on", so the configuration must ask for it.
        N2On = n2.Switch("on", false);
        N2Testers = n2.Texts("testers", []);
        N2MinFps = n2.Number("minFps", 26, 0, 60);

        var sun = n2.Part("sun");
        // The strength is the amount that turning the group off clears. Bump, spec and colour keep
        // their values then, so users of those must also heed N2Sun.
        N2Sun = sun.Number("strength", 0.7f, 0, 1);
        N2Bump = sun.Number("bump", 1, 0, 2);
        N2Spec = sun.Number("spec", 0.35f, 0, 2);
        N2SunColor = sun.Color("color", new(1, 0.95f, 0.85f));

        var ao = n2.Part("ao");
        // This group has two amounts, for textures and for terrain, and the second may go up to
        // 1.5.
        N2AOTex = ao.Number("texture", 0.6f, 0, 1);
        N2AOTerrain = ao.Number("terrain", 0.55f, 0, 1.5f);

        var fog = n2.Part("fog");
        N2Fog = fog.Number("amount", 0.35f, 0, 1);
        // The lowest height is 1 and not 0, and "far" below starts at 1 as well, while "near" may
        // be 0.
        N2FogHeight = fog.Number("height", 140, 1, 2000);
        N2FogOffset = fog.Number("offset", 40, -1000, 1000);
        N2FogNear = fog.Number("near", 1200, 0, 20000);
        N2FogFar = fog.Number("far", 3200, 1, 30000);
        N2FogTint = fog.Color("tint", new(0.23f, 0.35f, 0.28f));

        var water = n2.Part("water");
        N2Water = water.Number("amount", 0.8f, 0, 1);
        N2WaterBump = water.Number("bump", 0.55f, 0, 2);
        N2WaterSpec = water.Number("spec", 0.9f, 0, 4);
        N2WaterGloss = water.Number("gloss", 60, 2, 256);
        N2Wave = water.Number("wave", 0.02f, 0, 0.2f);
        N2WaterSky = water.Color("sky", new(0.37f, 0.5f, 0.58f));
        N2WaterEdge = water.Number("edge", 1, 0, 1);
        // The range begins just above zero, unlike that of "edge" and "edgeNoise", so no softness
        // at all can't be configured.
        N2WaterEdgeSoft = water.Number("edgeSoft", 0.12f, 0.01f, 0.5f);
        N2WaterEdgeNoise = water.Number("edgeNoise", 0.18f, 0, 0.5f);

        var seams = n2.Part("seams");
        // The width doubles as the group's amount: 0 is allowed here and is also what turning the
        // group off sets.
        N2SeamWidth = seams.Number("width", 0.06f, 0, 0.4f);
        N2SeamTiles = seams.Texts("tiles", ["TileGround03", "TileRock02"]);

        N2R3 = n2.Switch("r3", true);

        var macro = n2.Part("macro");
        // Scale can't reach 0, but strength can, so strength is the way to remove the effect. The
        // same goes for the detail group.
        N2MacroScale = macro.Number("scale", 1, 0.05f, 4);
        N2Macro = macro.Number("strength", 1, 0, 1);
        N2MacroVary = macro.Number("vary", 1, 0, 1);
        N2MacroFlat = macro.Number("flat", 0.8f, 0, 1);
        N2MacroContrast = macro.Number("contrast", 0.75f, 0, 1.5f);
        N2MacroNoise = macro.Number("noise", 7, 1, 64);

        var detail = n2.Part("detail");
        N2DetailScale = detail.Number("scale", 1, 0.25f, 16);
        N2Detail = detail.Number("strength", 1, 0, 2);
        N2DetailChroma = detail.Number("chroma", 0.3f, 0, 1);
        N2DetailVary = detail.Number("vary", 1, 0, 1);
        N2DetailNear = detail.Number("near", 1500, 0, 20000);
        N2DetailFar = detail.Number("far", 3800, 1, 30000);

        var sky = n2.Part("sky");
        // Turned into a number so that it can be zeroed like the other groups' amounts. Either
        // "on" being false within the group or the whole group being false gives 0.
        N2Sky = sky.Switch("on", true) ? 1 : 0;
        N2SkyFog = sky.Number("fog", 0.55f, 0, 1);
        N2SkyBright = sky.Number("bright", 1, 0.2f, 3);
        N2SkyBand = sky.Number("band", 0.12f, 0.005f, 1);
        N2SkyWater = sky.Number("water", 1, 0, 1);
        N2SkyFogStart = sky.Number("fogStart", 0.5f, 0, 0.95f);
        // By default map 2 is listed here.
        N2SkySkip = sky.Numbers("skipMaps", [2]);

        // Must stay last, as the lines above have just written the default amounts of groups that
        // are false.
        SwitchOffN2(n2);
    }

    /// <summary>A group that is plainly false keeps its defaults, but its amount is none.</summary>
    static void SwitchOffN2(ConfigSection n2)
    {
        // With "sun": false, N2Sun goes from its default 0.7 to 0, while N2Bump stays 1.
        if (n2.IsOff("sun"))
            N2Sun = 0;
        // Both amounts must go, or one half of the shading would remain.
        if (n2.IsOff("ao"))
            N2AOTex = N2AOTerrain = 0;
        if (n2.IsOff("fog"))
            N2Fog = 0;
        if (n2.IsOff("water"))
            N2Water = 0;
        if (n2.IsOff("seams"))
            N2SeamWidth = 0;
        if (n2.IsOff("macro"))
            N2Macro = 0;
        if (n2.IsOff("detail"))
            N2Detail = 0;
        // Repeats the zero for the whole group, since its "on" has fallen back to true when the
        // group is just false.
        if (n2.IsOff("sky"))
            N2Sky = 0;
    }
}
