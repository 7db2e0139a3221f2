/*
 * Collects meshes to be drawn for a single frame without a renderer, and feeds them into each
 * camera's picture. AddOnce stores their copies in world space in a shared array, WriteOnce turns
 * the entries that suit a camera into runs for Draw, and EndFrame drops them all. Entries
 * therefore have to be added before the cameras that should show them draw.
 */
using System.Numerics;

namespace Orvane.Engine;

partial class DrawList
{
    /// <summary>Copies that a caller adds for one frame.</summary>
    record struct Once(DrawBatch.Key Key, Camera? Camera, uint Layer, int First, int Count);

    static readonly List<Once> added = [];
    static GpuCopy[] addedCopies = new GpuCopy[64];
    static int addedCount;

    internal static void AddOnce(Mesh mesh, int part, DrawLook look, ReadOnlySpan<Matrix4x4> places, ReadOnlySpan<Vector4> colors, Camera? camera, int layer)
    {
        // With 60 of 64 places used and 100 more to come, this grows to 160 rather than 128.
        if (addedCount + places.Length > addedCopies.Length)
            Array.Resize(ref addedCopies, Math.Max(addedCopies.Length * 2, addedCount + places.Length));

        // One draw can have only one front side.
        for (int i = 0; i < places.Length;)
        {
            int first = addedCount;
            bool mirrored = places[i].GetDeterminant() < 0;
            for (; i < places.Length && places[i].GetDeterminant() < 0 == mirrored; i++)
            {
                // Transposing moves the translation into the W of each row, where EyeOffset
                // subtracts the eye.
                var columns = Matrix4x4.Transpose(places[i]);
                addedCopies[addedCount++] = new()
                {
                    RowX = columns.X,
                    RowY = columns.Y,
                    RowZ = columns.Z,
                    Color = i < colors.Length ? colors[i] : GlobalValues.UNSET,
                    Bones = -1,
                };
            }
            // Places with determinants +, +, -, + become three entries, of 2, 1 and 1 copies.
            added.Add(new(new(mesh, part, look, mirrored, 0, CastsShadows: false, HasCopies: false), camera, 1u << layer, first, addedCount - first));
        }
    }

    static void WriteOnce(in DrawView view, Camera camera)
    {
        var eye = new EyeOffset(view);
        for (int i = 0; i < added.Count; i++)
        {
            var once = added[i];
            // A camera with a subject shows only entries that name it.
            bool isForAll = once.Camera is null && camera.Subject is null;
            if ((once.Layer & camera.LayerMask) == 0 || !isForAll && once.Camera != camera)
                continue;
            int number = NumberOf(once.Key);
            var batch = batches[number]!;
            // These batches have no members, so only this number keeps Sweep from forgetting them.
            batch.LastUsedFrame = Clock.Frame;
            // NumberOf may just have created the batch, and IsDrawn isn't known before this.
            batch.Refresh();
            if (!batch.IsDrawn)
                continue;

            var copies = FrameStream.Reserve<GpuCopy>(once.Count, GpuCopy.SIZE, out int at);
            for (int j = 0; j < copies.Length; j++)
            {
                // Changes a local copy, since other cameras and a repeated pass in Draw need the
                // world rows again.
                var copy = addedCopies[once.First + j];
                copy.RowX -= eye.X;
                copy.RowY -= eye.Y;
                copy.RowZ -= eye.Z;
                copies[j] = copy;
            }
            ref readonly var first = ref addedCopies[once.First];
            var place = new Vector3(first.RowX.W, first.RowY.W, first.RowZ.W) - view.Eye;
            // The whole entry is sorted by the distance of its first copy; at equal distance, i
            // keeps the order of adding.
            AddRun(DrawKey.Of(batch.Look, 0, view.DistanceTo(place), int.MaxValue, i), new(batch, at / GpuCopy.SIZE, once.Count));
        }
    }

    internal static void EndFrame()
    {
        added.Clear();
        addedCount = 0;
        if (Clock.Frame % SWEEP_FRAMES == 0)
            Sweep();
    }
}
