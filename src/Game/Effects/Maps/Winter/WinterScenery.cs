/*
 * Turns the loaded winter map into its snowy version and back. Enter sorts the placed objects by
 * type: pines are remembered for gusts, houses get a WarmHouse, and Hide switches off what the
 * settings name. Tick moves the blizzard on and lets gusts shake snow off the pines, while Tint
 * and Draw show the storm. Leave restores what Hide changed, so each change to the map's objects
 * has to be recorded in hidden or darkened. SnowyTrees and WinterLights ask this class whether
 * there is snow.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The village and its woods in the snow: what the dressing replaces is hidden, houses are warm, and now and then a blizzard passes.</summary>
sealed class WinterScenery : Ambience
{
    static readonly Color drift = new(0.86f, 0.9f, 0.96f);
    static readonly Particle dust = new(Sheets.Smoke, 40) { Grows = 0.02f, Color = new(0.45f, 0.47f, 0.5f), Fades = true, IsLit = true };

    readonly PassingStorm storm = new("[RuzuvoFx] VENTISCA");
    readonly List<PlacedThing> pines = [];
    readonly List<SceneObject> hidden = [];
    /// <summary>
    /// The materials as they were before Darken, to be put back whole.
    /// </summary>
    readonly List<(Renderer Renderer, Material?[] Materials)> darkened = [];

    /// <summary>The loaded map is the winter's, and it has its dressing.</summary>
    public static bool HasSnow => MapLoader.LoadedMap == MapNumbers.WINTER && Section.Hd("snow", isOn: false).IsOn;

    /// <summary>A part of the dressing, nothing while it isn't there.</summary>
    public static Section Wanted(string part) => HasSnow ? Section.On("winter", part) : Section.None;

    protected override Section Wish => HasSnow ? Section.Hd("winter") : Section.None;

    protected override void Enter()
    {
        foreach (var thing in PlacedThing.All)
        {
            // Type 78 is among the houses and, by default, also among those that lose their beams:
            // it gets a glow and is darkened.
            if (thing.Type is 0 or 75)
                pines.Add(thing);
            else if (thing.Type is 36 or 76 or 77 or 78 or 96)
                Effects.ShowOn(thing, static thing => Show(new WarmHouse(thing)) is not null);
        }
        // With "beam" off no type is darkened, but the others are still hidden.
        if (Settings.Part("hide") is { IsOn: true } hide)
            Hide(hide.Numbers("types", 19), hide.Is("beam", true) ? hide.Numbers("beamTypes", 78) : []);
    }

    protected override void Leave()
    {
        // When the map itself goes, nothing of it is left to be shown.
        hidden.RemoveAll(static thing => !thing.Alive());
        // Has to come before the materials are put back, as a renderer may be gone with its map.
        darkened.RemoveAll(static one => !one.Renderer.Alive());
        foreach (var thing in hidden)
            thing.Active = true;
        foreach (var (renderer, materials) in darkened)
            renderer.Materials = materials;
        if (hidden.Count > 0)
            Log.Info($"[RuzuvoFx] ocultos no ({hidden.Count} objetos)");
        if (darkened.Count > 0)
            Log.Info($"[RuzuvoFx] haces de ventana (tipo 78) como el PC: {darkened.Count}");
        // Only after the messages, which read the counts. Anything left here would be restored a
        // second time by the next Leave.
        hidden.Clear();
        darkened.Clear();
        pines.Clear();
        storm.End();
    }

    public override void Tick()
    {
        if (Settings.Part("blizzard") is { IsOn: true } blizzard)
            storm.Tick(blizzard, Wind.Now);
        // The stronger the gust, the likelier: at 0.5 the chance is 0.4 in each tick. Whole needs
        // a list that isn't empty.
        if (Wind.Gust > 0.4f && pines.Count > 0 && Chance(0.8f * Wind.Gust))
            BlowOff(pines[Whole(pines.Count)]);
    }

    protected override void Tint(ref Air air) => PassingStorm.Tint(ref air, Settings.Part("blizzard"), drift);

    public override void Draw()
    {
        var blizzard = Settings.Part("blizzard");
        storm.Draw(blizzard.Color("puffColor", drift) * Air.Now.DustLight, blizzard.Number("puffAlpha", 0.45f), isLit: false, thinNear: Settings.Part("city").Number("nearFade", 1.6f));
    }

    protected override void Report()
    {
        if (Settings.Part("blizzard").IsOn)
            Log.Info(string.Format(Cultures.Player, "[RuzuvoFx] ventisca {0:0.00} (próxima en {1:0.0} min) carámbanos {2} árboles {3} vacío {4} noche {5:0.00}",
                PassingStorm.Strength, storm.MinutesLeft, Ambiences.Get<Icicles>().Count, Ambiences.Get<SnowyTrees>().Count, AbyssCurtain.Depth is null ? "no" : "si", Air.Now.Night));
    }

    void Hide(int[] types, int[] lit)
    {
        foreach (var thing in PlacedThing.All)
        {
            if (!thing.Instance.Alive())
                continue;
            // The two lists are asked separately, so a type in both is hidden and darkened.
            if (types.Contains(thing.Type))
            {
                thing.Instance.Active = false;
                hidden.Add(thing.Instance);
            }
            if (lit.Contains(thing.Type))
                Darken(thing.Instance);
        }
        Log.Info($"[RuzuvoFx] ocultos SI ({hidden.Count} objetos)");
        if (darkened.Count > 0)
            Log.Info($"[RuzuvoFx] haces de ventana (tipo 78) apagados: {darkened.Count}");
    }

    /// <summary>Takes away the beams that fall out of its windows.</summary>
    void Darken(SceneObject house)
    {
        List<Renderer> renderers = [];
        house.GetAllBelow(renderers, includeInactive: true);
        foreach (var renderer in renderers)
        {
            // A beam's slot becomes null instead of being dropped, so the other materials keep
            // their places on the mesh. The new array leaves the old one as it was.
            Material?[] asPlaced = renderer.Materials, dark = Array.ConvertAll(asPlaced, static material => IsBeam(material) ? null : material);
            // Without a beam nothing differs, and the renderer needs no restoring.
            if (dark.AsSpan().SequenceEqual(asPlaced))
                continue;
            darkened.Add((renderer, asPlaced));
            renderer.Materials = dark;
        }

        // Without a material, picture or match the answer is no.
        static bool IsBeam(Material? material) => material?.MainTexture?.Name.Contains("light_02", StringComparison.OrdinalIgnoreCase) == true;
    }

    /// <summary>A gust takes the snow off a tree.</summary>
    static void BlowOff(PlacedThing pine)
    {
        // Pines out of view would only cost particles.
        if (pine.Place.Distance(View.Focus) >= View.Far)
            return;
        // Six puffs drift at one and a half times the wind while they sink.
        for (int i = 0; i < 6; i++)
            Emit(dust with { Holder = pine, Place = pine.Place + Around(90, 220, 420), Speed = Wind.Now * 1.5f - (0, 0, Whole(4, 8)), Scale = 0.6f + 0.1f * Whole(6), Turn = Whole(360) });
    }
}
