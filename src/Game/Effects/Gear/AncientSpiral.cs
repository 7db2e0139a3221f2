/*
 * Shows two rising ribbons in turns around a wearer who stands still. Tick starts the first Flight
 * after a pause and the second 15 ticks later, and moves both on; Draw puts their trails at the
 * wearer's present place. A flight is over after 51 steps, well before the pause of 100 has
 * passed, so neither is begun again while it still runs.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Two ribbons that wind around whoever wears a full ancient set and stands still.</summary>
sealed class AncientSpiral(EquipmentVisual wearer) : WornEffect(wearer, wearer.Owner)
{
    const int PAUSE = 100, BETWEEN = 15;

    readonly SmdAnimator? animator = wearer.Owner.Get<SmdAnimator>();
    readonly Flight first = new(), second = new();
    /// <summary>
    /// Starts at the full pause, so the first ribbon comes as soon as the wearer is idle.
    /// </summary>
    int sinceLast = PAUSE, heading;

    public static void Wear(Outfit outfit)
    {
        if (outfit.Look.FullAncient && ItemGlow.FxAncientSpiral && !MapAttributes.InChaosCastle)
            Show(new AncientSpiral(outfit.Wearer));
    }

    /// <summary>
    /// A wearer without an animator or without a clip counts as idle.
    /// </summary>
    bool IsIdle => animator?.CurrentKey is not { } clip || clip.StartsWith("stop", StringComparison.Ordinal);

    public override void Tick()
    {
        sinceLast++;
        if (sinceLast >= PAUSE && IsIdle)
        {
            (sinceLast, heading) = (0, Maths.Round(Behind.HeadingTo(default)));
            first.Begin(heading + 180);
        }
        else if (sinceLast == BETWEEN)
        {
            second.Begin(heading + 360);
        }
        first.Step();
        second.Step();
    }

    public override void Draw()
    {
        first.Draw(Place);
        second.Draw(Place);
    }

    /// <summary>A light that rises on an ever smaller circle, and the ribbon behind it.</summary>
    sealed class Flight
    {
        const int LIFE = 90, POINTS = 20, WIDTH = 20;
        const float RADIUS = 50;

        /// <summary>The newest first, relative to the wearer.</summary>
        readonly List<GamePoint> trail = new(POINTS + 1);
        readonly GamePoint[] places = new GamePoint[POINTS];
        Color color;
        /// <summary>
        /// Below 0 there is no flight; Step then empties the trail.
        /// </summary>
        float radius = -1;
        int angle, life;

        public void Begin(int from)
        {
            (angle, life, radius, color) = (from, LIFE, RADIUS, new(1 / 11f, 1 / 22f, 1 / 11f));
            trail.Clear();
        }

        public void Step()
        {
            if (radius < 0)
            {
                trail.Clear();
                return;
            }
            var (sine, cosine) = MathF.SinCos(angle * 0.1f);
            // The radius falls from 50 to 0 while life falls from 90 to 40, so the light climbs
            // from 10 to 60.
            trail.Insert(0, new(radius * sine, radius * cosine, 100 - life));
            if (trail.Count > POINTS)
                trail.RemoveAt(POINTS);
            // The angle is in tenths of a radian, so each step turns by 0.2, about 11 degrees.
            angle += 2;
            radius--;
            if (life < 50)
                color = (color * 0.90909094f).WithAlpha(1);
            else if (life > 80)
                color = (color * 1.25f).WithAlpha(1);
            life--;
        }

        public void Draw(GamePoint at)
        {
            // Step keeps at most 20 points, which is the length of places.
            for (int i = 0; i < trail.Count; i++)
                places[i] = at + trail[i];
            Sheets.EnergyStreak.Ribbon(places.AsSpan(0, trail.Count), WIDTH, color);
        }
    }
}
