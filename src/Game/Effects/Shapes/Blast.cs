/*
 * Builds the flashes, sparks, smoke and explosions of a strike out of short-lived particles and
 * effects. Hit picks a look by element and hands fire on to Bomb, which can also be called by
 * itself. Burst stands apart: it takes its own colours and measures from the ground point it is
 * given. They share the particle templates below, and Aside gives the sparks their directions.
 */
using Orvane.Engine;
using static Orvane.Effect;

namespace Orvane;

enum Element { Fire, Ice, Poison, Lightning }

/// <summary>What is seen where something strikes.</summary>
static class Blast
{
    /// <summary>
    /// These three are templates: each emission takes a changed copy through "with", so one blast
    /// leaves nothing behind for the next.
    /// </summary>
    static readonly Particle spark = new(Sheets.Spark3, 18) { Fades = true };
    static readonly Particle flash = new(Sheets.Light, 8) { Fades = true };
    static readonly Particle puff = new(Sheets.Smoke, 16) { Motion = Motions.Smoke };

    /// <summary>Somebody is hit.</summary>
    public static void Hit(GamePoint place, Element element)
    {
        place = AboveGround(place);
        switch (element)
        {
            case Element.Fire:
                Bomb(place);
                break;
            case Element.Ice:
                // The 6 added upwards makes ice sparks spray higher than those of lightning, which
                // use Aside alone.
                for (int i = 0; i < 8; i++)
                    Emit(spark with { Place = place, Speed = Aside(6, 14) + (0, 0, 6), Falls = 1, Scale = 0.8f, Color = new(0.6f, 0.8f, 1) });
                Emit(flash with { Place = place, Scale = 2.2f, Color = new(0.5f, 0.7f, 1) });
                break;
            case Element.Poison:
                for (int i = 0; i < 8; i++)
                    Emit(puff with { Place = place + Around(30), Turn = Whole(360), Color = new(0.4f, 1, 0.4f) });
                break;
            // Lightning has no case of its own and lands here, as would any value outside the
            // enum.
            default:
                Emit(flash with { Place = place, Scale = 2, Color = new(0.6f, 0.8f, 1) });
                for (int i = 0; i < 6; i++)
                    Emit(spark with { Place = place, Speed = Aside(6, 14), Falls = 1, Life = 14, Scale = 0.7f, Color = new(0.7f, 0.8f, 1) });
                break;
        }
    }

    /// <summary>An explosion with sparks and smoke.</summary>
    public static void Bomb(GamePoint place)
    {
        place = AboveGround(place);
        Show(new Explosion(place + (0, 0, 20), new(1, 0.9f, 0.8f)));
        for (int i = 0; i < 12; i++)
            Emit(spark with { Place = place, Speed = Aside(10, 20) + (0, 0, Whole(6, 16)), Falls = 1.2f, Life = 20, Scale = 0.35f, Color = new(1, 0.7f, 0.4f) });
        for (int i = 0; i < 4; i++)
            Emit(puff with { Place = place + Around(40), Scale = 1.2f, Color = new(0.5f, 0.4f, 0.3f) });
        Show(new BlastLight(place));
    }

    /// <summary>An explosion in colours of one's own that throws stones.</summary>
    public static void Burst(GamePoint ground, Color fire, Color sparks, int stones)
    {
        // No AboveGround here, so the caller must pass a point at ground height; the stones start
        // from that point, not from the raised one.
        var place = ground + (0, 0, 80);
        for (int i = 0; i < 12; i++)
            Emit(spark with { Place = place, Speed = Aside(10, 20) + (0, 0, Whole(4, 12)), Falls = 1.2f, Scale = 0.35f, Color = sparks });
        Show(new Explosion(place, fire));
        if (stones > 0)
            Stones.Throw(ground, stones);
    }

    /// <summary>
    /// Lifts a place that lies below the terrain up to it, then adds 60. Each further call adds 60
    /// again: over ground at 100, a place at 80 becomes 160, and a second call makes it 220.
    /// </summary>
    static GamePoint AboveGround(GamePoint place) => place.WithZ(MathF.Max(place.Z, OnGround(place).Z) + 60);

    /// <summary>A speed to any side, up to 30 degrees up or down.</summary>
    static GamePoint Aside(int from, int below)
    {
        float pitch = Whole(-30, 30), heading = Whole(360);
        // Forward is negative Y, as for Arrow, so the speed is negated before it is turned.
        return Turned((pitch, 0, heading), (0, -Whole(from, below), 0));
    }
}
