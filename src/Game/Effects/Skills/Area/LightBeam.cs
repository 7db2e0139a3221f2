/*
 * Draws 20 glows, 50 apart, from beside the caster along his heading, and lights the ground below
 * in each tick. Start and step are worked out once, so the beam does not follow the caster.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A straight beam of blue light.</summary>
sealed class LightBeam(Cast cast) : Effect(life: 20)
{
    const int PARTS = 20;

    static readonly Color blue = new(0.18f, 0.36f, 0.8f);

    readonly GamePoint start = cast.From + Turned(cast.Heading, (-20, -90, 100)), step = Turned(cast.Heading, (0, -50, 0));

    public override void Tick()
    {
        // Every fourth glow gives light, five in all and 200 apart; each reaches over tiles.
        for (int i = 0; i < PARTS; i += 4)
            Light(start + step * i, blue, tiles: 2);
    }

    public override void Draw()
    {
        for (int i = 0; i < PARTS; i++)
            Sheets.Spark3.Glow(start + step * i, 16, blue);
    }
}
