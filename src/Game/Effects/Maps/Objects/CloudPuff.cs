using Orvane.Engine;

namespace Orvane;

/// <summary>A cloud that turns slowly; the speed is in degrees a second.</summary>
sealed class CloudPuff(GamePoint place, float scale, float start, float speed, Color color) : PlacedEffect(place)
{
    protected override float SeenWithin => 5000;

    public override void Draw() => Sheets.Clouds.Glow(Place, scale, color, start + Now * speed);
}
