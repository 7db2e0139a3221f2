using System.Runtime.CompilerServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>A view onto a higher content, which is moved by dragging it anywhere or by the wheel.</summary>
sealed class Scroller
{
    /// <summary>How far one unit of the wheel scrolls.</summary>
    const float WHEEL_STEP = 20;

    Rect view;
    float height;
    Press press;

    /// <summary>The row that was pressed, as its scope tells: another one may have taken its place by the release.</summary>
    int pressedIn;

    /// <summary>How much of the content lies above the view.</summary>
    public float Place { get; set; }

    public float Furthest => MathF.Max(0, height - view.Height);

    /// <summary>From here on the units are those of the content, and what lies outside of the view is cut off.</summary>
    public void Begin(Rect view, float height)
    {
        (this.view, this.height) = (view, height);
        Place = Maths.Clamp(Place, 0, Furthest);
        press = default;
        Gui.BeginGroup(view);
        Gui.Matrix = System.Numerics.Matrix4x4.CreateTranslation(0, -Place, 0) * Gui.Matrix;
    }

    /// <summary>Takes the presses that nobody has taken yet: they scroll, or tap a row.</summary>
    public void Drag([CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        var shown = new Rect(0, Place, view.Width, view.Height);
        press = Press.On(shown, file: file, line: line);
        if (press.Began)
            pressedIn = Gui.Scope;
        Place = Maths.Clamp(Place - press.Way.Y, 0, Furthest);
        if (Gui.Event.Kind == GuiEventKind.Wheel && shown.Contains(Gui.Event.Position))
        {
            Place = Maths.Clamp(Place + WHEEL_STEP * Gui.Event.Wheel.Y, 0, Furthest);
            Gui.Event.Use();
        }
    }

    /// <summary>Some part of the row can be seen.</summary>
    public bool Shows(Rect row) => row.Bottom > Place && row.Y < Place + view.Height;

    /// <summary>The pointer was pressed and released there, without scrolling in between.</summary>
    public bool IsTapped(Rect row)
    {
        if (!row.Contains(Gui.Event.Position))
            return false;
        if (press.Began)
            pressedIn = Gui.Scope;
        return press.IsTap && pressedIn == Gui.Scope;
    }

    /// <summary>The pointer has been held there for a while: true once. Its release still counts as a tap.</summary>
    public bool IsHeldLong(Rect row) => press.IsLong && row.Contains(Gui.Event.Position);

    /// <summary>The pointer is down there, and has not scrolled yet.</summary>
    public bool IsPressed(Rect row) => press.IsStill && row.Contains(Gui.Event.Position);

    public void End() => Gui.EndGroup();
}
