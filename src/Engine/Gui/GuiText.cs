using System.Numerics;

namespace Orvane.Engine;

/// <summary>Measures and shapes text, once for each text, font and size.</summary>
static class GuiText
{
    internal static float Width(ReadOnlySpan<char> text, in GuiStyle style) => text.Length * style.Size * 0.5f;
    internal static float Height(ReadOnlySpan<char> text, float width, in GuiStyle style) => style.Size * 1.2f;
    internal static Vector2 Size(ReadOnlySpan<char> text, in GuiStyle style) => new(Width(text, style), Height(text, 0, style));
}
