/*
 * Draws a bolt from each hand to the target in each tick. The places of hands and target are read
 * anew each time, so the lightning follows them as they move. At age 5 blue clouds gather once
 * around the target, through Glow, which needs no cast and can serve other effects.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Lightning out of both hands.</summary>
sealed class TwinLightning(Cast cast) : Effect(life: 20)
{
    static readonly Color blue = new(0.4f, 0.4f, 1);

    readonly Anchor left = cast.Caster.Bone("Bip01 L Hand", cast.Hand), right = cast.Caster.Bone("Bip01 R Hand", cast.Hand);

    public override void Tick()
    {
        var target = cast.Target.Place + (0, 0, 80);
        Show(new Bolt(left.Place, target, life: 2, width: 50, blue));
        // The right bolt flickers between thin and wide from tick to tick, while the left stays
        // wide.
        Show(new Bolt(right.Place, target, life: 2, width: Age % 2 == 1 ? 10 : 50, blue));
        if (Age == 5)
            Glow(target, 12);
        Light(target, new(0.24f, 0.24f, 0.8f), tiles: 2);
    }

    /// <summary>Blue clouds of light around somebody who is struck.</summary>
    public static void Glow(GamePoint place, int count)
    {
        for (int i = 0; i < count; i++)
            Emit(new(Sheets.Light, 14) { Place = place + Around(30, -70, 80), Scale = 3 + 0.1f * Whole(-10, 10), Color = new(0.2f, 0.2f, 0.8f), Fades = true });
    }
}
