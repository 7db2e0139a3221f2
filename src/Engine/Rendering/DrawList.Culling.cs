using System.Numerics;
using System.Runtime.Intrinsics;

namespace Orvane.Engine;

partial class DrawList
{
    // Numbers of the draws that the camera sees.
    static int[] seen = new int[256];

    /// <summary>Tests each box against all planes at once: that takes a few microseconds for thousands of them, so no grid is needed.</summary>
    static int FindSeen(in DrawView view, uint layerMask)
    {
        if (seen.Length < count)
            seen = new int[draws.Length];

        // Eight lanes for six planes; the last two let everything pass.
        Vector256<float> x = default, y = default, z = default, away = default;
        for (int i = 0; i < 6; i++)
        {
            var plane = view.Planes[i];
            x = x.WithElement(i, plane.X);
            y = y.WithElement(i, plane.Y);
            z = z.WithElement(i, plane.Z);
            away = away.WithElement(i, plane.W);
        }
        var (reachX, reachY, reachZ) = (Vector256.Abs(x), Vector256.Abs(y), Vector256.Abs(z));

        int found = 0;
        for (int i = 0; i < count; i++)
        {
            ref var box = ref boxes[i];
            var centre = box.Centre - view.Eye;
            var distance = x * centre.X + y * centre.Y + z * centre.Z + away + reachX * box.HalfSize.X + reachY * box.HalfSize.Y + reachZ * box.HalfSize.Z;
            seen[found] = i;
            if ((box.Layer & layerMask) != 0 && distance.ExtractMostSignificantBits() == 0)
                found++;
        }
        return found;
    }

    /// <summary>Leaves out what would have the colour of the fog before nothing but that colour.</summary>
    static int KeepInFog(in DrawView view, int found)
    {
        int kept = 0;
        foreach (int number in seen.AsSpan(0, found))
        {
            ref var box = ref boxes[number];
            seen[kept] = number;
            if (!IsBeyond(view, box.Centre - view.Eye, box.HalfSize) || !batches[box.Batch]!.Fades)
                kept++;
        }
        return kept;
    }

    static bool IsBeyond(in DrawView view, Vector3 centre, Vector3 halfSize)
    {
        var nearest = Vector3.Max(Vector3.Abs(centre) - halfSize, Vector3.Zero);
        return nearest.LengthSquared() > view.FogReach * view.FogReach;
    }

    /// <summary>Leaves out what is too small for a shadow that anyone would notice.</summary>
    static int KeepLarge(int found, float least)
    {
        int kept = 0;
        foreach (int number in seen.AsSpan(0, found))
        {
            seen[kept] = number;
            if (boxes[number].HalfSize.LengthSquared() > least * least)
                kept++;
        }
        return kept;
    }

    /// <summary>Of the draws that were found, leaves only those of an object and what hangs below it.</summary>
    static int KeepBelow(SceneObject subject, int found)
    {
        int kept = 0;
        foreach (int number in seen.AsSpan(0, found))
        {
            SceneObject? above = draws[number].Owner.Owner;
            while (above is not null && above != subject)
                above = above.Parent;
            if (above is not null)
                seen[kept++] = number;
        }
        return kept;
    }
}
