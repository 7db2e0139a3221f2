/*
 * Fills a square around the hero with flat clouds in two layers, told apart by odd and even index.
 * Enter scatters them, Tick lets each drift with its layer's share of the wind, and Draw sets the
 * depth, since Drift keeps each Place at the hero's height. The count is read only in Enter, while
 * the radius is read again in each Tick and Draw.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Two layers of clouds far below the hero; the lower one is slower and paler.</summary>
sealed class CloudSea : Ambience
{
    const int MOST = 120;
    const float UNSEEN = 0.01f;

    DriftingSheet[] clouds = [];

    protected override Section Wish => Section.On("air", "sea");

    /// <summary>
    /// The lower limit of 1 keeps the wrap in Drift and the division in Share away from zero.
    /// </summary>
    float Radius => Settings.Number("radius", 4000, 1, 20000);

    protected override void Enter()
    {
        clouds = new DriftingSheet[(int)Settings.Number("count", 40, 0, MOST)];
        for (int i = 0; i < clouds.Length; i++)
            clouds[i] = DriftingSheet.Within(Radius, Settings.Number("size", 1400), 0.6f, 1.4f);
    }

    protected override void Leave() => clouds = [];

    public override void Tick()
    {
        float radius = Radius;
        for (int i = 0; i < clouds.Length; i++)
            clouds[i].Drift(WayOf(i), radius);
    }

    public override void Draw()
    {
        float radius = Radius, alpha = Settings.Number("alpha", 0.35f), depth = Settings.Number("depth", 700), lowerDepth = Settings.Number("depth2", 1100);
        var color = Settings.Color("color", new(0.9f, 0.94f, 1)) * Air.Now.Daylight;
        for (int i = 0; i < clouds.Length; i++)
        {
            ref readonly var cloud = ref clouds[i];
            // Share leaves a cloud whole up to 60% of the radius, 2400 of 4000, and brings it to
            // nothing at the full radius, so the jump to the other side goes unseen.
            var shade = color * (alpha * (IsLow(i) ? 0.7f : 1) * cloud.Strength * cloud.Share(radius));
            if (shade.R + shade.G + shade.B >= UNSEEN)
                Sheets.Clouds.Flat(cloud.Place + WayOf(i) * Progress - (0, 0, IsLow(i) ? lowerDepth : depth), cloud.Size, shade.WithAlpha(1), cloud.Turn + Now * cloud.Spin);
        }
    }

    static bool IsLow(int cloud) => cloud % 2 == 1;

    /// <summary>In one tick.</summary>
    static GamePoint WayOf(int cloud) => Wind.Now * (IsLow(cloud) ? 0.6f : 1);
}
