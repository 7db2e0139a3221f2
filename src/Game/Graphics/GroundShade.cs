/*
 * Tells the numbers for the slopes at once and has a picture of the hollows painted by a worker.
 * Enter starts Paint, which copies the heights, waits for PaintHollows and then tells the picture.
 * The counter entered ties a painting to the visit that began it: Leave raises it, so a picture
 * that comes back later is destroyed instead of shown.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Slopes turn to the sun, and hollows are darker.</summary>
sealed class GroundShade : Ambience
{
    static readonly ValueId isOn = "_GroundShaded", slopes = "_GroundSlopes", picture = "_GroundShadeTex";

    int entered;
    Texture? painted;

    /// <summary>Slopes or hollows, or both.</summary>
    protected override Section Wish => GraphicsLevel.Here > 0 ? Section.Always : Section.None;

    protected override void Enter()
    {
        Section light = Section.Hd("terrainLight", isOn: false), hollows = Section.N2("ao");
        Tell(isOn, 1);
        Tell(slopes, new Vector4(light.IsOn ? light.Number("relief", 0, 0, 4) : 0, light.Number("reliefMin", 0.35f, 0, 1), light.Number("reliefMax", 1.4f, 1, 3), 0));
        if (hollows.IsOn && hollows.Number("terrain", 0.55f, 0, 1.5f) is > 0.001f and var strength)
            _ = Paint(++entered, strength);
    }

    protected override void Leave()
    {
        entered++;
        painted?.Destroy();
        painted = null;
    }

    /// <summary>A worker looks around from each tile; until it is done, all is open.</summary>
    async Task Paint(int mine, float strength)
    {
        // A copy for the worker, so that another map loading meanwhile can't change the heights it
        // reads.
        float[] heights = MapLoader.Heights.ToArray();
        if (heights.Length == 0)
            return;
        double start = Clock.RealNow;
        var shade = await Worker.Run(() => PaintHollows(heights, strength));
        Log.Info($"[N2] oclusión del terreno mapa {MapLoader.LoadedMap}: {(Clock.RealNow - start) * 1000:F0} ms");
        if (mine == entered)
            Tell(picture, painted = shade);
        else
            shade.Destroy();
    }

    /// <summary>White where the sky is open; as dark as the slopes around are steep.</summary>
    internal static Texture PaintHollows(float[] heights, float strength)
    {
        const int SIDE = 256, REACH = 6;
        ReadOnlySpan<(int X, int Y)> ways = [(1, 0), (1, 1), (0, 1), (-1, 1), (-1, 0), (-1, -1), (0, -1), (1, -1)];
        var shade = new Texture(SIDE, SIDE, singleChannel: true) { Name = "ground_shade", Wrap = TextureWrap.Clamp };
        for (int i = 0; i < heights.Length; i++)
        {
            float sum = 0;
            foreach (var (dx, dy) in ways)
            {
                float steepest = 0, length = dx != 0 && dy != 0 ? 1.4142f : 1;
                for (int step = 1; step <= REACH; step++)
                {
                    int x = i % SIDE + dx * step, y = i / SIDE + dy * step;
                    if (x is < 0 or >= SIDE || y is < 0 or >= SIDE)
                        break;
                    // Lower ground gives less than 0 and loses to the 0 at the start, so only
                    // rising ground darkens.
                    steepest = MathF.Max(steepest, (heights[x + SIDE * y] - heights[i]) / (length * step * RynSpace.TerrainScale));
                }
                // Turns the steepness into the sine of its angle, which stays within 1 however
                // high the wall: a steepness of 1 gives 0.707.
                sum += steepest / MathF.Sqrt(steepest * steepest + 1);
            }
            // With 0.707 in all eight ways and a strength of 0.55 this is 255 * 0.611, cut to 155.
            shade.Pixels[i] = (byte)(255 * Maths.Clamp01(1 - strength * sum / ways.Length));
        }
        return shade;
    }
}
