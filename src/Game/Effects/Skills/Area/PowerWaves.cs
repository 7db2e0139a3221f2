/*
 * Sends out five waves at headings from 40 degrees on one side to 40 on the other, 20 apart. Each
 * Wave flies on alone, and its Fly renews light and glow at the place it has reached.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Five waves that fan out from the caster.</summary>
sealed class PowerWaves(Cast cast) : Effect
{
    public override bool Begin()
    {
        for (int i = -2; i <= 2; i++)
            Show(new Wave(cast.From, cast.Heading + 20 * i));
        return false;
    }

    sealed class Wave : ModelEffect
    {
        static readonly Particle glow = new(Sheets.Light, 1) { Scale = 1.5f, Color = new(0.35f, 0.6f, 1) };

        public Wave(GamePoint place, float heading) : base("Skill/Magic02", life: 20) =>
            (Shines, Place, Angles, Speed, FadesOut) = (ALL, place, heading, Turned(heading, (0, -60, 0)), 10);

        protected override void Fly()
        {
            // Full down to 10 ticks left, then fading with the model, whose FadesOut is also 10:
            // at 5 left the light is half as strong.
            float strength = MathF.Min(Left * 0.1f, 1);
            Light(Place, new(0.15f * strength, 0.3f * strength, 0.55f * strength), tiles: 3);
            Emit(glow with { Place = Place + (0, 0, 50), Turn = Whole(360) });
        }
    }
}
