using Orvane.Engine;

namespace Orvane;

/// <summary>Sparks around the caster and flares on the way to the target, which is hit by fire.</summary>
sealed class FireLine(Cast cast) : Effect
{
    static readonly Color fire = new(1, 0.6f, 0.3f);
    static readonly Particle flare = new(Sheets.Light, 8) { Scale = 2, Color = fire, Fades = true };

    public override bool Begin()
    {
        Puffs.Ring(cast.From + (0, 0, 90), 14, 10, Sheets.Spark3, fire, 1.2f, 12);
        for (int i = 0; i < 4; i++)
            Emit(flare with { Place = cast.From + (0, 0, 100) + Turned(cast.Heading, (0, -(50 * i + 60), 0)) });
        Blast.Hit(cast.To, Element.Fire);
        return false;
    }
}
