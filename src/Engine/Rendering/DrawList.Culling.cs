using System.Numerics;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Orvane.Engine;

partial class DrawList
{
    // Numbers of the draws that the camera sees.
    static int[] seen = new int[256];

    /// <summary>Tests eight boxes at a time: that takes a few microseconds for thousands of them, so no grid is needed.</summary>
    static int FindSeen(in DrawView view, uint layerMask)
    {
        if (seen.Length < count + 8)
            seen = new int[draws.Length + 8];

        // Whole vectors may reach past the last draw: the arrays are longer, and those lanes are left out at the end.
        int found = 0;
        var mask = Vector256.Create(layerMask);
        var eye = view.Eye;
        for (int i = 0; i < count; i += Vector256<float>.Count)
        {
            var x = At(boxes[0], i) - Vector256.Create(eye.X);
            var y = At(boxes[1], i) - Vector256.Create(eye.Y);
            var z = At(boxes[2], i) - Vector256.Create(eye.Z);
            Vector256<float> halfX = At(boxes[3], i), halfY = At(boxes[4], i), halfZ = At(boxes[5], i);

            var inside = ~Vector256.Equals(At(layers, i) & mask, Vector256<uint>.Zero).AsSingle();
            foreach (ref readonly var plane in view.Planes)
            {
                var distance = x * plane.X + y * plane.Y + z * plane.Z + Vector256.Create(plane.W)
                    + halfX * MathF.Abs(plane.X) + halfY * MathF.Abs(plane.Y) + halfZ * MathF.Abs(plane.Z);
                inside &= Vector256.GreaterThanOrEqual(distance, Vector256<float>.Zero);
            }

            for (uint lanes = inside.ExtractMostSignificantBits(); lanes != 0; lanes &= lanes - 1)
                seen[found++] = i + BitOperations.TrailingZeroCount(lanes);
        }
        while (found > 0 && seen[found - 1] >= count)
            found--;
        return found;
    }

    static Vector256<T> At<T>(T[] values, int index) =>
        Vector256.LoadUnsafe(ref MemoryMarshal.GetArrayDataReference(values), (nuint)index);
}
