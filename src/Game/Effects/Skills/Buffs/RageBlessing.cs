/*
 * Begin picks four colours by skill and starts everything with them: rings and a whirlwind if
 * there is room for models, then clouds, a turning circle and a light in any case. The circle and
 * the light share the ground colour.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Rings, a whirlwind and clouds in the colour of the blessing.</summary>
sealed class RageBlessing(Anchor on, int skill) : Effect
{
    static readonly Particle cloud = new(Sheets.Clouds2, 24) { Scale = 1.4f, Spins = 3, Fades = true };

    public override bool Begin()
    {
        // Any skill but 266 and 267 gets the last, reddish set. The first arm names the type
        // Color, from which the others take theirs.
        var (rings, wind, clouds, ground) = skill switch
        {
            266 => (new Color(0.6f, 0.65f, 1), new Color(0.5f, 0.55f, 1), new Color(0.455f, 0.56f, 0.7f), new Color(0.5f, 0.55f, 0.9f)),
            267 => (new(1, 0.35f, 1), new(0.85f, 0.2f, 1), new(0.56f, 0.28f, 0.7f), new(0.78f, 0.2f, 1)),
            _ => (new(1, 0.4f, 0.2f), new(1, 0.3f, 0.1f), new(0.7f, 0.35f, 0.21f), new(1, 0.3f, 0.1f)),
        };
        if (ModelEffect.HasRoom)
        {
            // Three rings inside each other, at scale 1, 0.85 and 0.7.
            for (int i = 0; i < 3; i++)
            {
                Show(new ModelEffect("Effect/shockwave_ground01", life: 20)
                {
                    Shines = ModelEffect.ALL, IsLight = true, Counts = true, On = on, Scale = 1 - 0.15f * i, Color = rings, Dims = 0.8f, Swells = 1.2f,
                });
            }
            Show(new Whirlwind(on, wind));
        }
        for (int i = 0; i < 6; i++)
            Emit(cloud with { Place = on.Place + Around(60, 40, 100), Speed = Around(3, 2), Turn = Whole(360), Color = clouds });
        Show(new Decal(Sheets.MagicGround1, on.Place, 250, ground, life: 40) { Follows = on.Thing, Spins = 4, Dims = 0.952381f });
        Light(on.Place, ground, tiles: 3);
        // 266 plays no sound here.
        if (skill != 266)
            Sound(945, on.Place);
        return false;
    }
}
