/*
 * Keeps the live particles packed in the first Count slots of one growing array. Add copies a
 * template in and fills what it left open. Tick moves each one through Move and closes the gaps of
 * those that ended. Draw only puts quads into the sheets' batches, which reach the screen with
 * SheetBatch.DrawAll.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>All particles, the oldest first.</summary>
static class Particles
{
    static Particle[] all = new Particle[1024];

    public static int Count { get; private set; }

    /// <summary>The only way in: without a picture none is made, and the quality says how many there may be.</summary>
    public static void Add(in Particle particle)
    {
        if (Count >= GameSettings.MaxParticles || !particle.Sheet.IsThere)
            return;
        float share = GameSettings.ParticleFraction;
        if (share < 1 && Effects.Dice.Next() > share)
            return;

        if (Count == all.Length)
            Array.Resize(ref all, Count * 2);
        ref var one = ref all[Count++];
        one = particle;
        // Fading and some motions reckon from this colour anew in each tick, so their factors
        // don't pile up.
        one.FirstColor = particle.Color;
        one.Holder ??= Effects.Holder;
        if (one.FullLife == 0)
            one.FullLife = one.Life;
    }

    public static int CountOf(Motion motion)
    {
        int count = 0;
        foreach (ref readonly var one in all.AsSpan(0, Count))
        {
            if (one.Motion == motion)
                count++;
        }
        return count;
    }

    public static void Tick()
    {
        // Survivors slide down over the ended ones and keep their order: if the second of five
        // ends, the last three move down one slot, the fifth is cleared and Count becomes 4.
        int kept = 0;
        for (int i = 0; i < Count; i++)
        {
            ref var one = ref all[i];
            if (!Move(ref one))
                continue;
            if (kept != i)
                all[kept] = one;
            kept++;
        }
        // Nothing may keep a motion or a sheet alive.
        Array.Clear(all, kept, Count - kept);
        Count = kept;
    }

    public static void Draw()
    {
        var hour = Air.Now.DustLight;
        for (int i = 0; i < Count; i++)
        {
            ref var one = ref all[i];
            var color = one.IsLit ? (one.Color * hour).WithAlpha(one.Color.A) : one.Color;
            // Multiplied into each quad as it is added, so it must stand before Glow and go back
            // to 1 after the loop.
            SheetBatch.Share = one.Holder?.Seen ?? 1;
            one.Sheet.Glow(one.Place, one.Scale, color, one.Turn, (int)one.Frame);
        }
        SheetBatch.Share = 1;
    }

    public static void Clear()
    {
        Array.Clear(all, 0, Count);
        Count = 0;
    }

    static bool Move(ref Particle one)
    {
        one.Life--;
        if (one.Life <= 0)
            return false;

        one.Place += one.Speed;
        one.Scale = one.Scale * one.Swells + one.Grows;
        one.Turn += one.Spins;
        one.Speed.Z -= one.Falls;
        if (one.Dims != 1)
            one.Color = (one.Color * one.Dims).WithAlpha(1);
        // Replaces what Dims did: with 15 of 20 ticks left the colour is 0.75 of the first.
        if (one.Fades)
            one.Color = (one.FirstColor * Maths.Clamp01(one.Life / one.FullLife)).WithAlpha(1);
        if (one.Motion is not null)
            RunMotion(ref one);
        // Asked again because the motion may have used up life or scale, or failed.
        return one.Life > 0 && one.Scale > 0;
    }

    /// <summary>An error ends the particle, not the tick.</summary>
    static void RunMotion(ref Particle one)
    {
        try
        {
            one.Motion!(ref one);
        }
        catch (Exception error)
        {
            Effects.Report(one.Motion!, error);
            one.Life = 0;
        }
    }
}
