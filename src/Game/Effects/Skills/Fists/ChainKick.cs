/*
 * Accompanies a kick for 16 ticks. Begin hangs a trail on the left foot if that bone is found,
 * Tick feeds it and End lets it go. The ring of force at tick 8 and the hits on the target at 8
 * and 14 come with or without the trail.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Kicks that leave a trail and a ring of force.</summary>
sealed class ChainKick(Cast cast) : Effect(life: 16)
{
    static readonly Color blue = new(0.4f, 0.5f, 1);
    static readonly Particle sword = new(Sheets.Sword, 5) { Scale = 1.6f, Color = blue, Fades = true };

    readonly Anchor foot = cast.Caster.Bone("Bip01 L Foot");
    Trail? trail;

    public override bool Begin()
    {
        // Without a foot the trail stays null, and that null is what turns on the sword lights in
        // Tick.
        if (foot.Thing is not null)
            trail = Show(new Trail(Sheets.Sword, width: 100, Color.White, most: 10));
        return true;
    }

    public override void Tick()
    {
        var place = cast.Caster.Place;
        trail?.Push(foot.Place);
        if (Age == 1)
            Sound(936, place);
        // Without a foot to follow, sword lights circle the caster.
        for (int i = 0; i < 2 && trail is null; i++)
        {
            // The two lights stand opposite each other and move on 40 degrees a tick: with heading
            // 0 they are at 120 and 300 when Age is 3.
            float heading = 180 * i + cast.Heading + 40 * Age;
            Emit(sword with { Place = place + Turned(heading, (0, -70, 10 * i + 110)), Turn = heading });
        }
        if (Age == 8 && ModelEffect.HasRoom)
            Show(new ModelEffect("Effect/shockwave01", life: 17)
            {
                Shines = ModelEffect.ALL, IsLight = true, Counts = true, Place = place, Angles = (60, 0, cast.Heading - 180), Color = blue, Dims = 0.9f, Swells = 1.08f,
            });
        if (Age is not (8 or 14))
            return;
        Sound(937, cast.To);
        Puffs.Ring(cast.To + (0, 0, 80), 7, 10, Sheets.Spark3, blue, 1.4f, 10);
        Blast.Hit(cast.To, Element.Lightning);
    }

    public override void End() => trail?.Release();
}
