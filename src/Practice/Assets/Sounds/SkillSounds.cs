/*
 * Writes a wav file for each skill name, made from nothing but tones and noise. Make, which
 * SoundArt.Make calls, pairs each name with its family's recipe and its place in that family's
 * list; the recipe builds a new Track from that number, which is then scaled and written. As the
 * number sets pitches, lengths and noise seeds, moving a name within its list changes its sound.
 */
namespace Orvane.Practice;

/// <summary>What skills sound like. Each family shares a way to sound; its members differ in pitch and length.</summary>
static class SkillSounds
{
    /// <summary>
    /// Sets the peak of the finished mix, so the volumes within a recipe count only against each
    /// other.
    /// </summary>
    const float LOUDNESS = 0.3f;

    /// <summary>
    /// Names are parted by single spaces and counted from 0, so a new one at the end leaves the
    /// others as they are. A slash puts the file in a folder below Sound.
    /// </summary>
    static readonly (Func<int, Track> Make, string Names)[] families =
    [
        (Fire, "eHellFire2_1 eHellFire2_2 eFirebust eFirebustBoom Darklord_firescream flame_strike eFirecracker1 eFirecracker2 SE_Ch_summoner_skill05_explosion01 SE_Ch_summoner_skill05_explosion03 BattleCastle/sCFireArrow"),
        (Ice, "eSuddenIce_1 eSuddenIce_2 eIceArrow sAquaFlash BattleCastle/sCColdAttack"),
        (Spark, "eElec1 eElec2 sDarkElecSpikeReady sDarkElecSpike lightning_shock SE_Ch_summoner_skill01_lightningof SE_Ch_summoner_skill08_chainlightning DSpirit_Missile"),
        (Wind, "sTornado gigantic_storm BattleCastle/sCShockWave eRaidShoot multi_shot infinityArrow DSpirit_Rush BattleCastle/sCMW Ragefighter/Rage_Giantswing Ragefighter/Rage_Giantswing_Att"),
        (Curse, "sEvil eGreatPoison eBlastPoison_1 eBlastPoison_2 eSkull eBloodAttack SE_Ch_summoner_skill02_ssonze SE_Ch_summoner_skill03_sleep SE_Ch_summoner_skill04_blind SE_Ch_summoner_skill07_lifedrain SE_Ch_summoner_weakness SE_Ch_summoner_innovation Rargle SE_Ch_summoner_skill06_requiem01 SE_Ch_summoner_skill06_requiem02 BattleCastle/sCDarkAttack Ragefighter/Rage_Darkside Ragefighter/Rage_Darkside_Att"),
        (Blessing, "sKnightDefense eSoulBarrier eTelekinesis eGreatShield SwellofMagicPower recover caotic Berserker eSummon sDarkCritical BattleCastle/sDSwellMana BattleCastle/sDSwllMana BattleCastle/sDTrans BattleCastle/sDMagicCancel BattleCastle/sDStunCancel BattleCastle/sCDarkAssist Ragefighter/Rage_Buff_1 Ragefighter/Rage_Buff_2 DSpirit_Shout"),
        (Blow, "sKnightSkill1 sKnightSkill2 sKnightSkill3 eRidingSpear sDarkSpear eCombo eRageBlow_1 eRageBlow_2 eRageBlow_3 BLOW_OF_DESTRUCTION sDarkEarthQuake BattleCastle/sDStun BattleCastle/sCHaveyBlow shieldclash Ragefighter/Rage_Thrust Ragefighter/Rage_Thrust_Att Ragefighter/Rage_Stamp Ragefighter/Rage_Stamp_Att Ragefighter/Rage_Dragonlower Ragefighter/Rage_Dragonlower_Att Ragefighter/Rage_Dragonkick Ragefighter/Rage_Dragonkick_Att"),
        (Step, "pHorseStep1 pHorseStep2 pHorseStep3"),
    ];

    public static void Make(AssetFolder assets) =>
        Parallel.ForEach(families.SelectMany(family => family.Names.Split(' ').Select((name, number) => (name, family.Make, number))),
            sound => assets.Write($"Sound/{sound.name}.wav", sound.Make(sound.number).ScaleTo(LOUDNESS).Write()));

    static Track Fire(int n) => new Track(1.1f).Noise(0, 0.9f + n % 3 * 0.06f, 0.1f + n % 4 * 0.04f, 1.6f, 3 + n, 0.04f).Tone(0, 0.7f, 130 - n * 5, 40, 0.45f, 3);

    static Track Ice(int n) => new Track(0.9f).Tone(0, 0.5f, 2300 + n * 130, 2100, 0.16f, 3).Tone(0.08f, 0.5f, 2900 - n * 90, 3000, 0.14f, 3).Tone(0.18f, 0.6f, 1760 + n * 60, 1700, 0.16f, 3).Noise(0, 0.25f, 0.8f, 0.3f, n);

    static Track Spark(int n) => new Track(0.8f).Noise(0, 0.08f, 0.9f, 0.9f, n).Noise(0.1f, 0.06f, 0.8f, 0.8f, n + 1).Noise(0.2f, 0.4f, 0.6f, 0.6f, n + 2).Tone(0, 0.6f, 90 + n * 8, 60, 0.4f, 12);

    static Track Wind(int n) => new Track(1).Noise(0, 0.5f, 0.5f - n % 4 * 0.08f, 0.7f, 6 + n, 0.14f).Noise(0.3f, 0.6f, 0.35f, 0.7f, 7 + n, 0.16f).Tone(0, 0.8f, 420 + n * 30, 900, 0.05f, 2, 0.2f);

    /// <summary>
    /// The second tone begins 12 hertz above the first and ends 9 below it, whatever n is: they
    /// cross a little past the middle, where their beating slows down before it quickens again.
    /// </summary>
    static Track Curse(int n) => new Track(1.3f).Tone(0, 1.2f, 196 - n * 4, 148 - n * 3, 0.25f, 6, 0.2f).Tone(0, 1.2f, 208 - n * 4, 139 - n * 3, 0.22f, 5, 0.25f).Noise(0, 1, 0.12f, 0.3f, n, 0.3f);

    static Track Blessing(int n)
    {
        // The remainder keeps the root from 330 to 522 hertz; the eighth name has the notes of the
        // first again and differs only in its hiss. The factors 1.25 and 1.5 make a major chord.
        float root = 330 + n % 7 * 32;
        return new Track(1.4f).Tone(0, 0.7f, root, root, 0.2f, 3, 0.05f).Tone(0.14f, 0.8f, root * 1.25f, root * 1.25f, 0.18f, 3, 0.05f).Tone(0.28f, 1, root * 1.5f, root * 1.5f, 0.18f, 3, 0.05f).Noise(0, 0.9f, 0.7f, 0.08f, n, 0.3f);
    }

    /// <summary>
    /// The swing comes first, the impact at 0.16 seconds. The remainders of 4 and 5 repeat together
    /// only after 20 names.
    /// </summary>
    static Track Blow(int n) => new Track(0.7f).Noise(0, 0.2f, 0.45f, 0.6f, n, 0.08f).Noise(0.16f, 0.3f, 0.14f + n % 4 * 0.05f, 1.4f, n + 3).Tone(0.16f, 0.4f, 130 + n % 5 * 14, 45, 0.7f, 2);

    static Track Step(int n) => new Track(0.25f).Noise(0, 0.08f, 0.3f, 0.9f, n).Tone(0, 0.12f, 150 + n * 20, 90, 0.5f, 2).Noise(0.09f, 0.08f, 0.25f, 0.6f, n + 4);
}
