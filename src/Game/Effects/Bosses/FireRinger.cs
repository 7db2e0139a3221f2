using Orvane.Engine;

namespace Orvane;

/// <summary>Each of its blows sets a ring around it on fire.</summary>
class FireRinger(SceneObject model, string path) : Boss(model, path)
{
    protected override void OnStrike(string clip) => Later(1, static (place, _) => RingOfFire.Burst(place));
}
