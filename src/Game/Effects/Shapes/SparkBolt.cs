using Orvane.Engine;

namespace Orvane;

/// <summary>A row of sparks between two places that trembles in every frame.</summary>
sealed class SparkBolt(GamePoint from, GamePoint to, int life, float width, Color color) : Effect(life)
{
    const int PARTS = 10;

    public override void Draw()
    {
        if (from.Distance(to) < 1)
            return;
        for (int i = 0; i <= PARTS; i++)
        {
            var place = from + (to - from) * ((float)i / PARTS);
            if (i is > 0 and < PARTS)
                place += Around(25, -25, 25);
            Sheets.Spark3.Glow(place, width * 0.25f, color, Whole(360));
        }
    }
}
