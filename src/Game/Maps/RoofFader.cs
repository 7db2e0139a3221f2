/*
 * Switches roof renderers off while the hero stands on a tile that counts as indoors. OnUpdate
 * first gathers the roofs again if needed, then moves alpha towards its goal and switches the
 * renderers when it crosses SEEN_FROM. Alpha only times the switch; it isn't given to a material.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Roofs vanish while the hero is inside the house.</summary>
sealed class RoofFader : Component
{
    const float A_SECOND = 1.25f, SEEN_FROM = 0.01f;

    readonly List<Renderer> roofs = [];
    int map = -1;
    byte[]? layer1;
    float alpha = 1;

    static RoofFader? inst;

    public static void EnsureExists()
    {
        if (!inst.Alive())
            inst = new SceneObject("[RoofFader]").Add<RoofFader>();
    }

    protected override void OnUpdate()
    {
        // The first roof stands for all: when the same map is built again its renderers die,
        // though the number stays.
        if (map != MapAttributes.CurrentMap || roofs.Count > 0 && !roofs[0].Alive())
            Collect();
        if (Hero.Figure is not { } hero || layer1 is null || roofs.Count == 0)
            return;
        // At 1.25 a second, roofs go after about 0.8 seconds indoors, but return almost at once
        // outside.
        alpha = Maths.MoveTowards(alpha, IsIndoors(layer1[hero.TileX + 256 * hero.TileY]) ? 0 : 1, A_SECOND * Clock.StepF);
        bool isVisible = alpha > SEEN_FROM;
        // Compared with the renderer itself, so that freshly collected roofs are also brought into
        // line.
        if (!roofs[0].Alive() || roofs[0].Enabled == isVisible)
            return;
        foreach (var roof in roofs)
        {
            if (roof.Alive())
                roof.Enabled = isVisible;
        }
    }

    bool IsIndoors(byte tile) => map switch
    {
        0 => tile == 4,
        2 => tile is 3 or >= 10,
        _ => false,
    };

    void Collect()
    {
        roofs.Clear();
        map = MapAttributes.CurrentMap;
        // Null without map files, which makes OnUpdate stop before it reads a tile.
        layer1 = MapLoader.HasMap(map) ? MapLoader.ReadLayer1(map) : null;
        string[] names = map switch
        {
            0 => ["HouseWall05_", "HouseWall06_"],
            2 => ["Object82_", "Object83_", "Object97_", "Object99_", "Object100_"],
            _ => [],
        };
        if (names.Length == 0 || MapLoader.CurrentRoot?.FindChild("WorldObjects") is not { } placed)
            return;
        foreach (var thing in placed)
        {
            if (thing.ActiveInHierarchy && names.Any(name => thing.Name.StartsWith(name, StringComparison.Ordinal)))
                thing.GetAllBelow(roofs, includeInactive: true);
        }
        Log.Info($"[Techo] {roofs.Count} piezas de techo en el mapa {map}.");
    }
}
