namespace Orvane;

/// <summary>Now and then the wind between the sky islands swells with a whoosh, and dies down again.</summary>
sealed class SkyGusts : Ambience
{
    float next, began;

    /// <summary>0 between gusts, 1 at their height.</summary>
    public static float Strength { get; private set; }

    protected override Section Wish => SkyIslands.Wish("gust");

    protected override void Enter() => (next, began) = (Now + Real(8, 20), -100);

    protected override void Leave() => Strength = 0;

    public override void Tick()
    {
        const float SWELLS = 2, DIES = 6, OVER = 9;
        if (Now >= next)
        {
            began = Now;
            // Never one upon the other.
            float least = Settings.Number("min", 25, OVER, 3600);
            next = Now + Real(least, MathF.Max(Settings.Number("max", 50), least));
            Sound("Sound/aWind", volume: Settings.Number("volume", 0.35f));
        }
        float since = Now - began, share = Math.Clamp(MathF.Min(since / SWELLS, (OVER - since) / (OVER - DIES)), 0, 1);
        Strength = share * share * (3 - 2 * share);
    }
}
