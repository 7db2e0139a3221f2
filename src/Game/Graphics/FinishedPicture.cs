/*
 * Finishes the drawn picture with one material, plain or graded, depending on which settings
 * section Wish picks. Enter reads that section into a Grading and finds the shader; Tint then
 * hands the grading and the Finish delegate to the air, but only while the material lives. Finish
 * sets the tone, lets DrawGlow make a small blurred picture of the bright parts, and blits the
 * source to the target with both. When graded, it takes the tone from Air.Now, so changes made to
 * the air's grading after Tint still count.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Tone, glow and sharpness of the whole picture, once all of the world is drawn.</summary>
sealed class FinishedPicture : Ambience
{
    const int BRIGHT = 0, BLUR = 1, PLAIN = 2, GRADED = 3;
    const float SHARPNESS = 0.6f, CONTRAST = 1.06f, SATURATION = 1.1f, GLOW = 0.35f, NOTHING = 0.001f;

    static readonly ValueId sharp = "_Sharp", contrast = "_Contrast", saturation = "_Saturation", glow = "_Bloom", glowFrom = "_Threshold", offset = "_Offset", glowPicture = "_BloomTex",
        exposure = "_HdExposure", curve = "_HdAces", warm = "_HdWarm", split = "_HdSplit", darkTint = "_HdShadowTint", brightTint = "_HdHighTint", vignette = "_HdVignette", vignetteSoft = "_HdVignetteSoft";

    /// <summary>
    /// Made once in the constructor, so Tint hands over the same delegate instead of making a new
    /// one at each call.
    /// </summary>
    readonly Action<RenderTexture, RenderTexture?> finish;
    Material? material;
    Grading usual = new();
    float sharpness;
    bool isGraded, isMissing;

    public FinishedPicture() => finish = Finish;

    // The HD tier grades the picture also for who has switched the other one off.
    protected override Section Wish => Section.Hd("post") is { IsOn: true } graded ? graded : EnhancedGraphics.Wish("post") is var plain && ChangesSomething(plain) ? plain : Section.None;

    /// <summary>For the log.</summary>
    public string State => !IsHere ? "off" : isGraded ? "HD" : "ON";

    /// <summary>
    /// Sharpness and glow do nothing at 0, contrast and saturation at 1, so each is measured from
    /// its own neutral value. One that differs is enough to make the extra pass worthwhile.
    /// </summary>
    static bool ChangesSomething(Section plain) => plain.Number("sharpen", SHARPNESS) > NOTHING || plain.Number("bloom", GLOW) > NOTHING
        || MathF.Abs(plain.Number("contrast", CONTRAST) - 1) > NOTHING || MathF.Abs(plain.Number("saturation", SATURATION) - 1) > NOTHING;

    protected override void Enter()
    {
        // The same test as in Wish, so the flag agrees with the section that Settings holds;
        // defaults and upper limits below depend on it.
        isGraded = Section.Hd("post").IsOn;
        sharpness = Settings.Number("sharpen", isGraded ? 0.35f : SHARPNESS, 0, 1);
        usual = new()
        {
            Exposure = isGraded ? Settings.Number("exposure", 1.1f, 0.2f, 4) : 1,
            Warm = isGraded ? Settings.Number("warm", 0.12f, -1, 1) : 0,
            Contrast = Settings.Number("contrast", isGraded ? 1.05f : CONTRAST, 0.5f, 1.5f),
            Saturation = Settings.Number("saturation", isGraded ? 1.08f : SATURATION, 0, 2),
            Glow = Settings.Number("bloom", isGraded ? 0.45f : GLOW, 0, isGraded ? 3 : 2),
            GlowFrom = Settings.Number("threshold", isGraded ? 0.7f : 0.75f, 0, isGraded ? 4 : 0.99f),
        };
        // The settings above are read at each entry, but the material is kept, and a shader that
        // wasn't found is neither sought nor reported again.
        if (isMissing || material.Alive())
            return;
        if (Shader.Find("RynMobile/GfxPost") is { } shader)
        {
            material = new(shader) { Name = "RynGfxPost" };
            return;
        }
        isMissing = true;
        Log.Warning("[Gfx] shader RynMobile/GfxPost no disponible: post-proceso apagado");
    }

    protected override void Tint(ref Air air)
    {
        // Finish relies on this check when it uses the material without testing it.
        if (material.Alive())
            (air.Grading, air.Finish) = (usual, finish);
    }

    /// <summary>Runs while the camera draws, with the air of this frame.</summary>
    void Finish(RenderTexture source, RenderTexture? target)
    {
        var look = material!;
        // The hour changes only the graded one.
        var tone = isGraded ? Air.Now.Grading : usual;
        // Savings come in order: from step 1 the sharpening goes, from step 2 the glow too, and
        // with it the blits of DrawGlow.
        look.Set(sharp, AutoQuality.Step <= 0 ? sharpness : 0);
        look.Set(contrast, tone.Contrast);
        look.Set(saturation, tone.Saturation);
        if (isGraded)
            SetGrades(look, tone);

        float strength = AutoQuality.Step > 1 ? 0 : tone.Glow;
        look.Set(glow, strength);
        var bright = strength > 0.001f ? DrawGlow(source, look, tone.GlowFrom) : null;
        // The material keeps its values between frames, so without black it would still point to a
        // glow target that was already given back.
        look.Set(glowPicture, bright ?? Texture.Black);
        Renderers.Blit(source, target, look, isGraded ? GRADED : PLAIN);
        // Only now, because the blit above still reads it.
        if (bright is not null)
            Renderers.ReturnTarget(bright);
    }

    void SetGrades(Material look, Grading tone)
    {
        look.Set(exposure, tone.Exposure);
        look.Set(warm, tone.Warm);
        look.Set(curve, Settings.Number("aces", 1, 0, 1));
        look.Set(split, Settings.Number("split", 0.12f, 0, 1));
        look.Set(darkTint, Settings.Color("shadowTint", new(0.23f, 0.29f, 0.4f)));
        look.Set(brightTint, Settings.Color("highlightTint", new(1, 0.88f, 0.69f)));
        look.Set(vignette, Settings.Number("vignette", 0.25f, 0, 1));
        look.Set(vignetteSoft, Settings.Number("vignetteSoft", 0.45f, 0.05f, 1.5f));
    }

    /// <summary>What is bright, at an eighth of the size and blurred twice.</summary>
    static RenderTexture DrawGlow(RenderTexture source, Material look, float from)
    {
        // A source of 1920 x 1080 gives 480 x 270 here and 240 x 135 for the blurred targets; no
        // side falls below 1. The caller has to return the target it receives.
        int width = Math.Max(source.Width / 4, 1), height = Math.Max(source.Height / 4, 1);
        var quarter = Renderers.RentTarget(width, height, isWide: true);
        var first = Renderers.RentTarget(Math.Max(width / 2, 1), Math.Max(height / 2, 1), isWide: true);
        var second = Renderers.RentTarget(first.Width, first.Height, isWide: true);
        look.Set(glowFrom, MathF.Min(from, 3.9f));
        Renderers.Blit(source, quarter, look, BRIGHT);
        look.Set(offset, 1);
        Renderers.Blit(quarter, first, look, BLUR);
        // A blit can't read the target it writes, so the second, wider blur goes from one small
        // target into the other.
        look.Set(offset, 1.5f);
        Renderers.Blit(first, second, look, BLUR);
        Renderers.ReturnTarget(quarter);
        Renderers.ReturnTarget(first);
        return second;
    }
}
