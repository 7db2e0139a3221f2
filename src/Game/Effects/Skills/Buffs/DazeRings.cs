using Orvane.Engine;

namespace Orvane;

/// <summary>A circle under the caster, and rings that turn around whoever sleeps or is blinded.</summary>
sealed class DazeRings(Cast cast) : Effect
{
    public override bool Begin()
    {
        bool sleeps = cast.Skill == 219;
        Color rings = sleeps ? new(0.8f, 0.3f, 0.9f) : Color.White;
        Show(Decal.Circle(cast.Caster, sleeps ? new(0.7f, 0.3f, 0.8f) : Color.White));
        ShieldRing.ShowPair(cast.Target, rings);
        if (sleeps)
            Show(new SwellingGlow(cast.Target, 218));
        Light(cast.Target.Place, rings, tiles: 2);
        return false;
    }
}
