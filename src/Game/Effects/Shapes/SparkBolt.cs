using Orvane.Engine;

namespace Orvane;

/// <summary>A bright line between two places, with sparks on it, that trembles in every frame.</summary>
sealed class SparkBolt(GamePoint from, GamePoint to, int life, float width, Color color) : Effect(life)
{
    const int PARTS = 10;

    readonly GamePoint[] points = new GamePoint[PARTS + 1];

    public override void Draw()
    {
        if (from.Distance(to) < 1)
            return;
        for (int i = 0; i <= PARTS; i++)
        {
            points[i] = from + (to - from) * ((float)i / PARTS);
            if (i is > 0 and < PARTS)
                points[i] += Around(25, -25, 25);
            Sheets.Spark3.Glow(points[i], width * 0.25f, color, Whole(360));
        }
        Sheets.EnergyStreak.Ribbon(points, 2 * width, color);
    }
}
