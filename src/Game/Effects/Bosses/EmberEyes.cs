/*
 * Dress lays two glowing covers and a pulsing layer over the body, Tick drives that layer's colour
 * and the fire breath, and Draw adds the glow at the eyes.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Its eyes glow, its hide shimmers, and it breathes fire.</summary>
sealed class EmberEyes(SceneObject model, string path) : Boss(model, path)
{
    const int MOUTH = 16;

    static readonly Color ember = new(0.9f, 0.2f, 0.1f);
    static readonly Particle breath = new(Sheets.Blaze, 24) { Speed = (0, 0, 1), Scale = 1.2f, Color = ember, Motion = Motions.Blaze };

    /// <summary>
    /// Null until Dress has run, and still null afterwards if Pulse could not make its layer; Tick
    /// then skips the shimmer.
    /// </summary>
    ShaderValues? shimmer;

    public override void Dress()
    {
        ItemGlow.Cover(Thing, 0, new(1, 0.5f, 0), 4);
        ItemGlow.Cover(Thing, 0, new(0.75f, 0.65f, 0.5f), 0, 1, 3);
        shimmer = BossLooks.Pulse(Thing, Path, "bossmap1_R.jpg");
    }

    public override void Tick()
    {
        // Swings between 0.3 and 0.9, so the layer never goes fully dark.
        float light = 0.6f + 0.3f * MathF.Sin(Now * 1.2f);
        shimmer?.Set(Material.COLOR, new Color(light, light, light));
        // Only the clip "attack2" breathes fire, with one flame and one puff in each tick that it
        // plays.
        if (Clip != "attack2" || !Bones.Has(MOUTH))
            return;
        var mouth = Bones.At(MOUTH) - (0, 0, 10);
        Emit(breath with { Place = mouth });
        Puffs.Smoke(mouth, ember, 0.8f, 24);
    }

    public override void Draw()
    {
        for (int eye = 8; eye <= 9; eye++)
        {
            Glow(Sheets.Light, eye, 0.5f, ember, y: -2);
            Glow(Sheets.Light, eye, 0.5f, ember, y: -2);
        }
    }
}
