using Orvane.Engine;

namespace Orvane;

/// <summary>The ground heaves in rings around the caster. Who rides the dark horse leaves it to the horse.</summary>
sealed class Earthquake(Cast cast) : Effect(life: 19)
{
    public override bool Begin() => !cast.By.Alive() || cast.By.GetBelow<MountFollow>(includeInactive: true) is not { IsDarkHorse: true };

    public override void Tick()
    {
        var place = cast.Caster.Place;
        if (Age % 10 == 1)
            ShowRing(place);
        if (Age is 14 or 16)
        {
            HeaveStones(place, Whole(360), Age / 2 * 37.5f + 60);
            Shake(0.5f);
        }
        if (Age == 19)
            Show(new Fury(cast.Caster, cast.Heading, life: 12));
    }

    public static void ShowRing(GamePoint place) =>
        Puffs.Ring(place + (0, 0, 15), 16, 14, Sheets.Shockwave, new(0.8f, 0.7f, 0.5f), 1.6f, 14);

    /// <summary>Six stones that break out of the ground in a ring.</summary>
    public static void HeaveStones(GamePoint centre, float heading, float radius, bool withSmoke = true)
    {
        for (int i = 0; i < 6; i++)
        {
            var place = OnGround(centre + Turned(60 * i + heading, (0, radius, 0)));
            Show(new GroundStone(place));
            if (withSmoke)
                Puffs.Smoke(place + (0, 0, 40), new(1, 0.8f, 0.6f), 1.6f, 20);
        }
    }

    /// <summary>Stands for a while and grows dark in the end.</summary>
    sealed class GroundStone : ModelEffect
    {
        public GroundStone(GamePoint place) : base(OneIn(2) ? "Skill/GroundStone2" : "Skill/GroundStone", life: 40)
        {
            var light = MapLoader.LightAt(place.ToEngine());
            (Place, Angles, Color) = (place, Whole(360), new(light.R + 0.2f, light.G + 0.2f, light.B + 0.2f));
        }

        protected override void Fly() => Dims = Left < 8 ? 1 / 1.3f : 1;
    }
}
