/*
 * Plays bird calls and water sounds on two separate timers. Enter starts the timers and collects
 * the map's water tiles once. Tick then only measures those tiles against View.Focus.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Birds by day, and water near its banks.</summary>
sealed class ForestVoices : Ambience
{
    const float HEARD_WITHIN = 500;

    static readonly string[] calls = ["Sound/aForest", "Sound/aBird1", "Sound/aBird2"];

    List<GamePoint> water = [];
    float nextCall, nextWater;

    protected override Section Wish => Section.On("forest", "sound");

    /// <summary>
    /// ForestGround gets no tree types, as only its water is used here.
    /// </summary>
    protected override void Enter()
    {
        (water, nextCall, nextWater) = (new ForestGround([]).Water, Now + Real(6, 14), Now);
        Log.Info($"[Bosque] mapa {MapLoader.LoadedMap}: {water.Count} casillas de agua");
    }

    protected override void Leave() => water = [];

    public override void Tick()
    {
        if (Now >= nextCall)
        {
            // Set before the test of daylight, so a call skipped in the dark waits for the next
            // turn.
            nextCall = Now + Real(Settings.Number("birdMin", 14, 1, 3600), Settings.Number("birdMax", 32, 1, 3600));
            float day = Maths.Clamp01(Settings.ByHour("dayByHour", 1));
            if (day > 0.3f)
                Sound(calls[Whole(calls.Length)], volume: day * Settings.Number("birdVolume", 0.45f));
        }
        if (Now < nextWater)
            return;
        nextWater = Now + Real(5, 7);
        if (water.Exists(static place => place.Along(View.Focus) < HEARD_WITHIN))
            Sound("Sound/aWater", volume: Settings.Number("waterVolume", 0.4f));
    }
}
