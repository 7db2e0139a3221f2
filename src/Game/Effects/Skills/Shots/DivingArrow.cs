/*
 * Flies an arrow in a loop, then strikes the target with lightning. The fields place and way hold
 * the flight; Tick moves them on and copies them to the trail and the model, which may be null.
 * The last step calls Strike, which drops two bolts and queues Burst for their landing.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>An arrow that loops up into the sky and calls lightning down on the target.</summary>
sealed class DivingArrow(Cast cast) : Effect(life: 20)
{
    static readonly Color blue = new(0.3f, 0.8f, 1);

    readonly Trail trail = new(Sheets.Flash, width: 40, blue, most: 10);
    GamePoint place = cast.From + Turned(cast.Heading, (-10, -80, 200));
    Angles way = (-30, 0, cast.Heading);
    ModelEffect? arrow;

    public override bool Begin()
    {
        // The model is endless, so End has to stop it.
        if (ModelEffect.HasRoom)
            arrow = Show(new ModelEffect("Skill/ArrowImpact", ENDLESS) { Shines = ModelEffect.ALL, IsLight = true, Counts = true, Place = place, Angles = way, Scale = 1.8f, Color = blue });
        Sound(685, cast.From);
        return Show(trail) is not null;
    }

    public override void Tick()
    {
        // Pitch starts at -30 and reaches -90 at the twelfth tick; beyond that the arrow bends
        // over backwards.
        way.X -= 5;
        place += Turned(way, (0, -(30 + 8 * Age), 0));
        if (arrow is not null)
            (arrow.Place, arrow.Angles) = (place, way);
        trail.Push(place);
        if (Left > 1)
            return;
        Strike(cast.Target.Place);
        // Stopping at once keeps the next tick from striking again.
        Stop();
    }

    public override void End()
    {
        trail.Release();
        arrow?.Stop();
    }

    static void Strike(GamePoint target)
    {
        // Chosen once for both bolts, so they fall side by side, 10 apart.
        var aside = Around(50);
        for (int i = 0; i < 2; i++)
        {
            var bolt = new Trail(Sheets.Flash, width: 50, i == 0 ? new(0.4f, 0.8f, 1) : Color.White, most: 8);
            Show(new Streak(bolt, target + aside + (10 * i, 0, 1200), life: 7) { Step = (0, 0, -200) });
        }
        // From 1200 up at 200 a tick, the bolts need six ticks to land.
        After(6, () => Burst(OnGround(target)));
    }

    static void Burst(GamePoint ground)
    {
        Emit(new(Sheets.Light, 12) { Place = ground + (0, 0, 40), Scale = 6, Color = new(0.4f, 0.8f, 1), Fades = true });
        Puffs.Ring(ground + (0, 0, 30), 9, 10, Sheets.Spark3, new(0.5f, 0.8f, 1), 1.3f, 12);
        Show(new Decal(Sheets.MagicGround2, ground, 0, new(0.3f, 0.6f, 1), life: 20) { Grows = 15, FadesOut = 5 });
        Light(ground, new(0.4f, 0.8f, 1), tiles: 4);
    }
}
