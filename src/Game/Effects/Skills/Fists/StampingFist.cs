/*
 * Plays two punches by the clock of Age: a model appears over the caster at 3 and 13, and a stamp
 * follows at the target at 8 and 20. Tick just picks the moment; Punch and Stamp keep no state
 * between them.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Two punches from above that burst on the ground.</summary>
sealed class StampingFist(Cast cast) : Effect(life: 24)
{
    public override void Tick()
    {
        switch (Age)
        {
            case 1: Sound(934, cast.Caster.Place); break;
            case 3: Punch("Effect/down_left_punch"); break;
            case 13: Punch("Effect/down_right_punch"); break;
            case 8 or 20: Stamp(); break;
        }
    }

    /// <summary>
    /// Skipped when there is no room for a model, while the stamp that belongs to it still goes
    /// off.
    /// </summary>
    void Punch(string model)
    {
        if (ModelEffect.HasRoom)
            Show(new ModelEffect(model, life: 12)
            {
                Shines = ModelEffect.ALL, IsLight = true, Counts = true, Plays = 0.6f, On = cast.Caster, Angles = cast.Heading, Color = new(0.94f, 0.72f, 0.48f), Dims = 0.97f,
            });
    }

    void Stamp()
    {
        Sound(935, cast.To);
        Blast.Bomb(cast.To);
        Puffs.Ring(cast.To + (0, 0, 10), 9, 12, Sheets.Smoke, new(0.6f, 0.5f, 0.4f), 1.3f, 16);
        Shake(0.25f);
    }
}
