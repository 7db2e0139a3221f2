/*
 * Begin shows the parts that last, a model around the body and a glow on each hand, and Tick adds
 * the rest by the clock: discs at three ages, streaks in the first part and sparks on the bones in
 * the last. Nearly everything follows the anchor, so the effect moves along with whoever has it.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Shrinking discs and streaks that fly into somebody, whose hands and bones begin to glow.</summary>
sealed class Expansion(Anchor on) : Effect(life: 45)
{
    static readonly Color violet = new(0.3f, 0.2f, 0.9f);
    static readonly Particle spark = new(Sheets.Light, 2) { Scale = 1.5f, Fades = true };

    /// <summary>
    /// Looked up only once; bones may vanish later, so SparkOnBones checks each.
    /// </summary>
    readonly SceneObject[] bones = on.Bones("Bip01");

    public override bool Begin()
    {
        if (ModelEffect.HasRoom)
        {
            Show(new ModelEffect("Effect/magic_powerup", Life) { Shines = ModelEffect.ALL, IsLight = true, Counts = true, Plays = 0.5f, On = on, Color = violet, FadesOut = 10 });
            GlowOn("Bip01 R Hand");
            GlowOn("Bip01 L Hand");
        }
        Sound(834, on.Place);
        return true;
    }

    public override void Tick()
    {
        // Each pair lives for 30 ticks and a new one comes after 10, so up to three overlap.
        if (Age is 1 or 11 or 21)
        {
            Show(new Decal(Sheets.Shockwave, on.Place, 500, new(0.8f, 0.6f, 1.8f), life: 30) { Follows = on.Thing, Grows = -15, FadesIn = 10, FadesOut = 10 });
            Show(new Decal(Sheets.Twilight, on.Place, 600, new(0.4f, 0.3f, 0.9f), life: 30) { Follows = on.Thing, Grows = -15, Spins = 10, FadesIn = 10, FadesOut = 10 });
        }
        // Between Left 28 and 20 neither happens. After that every second tick sparks, ever
        // weaker: Left 19 gives 1, Left 1 gives 0.1.
        if (Left >= 29)
            DrawIn();
        else if (Left < 20 && Left % 2 == 1)
            SparkOnBones((Left + 1) * 0.05f);
        Light(on.Place, new(0.24f, 0.18f, 0.54f), tiles: 2);
    }

    void DrawIn()
    {
        // Starts somewhere on a circle of 220 around him, at a random height.
        var from = on.Place + Turned(Whole(360), (0, -220, Whole(30, 180)));
        Show(new Streak(new(Sheets.GhostLines, Whole(20, 30), violet, most: 15), from, Whole(25, 35)) { Target = on.Place + (0, 0, 100), Follows = on.Thing, Pace = Whole(12, 18) });
    }

    void SparkOnBones(float strength)
    {
        // Every second bone is enough and halves the number of particles.
        for (int i = 0; i < bones.Length; i += 2)
        {
            if (bones[i].Alive())
                Emit(spark with { Place = GamePoint.Of(bones[i]), Color = new Color(0.7f, 0.3f, 0.9f) * strength });
        }
    }

    void GlowOn(string name)
    {
        // A figure without this bone gets no glow there.
        if (on.Bone(name) is { Thing: not null } hand)
            Show(new HandGlow(hand));
    }

    /// <summary>Swells for a while and shrinks again.</summary>
    sealed class HandGlow : ModelEffect
    {
        static readonly Color blue = new(0.2f, 0.2f, 0.9f);
        static readonly Particle glow = new(Sheets.Light, 1);

        public HandGlow(Anchor hand) : base("Effect/arrowsre06", life: 40) =>
            (Shines, IsLight, Counts, Plays, On, Color, FadesOut) = (ALL, true, true, 0.5f, hand, blue, 10);

        protected override void Fly()
        {
            // Above 1 it grows, below 1 it shrinks; the turn comes when Left drops under 14. The
            // glows below use Scale and follow.
            Swells = Left >= 14 ? 1.05f : 0.95f;
            // Dims over the last ticks: Left 4 gives half.
            var light = blue * MathF.Min((Left + 1) / 10f, 1);
            Emit(glow with { Place = Place, Scale = Scale, Color = light });
            Emit(glow with { Place = Place, Scale = Scale * 0.8f, Color = light });
        }
    }
}
