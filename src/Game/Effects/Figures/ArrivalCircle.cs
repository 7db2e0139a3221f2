/*
 * Draws two mirrored bands of light and a glow at an anchor for a short life. Tick moves the
 * stored place along while the anchor's thing lives, and Draw reads that place, so the light stays
 * at the last known spot once the thing is gone.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Two bands of light that turn against each other around whoever arrives, over a growing glow.</summary>
sealed class ArrivalCircle(Anchor on) : Effect(life: 20)
{
    const int PARTS = 12;
    const float RADIUS = 90, TOP_RADIUS = 130, HEIGHT = 200;

    GamePoint place = on.Place;

    protected internal override bool IsEarly => true;

    public override void Tick()
    {
        if (on.Thing.Alive())
            place = on.Place;
    }

    public override void Draw()
    {
        // The remainder runs from 0 to 3.6 and gives 0 to 360 degrees: 1.8 on the clock is half a
        // turn.
        float turn = (float)(Clock.Unscaled % 3.6 * 100);
        DrawBand(turn);
        DrawBand(-turn);
        // Full while Left is 5 or more, then it sinks towards 0: 2 left gives 0.4.
        float strength = MathF.Min(Left * 0.2f, 1);
        Sheets.MagicGround2.Mark(place, Age * 15, new(strength, 0.4f * strength, 0.2f * strength));
    }

    /// <summary>White at the ground, gone at the top.</summary>
    void DrawBand(float turn)
    {
        for (int i = 0; i < PARTS; i++)
        {
            float from = turn + i * 360f / PARTS, to = from + 360f / PARTS, u = i / (float)PARTS, next = (i + 1) / (float)PARTS;
            Sheets.MagicCircle.Quad(
                new(place + Turned(from, (0, RADIUS, 0)), u, 0, Color.White), new(place + Turned(to, (0, RADIUS, 0)), next, 0, Color.White),
                new(place + Turned(to, (0, TOP_RADIUS, HEIGHT)), next, 1, Color.Black), new(place + Turned(from, (0, TOP_RADIUS, HEIGHT)), u, 1, Color.Black));
        }
    }
}
