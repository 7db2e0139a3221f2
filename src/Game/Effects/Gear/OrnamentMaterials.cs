using Orvane.Engine;

namespace Orvane;

/// <summary>What the ornaments of the highest armour are made of: a mirror, a pulsing light and colours that slide along. All ornaments share it.</summary>
static class OrnamentMaterials
{
    const int MIRROR = 3;

    /// <summary>White ones would hide the armour behind their glare.</summary>
    static readonly Color ice = new(0.3f, 0.5f, 0.9f);

    static Material[]? all;
    static int animatedFrame;
    static bool isReported;

    /// <summary>Null without its main picture, which is looked for again each time.</summary>
    public static Material[]? Get()
    {
        if (all is [_, var first, ..] && first.Alive())
            return all;
        string root = CharacterModelFactory.ConvertedAssetsRoot;
        var main = RynTextures.LoadTexture("class15_effect_main.jpg", root, Path.Combine(root, "Item")).Texture;
        var colours = RynTextures.LoadTexture("rgb_mix.jpg", root, Path.Combine(root, "Item")).Texture;
        if (main is null || ItemGlow.ChromeMaterial(MIRROR, ItemGlow.TexForMode(MIRROR), ice) is not { } mirror)
        {
            if (!isReported)
                Log.Warning("[Item15] faltan class15_effect_main.jpg o el shader de cromo");
            isReported = true;
            return null;
        }
        all = [mirror, RynTextures.Create(main, RynTextures.Blending.Additive)];
        if (colours is not null)
        {
            colours.Wrap = TextureWrap.Repeat;
            all = [.. all, RynTextures.Create(colours, RynTextures.Blending.Additive)];
        }
        animatedFrame = -1;
        Animate();
        return all;
    }

    /// <summary>Once in each frame, whoever asks for it.</summary>
    public static void Animate()
    {
        if (all is null || animatedFrame == Clock.Frame)
            return;
        animatedFrame = Clock.Frame;
        float now = (float)Clock.Game, light = 0.8f - MathF.Abs(0.5f * MathF.Sin(now * 1.8f)), calm = 1 / MathF.Max(Air.Now.Exposure, 1);
        all[1].Color = Grey(light - 0.1f);
        if (all.Length < 3)
            return;
        all[2].Color = Grey(light - 0.3f);
        all[2].TextureOffset = new(MathF.Abs(MathF.Sin(now * 0.5f)), 0);

        Color Grey(float level) => (Color.White * (calm * MathF.Max(level, 0))).WithAlpha(1);
    }

    public static void Reset() => (all, isReported) = (null, false);
}
