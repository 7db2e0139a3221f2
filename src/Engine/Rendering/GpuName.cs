using System.Collections.Concurrent;

namespace Orvane.Engine;

/// <summary>
/// A thing on the graphics card. It is deleted on the main thread at the end of a frame, also when its holder was merely
/// collected: what was drawn with it still shows in that frame.
/// </summary>
sealed class GpuName
{
    enum Kind { Texture, Buffer, VertexArray, FrameBuffer, RenderBuffer }

    static readonly ConcurrentQueue<GpuName> unused = new();

    readonly Kind kind;
    readonly int context = Graphics.ContextNumber;
    int released;
    bool isDeleted;

    GpuName(Kind kind, uint id)
    {
        this.kind = kind;
        Id = id;
    }

    ~GpuName() => Release();

    internal uint Id { get; }

    /// <summary>False once it is deleted, and after the context that made it was closed.</summary>
    internal bool IsValid => context == Graphics.ContextNumber && !isDeleted;

    internal static GpuName NewTexture() => new(Kind.Texture, Graphics.Gl.GenTexture());
    internal static GpuName NewBuffer() => new(Kind.Buffer, Graphics.Gl.GenBuffer());
    internal static GpuName NewVertexArray() => new(Kind.VertexArray, Graphics.Gl.GenVertexArray());
    internal static GpuName NewFrameBuffer() => new(Kind.FrameBuffer, Graphics.Gl.GenFramebuffer());
    internal static GpuName NewRenderBuffer() => new(Kind.RenderBuffer, Graphics.Gl.GenRenderbuffer());

    internal void Release()
    {
        if (Interlocked.Exchange(ref released, 1) == 0)
            unused.Enqueue(this);
    }

    internal static void DeleteUnused()
    {
        while (unused.TryDequeue(out var name))
        {
            if (name.IsValid)
                name.Delete();
        }
    }

    void Delete()
    {
        isDeleted = true;
        switch (kind)
        {
            case Kind.Texture:
                Graphics.Gl.DeleteTexture(Id);
                break;
            case Kind.Buffer:
                Graphics.Gl.DeleteBuffer(Id);
                break;
            case Kind.VertexArray:
                Graphics.Gl.DeleteVertexArray(Id);
                break;
            case Kind.FrameBuffer:
                Graphics.Gl.DeleteFramebuffer(Id);
                break;
            case Kind.RenderBuffer:
                Graphics.Gl.DeleteRenderbuffer(Id);
                break;
        }
        Graphics.NameDeleted(Id);
    }
}
