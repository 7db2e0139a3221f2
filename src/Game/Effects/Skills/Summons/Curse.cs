/*
 * Lays several rune circles, three turning rune models and rising pins of light on one place.
 * Curse shows the circles and models once in Begin and afterwards only emits pins. Each RuneCircle
 * and Rune is an effect of its own with its own life, and works out its brightness in each tick
 * from the ticks it has left. RuneCircle does so by steering a Decal that it owns, shows in Begin
 * and stops in End.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Runes on the ground that turn and glow, under rising pins of light.</summary>
sealed class Curse(GamePoint place, int skill) : Effect(life: 40)
{
    /// <summary>
    /// Skill 221 has three different reds; other skills use one green for all three colours.
    /// </summary>
    readonly Color first = skill == 221 ? new(2, 0.1f, 0.1f) : new(0.25f, 1, 0.7f);
    readonly Color others = skill == 221 ? new(2, 0.4f, 0.3f) : new(0.25f, 1, 0.7f);
    readonly Color light = skill == 221 ? new(1.4f, 0.2f, 0.2f) : new(0.25f, 1, 0.7f);

    public override bool Begin()
    {
        Show(new RuneCircle(place, RuneCircle.Manner.Faint, 700, first, life: 40));
        // This circle lives 50 ticks and so outlasts the Curse that shows it.
        Show(new RuneCircle(place, RuneCircle.Manner.Bright, 200, others, life: 50));
        Show(new RuneCircle(place, RuneCircle.Manner.Growing, 100, others, life: 30));
        Show(new RuneCircle(place, RuneCircle.Manner.Growing, 20, others, life: 30));
        Show(new RuneCircle(place, RuneCircle.Manner.Growing, 10, others, life: 30));
        if (ModelEffect.HasRoom)
        {
            Show(new Rune("Effect/Suhwanzin2", place, others, spins: 3));
            Show(new Rune("Effect/Suhwanzin22", place, others, spins: -3));
            Show(new Rune("Effect/Suhwanzin222", place, others, spins: 3));
        }
        Emit(new(Sheets.Shiny5, 24) { Place = place + (0, 0, 30), Scale = 2, Turn = Whole(360), Spins = 4, Color = light * 0.7f, Fades = true });
        Sound(skill == 221 ? 806 : 807, place);
        Light(place, light * 0.6f, tiles: 3);
        return true;
    }

    public override void Tick()
    {
        if (Age % 2 == 0)
            Emit(new(Sheets.Pins, 20) { Place = place + Around(250, 50, 150), Speed = (0, 0, 2), Turn = Whole(360), Color = light, Fades = true });
    }

    /// <summary>Grows bright, turns, and fades in its last twenty ticks.</summary>
    sealed class Rune : ModelEffect
    {
        readonly Color light;
        float strength;

        public Rune(string model, GamePoint place, Color light, float spins) : base(model, life: 40)
        {
            this.light = light;
            (Shines, IsLight, Counts, Place, Scale, Spins, Color) = (ALL, true, true, place, 0.6f, spins, Color.Black);
        }

        protected override void Fly()
        {
            // Gains 0.05 a tick up to 0.5, which takes ten ticks, then loses 0.03 a tick, so 17
            // ticks bring it to zero before its life is over.
            strength = Left + 1 < 20 ? MathF.Max(strength - 0.03f, 0) : MathF.Min(strength + 0.05f, 0.5f);
            Color = light * strength;
        }
    }
}

/// <summary>A circle of runes; several of them lie on each other.</summary>
sealed class RuneCircle(GamePoint place, RuneCircle.Manner manner, float size, Color color, int life) : Effect(life)
{
    public enum Manner { Bright, Faint, Growing }

    /// <summary>
    /// Each manner has its own height above the ground, Bright 1, Faint 2 and Growing 3, which
    /// keeps different manners out of one plane. The decal has one tick more to live than its
    /// circle, so it is still there for the last change of colour, and End takes it away.
    /// </summary>
    readonly Decal decal = new(Sheets.Rune, place + (0, 0, (int)manner + 1), size, Color.Black, life + 1);
    float strength = manner == Manner.Faint ? 0 : 1;

    public override bool Begin() => Show(decal) is not null;

    public override void Tick()
    {
        // Faint starts at 0 and climbs to 0.7; the others start at their full 1, and 20 steps of
        // 0.05 bring them down to 0.
        var (fades, grows, most) = manner == Manner.Faint ? (0.03f, 0.06f, 0.7f) : (0.05f, 0.05f, 1);
        strength = Left < 20 ? MathF.Max(strength - fades, 0) : MathF.Min(strength + grows, most);
        decal.Color = color * (manner switch { Manner.Bright => strength * 2, Manner.Faint => strength / 2.5f, _ => strength });
        // From 100 the size reaches 350 after 25 ticks; circles that start at 10 or 20 are still
        // growing when their 30 ticks are over.
        if (manner == Manner.Growing && decal.Size < 350)
            decal.Size += 10;
    }

    public override void End() => decal.Stop();
}
