/*
 * Outlines the bounds of the entries in all ray layers, using nothing but GUI fills. DrawColliders
 * picks those near the main camera, DrawBox splits each into twelve edges, and DrawLine projects
 * an edge and fills a turned strip of height 1. DrawLine leaves Gui.Matrix at identity, whatever
 * it was before.
 */
using System.Numerics;

namespace Orvane.Engine;

partial class DebugViews
{
    /// <summary>Farther ones would only cover the near ones with lines.</summary>
    const float SEEN_FROM = 3000;

    static readonly Color edge = new(1, 0.8f, 0.2f, 0.9f);

    public static bool ShowsColliders { get; set; }

    static void DrawColliders()
    {
        if (Camera.Main is not { } camera)
            return;
        foreach (var layer in Rays.AllLayers)
        {
            foreach (ref readonly var entry in layer.Entries)
            {
                // Clamping gives the point of the box nearest to the camera, so a huge one counts
                // as near when the camera stands inside it: the distance is 0.
                var nearest = Vector3.Clamp(camera.Owner.Position, entry.Min, entry.Max);
                if (Vector3.Distance(nearest, camera.Owner.Position) < SEEN_FROM)
                    DrawBox(camera, entry.Min, entry.Max);
            }
        }
    }

    static void DrawBox(Camera camera, Vector3 min, Vector3 max)
    {
        // Corners are numbered by the axes on which they lie high; an edge joins two that differ in one.
        for (int corner = 0; corner < 8; corner++)
        {
            for (int axis = 1; axis < 8; axis <<= 1)
            {
                // Draws each edge once, from its low end: corner 1 with axis 2 gives 1 to 3, and
                // corner 3 skips that axis.
                if ((corner & axis) == 0)
                    DrawLine(camera, Corner(corner), Corner(corner | axis));
            }
        }

        Vector3 Corner(int number) => new((number & 1) == 0 ? min.X : max.X, (number & 2) == 0 ? min.Y : max.Y, (number & 4) == 0 ? min.Z : max.Z);
    }

    static void DrawLine(Camera camera, Vector3 from, Vector3 to)
    {
        var (start, startDepth) = camera.ToScreen(from);
        var (end, endDepth) = camera.ToScreen(to);
        if (startDepth <= 0 || endDepth <= 0)
            return;
        var (a, way) = (start.ToGui(), end.ToGui() - start.ToGui());
        Gui.Turn(MathF.Atan2(way.Y, way.X) * 180 / MathF.PI, a);
        Gui.Fill(new(a.X, a.Y, way.Length(), 1), edge);
        Gui.Matrix = Matrix4x4.Identity;
    }
}
