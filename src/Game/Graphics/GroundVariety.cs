using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>The ground has large lighter and darker patches, and small bumps that catch the light.</summary>
sealed class GroundVariety : Ambience
{
    static readonly ValueId isOn = "_GroundVaries", patches = "_GroundPatches", bumps = "_GroundBumps", detail = "_GroundDetail", detailRange = "_GroundDetailRange", debug = "_DebugTerrain";

    /// <summary>Any of its sections may be the one that is on.</summary>
    protected override Section Wish => GraphicsLevel.Here > 0 ? Section.Always : Section.None;

    protected override void Enter()
    {
        Section macro = Section.N2("macro"), sun = Section.N2("sun"), joints = Section.N2("ao");
        Tell(isOn, 1);
        Tell(patches, new Vector4(
            macro.IsOn ? macro.Number("strength", 1, 0, 1) * macro.Number("vary", 1, 0, 1) : 0, macro.Number("contrast", 0.75f, 0, 1.5f),
            macro.Number("noise", 7, 1, 64) / macro.Number("scale", 1, 0.05f, 4) * RynSpace.TerrainScale, macro.IsOn ? macro.Number("flat", 0.8f, 0, 1) : 0));
        bool hasRelief = Section.OfMap("n2Terrain").Is("on", true);
        Tell(bumps, new Vector4(
            hasRelief && sun.IsOn ? sun.Number("bump", 1, 0, 2) : 0, sun.IsOn ? sun.Number("spec", 0.35f, 0, 2) : 0,
            hasRelief && joints.IsOn ? joints.Number("texture", 0.6f, 0, 1) : 0, 0));

        if (GraphicsLevel.HasHd && (int)Section.Gfx("hd").Number("debugTerrain", 0, 0, 2) is > 0 and var view)
            Tell(debug, view);

        // Pictures that were painted anew show their own structure once more, so many times finer.
        const float FINER = 4;
        var fine = Section.N2("detail");
        float near = fine.Number("near", 1500, 0, 20_000);
        Tell(detail, new Vector4(
            fine.IsOn ? fine.Number("strength", 1, 0, 2) : 0, FINER * fine.Number("scale", 1, 0.25f, 16), fine.Number("chroma", 0.3f, 0, 1), fine.Number("vary", 1, 0, 1)));
        Tell(detailRange, new Vector4(near, MathF.Max(fine.Number("far", 3800, 1, 30_000), near + 1), 0, 0));
    }
}
