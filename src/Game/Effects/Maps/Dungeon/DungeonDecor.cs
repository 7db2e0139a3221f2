/*
 * Puts burning torches and braziers into a dungeon and keeps the places where light falls in.
 * Enter shows the configured lights, then has DungeonSpots search the map; its result goes to
 * Light, which passes each torch and brazier to Burn, where a model is cloned and a DungeonFlame
 * hooked on, and fills Shafts, the list that DungeonFire reads. Tick refreshes which flames are
 * near every LOOK_TICKS ticks and writes one log line once the cobwebs are done. Leave empties
 * what was gathered for the map.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Torches on the walls, braziers where it is dark, and lights that the configuration puts on the map's objects.</summary>
sealed class DungeonDecor : DungeonDressing
{
    const int LOOK_TICKS = 12;

    readonly List<DungeonFlame> flames = [];

    /// <summary>Its line in the log waits for the cobwebs.</summary>
    DungeonSpots? unreported;
    double begun;

    /// <summary>Where light falls in from above.</summary>
    public List<GamePoint> Shafts { get; } = [];

    protected override void Enter()
    {
        // Comes before the check for tiles, so these lights also show on a map without them.
        foreach (var light in Settings.Parts("lights"))
            DungeonLamp.ShowAll(light);
        if (DungeonTiles.Here is not { } tiles)
            return;

        begun = Clock.RealNow;
        // Read here into locals, with the things copied to an array, so that the search works on
        // what the map held on entering.
        var (settings, map, things) = (Settings, MapLoader.LoadedMap, PlacedThing.All.ToArray());
        Prepare(() => new DungeonSpots(tiles, settings, map, things), Light);
    }

    void Light(DungeonSpots spots)
    {
        Section torches = Settings.Part("torches"), braziers = Settings.Part("braziers");
        float visible = torches.Number("visible", 2600);
        if (spots.Torches.Count > 0)
        {
            var (look, model, scale, height) = (FlameLook.Torch(torches), Template(torches, "Object1/FireLight02"), torches.Number("scale", 1.8f), torches.Number("height", 0));
            var flame = torches.Point("flame", (0, -30, 64)) * scale;
            foreach (var (place, turn) in spots.Torches)
                Burn(place, height, turn, scale, Turned(turn, flame), look, model, visible, what: 3);
            model?.Destroy();
        }
        if (spots.Braziers.Count > 0)
        {
            var (look, model, scale) = (FlameLook.Brazier(braziers), Template(braziers, "Object1/Bonfire01"), braziers.Number("scale", 1));
            var flame = braziers.Point("flame", (0, 0, 50)) * scale;
            // The heading comes from a hash of the tile, so a brazier is turned the same way on
            // each visit.
            foreach (var place in spots.Braziers)
                Burn(place, 0, DungeonTiles.Hash((int)place.X, (int)place.Y, 9) * 360, scale, flame, look, model, visible, what: 5);
            model?.Destroy();
        }
        foreach (var place in spots.Shafts)
            Shafts.Add(OnFloor(place));
        unreported = spots;
    }

    protected override void Leave()
    {
        flames.Clear();
        PlacedThing.Added.Clear();
        Shafts.Clear();
        unreported = null;
    }

    public override void Tick()
    {
        if (unreported is not null && Ambiences.Get<Cobwebs>() is { IsSpinning: false } webs)
            Report(unreported, webs.Count);
        if (Effects.Number % LOOK_TICKS == 0)
            LookAround();
    }

    /// <summary>Whether a brazier that burns stands so near.</summary>
    public bool HasBrazierWithin(float distance)
    {
        foreach (var flame in flames)
        {
            // IsNear is only as fresh as the last LookAround, so a flame just shown does not count
            // before that.
            if (flame.IsNear && flame.IsBrazier && flame.Place.Along(View.Focus) < distance)
                return true;
        }
        return false;
    }

    SceneObject? Template(Section settings, string model)
    {
        if (EffectModels.Load(settings.Text("model", model)) is not { } template)
            return null;
        template.SetParent(Home);
        // The template stays inactive and only serves to be cloned; Light destroys it after the
        // last clone.
        template.Active = false;
        return template;
    }

    void Burn(Vector2 at, float height, float turn, float scale, GamePoint flame, FlameLook look, SceneObject? template, float visible, int what)
    {
        var foot = OnFloor(at) + (0, 0, height);
        SceneObject? model = null;
        if (template is not null)
        {
            model = template.Clone(Home);
            EffectModels.Place(model, foot, turn, scale);
            RynLighting.Apply(model, MapLoader.LightAt(foot.ToEngine()), 1);
        }
        // The phase is hashed from the tile, so it is the same on each visit; what keeps torches
        // (3) and braziers (5) on separate hashes.
        float phase = DungeonTiles.Hash((int)at.X, (int)at.Y, what) * MathF.Tau;
        var torch = new PlacedThing(MapLoader.LoadedMap, "", Type: -1, foot, turn, scale, model, "");
        PlacedThing.Added.Add(torch);
        Effects.ShowOn(torch, _ =>
        {
            // Only a flame that Show gives back joins the list, so LookAround and HasBrazierWithin
            // need no check for null.
            if (Show(new DungeonFlame(foot, foot + flame, look, phase, visible) { Model = model }) is { } shown)
                flames.Add(shown);
            return true;
        });
    }

    void Report(DungeonSpots spots, int webs)
    {
        unreported = null;
        // The milliseconds run from Enter to this moment, so the wait for the cobwebs is in them.
        Log.Info($"[Mazmorra] mapa {MapLoader.LoadedMap}: {spots.Torches.Count} antorchas, {spots.Braziers.Count} braseros, {spots.Shafts.Count} haces, "
            + $"{Ambiences.Get<DungeonFire>().ZoneCount} nieblas, {DungeonTiles.Here?.Lava.Count ?? 0} casillas de lava, {webs} telarañas, {(Clock.RealNow - begun) * 1000:0} ms");
    }

    void LookAround()
    {
        foreach (var flame in flames)
            flame.LookAround();
    }

    static GamePoint OnFloor(Vector2 tile)
    {
        // A tile is 100 units wide, so 12.5 becomes 1250.
        var place = new GamePoint(tile.X * 100, tile.Y * 100, 0);
        return place.WithZ(GroundAt(place));
    }
}
