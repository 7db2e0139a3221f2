using Orvane.Engine;

namespace Orvane;

/// <summary>Five lights that circle somebody for a minute. New ones take the place of all that circled there.</summary>
sealed class GuardingOrbits(Anchor on) : Effect
{
    public override bool Begin()
    {
        EndAll<OrbitTrail>(trail => trail.On.Thing == on.Thing);
        int number = Whole(1000);
        for (int i = 0; i < 5; i++)
            Show(new OrbitTrail(on, Sheets.FlareBlue, Color.White, most: 30, number + i));
        return false;
    }
}
