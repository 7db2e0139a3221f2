using Silk.NET.OpenGL;

namespace Orvane.Engine;

/// <summary>
/// A large texture that glyphs and small pictures of the GUI share, so that they can be drawn together.
/// Only what was added travels to the graphics card.
/// </summary>
sealed class GuiPainterPage : Texture
{
    internal const int SIDE = 2048;

    readonly record struct Shelf(int Y, int Height, int Used);

    readonly List<Shelf> shelves = [];
    readonly List<(int X, int Y, int Width, int Height)> added = [];
    int usedHeight;

    internal GuiPainterPage() : base(SIDE, SIDE)
    {
        Name = "GUI page";
        Wrap = TextureWrap.Clamp;
    }

    /// <summary>Counts how often it was cleared: what was placed before is gone.</summary>
    internal int Age { get; private set; }

    /// <summary>The number of the flush that last drew from it.</summary>
    internal int LastUse { get; set; }

    /// <summary>Finds room on a shelf of about this height, or opens a new one.</summary>
    internal bool TryReserve(int width, int height, out int x, out int y)
    {
        for (int i = 0; i < shelves.Count; i++)
        {
            var shelf = shelves[i];
            if (shelf.Height < height || shelf.Height > height + height / 4 + 2 || shelf.Used + width > SIDE)
                continue;
            shelves[i] = shelf with { Used = shelf.Used + width };
            (x, y) = (shelf.Used, shelf.Y);
            return true;
        }
        (x, y) = (0, usedHeight);
        if (usedHeight + height > SIDE)
            return false;
        shelves.Add(new(usedHeight, height, width));
        usedHeight += height;
        return true;
    }

    /// <summary>To be called after writing pixels there.</summary>
    internal void Added(int x, int y, int width, int height)
    {
        added.Add((x, y, width, height));
        Changed();
    }

    /// <summary>Takes over what a camera drew. The picture's edge is repeated around it.</summary>
    internal void Copy(RenderTexture picture, int x, int y)
    {
        Bind(0);
        Graphics.ActivateUnit(0);
        for (int corner = 0; corner < 4; corner++)
            picture.CopyToBound(x + corner % 2 * 2, y + corner / 2 * 2);
        picture.CopyToBound(x + 1, y + 1);
    }

    internal void Clear()
    {
        shelves.Clear();
        usedHeight = 0;
        Age++;
    }

    private protected override unsafe void SendPixels(bool first)
    {
        if (first)
            base.SendPixels(first);
        else
        {
            var gl = Graphics.Gl;
            gl.PixelStore(PixelStoreParameter.UnpackRowLength, SIDE);
            fixed (byte* pixels = Pixels)
            {
                foreach (var (x, y, width, height) in added)
                    gl.TexSubImage2D(TextureTarget.Texture2D, 0, x, y, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels + (y * SIDE + x) * 4);
            }
            gl.PixelStore(PixelStoreParameter.UnpackRowLength, 0);
        }
        added.Clear();
    }
}
