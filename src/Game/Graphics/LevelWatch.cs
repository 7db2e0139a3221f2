using Orvane.Engine;

namespace Orvane;

/// <summary>Lets <see cref="AutoQuality"/> judge, and loads the map again when its graphics level has changed. F9 switches between the plain world and the finest one.</summary>
sealed class LevelWatch : Component
{
    /// <summary>What the map that is shown was built for.</summary>
    (int Map, int Level) shown = (-1, 0);

    protected override void OnUpdate()
    {
        AutoQuality.Tick();
        FineTextures.Tick();
        if (Input.WasPressed(Key.F9))
            GraphicsLevel.Choose(GraphicsLevel.Here == 0 ? 2 : 0);

        var wanted = (MapLoader.LoadedMap, GraphicsLevel.Here);
        if (wanted == shown || wanted.LoadedMap < 0)
            return;
        bool isSameMap = wanted.LoadedMap == shown.Map;
        shown = wanted;
        SmdModelLoader.ApplySmooth(wanted.Here > 0);
        SmdModelLoader.ApplySubdiv(wanted.Here);
        if (!isSameMap)
            return;
        MapLoader.Load(wanted.LoadedMap);
        // Into the new light.
        if (PlayerController.LocalInstance is { } hero)
            hero.PlaceAt(hero.TileX, hero.TileY);
    }
}
