using System.Numerics;

namespace Orvane.Engine;

public enum PictureFit { Stretch, KeepAspect, Fill }

partial class Gui
{
    /// <summary>A whole picture. A missing one draws nothing.</summary>
    public static void Picture(Rect area, Texture? texture, PictureFit fit = PictureFit.Stretch) { }

    /// <summary>Part of a picture: coordinates from 0 to 1 from the bottom left. Beyond that it repeats, negative sizes mirror.</summary>
    public static void PicturePart(Rect area, Texture? texture, Rect part) { }

    /// <summary>A picture in nine parts: corners keep their size, edges and middle are stretched.</summary>
    public static void NinePart(Rect area, Texture? texture, Edges border) { }

    public static void Fill(Rect area, Color color) { }

    /// <summary>A mesh in GUI units, in its place between the pictures around it.</summary>
    public static void DrawMesh(Mesh mesh, Texture? texture, GuiPoint place) { }

    /// <summary>Text without a control.</summary>
    public static void Label(Rect area, ReadOnlySpan<char> text, in GuiStyle style) { }
    public static void Label(Rect area, ReadOnlySpan<char> text) => Label(area, text, Skin.Label);

    /// <summary>Translucent dark; draw it twice to darken more.</summary>
    public static void Box(Rect area, ReadOnlySpan<char> text, in GuiStyle style) { }
    public static void Box(Rect area, ReadOnlySpan<char> text = default) => Box(area, text, Skin.Box);
}
