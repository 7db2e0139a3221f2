namespace Orvane.Engine;

/// <summary>Text that stands in the world and turns to the camera: bold, centred, with a black outline.</summary>
public sealed class WorldText : Component
{
    public string Text { get; set; } = "";
    /// <summary>The height of a line in world units.</summary>
    public float Height { get; set; } = 1;
    public Color Color { get; set; } = Color.White;
}
