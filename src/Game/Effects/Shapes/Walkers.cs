using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Who walks near the hero, himself included: where each of them made a step, and who flies instead. Whoever leaves prints, clouds
/// of breath or a trail keeps one, and calls <see cref="Tick"/> in each tick.
/// </summary>
sealed class Walkers(float stride)
{
    /// <summary>Somebody who is watched.</summary>
    public sealed class Walker
    {
        public required GameEntity Figure { get; init; }

        /// <summary>Where he is now.</summary>
        public GamePoint Place { get; internal set; }

        /// <summary>In this tick he has gone so far that a step was made.</summary>
        public bool HasStepped { get; internal set; }

        /// <summary>Where the foot of the last step stands, beside his way, at his own height.</summary>
        public GamePoint Foot { get; internal set; }

        /// <summary>Along the ground, of length 1: where the last step led.</summary>
        public GamePoint Way { get; internal set; }

        public bool IsLeft { get; internal set; }

        /// <summary>He came here without walking, in this tick: what he drew behind him ends there.</summary>
        public bool HasJumped { get; internal set; }

        /// <summary>On wings or on what has some; in towns everybody walks.</summary>
        public bool Flies { get; internal set; }

        internal GamePoint Last { get; set; }
        internal bool IsNear { get; set; }
    }

    const int TICKS_BETWEEN_LOOKS = 25;
    const float NEAR = 1800, JUMP = 300, ASIDE = 10;

    readonly List<Walker> all = [];
    int untilLook;

    public List<Walker> All => all;

    public void Tick()
    {
        if (--untilLook <= 0)
            LookAround();
        for (int i = all.Count - 1; i >= 0; i--)
        {
            if (all[i].Figure.Alive())
                Follow(all[i]);
            else
                all.RemoveAt(i);
        }
    }

    public void Clear()
    {
        all.Clear();
        untilLook = 0;
    }

    void LookAround()
    {
        untilLook = TICKS_BETWEEN_LOOKS;
        foreach (var walker in all)
            walker.IsNear = false;
        foreach (var figure in Figures.All)
        {
            if (!figure.Alive() || !figure.IsHero && GamePoint.Of(figure.Owner).Distance(View.Focus) > MathF.Max(View.Far, NEAR))
                continue;
            var walker = Find(figure);
            if (walker is null)
                all.Add(walker = new() { Figure = figure, Last = GamePoint.Of(figure.Owner) });
            walker.IsNear = true;
        }
        all.RemoveAll(static walker => !walker.IsNear);
    }

    Walker? Find(GameEntity figure)
    {
        foreach (var walker in all)
        {
            if (walker.Figure == figure)
                return walker;
        }
        return null;
    }

    void Follow(Walker walker)
    {
        walker.Place = GamePoint.Of(walker.Figure.Owner);
        walker.Flies = IsFlying(walker.Figure);
        float way = walker.Last.Along(walker.Place);
        walker.HasJumped = way > JUMP;
        walker.HasStepped = !walker.HasJumped && way >= stride;
        if (way < stride)
            return;
        if (walker.HasStepped)
        {
            walker.Way = (walker.Place - walker.Last).WithZ(0) / way;
            float aside = walker.IsLeft ? ASIDE : -ASIDE;
            walker.Foot = walker.Place + (-walker.Way.Y * aside, walker.Way.X * aside, 0);
            walker.IsLeft = !walker.IsLeft;
        }
        walker.Last = walker.Place;
    }

    static bool IsFlying(GameEntity figure) =>
        figure.Equipment is { OnBack: false, Appearance: var look } worn && worn.Alive()
        && (look.Mount == RynAppearance.MountDinorant || look.Mount == RynAppearance.MountNone && look.Wing >= 0);
}
