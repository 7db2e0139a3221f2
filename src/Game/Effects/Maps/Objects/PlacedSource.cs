using Orvane.Engine;

namespace Orvane;

/// <summary>Something on an object of the map that does the same in each tick, in a line or two.</summary>
sealed class PlacedSource(GamePoint place, Action<GamePoint> tick) : PlacedEffect(place)
{
    public override void Tick() => tick(Place);
}

/// <summary>Only lights up what stands around.</summary>
sealed class PlacedLamp(GamePoint place, float tiles, Func<Color> light) : PlacedEffect(place)
{
    public override void Tick() => Light(Place, light(), tiles);
}
