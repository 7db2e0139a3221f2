/*
 * Times lightning and thunder by the strength of the sandstorm. Tick plays thunder that is due,
 * then either waits or calls Strike, which fixes the bolt's place, height and look and the moments
 * of the next bolt and the thunder. Tint and Draw both read Flash, which follows from the time
 * since struckAt, so the sky and the bolt light up together.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>While a storm of sand is strong, lightning strikes ahead, and thunder follows it.</summary>
sealed class StormLightning : Ambience
{
    /// <summary>
    /// Stands for "no time set". It must stay negative, since Tick tests next &lt; 0 and thunderAt
    /// &gt; 0.
    /// </summary>
    const float NONE = -100;

    static readonly Color white = new(1, 0.95f, 0.88f);

    float struckAt = NONE, next = NONE, thunderAt = NONE;
    int thunder;
    GamePoint foot;
    float high;
    bool isMirrored;

    protected override Section Wish => Desert.Wish("lightning");

    float Flash => DoubleFlash.At(Now - struckAt);

    protected override void Leave() => (struckAt, next, thunderAt) = (NONE, NONE, NONE);

    public override void Tick()
    {
        // Comes before the storm check, so a bolt's thunder is still heard if the storm weakens
        // meanwhile.
        if (thunderAt > 0 && Now >= thunderAt)
        {
            thunderAt = NONE;
            if (Settings.Is("sound", true))
                Sound($"Sound/aThunder0{thunder}", volume: Settings.Number("volume", 0.55f));
        }
        // Forgetting the planned bolt means that a storm which grows strong again first waits 2 to
        // 6 seconds.
        if (PassingStorm.Strength < Settings.Number("minStorm", 0.6f))
            next = NONE;
        else if (next < 0)
            next = Now + Real(2, 6);
        else if (Now >= next)
            Strike();
    }

    protected override void Tint(ref Air air)
    {
        float flash = Flash * Settings.Number("flash", 0.35f, 0, 1);
        if (flash <= 0.001f)
            return;
        var color = Settings.Color("flashColor", white);
        air.Fog = Color.Lerp(air.Fog, color, flash);
        // The mist takes only half the flash that the fog takes.
        air.Mist = air.Mist with { Color = Color.Lerp(air.Mist.Color, color, flash / 2) };
    }

    public override void Draw()
    {
        float flash = Flash;
        if (flash <= 0.01f || !Settings.Is("bolt", true))
            return;
        var color = (Settings.Color("boltColor", white) * (flash * Settings.Number("boltAlpha", 0.5f))).WithAlpha(1);
        // It stands upright, with its broad side to the camera.
        var side = new GamePoint(View.Forward.Y, -View.Forward.X, 0).Direction() * (high * 0.35f * (isMirrored ? -1 : 1));
        // Each side reaches 0.35 of the height, so a bolt 1700 high is 1190 wide. A negative side
        // swaps left and right and so mirrors the picture.
        Sheets.Mega[0].Quad(foot - side, foot + side, foot + side + (0, 0, high), foot - side + (0, 0, high), color);
    }

    void Strike()
    {
        // Flashes that follow each other quickly can harm people, whatever the settings say.
        float least = MathF.Max(Settings.Number("min", 7), 1), far = Settings.Number("distance", 2600) * Real(0.85f, 1.2f), aside = Real(-1, 1) * far * 0.55f;
        // If max is set below min, the pause is just min, and never under one second.
        next = Now + Real(least, MathF.Max(Settings.Number("max", 18), least));
        struckAt = Now;
        var ahead = View.Forward.WithZ(0).Direction() is { Length: > 0 } way ? way : (0, 1, 0);
        // The bolt lands up to 0.55 of its distance to the left or right of straight ahead.
        foot = DesertSand.Ground(View.Focus + ahead * far + new GamePoint(-ahead.Y, ahead.X, 0) * aside);
        high = Settings.Number("height", 1700) * Real(0.8f, 1.2f);
        isMirrored = OneIn(2);
        float soonest = Settings.Number("delayMin", 0.6f);
        thunderAt = Now + Real(soonest, MathF.Max(Settings.Number("delayMax", 2.5f), soonest));
        // Chosen now, but used only when Tick finds the thunder due.
        thunder = Whole(1, 4);
    }
}
