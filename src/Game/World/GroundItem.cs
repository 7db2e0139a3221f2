using Orvane.Engine;

namespace Orvane;

/// <summary>Something that lies on the ground.</summary>
sealed partial class GroundItem : Component
{
    public ushort ServerId { get; init; }
    public int TileX { get; init; }
    public int TileY { get; init; }
    public string DisplayName { get; init; } = "";
}
