using Orvane.Engine;

namespace Orvane;

/// <summary>A cloud that turns slowly; the speed is in degrees a second.</summary>
sealed class CloudPuff(GamePoint place, float scale, float start, float speed, Color color) : PlacedEffect(place)
{
    protected override float SeenWithin => 5000;

    public override void Draw()
    {
        // Those around the sky islands take the colour of the hour.
        var shade = MapLoader.LoadedMap == MapNumbers.SKY && DayAndNight.IsOn ? (color * Air.Now.Daylight * 1.15f).WithAlpha(1) : color;
        Sheets.Clouds.Glow(Place, scale, shade, start + Now * speed);
    }
}
