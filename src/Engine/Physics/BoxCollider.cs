/*
 * Finds where a ray enters a box by cutting it, in the object's own space, with the pair of faces
 * across each axis: it is inside between the latest entry and the earliest exit.
 */
using System.Numerics;

namespace Orvane.Engine;

public sealed class BoxCollider : Collider
{
    public Vector3 Centre { get; set { field = value; Moved(); } }
    public Vector3 Size { get; set { field = value; Moved(); } } = Vector3.One;

    private protected override Bounds LocalBounds => Bounds.Around(Centre, Vector3.Abs(Size));

    private protected override bool MeetsLocal(Vector3 origin, Vector3 direction, float length, out float distance, out Vector3 normal)
    {
        distance = float.NegativeInfinity;
        normal = default;
        float leaves = length;
        for (int axis = 0; axis < 3; axis++)
        {
            float place = origin[axis] - Centre[axis], speed = direction[axis], half = MathF.Abs(Size[axis]) / 2;
            if (speed == 0)
            {
                if (MathF.Abs(place) > half)
                    return false;
                continue;
            }
            // With half 1, place -3 and speed 2 the ray enters at 1 and leaves at 2.
            float side = MathF.CopySign(half, speed);
            float enters = (-side - place) / speed;
            leaves = MathF.Min(leaves, (side - place) / speed);
            if (enters <= distance)
                continue;
            distance = enters;
            normal = default;
            normal[axis] = -MathF.Sign(speed);
        }
        // The entry is negative when the ray begins inside or the box lies behind; leaves started
        // at length, so farther hits fail too.
        return distance >= 0 && distance <= leaves;
    }
}
