/*
 * Emits eight sword particles at once, 40 apart along the heading of the cast, which all drift
 * forward at the same speed.
 */
namespace Orvane;

/// <summary>Sword lights in a row ahead of the caster.</summary>
sealed class SwordFan(Cast cast) : Effect
{
    static readonly Particle sword = new(Sheets.Sword, 12) { Spins = 20, Color = new(1, 0.5f, 0.2f), Fades = true };

    public override bool Begin()
    {
        var speed = Turned(cast.Heading, (0, -20, 0));
        for (int i = 0; i < 8; i++)
        {
            var place = cast.From + (0, 0, 100) + Turned(cast.Heading, (0, -40 * (i + 1), 0));
            // They shrink with the distance: 1.6 at 40 ahead, 0.9 at 320.
            Emit(sword with { Place = place, Speed = speed, Scale = 1.6f - 0.1f * i, Turn = Whole(360) });
        }
        return false;
    }
}
