using Orvane.Engine;

namespace Orvane;

/// <summary>Its heavy blow breaks the ground, and flames rise from it.</summary>
sealed class GroundBreaker(SceneObject model, string path) : Boss(model, path)
{
    protected override void OnStrike(string clip)
    {
        if (clip != "attack")
            return;
        Later(7, (place, heading) => Show(new Fury(new(Figure?.Owner, place), heading)));
        Later(13, static (place, heading) =>
        {
            RingOfFire.FlareUp(place, heading);
            RingOfFire.Burn(OnGround(place));
        });
    }
}
