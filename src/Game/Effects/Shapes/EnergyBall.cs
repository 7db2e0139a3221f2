/*
 * Moves a point towards its target by a fixed step in each tick, leaving short-lived particles and
 * light there, then strikes and stops.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A crackling blue ball that flies to a place and strikes there.</summary>
sealed class EnergyBall(GamePoint from, GamePoint target) : Effect(life: 20)
{
    const float SPEED = 60;

    static readonly Particle crackle = new(Sheets.Thunder, 3) { Fades = true };
    static readonly Particle core = new(Sheets.Spark3, 1) { Scale = 4 };

    GamePoint place = from;

    public override void Tick()
    {
        float distance = place.Distance(target);
        // Striking within one step prevents overshooting and a division by zero below. From 150
        // away it goes to 90, then 30, then strikes. When time runs out it strikes the target from
        // wherever it is.
        if (Left < 1 || distance < SPEED)
        {
            Blast.Hit(target, Element.Lightning);
            Stop();
            return;
        }
        place += (target - place) * (SPEED / distance);
        float strength = MathF.Min(Left * 0.2f, 1);
        var color = new Color(strength, strength, strength);
        Emit(crackle with { Place = place, Turn = Whole(360), Color = color });
        Emit(core with { Place = place, Turn = Whole(360), Color = color });
        Light(place, new(strength * 0.2f, strength * 0.4f, strength), tiles: 2);
    }
}
