using Orvane.Engine;

namespace Orvane;

/// <summary>Rays of light from somebody's middle to all sides.</summary>
sealed class RayStar(GamePoint place, Color color) : Effect
{
    public override bool Begin()
    {
        for (int heading = 0; heading < 360; heading += 20)
            Show(new Streak(new(Sheets.SpiritStreak, width: 60, color, most: 4), place + (0, 0, 100), life: 20) { Step = Turned((-10, 0, heading), (0, -50, 0)) });
        return false;
    }
}
