using Orvane.Engine;

namespace Orvane;

/// <summary>Smoke over a chimney; more of it while the village has its dressing.</summary>
sealed class ChimneySmoke(GamePoint top) : PlacedEffect(top)
{
    // Dozens of puffs lie over each other.
    const float THIN = 0.3f;

    static readonly Particle puff = new(Sheets.Smoke, 0) { Grows = 0.025f, Spins = 1.5f, Fades = true };

    public override void Tick()
    {
        var city = WinterScenery.Wanted("city");
        bool isWarm = city.IsOn;
        if (!Chance(isWarm ? city.Number("smoke", 0.7f) : 0.35f))
            return;
        float size = isWarm ? city.Number("smokeSize", 1.4f) : 1, light = isWarm ? city.Number("smokeLight", 0.5f) : 0.32f;
        Emit(puff with
        {
            Place = Place + Around(10, 20, 20), Life = isWarm ? (int)city.Number("smokeLife", 90) : 60,
            Speed = Wind.Now * 0.8f + (0, 0, 2.2f + 0.1f * Whole(10)), Scale = (0.5f + 0.1f * Whole(9)) * size,
            Turn = Whole(360), Color = new Color(light, light, 1.06f * light) * Air.Now.Daylight * THIN,
        });
    }
}
