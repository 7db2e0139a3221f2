namespace Orvane;

partial class HealthBars
{
    /// <summary>Above the figures, and large for the target.</summary>
    public static void Draw() { }
}
