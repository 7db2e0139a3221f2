using Orvane.Engine;

namespace Orvane;

// The bottom bar is designed 640 wide and 51 high.
partial class GameHud
{
    /// <summary>Where the bar begins, in pixels.</summary>
    public static float BarX0 { get; private set; }
    /// <summary>Pixels for each unit of the design.</summary>
    public static float BarK { get; private set; } = 1;
    /// <summary>How much taller it is drawn than designed.</summary>
    public static float BarSY { get; private set; } = 1;

    public static float BarHeight => BarK * 51 * BarSY;
    public static float BarRight => BarX0 + BarK * 640;

    static void DrawBar() { }

    /// <summary>Places the bar for the present screen and configuration.</summary>
    public static void ComputeBar()
    {
        BarK = UiConfig.BarWidthPct * Screen.Width / 640;
        BarSY = UiConfig.BarHeightScale;
        BarX0 = UiConfig.BarXPct * Screen.Width;
    }
}
