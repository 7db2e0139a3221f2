/*
 * Runs one collapse at a time, in fixed steps that tick counts. Sink takes over the blocks and
 * sets tick to 0, and OnUpdate turns the time of frames into calls of Step. Step puffs smoke at
 * ticks 0 to 9, lowers the blocks at 10 to 39 and calls Finish at 40, which hides them. A tick of
 * -1 means that nothing runs.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Lets blocks of the floor sink away: smoke first, then they fall.</summary>
sealed class CcCollapseRunner : Component
{
    const float STEP = 0.04f, FASTER = 0.4f;
    const int SMOKE_UNTIL = 10, SINK_UNTIL = 40, MOST_STEPS = 5;

    sealed record Sinking(SceneObject Block, float StartY)
    {
        public float Speed { get; set; } = 1;
    }

    static CcCollapseRunner? inst;

    readonly List<Sinking> items = [];
    int tick = -1;
    float acc;

    /// <summary>Takes the blocks out of the list. What still sinks is gone at once.</summary>
    public static void Sink(List<SceneObject> blocks)
    {
        if (blocks.Count == 0)
            return;
        if (!inst.Alive())
            inst = new SceneObject("[CcCollapse]").Add<CcCollapseRunner>();
        // All blocks share one tick, so an earlier collapse must end before this one counts from
        // 0.
        inst.Finish();
        foreach (var block in blocks)
        {
            if (block.Alive())
                inst.items.Add(new(block, block.LocalPosition.Y));
        }
        (inst.tick, inst.acc) = (0, 0);
        blocks.Clear();
    }

    protected override void OnUpdate()
    {
        if (tick < 0)
            return;
        acc += Clock.StepF;
        // At most five steps a frame; time left over stays in acc for the next frames. The check
        // of tick stops the loop once Finish has run.
        for (int i = 0; i < MOST_STEPS && acc >= STEP && tick >= 0; i++, acc -= STEP)
            Step();
    }

    void Step()
    {
        if (tick >= SINK_UNTIL)
        {
            Finish();
            return;
        }
        float ground = Hero.Figure?.Owner.Position.Y ?? 0;
        foreach (var item in items)
        {
            if (!item.Block.Alive())
                continue;
            if (tick < SMOKE_UNTIL)
            {
                var place = item.Block.Position;
                Smoke(new(place.X + Dice.Main.Range(-150f, 149), ground, place.Z));
                continue;
            }
            // Counted from StartY, not from the last height, while Speed grows as well: the block
            // lies 1 below its start, then 1.4 * 2 = 2.8, then 1.8 * 3 = 5.4.
            item.Block.LocalPosition = item.Block.LocalPosition with { Y = item.StartY - item.Speed * (tick - SMOKE_UNTIL + 1) };
            item.Speed += FASTER;
        }
        if (tick < SMOKE_UNTIL)
            Effects.Trembling = MathF.Max(Effects.Trembling, Dice.Main.Range(0.1f, 0.3f));
        tick++;
    }

    /// <summary>A puff over the breaking floor.</summary>
    static void Smoke(Vector3 place) => Effect.Emit(new(Sheets.Smoke, Effect.Whole(20, 30))
    {
        Place = GamePoint.Of(place), FullLife = 30, Scale = Effect.Whole(48, 80) * 0.03f, Color = new(0.6f, 0.6f, 0.6f), Motion = Motions.Smoke,
    });

    void Finish()
    {
        foreach (var item in items)
        {
            if (item.Block.Alive())
                item.Block.Active = false;
        }
        items.Clear();
        tick = -1;
    }
}
