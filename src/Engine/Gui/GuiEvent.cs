using System.Numerics;

namespace Orvane.Engine;

public enum GuiEventKind { Layout, Press, Drag, Release, Wheel, KeyDown, KeyUp, Repaint, Ignored, Used }

/// <summary>What the GUI pass is about right now. One mutable object for all components.</summary>
public sealed class GuiEvent
{
    /// <summary>May be set to "ignored" for what is covered, and put back.</summary>
    public GuiEventKind Kind { get; set; }

    /// <summary>Never changes, whatever <see cref="Kind"/> becomes.</summary>
    public GuiEventKind RawKind { get; internal set; }

    /// <summary>0 left or finger, 1 right, 2 middle.</summary>
    public int Button { get; internal set; }

    /// <summary>The pointer in the units of the current matrix and clip group.</summary>
    public GuiPoint Position => Gui.FromScreen(RawPosition);

    /// <summary>How far the pointer moved, in the units of the current matrix.</summary>
    public Vector2 Movement => Gui.MovementFromScreen(RawMovement);

    /// <summary>The pointer in pixels, without matrix and groups.</summary>
    public GuiPoint RawPosition { get; internal set; }
    internal Vector2 RawMovement { get; set; }

    /// <summary>Positive when turned towards the player; 3 for one notch.</summary>
    public Vector2 Wheel { get; internal set; }
    /// <summary>The key that went down or up; none when a letter arrives.</summary>
    public Key Key { get; internal set; }
    /// <summary>What was typed, as a "key down" of its own; otherwise 0.</summary>
    public char Character { get; internal set; }
    internal Modifiers Modifiers { get; set; }
    public bool Shift => (Modifiers & Modifiers.Shift) != 0;

    public bool IsRepaint => Kind == GuiEventKind.Repaint;

    /// <summary>Takes the event, so that nobody else reacts to it.</summary>
    public void Use() => Kind = GuiEventKind.Used;
}
