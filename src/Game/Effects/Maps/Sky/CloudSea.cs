using Orvane.Engine;

namespace Orvane;

/// <summary>Two layers of clouds far below the hero; the lower one is slower and paler.</summary>
sealed class CloudSea : Ambience
{
    const int MOST = 120, TICKS_A_SECOND = 25;
    const float UNSEEN = 0.01f;

    DriftingSheet[] clouds = [];

    protected override Section Wish => Section.On("air", "sea");

    float Radius => Settings.Number("radius", 4000, 1, 20000);

    protected override void Enter()
    {
        clouds = new DriftingSheet[(int)Settings.Number("count", 40, 0, MOST)];
        for (int i = 0; i < clouds.Length; i++)
            clouds[i] = DriftingSheet.Within(Radius, Settings.Number("size", 1400), 0.6f, 1.4f);
    }

    protected override void Leave() => clouds = [];

    public override void Draw()
    {
        float radius = Radius, alpha = Settings.Number("alpha", 0.35f);
        var color = Settings.Color("color", new(0.9f, 0.94f, 1)) * Air.Now.Daylight;
        var way = SkyAir.Wind * (Now * TICKS_A_SECOND);
        (GamePoint Way, float Alpha, float Depth) upper = (way, alpha, Settings.Number("depth", 700)), lower = (way * 0.6f, alpha * 0.7f, Settings.Number("depth2", 1100));
        for (int i = 0; i < clouds.Length; i++)
        {
            ref readonly var cloud = ref clouds[i];
            var layer = i % 2 == 0 ? upper : lower;
            var (offset, share) = cloud.After(layer.Way, radius);
            var shade = color * (layer.Alpha * cloud.Strength * share);
            if (shade.R + shade.G + shade.B >= UNSEEN)
                Sheets.Clouds.Flat(View.Focus + offset - (0, 0, layer.Depth), cloud.Size, shade.WithAlpha(1), cloud.Turn + Now * cloud.Spin);
        }
    }
}
