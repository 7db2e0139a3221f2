namespace Orvane;

/// <summary>Everything that maps do by themselves, in the order in which it tints the air, ticks and is drawn.</summary>
static class Ambiences
{
    static readonly Ambience[] all =
    [
        new PaintedSky(),
        new Sunlight(),
        new ValleyMist(),
        new FinishedPicture(),
        // Changes what those before it say of sun, fog and picture.
        new DayAndNight(),
        new Grain(),
        new GroundVariety(),
        new GroundShade(),
        new WaterSurface(),
        new LitModels(),
        new WinterLook(),
        new Grass(),
        new CrossedPlanes(),
        new Foliage(),
        new Rivers(),
        new SnowWind(),
        new Leaves(),
        new Rain(),
        new Snowfall(),
        new InvasionSky(),
        new ChristmasTown(),
        new Footprints(),
        new WinterScenery(),
        new SnowyTrees(),
        new Icicles(),
        new AbyssCurtain(),
        new WinterLights(),
        new AbyssMist(),
        new ScreenSnow(),
        new DungeonDecor(),
        new Cobwebs(),
        new VoidCeiling(),
        new RatsAndBats(),
        new DripsAndStones(),
        new DungeonFire(),
        new DarkEyes(),
        new SeaLight(),
        new FishSchools(),
        new SeaBubbles(),
        new SunkenLand(),
        new ForestFog(),
        new SunRays(),
        new ForestSway(),
        new Petals(),
        new Fireflies(),
        new ForestVoices(),
        new ForestBugs(),
        new SkyAir(),
        new CloudSea(),
        new WindStreaks(),
        new DesertDecor(),
        new Tumbleweeds(),
        new DesertWind(),
        new DustMotes(),
        new SandVeils(),
        new HeatHaze(),
        new DesertNight(),
        new Sandstorm(),
        new StormLightning(),
        new DustDevils(),
        new Vultures(),
        new Mirages(),
        new SandFalls(),
        new SandTracks(),
        new DesertReport(),
        new SkyDragons(),
        new SkyGusts(),
        new AirCurrents(),
        new BirdFlocks(),
        new RisingClouds(),
        new CloudShadows(),
        new Butterflies(),
        new RuinMist(),
        new RelicClouds(),
        new RelicDust(),
        new RelicMist(),
        new RelicShafts(),
        new RelicSparks(),
        // They fit the fog to the far plane.
        new Mountains(),
        new Horizon(),
    ];

    public static IReadOnlyList<Ambience> All => all;

    /// <summary>The one of a kind, for what others read of it.</summary>
    public static T Get<T>() where T : Ambience => all.OfType<T>().First();

    public static void Tick()
    {
        foreach (var ambience in all)
        {
            ambience.Follow();
            ambience.TickIfHere();
        }
    }

    /// <summary>Each changes the air of this frame as those before it left it.</summary>
    public static void Tint(ref Air air)
    {
        foreach (var ambience in all)
        {
            ambience.Follow();
            ambience.TintIfHere(ref air);
        }
    }

    public static void Draw()
    {
        foreach (var ambience in all)
            ambience.DrawIfHere();
    }

    /// <summary>The map goes.</summary>
    public static void Leave()
    {
        foreach (var ambience in all)
            ambience.Abandon();
    }
}
