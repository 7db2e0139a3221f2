namespace Orvane;

/// <summary>What the helper does by itself.</summary>
sealed partial class HelperWindow() : GameWindow(new("helper", 0.6f, 1.6f, "helper.scale", usualZoom: 0.85f, grain: 0.05f));
