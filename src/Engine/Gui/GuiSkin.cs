namespace Orvane.Engine;

/// <summary>The usual styles, from which callers make their own.</summary>
public sealed class GuiSkin
{
    public GuiStyle Label { get; set; } = new();
    public GuiStyle Box { get; set; } = new() { Align = TextAlign.TopCentre, Padding = new(4) };
    public GuiStyle Button { get; set; } = new() { Align = TextAlign.MiddleCentre, Padding = new(6, 3, 6, 3) };
    public GuiStyle TextField { get; set; } = new() { Align = TextAlign.MiddleLeft, Padding = new(4, 3, 4, 3), Clip = true };
}
