using System.Numerics;

namespace Orvane.Engine;

partial class DrawList
{
    /// <summary>Copies that stand one after the other in the stream. What is sorted is written after that: until then Draw is its number.</summary>
    record struct Run(DrawBatch Batch, int First, int Count, int Draw = -1)
    {
        /// <summary>The indices to draw, where not the whole part is in view.</summary>
        internal (int First, int Count) Piece { get; init; } = (0, int.MaxValue);
    }

    /// <summary>What makes the rows of a matrix relative to the eye.</summary>
    readonly struct EyeOffset(in DrawView view)
    {
        internal readonly Vector4 X = new(0, 0, 0, view.Eye.X), Y = new(0, 0, 0, view.Eye.Y), Z = new(0, 0, 0, view.Eye.Z);
        /// <summary>Who only throws a shadow into the picture isn't seen.</summary>
        internal readonly bool Sees = !view.IsOfSun;
    }

    const int HIDDEN = -1, SORTED = -2, MANY = -3;

    // For each batch: how many copies the camera sees, then where the next one goes.
    static int[] copiesOf = new int[64];

    static DrawKey[] keys = new DrawKey[256];
    static Run[] runs = new Run[256];
    static int runCount, sortedCount;

    /// <summary>
    /// Draws everything that the camera sees, in order. The sky comes after the solid queues. For the sun, only what throws shadows.
    /// </summary>
    internal static void Draw(in DrawView view, Camera camera, DrawLook? sky)
    {
        int found = FindSeen(view, camera.LayerMask);
        if (view.IsOfSun)
            found = KeepLarge(found, ShadowPicture.SmallestCaster);
        else if (view.FogReach < float.PositiveInfinity)
            found = KeepInFog(view, found);
        if (camera.Subject is { } subject)
            found = KeepBelow(subject, found);

        int generation, viewAt;
        do
        {
            generation = FrameStream.Generation;
            runCount = 0;
            WriteCopies(view, found);
            if (!view.IsOfSun)
                WriteOnce(view, camera);
            keys.AsSpan(0, runCount).Sort(runs.AsSpan(0, runCount));
            WriteSorted(view);
            JoinRuns();
            for (int i = 0; i < runCount; i++)
            {
                runs[i].Batch.Look.Write();
                runs[i].Batch.Mesh.Prepare();
            }
            sky?.Write();
            viewAt = view.Write();
        }
        // A larger buffer took over in between: it needs all of it again.
        while (generation != FrameStream.Generation);

        FrameStream.Send();
        DrawView.Bind(viewAt);
        for (int i = 0; i < runCount; i++)
        {
            if (sky is not null && keys[i].Queue > Material.LAST_SOLID_QUEUE)
            {
                sky.DrawScreen(0);
                sky = null;
            }
            runs[i].Batch.Draw(runs[i].First, runs[i].Count, runs[i].Piece.First, runs[i].Piece.Count);
        }
        sky?.DrawScreen(0);
    }

    /// <summary>Notes what the camera sees, without drawing it.</summary>
    internal static void MarkSeen(in DrawView view, uint layerMask)
    {
        int found = FindSeen(view, layerMask);
        foreach (int number in seen.AsSpan(0, found))
            draws[number].SeenIn = Clock.Frame;
    }

    /// <summary>Writes the copies whose order doesn't matter, batch after batch, and notes the others.</summary>
    static void WriteCopies(in DrawView view, int found)
    {
        if (copiesOf.Length < batchEnd)
            copiesOf = new int[batches.Length];
        var counts = copiesOf.AsSpan(0, batchEnd);
        counts.Clear();
        foreach (int draw in seen.AsSpan(0, found))
            counts[boxes[draw].Batch]++;

        var copies = FrameStream.Reserve<GpuCopy>(found, GpuCopy.SIZE, out int at);
        int next = 0;
        sortedCount = 0;
        for (int i = 0; i < counts.Length; i++)
        {
            int size = counts[i];
            if (size == 0)
                continue;
            var batch = batches[i]!;
            counts[i] = next;
            if (!batch.IsDrawn || view.IsOfSun && !batch.CastsShadows)
            {
                counts[i] = HIDDEN;
            }
            else if (batch.HasCopies)
            {
                counts[i] = MANY;
            }
            else if (batch.Look.Stage is DrawStage.Layered or DrawStage.Sorted || batch.HasBlocks)
            {
                counts[i] = SORTED;
            }
            else
            {
                AddRun(batch.Order, new(batch, at / GpuCopy.SIZE + next, size));
                next += size;
            }
        }

        var eye = new EyeOffset(view);
        foreach (int number in seen.AsSpan(0, found))
        {
            ref int place = ref counts[boxes[number].Batch];
            if (place >= 0)
                copies[place++] = CopyOf(eye, number);
            else if (place == SORTED)
                AddSorted(view, number);
            else if (place == MANY)
                AddMany(view, eye, number);
        }
    }

    static void AddMany(in DrawView view, in EyeOffset eye, int number)
    {
        ref var draw = ref draws[number];
        var shown = ((CopiesRenderer)draw.Owner).Shown;
        if (eye.Sees)
            draw.SeenIn = Clock.Frame;
        if (shown.IsEmpty)
            return;
        var copies = FrameStream.Reserve<GpuCopy>(shown.Length, GpuCopy.SIZE, out int at);
        for (int i = 0; i < shown.Length; i++)
        {
            var copy = shown[i];
            copy.RowX -= eye.X;
            copy.RowY -= eye.Y;
            copy.RowZ -= eye.Z;
            copies[i] = copy;
        }
        AddRun(KeyOf(view, number), new(batches[boxes[number].Batch]!, at / GpuCopy.SIZE, shown.Length));
    }

    static DrawKey KeyOf(in DrawView view, int number)
    {
        var batch = batches[boxes[number].Batch]!;
        ref var draw = ref draws[number];
        return batch.Look.Stage is DrawStage.Layered or DrawStage.Sorted
            ? DrawKey.Of(batch.Look, draw.Owner.DrawOrder, view.DistanceTo(boxes[number].Centre - view.Eye), draw.Owner.Id, draw.Part)
            : batch.Order;
    }

    static void AddSorted(in DrawView view, int number)
    {
        var batch = batches[boxes[number].Batch]!;
        var key = KeyOf(view, number);
        if (batch.HasBlocks)
            AddPieces(view, number, key);
        else
            AddSorted(key, new(batch, 0, 1, number));
    }

    static void AddSorted(in DrawKey key, in Run run)
    {
        AddRun(key, run);
        sortedCount++;
    }

    /// <summary>Adds those blocks of a large mesh that are in view, neighbours together.</summary>
    static void AddPieces(in DrawView view, int number, in DrawKey key)
    {
        var batch = batches[boxes[number].Batch]!;
        ref var draw = ref draws[number];
        // The planes as the mesh sees them.
        Span<Vector4> planes = stackalloc Vector4[6];
        var eye = new EyeOffset(view);
        for (int i = 0; i < planes.Length; i++)
        {
            var plane = view.Planes[i];
            planes[i] = (draw.RowX - eye.X) * plane.X + (draw.RowY - eye.Y) * plane.Y + (draw.RowZ - eye.Z) * plane.Z + new Vector4(0, 0, 0, plane.W);
        }

        // Where the ground is neither turned nor scaled, its blocks end in the fog one by one.
        bool canFade = batch.Fades && view.FogReach < float.PositiveInfinity && draw.RowX.X == 1 && draw.RowY.Y == 1 && draw.RowZ.Z == 1;
        int first = 0, end = 0;
        foreach (ref readonly var block in batch.Mesh.BlocksOf(draw.Part))
        {
            if (!IsInside(planes, block) || canFade && IsBeyond(view, PlaceOf(draw, block.Centre) - view.Eye, block.HalfSize))
                continue;
            // A small gap costs less than another call.
            if (block.First - end > 0)
            {
                Add(key);
                first = block.First;
            }
            end = block.First + block.Count;
        }
        Add(key);

        void Add(in DrawKey key)
        {
            if (end > first)
                AddSorted(key, new(batch, 0, 1, number) { Piece = (first, end - first) });
        }
    }

    static Vector3 PlaceOf(in Placed draw, Vector3 point) => point + new Vector3(draw.RowX.W, draw.RowY.W, draw.RowZ.W);

    static bool IsInside(ReadOnlySpan<Vector4> planes, in MeshBlock block)
    {
        foreach (ref readonly var plane in planes)
        {
            var normal = plane.AsVector3();
            if (Vector3.Dot(normal, block.Centre) + Vector3.Dot(Vector3.Abs(normal), block.HalfSize) + plane.W < 0)
                return false;
        }
        return true;
    }

    /// <summary>Writes the copies whose order matters in that order, so that equal neighbours can be drawn together.</summary>
    static void WriteSorted(in DrawView view)
    {
        if (sortedCount == 0)
            return;
        var copies = FrameStream.Reserve<GpuCopy>(sortedCount, GpuCopy.SIZE, out int at);
        var eye = new EyeOffset(view);
        int next = 0;
        foreach (ref var run in runs.AsSpan(0, runCount))
        {
            if (run.Draw < 0)
                continue;
            run.First = at / GpuCopy.SIZE + next;
            copies[next++] = CopyOf(eye, run.Draw);
        }
    }

    static GpuCopy CopyOf(in EyeOffset eye, int number)
    {
        ref var draw = ref draws[number];
        if (eye.Sees)
            draw.SeenIn = Clock.Frame;
        return new()
        {
            RowX = draw.RowX - eye.X,
            RowY = draw.RowY - eye.Y,
            RowZ = draw.RowZ - eye.Z,
            Color = draw.Color,
            Bones = draw.Bones is null ? -1 : draw.Bones.Send(batches[boxes[number].Batch]!.Mesh),
        };
    }

    static void AddRun(in DrawKey key, in Run run)
    {
        if (runCount == runs.Length)
        {
            Array.Resize(ref runs, runCount * 2);
            Array.Resize(ref keys, runCount * 2);
        }
        keys[runCount] = key;
        runs[runCount++] = run;
    }

    /// <summary>Neighbours of one batch whose copies follow each other become one draw call.</summary>
    static void JoinRuns()
    {
        int last = 0;
        for (int i = 1; i < runCount; i++)
        {
            ref var run = ref runs[last];
            if (runs[i].Batch == run.Batch && run.Piece.Count == int.MaxValue && runs[i].First == run.First + run.Count)
            {
                run.Count += runs[i].Count;
                continue;
            }
            last++;
            (keys[last], runs[last]) = (keys[i], runs[i]);
        }
        runCount = Math.Min(runCount, last + 1);
    }
}
