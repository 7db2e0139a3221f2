/*
 * Casts 10,000 rays down onto the demo map in each round, from places drawn once beforehand. A
 * first pass makes sure that all of them hit, since misses would make the figure mean something
 * else.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Bench;

/// <summary>Rays straight down onto a full map, as every figure and snowflake casts them.</summary>
static class GroundBench
{
    const int RAYS = 10_000;

    static readonly Vector3[] places = new Vector3[RAYS];
    static uint ground;

    public static void Run()
    {
        Stage.Start("Demo", Demo.World.Build);
        ground = Layers.MaskOf("Ground");
        // The fixed seed gives the same places in every run.
        var dice = new Dice(1);
        for (int i = 0; i < RAYS; i++)
            places[i] = new(dice.Range(0, 25_600f), 5000, dice.Range(0, 25_600f));

        int hits = 0;
        foreach (var place in places)
            hits += Rays.Down(place, 10_000, ground, out _) ? 1 : 0;
        if (hits < RAYS)
            throw new InvalidOperationException($"Only {hits} of {RAYS} rays met the ground.");

        // Milliseconds become microseconds for the whole round, not for one ray: 2 ms would print
        // as 2000.
        Stage.Print("ground.us", Stage.Measure(CastAll, 300) * 1000, "µs");
        App.Stop();
    }

    static void CastAll()
    {
        foreach (var place in places)
            Rays.Down(place, 10_000, ground, out _);
    }
}
