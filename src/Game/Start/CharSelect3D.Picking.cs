/*
 * Turns a press into the index of a character. PickAt tries three tests from strict to loose: a
 * ray against the colliders, a box on the screen around body and plate, and the nearest body
 * within a limit. Its indexes refer to chars, and it needs a camera, which OnUpdate checks first.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

partial class CharSelect3D
{
    const float FAR = 50000;

    /// <summary>
    /// A touch that began in this frame wins, and the first in the list is taken; the mouse is read
    /// only when there is none. Null means no new press.
    /// </summary>
    static ScreenPoint? PressedPoint()
    {
        foreach (var touch in Input.Touches)
        {
            if (touch.Phase == TouchPhase.Began)
                return touch.Position;
        }
        return Input.WasMousePressed(0) ? Input.MousePosition : null;
    }

    /// <summary>The character under the point, or the nearest one beside it; -1 for none.</summary>
    int PickAt(ScreenPoint point)
    {
        if (Rays.Cast(cam!.RayThrough(point), FAR, uint.MaxValue, out var hit))
        {
            // The ray may strike a child of the stand, so the parent is compared too. A hit on
            // anything else, such as the ground, falls through to the tests on the screen.
            int index = chars.FindIndex(character => character == hit.Object || character == hit.Object.Parent);
            if (index >= 0)
                return index;
        }

        // On a screen 1080 pixels high, a press up to 129.6 pixels from a body's middle still
        // counts.
        float scale = Scale, best = 0.12f * Screen.Height;
        int nearest = -1;
        for (int i = 0; i < chars.Count; i++)
        {
            var (feet, feetDepth) = cam.ToScreen(chars[i].Position);
            var (head, headDepth) = cam.ToScreen(chars[i].Position + new Vector3(0, PLATE_HEIGHT, 0));
            if (feetDepth <= 0 || headDepth <= 0)
                continue;

            // The box is at least 70 design units to each side and reaches 40 above the head, the
            // height of the plain name plate. At scale 2.25 with a body 400 pixels tall, half is
            // the larger of 157.5 and 140.
            float half = MathF.Max(70 * scale, MathF.Abs(head.Y - feet.Y) * 0.35f);
            float low = MathF.Min(feet.Y, head.Y), high = MathF.Max(feet.Y, head.Y) + 40 * scale;
            if (MathF.Abs(point.X - head.X) <= half && point.Y >= low && point.Y <= high)
                return i;
            float distance = Vector2.Distance(point.ToVector(), new(head.X, (low + high) / 2));
            if (distance < best)
                (best, nearest) = (distance, i);
        }
        return nearest;
    }
}
