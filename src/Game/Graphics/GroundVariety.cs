using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>The ground has large lighter and darker patches, and small bumps that catch the light.</summary>
sealed class GroundVariety : Ambience
{
    static readonly ValueId isOn = "_GroundVaries", patches = "_GroundPatches", bumps = "_GroundBumps";

    protected override Section Wish => Section.N2("macro");

    protected override void Enter()
    {
        var sun = Section.N2("sun");
        Tell(isOn, 1);
        Tell(patches, new Vector4(
            Settings.Number("strength", 1, 0, 1) * Settings.Number("vary", 1, 0, 1), Settings.Number("contrast", 0.75f, 0, 1.5f),
            MathF.Max(Settings.Number("noise", 7, 1, 64), 1) * RynSpace.TerrainScale, 0));
        bool hasBumps = sun.IsOn && Section.Hd("n2Terrain").IsOn;
        Tell(bumps, new Vector4(hasBumps ? sun.Number("bump", 1, 0, 2) : 0, sun.Number("spec", 0.35f, 0, 2), hasBumps ? Section.N2("ao").Number("texture", 0.6f, 0, 1) : 0, 0));
    }
}
