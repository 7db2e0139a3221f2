/*
 * Sends one streak straight up from a place, 60 a tick for six ticks and so about 360 high, with a
 * glow and a sound at its foot.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A column of light that shoots up.</summary>
sealed class StunFlash(GamePoint place) : Effect
{
    static readonly Color yellow = new(1, 1, 0.7f);

    public override bool Begin()
    {
        Show(new Streak(new(Sheets.Flash, width: 60, yellow, most: 6), place, life: 6) { Step = (0, 0, 60) });
        Emit(new(Sheets.Light, 10) { Place = place + (0, 0, 80), Scale = 4, Color = yellow, Fades = true });
        Sound(677, place);
        return false;
    }
}
