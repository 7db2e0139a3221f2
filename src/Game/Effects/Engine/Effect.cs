using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Something that is seen for a while. It ticks 25 times a second and is drawn in every frame. An error ends it and is logged once.
/// </summary>
abstract partial class Effect(int life = Effect.ENDLESS)
{
    public const int ENDLESS = int.MaxValue;

    /// <summary>How many ticks it lives in all.</summary>
    public int Life { get; protected set; } = life;

    /// <summary>1 in the first tick.</summary>
    public int Age { get; private set; }

    /// <summary>0 in the last tick.</summary>
    public int Left => Life - Age;

    public bool IsOver { get; private set; }

    /// <summary>The ambience that showed it, also by way of others: it goes with it.</summary>
    internal Ambience? Source { get; set; }

    /// <summary>The object of the map on which it was shown, also by way of others: it is seen as much as that.</summary>
    internal PlacedThing? Holder { get; set; }

    /// <summary>Ticks before the particles move, so that these move once in the tick that made them.</summary>
    protected internal virtual bool IsEarly => false;

    /// <summary>Whether a change of the map leaves it alone.</summary>
    protected internal virtual bool OutlivesMaps => false;

    /// <summary>Runs when it is shown. False when nothing is left to tick: it was over at once, or could not begin.</summary>
    public virtual bool Begin() => true;

    /// <summary>Moves, emits, lights, and throws the dice.</summary>
    public virtual void Tick() { }

    /// <summary>Runs in every frame: the only place to draw on sheets.</summary>
    public virtual void Draw() { }

    /// <summary>Runs once, however it ended.</summary>
    public virtual void End() { }

    /// <summary>This is its last tick.</summary>
    public void Stop() => IsOver = true;

    /// <summary>Once it has ended, it can be shown again.</summary>
    protected void BeginAnew() => (IsOver, Age) = (false, 0);

    /// <summary>False while it rests: hidden, or too far away.</summary>
    protected internal virtual bool Ticks => true;
    protected internal virtual bool IsDrawn => true;

    internal void RunTick()
    {
        if (IsOver || !Ticks)
            return;
        Age++;
        Tick();
        if (Left <= 0)
            Stop();
    }
}
