namespace Orvane.Practice;

/// <summary>What is seen of any surface only from near: pits, dust and worn places, around 0. All larger pictures share it.</summary>
static class Grain
{
    const int SIDE = 1024;

    static readonly Lazy<float[]> values = new(Make);

    public static float At(int x, int y) => values.Value[y % SIDE * SIDE + x % SIDE];

    static float[] Make()
    {
        const int SEED = 77;
        var made = new float[SIDE * SIDE];
        Parallel.For(0, SIDE, y =>
        {
            for (int x = 0; x < SIDE; x++)
            {
                float u = (x + 0.5f) / SIDE, v = (y + 0.5f) / SIDE;
                float worn = Noise.Clouds(u, v, 40, SEED, 4) - 0.5f, fine = Noise.Smooth(u, v, 256, SEED + 9) - 0.5f;
                // Few pits, but deep ones.
                float pit = MathF.Max(0.2f - Noise.Cells(u, v, 90, SEED + 20).Nearest, 0) * (Noise.Smooth(u, v, 30, SEED + 30) > 0.6f ? 4 : 0);
                made[y * SIDE + x] = worn * 1.3f + fine * 0.4f - pit;
            }
        });
        return made;
    }
}
