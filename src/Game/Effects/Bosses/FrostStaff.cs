/*
 * Dress adds a cover and a pulsing layer to the body and keeps the layer's values. Tick sets that
 * layer's brightness, scatters sparks from the head of the staff and, early in the death clip,
 * calls Smoke. Draw lays the glows over chest, hands and staff, and they swell together because
 * they share one wave.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Cold light at its chest, in its hands and at both ends of its staff. When it dies, green smoke pours out.</summary>
sealed class FrostStaff(SceneObject model, string path) : Boss(model, path)
{
    const int CHEST = 9, HEAD_OF_STAFF = 71, FOOT_OF_STAFF = 72;

    static readonly int[] hands = [70, 74];
    static readonly Particle spark = new(Sheets.Spark3, 16) { Scale = 0.4f, Color = new(0.4f, 0.7f, 1), Fades = true };

    ShaderValues? shimmer;

    public override void Dress()
    {
        ItemGlow.Cover(Thing, 3, Color.White, 4);
        shimmer = BossLooks.Pulse(Thing, Path, "serufanarm_R.jpg");
    }

    public override void Tick()
    {
        // The sine gives 0 to 4 before the cap at 2, so the layer stays at full light for half of
        // each cycle and dips in the other half: a sine of -0.5 gives 1.
        float light = MathF.Min(2, 2 * (MathF.Sin(Now * 2) + 1));
        shimmer?.Set(Material.COLOR, new Color(light, light, light));
        if (Bones.Has(HEAD_OF_STAFF) && OneIn(2))
            Emit(spark with { Place = Bones.At(HEAD_OF_STAFF), Speed = Around(3, 1, 4) });
        // Smoke comes only up to frame 8 of the death, and in about two ticks of three.
        if (Clip == "die" && Frame <= 8 && !OneIn(3))
            Smoke();
    }

    public override void Draw()
    {
        // The wave runs from 0 to 2, so sizes grow by up to 0.4, and the core's colour goes from
        // (0.3, 0.6, 1) to (0.8, 1.1, 1.5).
        float ms = Now * 1000, wave = MathF.Sin(ms * 0.004f) + 1, more = wave * 0.2f;
        var core = new Color(0.3f + wave / 4, 0.6f + wave / 4, 1 + wave / 4);
        Glow(Sheets.Light, CHEST, 2 + more, core, y: 10);
        Glow(Sheets.Light, CHEST, 2 + more, core, y: 10);
        Glow(Sheets.Light, CHEST, 3 + more, core, y: 10);

        var cold = new Color(0.1f + wave * 0.1f, 0.2f + wave * 0.1f, 1 + wave * 0.1f);
        foreach (int hand in hands)
        {
            Glow(Sheets.Light, hand, 2.1f + more, cold, ms * 0.08f);
            Glow(Sheets.Shiny5, hand, 1.8f + more, cold);
        }
        Glow(Sheets.Clouds2, HEAD_OF_STAFF, 0.6f, cold, ms * -0.1f);
        Glow(Sheets.Clouds2, HEAD_OF_STAFF, 0.4f, cold, ms * -0.2f);
        Glow(Sheets.Light, HEAD_OF_STAFF, 2.3f + more, cold);
        Glow(Sheets.Shiny2, HEAD_OF_STAFF, 2.3f + more, cold, ms * 0.08f);
        Glow(Sheets.Shiny5, HEAD_OF_STAFF, 2.3f + more, cold, ms * 0.15f);
        Glow(Sheets.Light, FOOT_OF_STAFF, 1.8f + more, cold);
        Glow(Sheets.Shiny5, FOOT_OF_STAFF, 1.3f + more, cold);
    }

    void Smoke()
    {
        for (int i = 0; i < 3; i++)
        {
            // The pattern always matches and just names the random bone; a pick that Has rejects
            // gives no puff, so a call makes three at most from the body.
            if (Whole(Bones.Count) is var bone && Bones.Has(bone))
                Puffs.Smoke(Bones.At(bone), new(0.1f, 1, 0.2f), 1, 30);
        }
        if (OneIn(3))
            Puffs.Smoke(Ground + Around(250) + (0, 0, 70), new(0.1f, 1, 0.1f), 2, 50);
    }
}
