using Orvane.Engine;

namespace Orvane;

/// <summary>A circle under somebody, and lights that fly into him. One kind leaves lights that circle him for a minute.</summary>
sealed class Blessing(Anchor on, int skill) : Effect(life: 18)
{
    readonly Color color = skill switch { 26 => new(0.4f, 0.6f, 1), 27 => new(0.4f, 1, 0.6f), _ => new(1, 0.6f, 0.4f) };

    public override bool Begin()
    {
        Show(Decal.Circle(on, color));
        if (skill == 27)
            LeaveOrbits();
        Light(on.Place, color * 0.8f, tiles: 2);
        return true;
    }

    public override void Tick()
    {
        if (Age != 1 && Age % 2 != 0)
            return;
        SendLight();
        SendLight();
    }

    void SendLight()
    {
        var place = on.Place;
        var way = Turned((Whole(90), 0, Whole(360)), (0, -200, 0));
        Show(new Streak(new(Sheets.EnergyStreak, width: 12, color, most: 8), place - way + (0, 0, 120), life: 12)
        {
            Target = place + (0, 0, 100), Follows = on.Thing, Pace = 28,
        });
    }

    /// <summary>White ones belong to somebody else's skill and stay.</summary>
    void LeaveOrbits()
    {
        EndAll<OrbitTrail>(trail => trail.On.Thing == on.Thing && trail.Color != Color.White);
        int number = Whole(1000);
        for (int i = 0; i < 5 && on.Thing is not null; i++)
            Show(new OrbitTrail(on, Sheets.Flare, color, most: 20, number + i));
    }
}
