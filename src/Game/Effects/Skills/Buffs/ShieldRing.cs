/*
 * Shows two rings around an anchor that spin in opposite directions. ShowPair is the way in, as
 * the constructor is private; Fly then drives each ring's colour through strength.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A ring that turns around somebody's middle, grows bright and fades again.</summary>
sealed class ShieldRing : ModelEffect
{
    readonly Color light;
    float strength;

    ShieldRing(string model, Anchor on, int life, float scale, float spins, Color light) : base(model, life)
    {
        this.light = light;
        (Shines, IsLight, Counts, On, Place) = (ALL, true, true, on, on.Place + (0, 0, 100));
        (Scale, Grows, Spins, Color) = (scale, 0.035f, spins, Color.Black);
    }

    /// <summary>Two that turn against each other.</summary>
    public static void ShowPair(Anchor on, Color light)
    {
        if (!HasRoom)
            return;
        Show(new ShieldRing("Effect/elshildring", on, 34, 0.1f, 8, light));
        Show(new ShieldRing("Effect/elshildring2", on, 35, 0.15f, -8, light));
    }

    protected override void Fly()
    {
        // Starting from 0, strength climbs to about 0.7 before Left drops below 20, then sinks at
        // the same rate. The clamp lands it on exactly 0, which the test for Stop relies on.
        strength = Maths.Clamp01(strength + (Left >= 20 ? 0.05f : -0.05f));
        Color = light * strength;
        if (strength == 0 && Left < 20)
            Stop();
    }
}
