using System.Numerics;

namespace Orvane.Engine;

/// <summary>
/// Every part of every active renderer, one draw each, in plain arrays. Renderers report what changed; nobody walks over the scene.
/// </summary>
static partial class DrawList
{
    struct Placed
    {
        internal Renderer Owner;
        /// <summary>Where the owner keeps the number of this draw.</summary>
        internal int Part;
        /// <summary>Null for what stands as it was modelled.</summary>
        internal BoneList? Bones;
        internal Vector4 RowX, RowY, RowZ;
        /// <summary>The colour of its own, or unset.</summary>
        internal Vector4 Color;
    }

    static readonly List<Renderer> changed = [];
    static readonly Dictionary<DrawBatch.Key, int> batchNumbers = [];
    static readonly Stack<int> freeBatches = [];

    static DrawBatch?[] batches = new DrawBatch?[64];
    static int batchEnd;

    static int count;
    static Placed[] draws = new Placed[256];
    static int[] batchOf = new int[256];
    static int[] seenIn = new int[256];
    static uint[] layers = new uint[256];
    static readonly float[][] boxes = [new float[256], new float[256], new float[256], new float[256], new float[256], new float[256]];

    /// <summary>The renderer is looked at again before the next camera draws.</summary>
    internal static void Report(Renderer renderer) => changed.Add(renderer);

    /// <summary>The frame in which some camera last drew it.</summary>
    internal static int SeenIn(int draw) => seenIn[draw];

    /// <summary>Brings everything up to date; to be called before each camera.</summary>
    internal static void Refresh()
    {
        for (int i = 0; i < changed.Count; i++)
            changed[i].Refresh();
        changed.Clear();

        for (int i = 0; i < batchEnd; i++)
        {
            if (batches[i] is not { } batch)
                continue;
            batch.Refresh();
            if (batch.BoundsVersion != batch.Mesh.BoundsVersion)
                RefreshBoxes(i, batch);
        }
    }

    internal static int Add(Renderer owner, int part, in DrawBatch.Key key)
    {
        if (count == draws.Length)
            Grow();
        int number = NumberOf(key);
        batches[number]!.Members++;
        draws[count] = new() { Owner = owner, Part = part, Color = GlobalValues.UNSET };
        batchOf[count] = number;
        seenIn[count] = -2;
        return count++;
    }

    /// <summary>The last draw takes the free place.</summary>
    internal static void Remove(int draw)
    {
        batches[batchOf[draw]]!.Members--;
        int last = --count;
        if (draw != last)
        {
            draws[draw] = draws[last];
            batchOf[draw] = batchOf[last];
            seenIn[draw] = seenIn[last];
            layers[draw] = layers[last];
            foreach (var side in boxes)
                side[draw] = side[last];
            draws[draw].Owner.DrawMoved(draws[draw].Part, draw);
        }
        draws[last] = default;
    }

    /// <summary>Puts a draw where its renderer stands now.</summary>
    internal static void Place(int draw, in Matrix4x4 columns, BoneList? bones, Vector4 color, uint layer, in Bounds bounds)
    {
        ref var record = ref draws[draw];
        (record.RowX, record.RowY, record.RowZ) = (columns.X, columns.Y, columns.Z);
        record.Bones = bones;
        record.Color = color;
        layers[draw] = layer;
        var (centre, half) = (bounds.Centre, bounds.HalfSize);
        boxes[0][draw] = centre.X;
        boxes[1][draw] = centre.Y;
        boxes[2][draw] = centre.Z;
        boxes[3][draw] = half.X;
        boxes[4][draw] = half.Y;
        boxes[5][draw] = half.Z;
    }

    static int NumberOf(in DrawBatch.Key key)
    {
        if (batchNumbers.TryGetValue(key, out int number))
            return number;
        if (!freeBatches.TryPop(out number))
        {
            number = batchEnd++;
            if (number == batches.Length)
                Array.Resize(ref batches, number * 2);
        }
        batches[number] = new(key);
        batchNumbers.Add(key, number);
        return number;
    }

    /// <summary>Forgets batches that nothing belongs to any more.</summary>
    static void Sweep()
    {
        for (int i = 0; i < batchEnd; i++)
        {
            if (batches[i] is not { Members: 0 } batch || batch.LastUsedFrame >= FrameStream.Frame - 60)
                continue;
            batchNumbers.Remove(batch.Identity);
            batches[i] = null;
            freeBatches.Push(i);
        }
    }

    static void RefreshBoxes(int number, DrawBatch batch)
    {
        batch.BoundsVersion = batch.Mesh.BoundsVersion;
        for (int i = 0; i < count; i++)
        {
            if (batchOf[i] == number)
                draws[i].Owner.PlaceDraws();
        }
    }

    static void Grow()
    {
        int size = draws.Length * 2;
        Array.Resize(ref draws, size);
        Array.Resize(ref batchOf, size);
        Array.Resize(ref seenIn, size);
        Array.Resize(ref layers, size);
        for (int i = 0; i < boxes.Length; i++)
            Array.Resize(ref boxes[i], size);
    }
}
