using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>What a cold country asks for: rock on steep slopes, ice, snow on things, and tinted shadows.</summary>
sealed class WinterLook : Ambience
{
    static readonly ValueId hasCliffs = "_HasCliffs", cliff = "_Cliff", rock = "_CliffTex", ice = "_Ice", snowOnAll = "_SnowOnAll", snow = "_Snow", shadow = "_ShadowTint";

    /// <summary>Any of its sections may be the one that is on.</summary>
    protected override Section Wish => GraphicsLevel.HasHd ? Section.Always : Section.None;

    protected override void Enter()
    {
        if (Section.Hd("shadowTint", isOn: false) is { IsOn: true } tint)
            Tell(shadow, tint.Color("color", new(0.55f, 0.65f, 0.85f)));
        if (Section.Hd("cliff", isOn: false) is { IsOn: true } slopes)
            TellCliffs(slopes);
        if (Section.Hd("lit").IsOn && Section.Hd("objSnow", isOn: false) is { IsOn: true } covered)
        {
            Tell(snowOnAll, 1);
            Tell(snow, new Vector4(covered.Number("amount", 0.85f, 0, 1), covered.Number("threshold", 0.55f, -1, 1), covered.Number("soft", 0.15f, 0.01f, 1), covered.Number("noise", 0.35f, 0, 2)));
        }
        var frozen = Section.Hd("iceFx");
        Tell(ice, new Vector4(frozen.Number("objects", 0, 0, 3), frozen.Number("terrain", 0, 0, 3), MapLoader.IsFrozen ? 1 : 0, 0));
    }

    void TellCliffs(Section slopes)
    {
        string name = slopes.Text("texture", "TileRock02"), folder = MapLoader.WorldDir(MapLoader.LoadedMap);
        // The name comes from outside and must not lead to other folders.
        if (AssetPaths.Find(folder, name + ".jpg") is null || RynTextures.LoadTexture(name + ".jpg", CharacterModelFactory.ConvertedAssetsRoot, folder).Texture is not { } texture)
            return;
        FineTextures.OfGround(texture, isOverlay: false);
        Tell(rock, texture);
        Tell(cliff, new Vector4(slopes.Number("strength", 0.85f, 0, 1), slopes.Number("start", 0.55f, 0, 1), slopes.Number("soft", 0.15f, 0.01f, 1), slopes.Number("scale", 0.35f, 0.02f, 4)));
        Tell(hasCliffs, 1);
    }
}
