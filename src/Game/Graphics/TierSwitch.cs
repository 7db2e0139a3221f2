using Orvane.Engine;

namespace Orvane;

/// <summary>F9 shows the world with the finer ground and creatures, and back.</summary>
sealed class TierSwitch : Component
{
    protected override void OnUpdate()
    {
        if (Input.WasPressed(Key.F9))
            Try(!RynHd.IsTried);
    }

    public static void Try(bool on)
    {
        RynHd.IsTried = on;
        SmdModelLoader.ApplySmooth(on);
        SmdModelLoader.ApplySubdiv(on ? 2 : 0);
        if (MapLoader.LoadedMap >= 0)
        {
            MapLoader.Load(MapLoader.LoadedMap);
            // Into the new light.
            if (PlayerController.LocalInstance is { } hero)
                hero.PlaceAt(hero.TileX, hero.TileY);
        }
    }
}
