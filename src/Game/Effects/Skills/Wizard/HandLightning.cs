/*
 * Renews two bolts, a wide and a thin one, between hand and target in each tick; each lives two
 * ticks, so old and new overlap and the lightning never breaks off.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Lightning that leaps from the casting hand to the target.</summary>
sealed class HandLightning(Cast cast) : Effect(life: 15)
{
    static readonly Particle crackle = new(Sheets.Thunder, 3) { Fades = true };

    public override void Tick()
    {
        GamePoint hand = cast.Hand, target = cast.To + (0, 0, 80);
        Show(new Bolt(hand, target, life: 2, width: 50, Color.White));
        Show(new Bolt(hand, target, life: 2, width: 10, Color.White));
        Emit(crackle with { Place = hand, Turn = Whole(360) });
        Light(target, new(0.24f, 0.3f, 0.6f), tiles: 2);
    }
}
