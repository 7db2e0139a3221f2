using Orvane.Engine;

namespace Orvane;

/// <summary>Who a figure of the world is.</summary>
sealed partial class GameEntity : Component
{
    public int ServerId { get; set; }
    public string? DisplayName { get; set; }
    public bool IsMonster { get; set; }
    public bool IsNpc { get; set; }
    public int TypeNumber { get; set; }
}
