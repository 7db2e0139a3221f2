using System.Numerics;
using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>A source of random numbers that gives the same row for the same seed.</summary>
public sealed class Dice
{
    Random random;

    /// <summary>The game's common source, for the main thread only.</summary>
    public static Dice Main { get; } = new(Environment.TickCount);

    public Dice(int seed) => random = new Random(seed);

    public void Seed(int seed) => random = new Random(seed);

    /// <summary>From 0 (included) to 1 (not included).</summary>
    public float Next() => random.NextSingle();

    public float Range(float min, float max) => min + (max - min) * random.NextSingle();

    /// <summary>The lower limit is included, the upper one is not; equal limits give that number.</summary>
    public int Range(int min, int max) => max <= min ? min : random.Next(min, max);

    public bool Chance(float probability) => random.NextSingle() < probability;

    public void Shuffle<T>(List<T> list) => random.Shuffle(CollectionsMarshal.AsSpan(list));

    /// <summary>A direction of length 1, all equally likely.</summary>
    public Vector3 Direction()
    {
        float z = Range(-1f, 1f), angle = Range(0, MathF.Tau), flat = MathF.Sqrt(1 - z * z);
        return new(flat * MathF.Cos(angle), flat * MathF.Sin(angle), z);
    }
}
