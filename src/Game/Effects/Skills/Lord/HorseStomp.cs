using Orvane.Engine;

namespace Orvane;

/// <summary>The dark horse stamps: rings, stones, and cracks now and then.</summary>
static class HorseStomp
{
    const float RING_SECONDS = 0.4f;
    const int CRACKS_AT = 19, BEFORE_NEXT = 253;

    /// <summary>One tick of its clip. The counter and the time of the last ring belong to the horse.</summary>
    public static void Tick(SceneObject rider, float frame, ref int counter, ref float lastRing)
    {
        var place = GamePoint.Of(rider);
        counter = (counter + 1) % 256;
        float now = (float)Clock.Game;
        if (now - lastRing >= RING_SECONDS)
        {
            Earthquake.ShowRing(place);
            lastRing = now;
        }
        // The hooves meet the ground.
        if (frame is >= 8 and <= 9.5f)
        {
            if (Effect.OneIn(2))
                Earthquake.HeaveStones(place, Effect.Whole(360), counter / 2 * 150, withSmoke: false);
            Effect.Shake(0.5f);
        }
        else if (counter == CRACKS_AT)
        {
            Effect.Show(new Fury(new(rider, place), HeadingOf(rider), life: 12));
            counter = BEFORE_NEXT;
        }
    }

    static float HeadingOf(SceneObject rider) =>
        rider.GetAbove<NetEntity>()?.RynAngle ?? rider.GetAbove<PlayerController>()?.RynAngle ?? -Turn.ToEuler(rider.Rotation).Y;
}
