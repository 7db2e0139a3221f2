/*
 * Adds the fire, glow and smoke of one boss on top of what Boss supplies. Dress colours the model,
 * Tick emits fire at two bones, Draw lights five more, and OnStrike answers a blow that
 * Boss.Strike has let through.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Red fire in its hands, eyes and weapon; its blow sends smoke to all sides.</summary>
sealed class BloodyHands(SceneObject model, string path) : Boss(model, path)
{
    static readonly Particle fire = new(Sheets.Blaze, 24) { Speed = (0, 0, 1), Motion = Motions.Blaze };

    /// <summary>Two ahead aslant, one straight ahead, two back.</summary>
    static readonly GamePoint[] ways = [new(0, -12, 0), new(7, -6, 0), new(-7, -6, 0), new(4, 5, 0), new(-4, 5, 0)];

    public override void Dress()
    {
        ItemGlow.Cover(Thing, 0, new(1, 0, 0), 0);
        ItemGlow.Cover(Thing, 0, new(0.5f, 0, 0), 2);
    }

    public override void Tick()
    {
        var color = Flicker();
        // Emit needs a place from the bone, so the bone is checked first; in Draw, Glow does that
        // check itself.
        if (Bones.Has(20))
            Emit(fire with { Place = Bones.At(20), Color = color });
        if (Bones.Has(39))
            Emit(fire with { Place = Bones.At(39) - (0, 0, 10), Scale = 0.84f, Color = color });
    }

    public override void Draw()
    {
        var color = Flicker();
        Glow(Sheets.Impact, 9, 0.3f, color);
        Glow(Sheets.Impact, 10, 0.3f, color);
        for (int blade = 33; blade <= 35; blade++)
            Glow(Sheets.Impact, blade, 1, color);
    }

    protected override void OnStrike(string clip)
    {
        if (clip != "attack")
            return;
        // The smoke starts where the boss stands ten ticks later, but keeps the heading it had at
        // the blow.
        Later(10, static (place, heading) =>
        {
            foreach (var way in ways)
                Show(new WanderingSmoke(OnGround(place), Turned(heading, way)));
        });
    }

    /// <summary>
    /// Red only, in steps of 0.1 from 0.6: a roll of 3 gives 0.9. Each call rolls anew, so callers
    /// keep one colour for all their lights.
    /// </summary>
    static Color Flicker() => new(0.6f + Whole(8) * 0.1f, 0, 0);
}
