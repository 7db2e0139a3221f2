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
        /// <summary>Null for what stands as it was modelled.</summary>
        internal BoneList? Bones;
        internal Vector4 RowX, RowY, RowZ;
        /// <summary>The colour of its own, or unset.</summary>
        internal Vector4 Color;
        /// <summary>Where the owner keeps the number of this draw.</summary>
        internal int Part;
        internal int SeenIn;
    }

    /// <summary>What culling looks at.</summary>
    struct Box
    {
        internal Vector3 Centre;
        /// <summary>One bit.</summary>
        internal uint Layer;
        internal Vector3 HalfSize;
        internal int Batch;
    }

    const int SWEEP_FRAMES = 16;

    // In a struct, storing one needs no check of the array's type.
    record struct Change(Renderer Renderer);

    static Change[] changes = new Change[64];
    static int changeCount;

    static readonly Dictionary<DrawBatch.Key, int> batchNumbers = [];
    static readonly Stack<int> freeBatches = [];
    static DrawBatch?[] batches = new DrawBatch?[64];
    static int batchEnd;

    static Placed[] draws = new Placed[256];
    static Box[] boxes = new Box[256];
    static int count;

    /// <summary>The renderer is looked at again before the next camera draws.</summary>
    internal static void Report(Renderer renderer)
    {
        if (changeCount == changes.Length)
            Array.Resize(ref changes, changeCount * 2);
        changes[changeCount++].Renderer = renderer;
    }

    /// <summary>The frame in which some camera last drew it.</summary>
    internal static int SeenIn(int draw) => draws[draw].SeenIn;

    /// <summary>Brings everything up to date; to be called before each camera.</summary>
    internal static void Refresh()
    {
        for (int i = 0; i < changeCount; i++)
            changes[i].Renderer.Refresh();
        Array.Clear(changes, 0, changeCount);
        changeCount = 0;

        bool haveNewBounds = false;
        for (int i = 0; i < batchEnd; i++)
        {
            if (batches[i] is not { } batch)
                continue;
            batch.Refresh();
            batch.HasNewBounds = batch.BoundsVersion != batch.Mesh.BoundsVersion;
            batch.BoundsVersion = batch.Mesh.BoundsVersion;
            haveNewBounds |= batch.HasNewBounds && batch.Members > 0;
        }
        if (haveNewBounds)
            RefreshBoxes();
    }

    internal static int Add(Renderer owner, int part, in DrawBatch.Key key, BoneList? bones)
    {
        if (count == draws.Length)
        {
            Array.Resize(ref draws, count * 2);
            Array.Resize(ref boxes, count * 2);
        }
        int number = NumberOf(key);
        batches[number]!.Members++;
        draws[count] = new() { Owner = owner, Part = part, Bones = bones, SeenIn = -2 };
        boxes[count].Batch = number;
        return count++;
    }

    /// <summary>The last draw takes the free place.</summary>
    internal static void Remove(int draw)
    {
        batches[boxes[draw].Batch]!.Members--;
        int last = --count;
        if (draw != last)
        {
            draws[draw] = draws[last];
            boxes[draw] = boxes[last];
            draws[draw].Owner.DrawMoved(draws[draw].Part, draw);
        }
        draws[last] = default;
    }

    internal static void SetColor(int draw, Vector4 color) => draws[draw].Color = color;

    /// <summary>Puts a draw where its renderer stands now.</summary>
    internal static void Place(int draw, in Matrix4x4 columns, Vector3 centre, Vector3 halfSize, uint layer)
    {
        ref var record = ref draws[draw];
        (record.RowX, record.RowY, record.RowZ) = (columns.X, columns.Y, columns.Z);
        ref var box = ref boxes[draw];
        (box.Centre, box.HalfSize, box.Layer) = (centre, halfSize, layer);
    }

    /// <summary>Puts draws where the root of their pose stands now.</summary>
    internal static void Place(ReadOnlySpan<PosedDraw> posed, in Matrix4x4 world, in Matrix4x4 columns)
    {
        Vector4 x = world.X, y = world.Y, z = world.Z;
        Vector4 reachX = Vector4.Abs(x), reachY = Vector4.Abs(y), reachZ = Vector4.Abs(z);
        foreach (ref readonly var one in posed)
        {
            ref var record = ref draws[one.Number];
            (record.RowX, record.RowY, record.RowZ) = (columns.X, columns.Y, columns.Z);
            ref var box = ref boxes[one.Number];
            box.Centre = (x * one.Centre.X + y * one.Centre.Y + z * one.Centre.Z + world.W).AsVector3();
            box.HalfSize = (reachX * one.HalfSize.X + reachY * one.HalfSize.Y + reachZ * one.HalfSize.Z).AsVector3();
        }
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
            if (batches[i] is not { Members: 0 } batch || batch.LastUsedFrame >= Clock.Frame - 1)
                continue;
            batchNumbers.Remove(batch.Identity);
            batches[i] = null;
            freeBatches.Push(i);
        }
    }

    /// <summary>One walk for all meshes: effects set the bounds of theirs in every frame.</summary>
    static void RefreshBoxes()
    {
        // Backwards: what takes a free place was looked at already.
        for (int i = count - 1; i >= 0; i--)
        {
            if (i < count && batches[boxes[i].Batch]!.HasNewBounds)
                draws[i].Owner.BoundsChanged();
        }
    }
}
