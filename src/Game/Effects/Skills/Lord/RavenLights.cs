using Orvane.Engine;

namespace Orvane;

/// <summary>The lights of the dark raven, called in each of its ticks.</summary>
static class RavenLights
{
    const int SHOT_TICKS = 12, MOST_BONES = 66;

    static readonly Color amber = new(1, 0.6f, 0.4f);
    static readonly Particle spark = new(Sheets.Spark2, 10) { Scale = 0.32f, Falls = 0.6f, Color = new(0.3f, 0.4f, 0.7f), Fades = true };
    static readonly Particle mote = new(Sheets.Light, 6) { Scale = 0.65f, Color = amber, Fades = true };
    static readonly Particle shot = new(Sheets.Light, SHOT_TICKS) { Scale = 0.9f, Color = amber };
    static readonly Particle feather = new(Sheets.Light, 8) { Color = new(0.35f, 0.35f, 0.6f), Fades = true };

    public static void Fly(GamePoint place) =>
        Effect.Emit(spark with { Place = place, Speed = (Effect.Whole(-2, 2), Effect.Whole(-2, 2), Effect.Whole(1, 4)) });

    /// <summary>Before its shot.</summary>
    public static void Charge(SceneObject raven)
    {
        if (raven.Skeleton is not { } pose)
            return;
        for (int bone = Effect.Whole(2); bone < Math.Min(pose.Skeleton.Count, MOST_BONES); bone += 2)
        {
            if (Effect.OneIn(3))
                Effect.Emit(mote with { Place = GamePoint.Of(pose.WorldMatrixOf(bone).Translation) });
        }
    }

    /// <summary>All its bones throw a light at the target.</summary>
    public static void Shoot(SceneObject raven, GamePoint target)
    {
        for (int bone = 0; bone < raven.Skeleton?.Skeleton.Count; bone += 2)
        {
            var place = GamePoint.Of(raven.Skeleton.WorldMatrixOf(bone).Translation);
            Effect.Emit(shot with { Place = place, Speed = (target - place) / SHOT_TICKS });
        }
        Effect.Show(new TargetLight(target));
    }

    /// <summary>Ticks count from the beginning of the dive. The air that it pushes ahead bursts in some of them.</summary>
    public static void Dive(GamePoint place, float heading, int ticks, GamePoint? blast)
    {
        for (int i = 0; i < 10 && ticks <= 2; i++)
            Effect.Emit(feather with { Place = place, Speed = Effect.Around(8, -8, 8), Scale = Effect.Whole(20, 60) / 160f });
        if (ticks == 1)
        {
            Effect.Show(new ModelEffect("Skill/DarkLordSkill", life: 10)
            {
                IsLight = true, Place = place, Angles = (45, Effect.Whole(-90, 90), 0), Scale = 0.2f, Grows = 0.1f, Color = new(1, 0.8f, 0.6f), FadesOut = 10,
            });
        }
        if (blast is { } air)
            Effect.Show(new ModelEffect("Skill/airforce", life: 15) { IsLight = true, Place = air, Angles = heading, Scale = 0.6f, Dims = 0.8f });
    }

    /// <summary>Shots come between ticks, but lamps shine only when a tick asks for them.</summary>
    sealed class TargetLight(GamePoint place) : Effect(life: 1)
    {
        public override void Tick() => Light(place, amber, tiles: 2);
    }
}
