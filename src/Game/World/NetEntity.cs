using Orvane.Engine;

namespace Orvane;

/// <summary>How one announced figure moves and acts.</summary>
sealed partial class NetEntity : Component
{
    public float RynAngle { get; private set; }

    public void PlaySkill(int skill) { }
    public void SetAngle(float degrees, bool instant) { }
}
