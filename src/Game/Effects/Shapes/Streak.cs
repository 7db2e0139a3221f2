using Orvane.Engine;

namespace Orvane;

/// <summary>A point that flies and draws a trail: straight on by its step, or home to its target.</summary>
sealed class Streak(Trail trail, GamePoint from, int life) : Effect(life)
{
    const float CHEST = 100;

    GamePoint place = from;

    /// <summary>The way of each tick, for one without a target.</summary>
    public GamePoint Step { get; init; }

    public GamePoint? Target { get; set; }
    /// <summary>As long as it lives, its middle is the target.</summary>
    public SceneObject? Follows { get; init; }
    /// <summary>How far it flies to its target in each tick, and how much farther in each further one.</summary>
    public float Pace { get; set; }
    public float Gains { get; init; }

    public override bool Begin() => Show(trail) is not null;

    public override void Tick()
    {
        if (Follows.Alive())
            Target = GamePoint.Of(Follows) + (0, 0, CHEST);
        if (Target is not { } target)
        {
            place += Step;
        }
        else
        {
            Pace += Gains;
            float distance = place.Distance(target);
            if (Pace >= distance)
                Stop();
            place = Pace >= distance ? target : place + (target - place) * (Pace / distance);
        }
        trail.Push(place);
    }

    public override void End() => trail.Release();
}
