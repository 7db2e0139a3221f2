using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Orvane.Engine;

/// <summary>Where the vertices and indices of a mesh stand: vertices counted, indices in bytes.</summary>
readonly record struct MeshPlace(uint VertexArray, int FirstVertex, int FirstIndex, DrawElementsType IndexType);

partial class Mesh
{
    GpuName? vertexArray, vertexBuffer, indexBuffer;
    int sentVersion = -1, streamGeneration, sentFrame = -1;
    int[] firstIndices = [];
    MeshPlace place;

    /// <summary>Gives it to the graphics card now, so that the frame that first shows it has less to do.</summary>
    public void SendAhead()
    {
        if (Graphics.IsReady && !IsDynamic && !IsDestroyed)
            Prepare();
    }

    /// <summary>Gives its place on the graphics card back. The next frame that shows it sends it again.</summary>
    public void LeaveCard() => ReleaseGpu();

    /// <summary>Sends what changed, and tells where it stands. A dynamic mesh stands there for this frame only.</summary>
    internal ref readonly MeshPlace Prepare()
    {
        if (IsDynamic)
        {
            if (sentVersion != Version || sentFrame != FrameStream.Frame || streamGeneration != FrameStream.Generation)
                Stream();
        }
        else if (sentVersion != Version || streamGeneration != FrameStream.Generation || vertexArray is not { IsValid: true })
        {
            Keep();
        }
        return ref place;
    }

    /// <summary>Where the indices of a sub-mesh begin among those of the mesh, and how many there are.</summary>
    internal (int First, int Count) RangeOf(int subMesh) => (firstIndices[subMesh], firstIndices[subMesh + 1] - firstIndices[subMesh]);

    int CountInUse => VertexCount < 0 ? vertices.Length : Math.Min(VertexCount, vertices.Length);

    void ReleaseGpu()
    {
        vertexArray?.Release();
        vertexBuffer?.Release();
        indexBuffer?.Release();
    }

    void Stream()
    {
        FindRanges();
        // A larger buffer may take over at the second call; then the first part is written again.
        int generation, firstVertex, firstIndex;
        do
        {
            generation = FrameStream.Generation;
            WriteVertices(FrameStream.Reserve<GpuVertex>(CountInUse, GpuVertex.SIZE, out firstVertex));
            WriteIndices(FrameStream.Reserve<int>(firstIndices[^1], 4, out firstIndex));
        }
        while (generation != FrameStream.Generation);

        place = new(FrameStream.VertexArray, firstVertex / GpuVertex.SIZE, firstIndex, DrawElementsType.UnsignedInt);
        (sentVersion, sentFrame, streamGeneration) = (Version, FrameStream.Frame, generation);
    }

    unsafe void Keep()
    {
        var gl = Graphics.Gl;
        bool isNew = vertexArray is not { IsValid: true };
        if (isNew)
            (vertexArray, vertexBuffer, indexBuffer) = (GpuName.NewVertexArray(), GpuName.NewBuffer(), GpuName.NewBuffer());
        Graphics.BindVertexArray(vertexArray!.Id);
        if (isNew || streamGeneration != FrameStream.Generation)
            GpuVertex.Describe(vertexBuffer!.Id, indexBuffer!.Id);
        streamGeneration = FrameStream.Generation;
        if (!isNew && sentVersion == Version)
            return;

        sentVersion = Version;
        FindRanges();
        int count = CountInUse;
        bool wide = count > ushort.MaxValue + 1;
        var packed = new GpuVertex[count];
        fixed (GpuVertex* start = packed)
            WriteVertices(new(start, count));
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer!.Id);
        gl.BufferData<GpuVertex>(BufferTargetARB.ArrayBuffer, packed, BufferUsageARB.StaticDraw);
        var indices = new int[firstIndices[^1]];
        fixed (int* start = indices)
            WriteIndices(new(start, indices.Length));
        if (wide)
            gl.BufferData<int>(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StaticDraw);
        else
            gl.BufferData<ushort>(BufferTargetARB.ElementArrayBuffer, Array.ConvertAll(indices, index => (ushort)index), BufferUsageARB.StaticDraw);
        place = new(vertexArray.Id, 0, 0, wide ? DrawElementsType.UnsignedInt : DrawElementsType.UnsignedShort);
    }

    void FindRanges()
    {
        if (firstIndices.Length != triangles.Length + 1)
            firstIndices = new int[triangles.Length + 1];
        for (int i = 0; i < triangles.Length; i++)
            firstIndices[i + 1] = firstIndices[i] + triangles[i].Length;
    }

    /// <summary>Triangles whose vertices are not in use shrink to nothing.</summary>
    void WriteIndices(WriteOnly<int> target)
    {
        uint count = (uint)CountInUse;
        int next = 0;
        foreach (var indices in triangles)
        {
            foreach (int index in indices)
                target[next++] = (uint)index < count ? index : 0;
        }
    }

    void WriteVertices(WriteOnly<GpuVertex> target)
    {
        // Effects write thousands of these in each frame.
        if (normals.Length == 0 && uv2.Length == 0 && boneIndices.Length == 0 && uv.Length >= target.Length && colors.Length >= target.Length)
        {
            var all = target.Memory;
            for (int i = 0; i < all.Length; i++)
                all[i] = new() { Place = vertices[i], Uv = uv[i], Color = colors[i] };
            return;
        }
        for (int i = 0; i < target.Length; i++)
        {
            target[i] = new()
            {
                Place = vertices[i],
                Normal = i < normals.Length ? normals[i] : default,
                Uv = i < uv.Length ? uv[i] : default,
                Uv2 = i < uv2.Length ? uv2[i] : default,
                Color = i < colors.Length ? colors[i] : Vector4.One,
                Bone = i < boneIndices.Length ? boneIndices[i] : 0,
            };
        }
    }
}

/// <summary>A vertex as the graphics card gets it, the same for all meshes.</summary>
[StructLayout(LayoutKind.Sequential, Size = SIZE)]
struct GpuVertex
{
    internal const int SIZE = 64;

    internal Vector3 Place;
    internal Vector3 Normal;
    internal Vector2 Uv;
    internal Vector2 Uv2;
    internal Vector4 Color;
    internal int Bone;

    /// <summary>Tells the bound vertex array where its data stand: vertices and indices in two buffers, copies in the stream.</summary>
    internal static void Describe(uint vertexBuffer, uint indexBuffer)
    {
        var gl = Graphics.Gl;
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        ReadOnlySpan<int> lengths = [3, 3, 4, 4];
        int offset = 0;
        for (uint i = 0; i < lengths.Length; i++)
        {
            gl.EnableVertexAttribArray(i);
            gl.VertexAttribPointer(i, lengths[(int)i], VertexAttribPointerType.Float, false, SIZE, offset);
            offset += lengths[(int)i] * 4;
        }
        gl.EnableVertexAttribArray(4);
        gl.VertexAttribIPointer(4, 1, VertexAttribIType.Int, SIZE, offset);
        GpuCopy.Describe(0);
    }
}

/// <summary>One drawn copy of a mesh as the graphics card gets it.</summary>
[StructLayout(LayoutKind.Sequential, Size = SIZE)]
struct GpuCopy
{
    internal const int SIZE = 68;

    /// <summary>The rows that give x, y and z relative to the camera, when dotted with (vertex, 1).</summary>
    internal Vector4 RowX, RowY, RowZ;
    internal Vector4 Color;
    /// <summary>The first of its bone matrices in the stream, counted in vectors; -1 for a rigid one.</summary>
    internal int Bones;

    /// <summary>Tells the bound vertex array where in the stream the copies begin.</summary>
    internal static void Describe(int start)
    {
        var gl = Graphics.Gl;
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, FrameStream.BufferId);
        for (uint i = 5; i < 9; i++, start += 16)
        {
            gl.EnableVertexAttribArray(i);
            gl.VertexAttribPointer(i, 4, VertexAttribPointerType.Float, false, SIZE, start);
            gl.VertexAttribDivisor(i, 1);
        }
        gl.EnableVertexAttribArray(9);
        gl.VertexAttribIPointer(9, 1, VertexAttribIType.Int, SIZE, start);
        gl.VertexAttribDivisor(9, 1);
    }
}
