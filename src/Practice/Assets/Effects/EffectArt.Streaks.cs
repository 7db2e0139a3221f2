/*
 * Paints the long strips that trails are covered with, and the marks of blades. Streaks saves them
 * through Streak, which hands each pixel to a function of along and across and darkens the long
 * edges. Core, Sweep and Ghost supply the brightness profiles that those functions combine.
 * Streak, Core and Ghost also serve the other parts of EffectArt, so a change to them alters more
 * than trails.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

static partial class EffectArt
{
    const int LONG = 128, THIN = 32;

    /// <summary>What trails are covered with: their head is on the left, their tail on the right.</summary>
    static void Streaks(AssetFolder assets, int seed)
    {
        // Along is not used, so the strip looks the same over its whole length.
        Save(assets, "JointEnergy01", Streak((along, across) => Grey(Core(across, 0.35f) + 0.5f * Core(across, 0.9f))));
        Save(assets, "JointLaser01", Streak((along, across) => Glare(new(120, 190, 255), 1.5f * Core(across, 0.3f) + 0.5f * Core(across, 0.8f))));
        Save(assets, "JointSpirit01", Streak((along, across) =>
        {
            // A veil that thins out behind its head.
            float wave = (Noise.Smooth(along, 0.3f, 5, seed) - 0.5f) * 0.6f, thread = Noise.Clouds(along * 0.4f, across * 0.5f + 0.5f, 6, seed + 4, 3);
            // The veil narrows from 0.75 at the head to 0.3 at the tail, and starts to fade at
            // along = 0.4.
            return Glare(new(170, 200, 255), (0.3f + 1.1f * thread) * Core(across - wave, 0.75f - 0.45f * along) * Rise(0, 0.15f, along) * Rise(1, 0.4f, along));
        }));
        Save(assets, "JointThunder01", Streak((along, across) =>
        {
            float jag = (Noise.Smooth(along, 0.5f, 16, seed) - 0.5f) * 1.1f;
            // The halo follows only half of the jag, so it stays nearer to the middle of the strip
            // than the core does.
            return Glare(new(110, 150, 255), 1.4f * Core(across - jag, 0.2f) + 0.55f * Core(across - jag * 0.5f, 0.75f));
        }));

        // What a blade leaves in the air; its edge is at the top.
        Save(assets, "motion_blur_r", Streak((along, across) => Heat(Sweep(along, across, seed) * 0.85f), THIN * 2));
        Save(assets, "motion_mono", Streak((along, across) => Grey(Sweep(along, across, seed + 1)), THIN * 2));
        Save(assets, "SwordEff", Slash(new(120, 170, 255)));
        Save(assets, "SwordEff_mono", Slash(SKColors.White));

        Save(assets, "gostmark01", Streak((along, across) => Grey(Ghost(along, across, seed) * 1.1f), THIN * 2));
        // Both ends fade to black here, because Streak softens only the long edges.
        Save(assets, "ground_wind", Streak((along, across) => Glare(new(255, 236, 200), Ghost(along * 0.6f, across, seed + 2) * 0.9f * Rise(0, 0.2f, along) * Rise(1, 0.7f, along)), THIN * 2));
        Save(assets, "Skill/2line_gost", Streak((along, across) => Grey(Core(across - 0.5f, 0.22f) + Core(across + 0.5f, 0.22f) + 0.25f * Core(across, 0.9f))));
    }

    /// <summary>Along goes from 0 to 1, across from -1 to 1.</summary>
    static Picture Streak(Func<float, float, Vector3> light, int height = THIN) => Picture.Paint(LONG, height, (u, v) => new(light(u, 1 - v * 2) * Rise(1, 0.85f, MathF.Abs(v * 2 - 1)), 1));

    /// <summary>
    /// A bell curve: 1 in the middle, 0.47 at half the width and 0.05 at the full width. It never
    /// quite reaches 0, and width must not be 0, which is why Tail adds 0.02 to its own.
    /// </summary>
    static float Core(float across, float width) => MathF.Exp(-across * across / (width * width) * 3);

    static float Sweep(float along, float across, int seed)
    {
        // The small factor on along stretches the noise into threads that run lengthwise.
        float thread = Noise.Clouds(along * 0.15f, across * 0.5f + 0.5f, 10, seed, 3);
        return (0.25f + 0.75f * Rise(-0.9f, 0.85f, across)) * (0.5f + 0.8f * thread) * Rise(1, 0.1f, along * 0.9f);
    }

    static float Ghost(float along, float across, int seed)
    {
        // The fold peaks where the noise is 0.5, and the fifth power leaves only thin lines of it:
        // noise of 0.6 gives 0.33.
        float veil = 1 - MathF.Abs(Noise.Clouds(along, across * 0.25f + 0.5f, 5, seed, 3) * 2 - 1);
        return MathF.Pow(veil, 5) * Core(across, 0.85f) + 0.18f * Core(across, 0.7f);
    }

    /// <summary>A sickle of light. It is a sprite too, so it is as high as it is wide.</summary>
    static Picture Slash(SKColor colour) => Shine((x, y) =>
    {
        // Two circles centred below the middle, at y = -0.5 and -1.05. On the axis x = 0 the light
        // begins at y = 0.1 by the inner one, ends at 0.75 by the outer one, and is full from 0.45
        // to 0.6.
        float outer = MathF.Sqrt(x * x + (y + 0.5f) * (y + 0.5f)), inner = MathF.Sqrt(x * x + (y + 1.05f) * (y + 1.05f));
        float inside = Rise(1.25f, 1.1f, outer) * Rise(1.15f, 1.5f, inner);
        return Glare(colour, (1.25f * inside * Rise(0.85f, 1.2f, outer) + 0.2f * MathF.Pow(Near(x, y), 2)) * Rise(1, 0.6f, MathF.Abs(x)));
    });
}
