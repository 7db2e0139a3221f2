using Orvane.Engine;

namespace Orvane;

/// <summary>A pulsing light that some people of the town carry.</summary>
sealed class GuestLight : WornEffect
{
    public GuestLight(EquipmentVisual wearer, SceneObject thing) : base(wearer, thing) { }
}
