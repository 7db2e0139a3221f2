/*
 * Picks a mount's animation from its rider's each frame: walking wins, then a dark horse copies
 * attacks and the quake while the rider's action is unfinished, and everything else stands. During
 * the quake it also drives HorseStomp in fixed ticks, whose state lives in fields passed by
 * reference.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A mount moves as its rider does.</summary>
[Order(100)]
sealed class MountFollow : Component
{
    const int MOST_TICKS = 5, QUAKE_ACTION = 87;

    SmdAnimator? own;
    float acc, lastWave = -9;
    int weaponLevel;

    public SmdAnimator? Body { get; set; }
    public bool IsDarkHorse { get; set; }

    protected override void OnSetUp() => own = Owner.Get<SmdAnimator>();

    protected override void OnLateUpdate()
    {
        if (!own.Alive() || !Body.Alive())
            return;
        bool walks = Body.CurrentKey?.StartsWith("walk", StringComparison.Ordinal) == true;
        string key = walks ? "walk" : !IsDarkHorse || Body.IsFinished ? "stop" : Body.CurrentPlayerAction switch
        {
            QUAKE_ACTION => "quake",
            >= 82 and <= 86 => "atk",
            _ => "stop",
        };
        own.Play(key);
        if (key != "quake")
        {
            acc = 0;
            return;
        }
        // Time becomes 25 ticks per second: a step of 0.1 gives 2.5, so two ticks run and 0.5
        // waits for the next frame. After a long frame at most five run, and the rest stays in
        // acc.
        acc += Clock.StepF * 25;
        for (int i = 0; i < MOST_TICKS && acc >= 1; i++, acc--)
            HorseStomp.Tick(Owner.Parent ?? Owner, own.Frame, ref weaponLevel, ref lastWave);
    }
}
