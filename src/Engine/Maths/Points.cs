using System.Numerics;

namespace Orvane.Engine;

/// <summary>A place in the GUI, counted from the top left corner.</summary>
public readonly record struct GuiPoint(float X, float Y)
{
    public static GuiPoint operator +(GuiPoint a, Vector2 b) => new(a.X + b.X, a.Y + b.Y);
    public static GuiPoint operator -(GuiPoint a, Vector2 b) => new(a.X - b.X, a.Y - b.Y);
    public static Vector2 operator -(GuiPoint a, GuiPoint b) => new(a.X - b.X, a.Y - b.Y);

    public Vector2 ToVector() => new(X, Y);
    public ScreenPoint ToScreen() => new(X, Screen.Height - Y);
}

/// <summary>A place on the screen in pixels, counted from the bottom left corner, as touches and cameras give it.</summary>
public readonly record struct ScreenPoint(float X, float Y)
{
    public static Vector2 operator -(ScreenPoint a, ScreenPoint b) => new(a.X - b.X, a.Y - b.Y);

    public Vector2 ToVector() => new(X, Y);

    /// <summary>The same place without any GUI matrix or clip group.</summary>
    public GuiPoint ToGui() => new(X, Screen.Height - Y);
}
