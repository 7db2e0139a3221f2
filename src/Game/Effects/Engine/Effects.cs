using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Ticks and draws all that is shown, in one order.</summary>
static class Effects
{
    public const float TICK_SECONDS = 0.04f;

    /// <summary>In one frame. What else is due is dropped: a slow frame must not make the next one slower.</summary>
    const int MOST_TICKS = 5;

    /// <summary>Something that happens some ticks later.</summary>
    record struct Delayed(int Ticks, Action Act, Ambience? Source);

    static readonly List<Effect> early = [], late = [];
    static readonly List<Delayed> delayed = [];
    static readonly HashSet<string> reported = [];
    static float waiting;
    /// <summary>Somebody walks over the lists: who ends now goes afterwards.</summary>
    static bool isBusy;
    /// <summary>The ambience for which something runs now: what it shows ends with it.</summary>
    static Ambience? source;

    /// <summary>The object of the map for which something runs now: what it shows hangs on it.</summary>
    public static PlacedThing? Holder { get; private set; }

    /// <summary>Rolls for all effects; a fixed seed repeats them.</summary>
    public static Dice Dice { get; } = new(Environment.TickCount);

    public static float Progress => Maths.Clamp01(waiting / TICK_SECONDS);

    /// <summary>Hears of each effect that is shown.</summary>
    public static Action<Effect>? Shown { get; set; }

    public static int Count => early.Count + late.Count;

    /// <summary>How much the camera trembles; 0 is still.</summary>
    public static float Trembling { get; set; }

    /// <summary>Counts the ticks.</summary>
    public static int Number { get; private set; }

    /// <summary>Lets time pass around a place of the engine's space.</summary>
    public static void Advance(float seconds, Vector3 focus)
    {
        waiting += seconds;
        int ticks = 0;
        for (; ticks < MOST_TICKS && waiting >= TICK_SECONDS; ticks++)
        {
            waiting -= TICK_SECONDS;
            Tick(GamePoint.Of(focus));
        }
        if (ticks == MOST_TICKS)
            waiting = 0;
    }

    public static void Tick(GamePoint focus)
    {
        isBusy = true;
        Number++;
        // What is shown within this tick waits for the next one.
        int earlyOnes = early.Count, lateOnes = late.Count;
        Guard(focus, static focus => { View.Update(focus); return true; });
        Step(early, earlyOnes);
        Particles.Tick();
        RunDelayed();
        Step(late, lateOnes);
        Ambiences.Tick();
        Trembling = MathF.Max(Trembling - TICK_SECONDS, 0);
        Lamps.Publish(focus);
        isBusy = false;
    }

    public static void Draw(Camera camera)
    {
        isBusy = true;
        View.Look(camera);
        SheetBatch.EnterFog(Air.Now);
        Particles.Draw();
        Draw(early);
        Draw(late);
        SheetBatch.LeaveFog();
        isBusy = false;
        Ambiences.Draw();
        SheetBatch.DrawAll(camera);
    }

    public static bool Begin(Effect effect)
    {
        Shown?.Invoke(effect);
        (effect.Source, effect.Holder) = (source, Holder);
        if (!Guard(effect, static effect => effect.Begin()) || effect.IsOver)
        {
            (effect as ModelEffect)?.Drop();
            return false;
        }
        (effect.IsEarly ? early : late).Add(effect);
        return true;
    }

    public static void Delay(int ticks, Action act) => delayed.Add(new(ticks, act, source));

    public static void Each<T>(Action<T> act) where T : Effect
    {
        Each(early, act);
        Each(late, act);
    }

    public static void EndAll<T>(Predicate<T> fits) where T : Effect
    {
        foreach (var list in (ReadOnlySpan<List<Effect>>)[early, late])
        {
            foreach (var effect in list)
            {
                if (effect is T { IsOver: false } one && fits(one))
                    one.Stop();
            }
            if (!isBusy)
                End(list, static effect => effect.IsOver);
        }
    }

    /// <summary>Runs a part of an ambience. False after an error.</summary>
    public static bool Run(Ambience ambience, Func<Ambience, bool> work)
    {
        var before = source;
        source = ambience;
        bool isFine = Guard(ambience, work);
        source = before;
        return isFine;
    }

    /// <summary>What is shown within hangs on an object of the map.</summary>
    public static void ShowOn(PlacedThing thing, Func<PlacedThing, bool> show)
    {
        Holder = thing;
        Guard(thing, show);
        Holder = null;
    }

    /// <summary>The ambience goes, and with it what it has shown and what it meant to do.</summary>
    public static void EndWith(Ambience ambience)
    {
        delayed.RemoveAll(one => one.Source == ambience);
        EndAll<Effect>(effect => effect.Source == ambience);
    }

    /// <summary>The map changes: only what hangs on figures stays.</summary>
    public static void Clear()
    {
        End(early, static effect => !effect.OutlivesMaps);
        End(late, static effect => !effect.OutlivesMaps);
        delayed.Clear();
        Particles.Clear();
        Lamps.Clear();
        Ambiences.Leave();
    }

    public static void Reset()
    {
        End(early, static _ => true);
        End(late, static _ => true);
        Clear();
        PlacedThing.All.Clear();
        Trembling = 0;
        reported.Clear();
        Shown = null;
        waiting = 0;
    }

    /// <summary>Runs it; an error is logged once for each kind of thing, and counts as false.</summary>
    public static bool Guard<T>(T thing, Func<T, bool> work) where T : notnull
    {
        try
        {
            return work(thing);
        }
        catch (Exception error)
        {
            Report(thing, error);
            return false;
        }
    }

    public static void Report(object thing, Exception error)
    {
        // An act is known by the class that wrote it.
        var kind = thing is Delegate act ? act.Method.DeclaringType?.DeclaringType ?? act.Method.DeclaringType : thing.GetType();
        string name = kind?.Name ?? "?";
        if (reported.Add(name))
            Log.Exception(error, "efecto " + name);
    }

    static void Step(List<Effect> effects, int count)
    {
        bool someEnded = false;
        // A change of the map may empty the list meanwhile.
        for (int i = 0; i < Math.Min(count, effects.Count); i++)
        {
            var effect = effects[i];
            (source, Holder) = (effect.Source, effect.Holder);
            if (!Guard(effect, static effect => { effect.RunTick(); return true; }))
                effect.Stop();
            someEnded |= effect.IsOver;
        }
        (source, Holder) = (null, null);
        if (someEnded)
            End(effects, static effect => effect.IsOver);
    }

    /// <summary>Ends and removes those that fit.</summary>
    static void End(List<Effect> effects, Predicate<Effect> fits)
    {
        bool wasBusy = isBusy;
        isBusy = true;
        int kept = 0, count = effects.Count;
        for (int i = 0; i < count; i++)
        {
            var effect = effects[i];
            if (!fits(effect))
            {
                effects[kept++] = effect;
                continue;
            }
            effect.Stop();
            Guard(effect, static effect => { effect.End(); return true; });
        }
        // What an ending effect showed stands behind the others.
        effects.RemoveRange(kept, count - kept);
        isBusy = wasBusy;
    }

    static void Each<T>(List<Effect> effects, Action<T> act) where T : Effect
    {
        bool wasBusy = isBusy;
        isBusy = true;
        for (int i = 0; i < effects.Count; i++)
        {
            if (effects[i] is T { IsOver: false } one)
                act(one);
        }
        isBusy = wasBusy;
    }

    static void RunDelayed()
    {
        // Backwards: what an act delays is counted from the next tick on.
        for (int i = delayed.Count - 1; i >= 0; i--)
        {
            // An act that changes the map cancels all others.
            if (i >= delayed.Count)
                continue;
            var (ticks, act, ambience) = delayed[i];
            if (ticks > 1)
            {
                delayed[i] = new(ticks - 1, act, ambience);
                continue;
            }
            delayed.RemoveAt(i);
            source = ambience;
            Guard(act, static act => { act(); return true; });
        }
        source = null;
    }

    static void Draw(List<Effect> effects)
    {
        for (int i = 0; i < effects.Count; i++)
        {
            var effect = effects[i];
            SheetBatch.Share = effect.Holder?.Seen ?? 1;
            if (!effect.IsOver && effect.IsDrawn && !Guard(effect, static effect => { effect.Draw(); return true; }))
                effect.Stop();
        }
        SheetBatch.Share = 1;
    }
}
