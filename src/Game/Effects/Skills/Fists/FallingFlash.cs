/*
 * Drops a streak from high above a place, timed to arrive as the effect's life ends; Tick waits
 * for that moment to add the glow and the light.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A light that falls from the sky in so many ticks.</summary>
sealed class FallingFlash(GamePoint place, float width, Color color, int ticks) : Effect(ticks)
{
    const float HEIGHT = 1200;

    /// <summary>
    /// Twelve ticks give 100 a tick.
    /// </summary>
    public override bool Begin() =>
        Show(new Streak(new(Sheets.Flash, width, color, most: 8), place + (0, 0, HEIGHT), Life) { Step = (0, 0, -HEIGHT / Life) }) is not null;

    public override void Tick()
    {
        if (Left > 0)
            return;
        Emit(new(Sheets.Light, 12) { Place = place + (0, 0, 40), Scale = 5, Color = color, Fades = true });
        Light(place, color, tiles: 3);
    }
}
