using System.Numerics;

namespace Orvane.Engine;

public enum TextAlign { TopLeft, TopCentre, TopRight, MiddleLeft, MiddleCentre, MiddleRight, BottomLeft, BottomCentre, BottomRight }

/// <summary>Distances from the four edges.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public Edges(float all) : this(all, all, all, all) { }
}

/// <summary>How a control looks in one state.</summary>
public readonly record struct GuiLook(Color Text, Texture? Background = null);

/// <summary>
/// How text and controls look. A plain value: copy it with <c>with</c> as often as you like, nothing is allocated.
/// </summary>
public readonly record struct GuiStyle
{
    internal const int SMALLEST = 1, LARGEST = 240;

    public GuiStyle() { }

    /// <summary>In the units of the matrix; it need not be a whole number.</summary>
    public float Size { get; init; } = 13;
    public bool Bold { get; init; }
    public TextAlign Align { get; init; }
    public bool Wrap { get; init; }
    /// <summary>Cuts the text at the rectangle; otherwise it overflows.</summary>
    public bool Clip { get; init; }
    /// <summary>Understands &lt;b&gt;, &lt;size=n&gt; and &lt;color=#rrggbb&gt;. Off for all that comes from strangers.</summary>
    public bool Markup { get; init; }
    public Edges Padding { get; init; }
    /// <summary>The parts of the background that are not stretched.</summary>
    public Edges Border { get; init; }
    public GuiLook Normal { get; init; } = new(Color.White);
    /// <summary>Under the pointer; without a text colour of its own (alpha 0) as <see cref="Normal"/>.</summary>
    public GuiLook Hover { get; init; }
    /// <summary>Pressed or, for text fields, focused.</summary>
    public GuiLook Active { get; init; }

    public Color TextColor { get => Normal.Text; init => Normal = Normal with { Text = value }; }

    internal float FontSize => Math.Clamp(Size, SMALLEST, LARGEST);

    /// <summary>The width of one line, in every event kind.</summary>
    public float WidthOf(ReadOnlySpan<char> text) => GuiText.Width(text, this);

    /// <summary>The width up to the n-th character.</summary>
    public float WidthOf(ReadOnlySpan<char> text, int characters) => GuiText.Width(text[..Math.Min(characters, text.Length)], this);

    /// <summary>The height that the text takes at this width, padding included. n lines are exactly n times one.</summary>
    public float HeightOf(ReadOnlySpan<char> text, float width) => GuiText.Height(text, width, this);

    /// <summary>The size of the text without wrapping, padding included.</summary>
    public Vector2 SizeOf(ReadOnlySpan<char> text) => GuiText.Size(text, this);
}
