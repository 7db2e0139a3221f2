using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>The ground has large lighter and darker patches, and small bumps that catch the light.</summary>
sealed class GroundVariety : Ambience
{
    static readonly ValueId isOn = "_GroundVaries", patches = "_GroundPatches", bumps = "_GroundBumps";

    /// <summary>Any of its sections may be the one that is on.</summary>
    protected override Section Wish => GraphicsLevel.Here > 0 ? Section.Always : Section.None;

    protected override void Enter()
    {
        Section macro = Section.N2("macro"), sun = Section.N2("sun"), joints = Section.N2("ao");
        Tell(isOn, 1);
        Tell(patches, new Vector4(
            macro.IsOn ? macro.Number("strength", 1, 0, 1) * macro.Number("vary", 1, 0, 1) : 0, macro.Number("contrast", 0.75f, 0, 1.5f),
            macro.Number("noise", 7, 1, 64) * RynSpace.TerrainScale, 0));
        bool hasRelief = Section.OfMap("n2Terrain").Is("on", true);
        Tell(bumps, new Vector4(
            hasRelief && sun.IsOn ? sun.Number("bump", 1, 0, 2) : 0, sun.IsOn ? sun.Number("spec", 0.35f, 0, 2) : 0,
            hasRelief && joints.IsOn ? joints.Number("texture", 0.6f, 0, 1) : 0, 0));
    }
}
