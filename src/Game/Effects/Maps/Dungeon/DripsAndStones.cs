using Orvane.Engine;

namespace Orvane;

/// <summary>Stones and drops that fall from the ceiling, dust in the air, and what one hears of all that.</summary>
sealed class DripsAndStones : DungeonDressing
{
    /// <summary>In seconds: whatever the settings say, a sound that is heard now and then is no long noise.</summary>
    const float LEAST_PAUSE = 1;

    FallingRubble? stones;
    Drips? drips;
    Motes? motes;
    Section sound;
    float nextWind, nextDrip, nextCrackle;

    protected override void Enter()
    {
        if (DungeonTiles.Here is not { } tiles)
            return;
        sound = Settings.Part("sound");
        if (Settings.Part("stones") is { IsOn: true } forStones)
            stones = new(forStones, Home);
        if (Settings.Part("drips") is { IsOn: true } forDrips)
            drips = new(tiles, forDrips);
        // The only part that has to be switched on.
        if (Settings.Part("dust") is var forDust && forDust.Is("on", false))
            motes = new(forDust);
        (nextWind, nextDrip) = (Now + Real(8, 20), Now + Real(6, 15));
    }

    protected override void Leave() => (stones, drips, motes, sound) = (null, null, null, default);

    public override void Tick()
    {
        stones?.Tick();
        drips?.Tick();
        motes?.Tick();
        if (sound.IsOn)
            MakeSounds();
    }

    public override void Draw()
    {
        drips?.Draw();
        motes?.Draw();
    }

    void MakeSounds()
    {
        if (Now >= nextWind)
        {
            nextWind = Now + MathF.Max(Real(sound.Number("windMin", 25), sound.Number("windMax", 55)), LEAST_PAUSE);
            Play("Sound/aWind", sound.Number("windVolume", 0.3f));
        }
        if (Now >= nextDrip)
        {
            nextDrip = Now + MathF.Max(Real(sound.Number("dripMin", 18), sound.Number("dripMax", 40)), LEAST_PAUSE);
            Play("Sound/aDungeon", sound.Number("dripVolume", 0.4f));
        }
        if (Now >= nextCrackle && (Ambiences.Get<DungeonFire>().IsLavaNear || Ambiences.Get<DungeonDecor>().HasBrazierWithin(400)))
        {
            nextCrackle = Now + Real(2.6f, 4);
            Play("Sound/sFlame", sound.Number("crackleVolume", 0.35f));
        }
    }

    static void Play(string file, float volume)
    {
        if (volume > 0)
            Sound(file, volume: volume);
    }
}
