using Orvane.Engine;

namespace Orvane;

partial class Ui
{
    /// <summary>Pixels a unit of the design of 640 x 480.</summary>
    public static float Scale => UiConfig.WindowScale * Screen.Width / 640;
}
