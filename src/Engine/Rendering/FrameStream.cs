using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Orvane.Engine;

/// <summary>
/// The memory for all that is written anew in each frame: copies, bones, shader values, vertices of dynamic meshes. It has three
/// parts that take turns, so that nothing is overwritten while it waits to be drawn. Places in it are counted in bytes.
/// </summary>
static unsafe class FrameStream
{
    const int PARTS = 3, SMALLEST_PART = 4 << 20;

    static readonly nint[] fences = new nint[PARTS];
    static readonly List<nint> retired = [];
    static GpuName? buffer, bones, vertexArray;
    static byte* memory;
    static bool isMapped;
    static int partSize, part, used, sent;

    /// <summary>Changes when a larger buffer took over; what was reserved before, and not yet drawn, must be written again.</summary>
    internal static int Generation { get; private set; }

    internal static uint BufferId => buffer!.Id;

    /// <summary>For meshes whose vertices and indices stand in the stream as well.</summary>
    internal static uint VertexArray { get; private set; }

    /// <summary>Counts the frames: what an older one wrote is gone.</summary>
    internal static int Frame { get; private set; }

    internal static void BeginFrame()
    {
        foreach (nint old in retired)
            NativeMemory.Free((void*)old);
        retired.Clear();

        var gl = Graphics.Gl;
        fences[part] = gl.FenceSync(SyncCondition.SyncGpuCommandsComplete, SyncBehaviorFlags.None);
        part = (part + 1) % PARTS;
        if (fences[part] != 0)
        {
            gl.ClientWaitSync(fences[part], SyncObjectMask.Bit, 1_000_000_000);
            gl.DeleteSync(fences[part]);
            fences[part] = 0;
        }
        used = sent = part * partSize;
        Frame++;
    }

    /// <summary>A new context begins with a new buffer.</summary>
    internal static void Open()
    {
        Array.Clear(fences);
        Create(SMALLEST_PART);
    }

    /// <summary>Room that begins at a multiple of the unit.</summary>
    internal static WriteOnly<T> Reserve<T>(int count, int unit, out int at) where T : unmanaged
    {
        int bytes = count * sizeof(T);
        at = (used + unit - 1) / unit * unit;
        if (at + bytes > (part + 1) * partSize)
        {
            Create(Math.Max(partSize * 2, (int)BitOperations.RoundUpToPowerOf2((uint)(bytes + unit) * 2)));
            at = (used + unit - 1) / unit * unit;
        }
        used = at + bytes;
        return new((T*)(memory + at), count);
    }

    /// <summary>Makes sure that the next few calls find room without a change to a larger buffer.</summary>
    internal static void Ensure(int bytes)
    {
        if (used + bytes > (part + 1) * partSize)
            Create(Math.Max(partSize * 2, (int)BitOperations.RoundUpToPowerOf2((uint)bytes)));
    }

    /// <summary>To be called between writing and drawing.</summary>
    internal static void Send()
    {
        if (!isMapped && used > sent)
        {
            Graphics.Gl.BindBuffer(BufferTargetARB.CopyWriteBuffer, BufferId);
            Graphics.Gl.BufferSubData(BufferTargetARB.CopyWriteBuffer, sent, (nuint)(used - sent), memory + sent);
        }
        sent = used;
        Graphics.BindTexture(Graphics.BONES_UNIT, bones!.Id, TextureTarget.TextureBuffer);
    }

    static void Create(int size)
    {
        var gl = Graphics.Gl;
        // Callers may still be writing into the old memory: it goes when the frame is over.
        if (!isMapped && memory is not null)
            retired.Add((nint)memory);
        Array.Clear(fences);
        buffer?.Release();
        bones?.Release();
        vertexArray?.Release();

        (buffer, bones, vertexArray) = (GpuName.NewBuffer(), GpuName.NewTexture(), GpuName.NewVertexArray());
        partSize = size;
        nuint bytes = (nuint)size * PARTS;
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer.Id);
        isMapped = Graphics.HasLastingMaps;
        if (isMapped)
        {
            gl.BufferStorage(BufferStorageTarget.ArrayBuffer, bytes, null, BufferStorageMask.MapWriteBit | BufferStorageMask.MapPersistentBit | BufferStorageMask.MapCoherentBit);
            memory = (byte*)gl.MapBufferRange(BufferTargetARB.ArrayBuffer, 0, bytes, MapBufferAccessMask.WriteBit | MapBufferAccessMask.PersistentBit | MapBufferAccessMask.CoherentBit);
        }
        else
        {
            gl.BufferData(BufferTargetARB.ArrayBuffer, bytes, null, BufferUsageARB.StreamDraw);
            memory = (byte*)NativeMemory.Alloc(bytes);
        }
        Graphics.BindTexture(Graphics.BONES_UNIT, bones.Id, TextureTarget.TextureBuffer);
        Graphics.ActivateUnit(Graphics.BONES_UNIT);
        gl.TexBuffer(TextureTarget.TextureBuffer, SizedInternalFormat.Rgba32f, buffer.Id);
        Graphics.BindVertexArray(vertexArray.Id);
        GpuVertex.Describe(buffer.Id, buffer.Id);
        VertexArray = vertexArray.Id;

        part = used = sent = 0;
        Generation++;
    }
}

/// <summary>Memory that may belong to the graphics card: reading it takes ages there, or gives anything at all.</summary>
readonly unsafe ref struct WriteOnly<T>(T* start, int length) where T : unmanaged
{
    internal int Length => length;

    internal T this[int index]
    {
        set
        {
            ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual((uint)index, (uint)length);
            start[index] = value;
        }
    }

    /// <summary>For code that writes each place once, in order.</summary>
    internal Span<T> Memory => new(start, length);

    internal void Take(ReadOnlySpan<T> values) => values.CopyTo(new(start, length));
}
