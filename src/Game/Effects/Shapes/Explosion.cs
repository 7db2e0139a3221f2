/*
 * Draws a glow whose picture advances every second tick, so age 7 shows cell 3; without its sheet,
 * Begin returns false.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A ball of fire that bursts.</summary>
sealed class Explosion(GamePoint place, Color color, float scale = 1) : Effect(life: 20)
{
    public override bool Begin() => Sheets.Explosion.IsThere;

    public override void Draw() => Sheets.Explosion.Glow(place, scale, color.WithAlpha(1), cell: Math.Min(Age / 2, 15));
}
