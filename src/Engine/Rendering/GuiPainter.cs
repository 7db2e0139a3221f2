using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>One corner of what the GUI paints, in pixels from the top left. The slot is one of the textures bound together.</summary>
[StructLayout(LayoutKind.Sequential)]
record struct GuiVertex(float X, float Y, float U, float V, uint Color, uint Slot)
{
    internal const int SIZE = 24;
}

/// <summary>Collects what the GUI paints, four corners a piece, and draws it in as few calls as its textures allow.</summary>
static partial class GuiPainter
{
    /// <summary>Pieces that use the same set of textures.</summary>
    readonly record struct Run(int FirstVertex, int FirstTexture);

    static GuiVertex[] vertices = new GuiVertex[1 << 14];
    static int vertexCount;
    static readonly List<Run> runs = [];
    static readonly List<Use> textures = [];

    /// <summary>A texture as it was when it was first needed. Only one that repeats shows its left edge again beyond the right one.</summary>
    readonly record struct Use(Texture Texture, int Version, bool Repeats);

    /// <summary>Changes with each <see cref="Flush"/>: what is drawn later can no longer disturb what was drawn before.</summary>
    internal static int Flushes { get; private set; }

    internal static void BeginFrame()
    {
        if (Graphics.IsReady && context != Graphics.ContextNumber)
            Open();
    }

    /// <summary>Room for some pieces, four vertices each: top left, top right, bottom right, bottom left.</summary>
    internal static Span<GuiVertex> Add(int pieces)
    {
        int first = vertexCount;
        vertexCount += pieces * 4;
        if (vertexCount > vertices.Length)
            Array.Resize(ref vertices, Math.Max(vertices.Length * 2, vertexCount));
        return vertices.AsSpan(first, pieces * 4);
    }

    /// <summary>The slot of a texture for what is added next.</summary>
    internal static uint SlotOf(Texture texture, bool repeats = false)
    {
        texture = texture.Drawn;
        int first = runs.Count > 0 ? runs[^1].FirstTexture : 0;
        var all = CollectionsMarshal.AsSpan(textures);
        // Neighbours mostly use the same texture.
        for (int i = all.Length - 1; i >= first; i--)
        {
            if (all[i].Texture != texture || all[i].Repeats != repeats)
                continue;
            if (all[i].Version == texture.PixelVersion || texture is GuiPainterPage)
                return (uint)(i - first);
            // What was drawn before the change still shows the old pixels.
            Flush();
            return SlotOf(texture, repeats);
        }
        if (runs.Count == 0 || textures.Count - first == slots)
            runs.Add(new(vertexCount, textures.Count));
        int slot = textures.Count - runs[^1].FirstTexture;
        textures.Add(new(texture, texture.PixelVersion, repeats));
        if (texture is GuiPainterPage page)
            page.LastUse = Flushes;
        else
            texture.Bind(slot); // sends its pixels as they are now
        return (uint)slot;
    }

    /// <summary>Draws what waits. To be called before anything else draws in the middle of a GUI pass.</summary>
    internal static void Flush()
    {
        if (vertexCount > 0 && Window.IsVisible)
            Draw();
        Flushes++;
        vertexCount = 0;
        runs.Clear();
        textures.Clear();
    }
}
