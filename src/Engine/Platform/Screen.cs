namespace Orvane.Engine;

/// <summary>The size of what the game draws into, in pixels.</summary>
public static class Screen
{
    public static int Width { get; internal set; } = 1280;
    public static int Height { get; internal set; } = 720;
    /// <summary>The part without notches and round corners, counted from the bottom left.</summary>
    public static Rect SafeArea => Device.SafeArea ?? new(0, 0, Width, Height);
    /// <summary>160 when one density-independent pixel is one pixel.</summary>
    public static float Dpi => Device.Dpi;
    /// <summary>30 or 60.</summary>
    public static int FramesPerSecond { get; set; } = 30;
}
