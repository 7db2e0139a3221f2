/*
 * Tick lays a new jagged line of points between two fixed ends, and Draw shows the latest one as a
 * ribbon.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A stroke of lightning that takes another way in each tick.</summary>
sealed class Bolt(GamePoint from, GamePoint to, int life, float width, Color color) : Effect(life)
{
    const int MOST_PARTS = 24;

    readonly List<GamePoint> points = new(MOST_PARTS + 1);

    public override void Tick()
    {
        points.Clear();
        float length = from.Distance(to);
        // A length of 300 gives 6 parts and a jitter of 24; from 1200 on it stays at 24 parts, and
        // below 200 at 3.
        int jitter = (int)MathF.Min(length * 0.08f, 40), parts = Math.Min((int)(length / 50), MOST_PARTS);
        if (parts < 4)
            parts = 3;
        for (int i = 0; i <= parts; i++)
        {
            var point = from + (to - from) * ((float)i / parts);
            points.Add(i == 0 || i == parts ? point : point + Around(jitter, -jitter, jitter));
        }
    }

    public override void Draw() => Sheets.ThunderStreak.Ribbon(points, width, color);
}
