/*
 * Draws a glow and two stars afresh in each tick as sprites that last one tick, so they follow the
 * anchor and take the strength of that moment.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A glow that swells around somebody and fades.</summary>
sealed class SwellingGlow(Anchor on, int skill) : Effect(life: 34)
{
    const int SWELLS = 14;

    public override void Tick()
    {
        // Climbs by 0.05 a tick to 0.7 at age 14 and falls as fast, to about 0 at age 28; after
        // that nothing is drawn.
        float strength = Age <= SWELLS ? 0.05f * Age : 0.7f - 0.05f * (Age - SWELLS);
        if (strength <= 0)
            return;
        var place = on.Place + (0, 0, 100);
        Emit(new(Sheets.Light, 1) { Place = place, Scale = 5, Color = (skill == 217 ? new Color(1.6f, 1, 0.4f) : new Color(1.6f, 0.2f, 1.8f)) * strength });
        var star = (skill == 217 ? new Color(0.8f, 0.5f, 0.2f) : new Color(0.7f, 0.6f, 0.9f)) * strength;
        float turn = Now * 216 % 360;
        Emit(new(Sheets.Shiny4, 1) { Place = place, Scale = 2, Turn = turn, Color = star });
        Emit(new(Sheets.Shiny4, 1) { Place = place, Scale = 1, Turn = -turn, Color = star });
    }
}
