namespace Orvane.Engine;

/// <summary>All copies of one part of a mesh that look the same: one draw call, unless their order matters.</summary>
sealed class DrawBatch(DrawBatch.Key key)
{
    internal readonly record struct Key(Mesh Mesh, int Part, DrawLook Look, bool IsMirrored, int DrawOrder, bool CastsShadows, bool HasCopies);

    internal Mesh Mesh => key.Mesh;
    internal DrawLook Look => key.Look;
    internal Key Identity => key;

    /// <summary>How many placed draws belong to it.</summary>
    internal int Members { get; set; }
    internal int LastUsedFrame { get; set; }
    internal int BoundsVersion { get; set; } = -1;
    internal bool HasNewBounds { get; set; }

    /// <summary>Only known after <see cref="Refresh"/>.</summary>
    internal bool IsDrawn { get; private set; }
    internal DrawKey Order { get; private set; }
    /// <summary>Nothing is seen of it beyond the fog.</summary>
    internal bool Fades { get; private set; }
    /// <summary>Each draw brings many copies: see <see cref="CopiesRenderer"/>.</summary>
    internal bool HasCopies => key.HasCopies;
    /// <summary>Only what is solid throws a shadow.</summary>
    internal bool CastsShadows => key.CastsShadows && Look.Stage == DrawStage.Solid;
    /// <summary>The part is so large that it is drawn in pieces.</summary>
    internal bool HasBlocks { get; private set; }

    /// <summary>Takes over what changed in the material and the mesh since the last frame.</summary>
    internal void Refresh()
    {
        key.Look.Refresh();
        IsDrawn = key.Look.IsDrawn && key.Mesh.Alive();
        HasBlocks = IsDrawn && !HasCopies && !key.Mesh.BlocksOf(key.Part).IsEmpty;
        Fades = IsDrawn && key.Look.Material.Shader!.Fades;
        if (IsDrawn)
            Order = DrawKey.Of(key.Look, key.DrawOrder, key.Look.Material.Id, key.Mesh.Id, key.Part, HasBlocks);
    }

    /// <summary>Draws copies that stand one after the other in the stream: whole, or only some indices of the part.</summary>
    internal unsafe void Draw(int firstCopy, int count, int firstIndex = 0, int indexCount = int.MaxValue)
    {
        if (Mesh.SubMeshCount == 0)
            return;
        var gl = Graphics.Gl;
        ref readonly var place = ref Mesh.Prepare();
        // Further materials draw the last part again.
        var (first, length) = Mesh.RangeOf(Math.Min(key.Part, Mesh.SubMeshCount - 1));
        (first, length) = (first + firstIndex, Math.Min(length - firstIndex, indexCount));
        if (length <= 0)
            return;

        Look.Bind(0, key.IsMirrored);
        Graphics.BindVertexArray(place.VertexArray);
        int start = place.FirstIndex + first * (place.IndexType == Silk.NET.OpenGL.DrawElementsType.UnsignedInt ? 4 : 2);
        if (Graphics.HasFirstCopy)
        {
            gl.DrawElementsInstancedBaseVertexBaseInstance(Silk.NET.OpenGL.PrimitiveType.Triangles, (uint)length, place.IndexType, (void*)start, (uint)count, place.FirstVertex, (uint)firstCopy);
        }
        else
        {
            GpuCopy.Describe(firstCopy * GpuCopy.SIZE);
            gl.DrawElementsInstancedBaseVertex(Silk.NET.OpenGL.PrimitiveType.Triangles, (uint)length, place.IndexType, (void*)start, (uint)count, place.FirstVertex);
        }
        RenderCounts.Draws++;
    }
}

/// <summary>The place of a draw in the order of a picture, as numbers that are compared as they stand.</summary>
readonly record struct DrawKey(ulong Main, ulong Creation) : IComparable<DrawKey>
{
    internal int Queue => (int)(Main >> 51);

    /// <summary>For what is drawn in one go with its like, in whatever order is fast: large things last, since much stands before them.</summary>
    internal static DrawKey Of(DrawLook look, int drawOrder, int materialId, int meshId, int part, bool isLarge) =>
        new(Base(look, drawOrder) | (isLarge && look.Stage == DrawStage.Solid ? 1u : 0), (ulong)(uint)materialId << 32 | (uint)(meshId * 64 + part));

    /// <summary>For what has a place of its own: far ones first where that counts, then in the order of creation.</summary>
    internal static DrawKey Of(DrawLook look, int drawOrder, float distance, int rendererId, int part)
    {
        // The bits of positive floats are in the order of their values.
        uint nearness = look.Stage == DrawStage.Sorted ? ~BitConverter.SingleToUInt32Bits(MathF.Max(distance, 0)) : 0;
        return new(Base(look, drawOrder) | nearness, (ulong)(uint)rendererId << 16 | (uint)part);
    }

    public int CompareTo(DrawKey other) => Main != other.Main ? Main.CompareTo(other.Main) : Creation.CompareTo(other.Creation);

    // Queue 13 bits, order number 16, stage 2, distance 32.
    static ulong Base(DrawLook look, int drawOrder)
    {
        int order = look.Queue <= Material.LAST_SOLID_QUEUE ? 0 : Math.Clamp(drawOrder + 32768, 0, 65535);
        return (ulong)Math.Clamp(look.Queue, 0, 8191) << 51 | (ulong)order << 35 | (ulong)look.Stage << 32 + 1;
    }
}

/// <summary>What the last frame drew, for debug views.</summary>
static class RenderCounts
{
    internal static int Draws;

    internal static void Reset() => Draws = 0;
}
