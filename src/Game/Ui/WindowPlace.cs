using Orvane.Engine;

namespace Orvane;

/// <summary>Where a window stands: its corner in pixels, its size in units, and how many pixels a unit takes.</summary>
readonly record struct WindowPlace(float X, float Y, float Width, float Height, float Scale)
{
    public static WindowPlace Centred(float width, float height, float scale) =>
        new((Screen.Width - width * scale) / 2, (Screen.Height - height * scale) / 2, width, height, scale);

    /// <summary>In pixels.</summary>
    public Rect Area => new(X, Y, Width * Scale, Height * Scale);

    /// <summary>Moved, and cut where that is not enough, so that it keeps 4 pixels from notches and edges.</summary>
    public WindowPlace InSafeArea()
    {
        const float gap = 4;
        var safe = Ui.SafeArea;
        float width = MathF.Min(Width * Scale, safe.Width - 2 * gap), height = MathF.Min(Height * Scale, Screen.Height - safe.Y - 2 * gap);
        return new(
            MathF.Max(safe.X + gap, MathF.Min(X, safe.Right - width - gap)),
            MathF.Max(safe.Y + gap, MathF.Min(Y, Screen.Height - height - gap)),
            width / Scale, height / Scale, Scale);
    }
}
