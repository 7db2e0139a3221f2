/*
 * Sets off a burst of force ahead of the caster in one go: two rings, a model that dims and five
 * flares. The rings alone have code that runs afterwards, in Ring.Fly; the rest lives on the
 * values given in Begin.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Rings of force ahead of the caster.</summary>
sealed class ForceWave(Cast cast) : Effect
{
    static readonly Particle flare = new(Sheets.Light, 8) { Scale = 1.6f, Color = new(0.45f, 0.5f, 0.75f), Fades = true };

    public override bool Begin()
    {
        var place = cast.Caster.Place;
        Show(new Ring(place + Around(50, 130), cast.Heading));
        Show(new Ring(place + Around(50, 130), cast.Heading));
        Show(new ModelEffect("Skill/m_Piercing", life: 10) { IsLight = true, Place = place, Angles = cast.Heading, Scale = 2, Dims = 0.8f });
        for (int i = 0; i < 5; i++)
        {
            // The flares start 60 to 240 ahead, 45 apart.
            var ahead = Turned(cast.Heading, (Whole(-20, 20), -(45 * i + 60), 0));
            Emit(flare with { Place = place + (0, 0, 110) + ahead, Speed = Turned(cast.Heading, (0, -25, 0)) });
        }
        return false;
    }

    /// <summary>Widens faster and faster.</summary>
    sealed class Ring : ModelEffect
    {
        public Ring(GamePoint place, float heading) : base("Skill/m_waves", life: 15)
        {
            (IsLight, Place, Angles) = (true, place, (90, 0, heading));
            (Scale, Grows, Dims) = (Whole(50) / 100f + 0.1f, 0.01f, 0.6667f);
        }

        protected override void Fly()
        {
            // Grows rises without end, 0.01, 0.08, 0.15 and so on, so Scale has to be cut back to
            // 2 in each tick.
            Scale = MathF.Min(Scale, 2);
            Grows += 0.07f;
        }
    }
}
