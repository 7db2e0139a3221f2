/*
 * Builds effects, background loops, monster voices and music from code and writes them into the
 * asset folder. Make works through the tables stage by stage: each Parallel.ForEach ends before
 * the next begins, while the files within a stage are made side by side, each from a Track of its
 * own. Recipes used more than once, such as Hit, Voice or Growl, are methods that return a Track;
 * Tune turns a row of chords into a piece of music. Effects and tunes are scaled to a fixed peak,
 * loops are not.
 */
namespace Orvane.Practice;

/// <summary>Makes the sounds and tunes of the sample world.</summary>
static class SoundArt
{
    /// <summary>How loud a blow, a cry or a click is at its loudest: several at once leave the music audible.</summary>
    const float EFFECT = 0.3f, MUSIC = 0.8f;

    /// <summary>
    /// The key is the path below Sound without its ending. The values are functions, so a track is
    /// built only when Make asks for it. Volumes count only against each other here, since the mix
    /// is scaled to EFFECT afterwards. Track carries whatever passes its end round to its
    /// beginning, so the parts of a sound that plays once have to end in time: in iWhisper the
    /// second tone stops at 0.12 + 0.36 = 0.48 of 0.5 seconds.
    /// </summary>
    static readonly Dictionary<string, Func<Track>> sounds = new()
    {
        ["iButtonClick"] = () => new Track(0.09f).Tone(0, 0.08f, 900, 620, 0.16f, 2).Noise(0, 0.02f, 0.8f, 0.12f),
        ["iButtonError"] = () => new Track(0.3f).Tone(0, 0.13f, 220, 210, 0.4f, 5).Tone(0.14f, 0.15f, 180, 170, 0.4f, 5),
        ["iButtonMove"] = () => new Track(0.06f).Tone(0, 0.05f, 700, 760, 0.25f),
        ["iCreateWindow"] = () => new Track(0.26f).Tone(0, 0.2f, 420, 840, 0.25f, 2).Noise(0, 0.16f, 0.3f, 0.3f),
        ["iWhisper"] = () => new Track(0.5f).Tone(0, 0.3f, 1046, 1046, 0.25f, 2).Tone(0.12f, 0.36f, 1568, 1568, 0.22f, 2),
        ["iRepair"] = () => Anvil(0.8f),
        ["pGetItem"] = () => new Track(0.36f).Tone(0, 0.14f, 660, 680, 0.3f, 2).Tone(0.08f, 0.26f, 990, 1000, 0.3f, 2),
        ["pDropItem"] = () => new Track(0.3f).Noise(0, 0.16f, 0.2f, 0.8f).Tone(0, 0.2f, 200, 110, 0.4f),
        ["pDropMoney"] = () => new Track(0.6f).Tone(0, 0.3f, 2400, 2380, 0.2f, 3).Tone(0.07f, 0.32f, 2900, 2880, 0.18f, 3).Tone(0.16f, 0.4f, 2600, 2590, 0.16f, 3),
        ["pDrink"] = () => new Track(0.7f).Tone(0, 0.12f, 300, 520, 0.4f).Tone(0.18f, 0.12f, 320, 560, 0.4f).Tone(0.38f, 0.14f, 340, 620, 0.4f),
        ["pEatApple"] = () => new Track(0.4f).Noise(0, 0.12f, 0.7f, 0.6f).Noise(0.18f, 0.14f, 0.5f, 0.5f, 2),
        ["pLevelUp"] = () => Rise(1.8f, 523, 659, 784, 1046),
        ["pHeartBeat"] = () => new Track(0.7f).Tone(0, 0.2f, 70, 45, 0.8f).Tone(0.24f, 0.24f, 64, 40, 0.7f),
        ["pWalk(Soil)"] = () => new Track(0.16f).Noise(0, 0.13f, 0.18f, 0.9f),
        ["pWalk(Grass)"] = () => new Track(0.18f).Noise(0, 0.16f, 0.5f, 0.35f, 4, 0.04f),
        ["pWalk(Snow)"] = () => new Track(0.22f).Noise(0, 0.2f, 0.35f, 0.5f, 5, 0.06f),
        ["pSwim"] = () => new Track(0.5f).Noise(0, 0.4f, 0.14f, 0.9f, 6, 0.1f).Tone(0.1f, 0.16f, 240, 420, 0.12f),
        ["eSwingWeapon1"] = () => new Track(0.3f).Noise(0, 0.28f, 0.4f, 0.6f, 6, 0.1f),
        ["eSwingWeapon2"] = () => new Track(0.34f).Noise(0, 0.3f, 0.28f, 0.8f, 7, 0.12f),
        ["eSwingLightSword"] = () => new Track(0.4f).Noise(0, 0.3f, 0.6f, 0.4f, 8, 0.08f).Tone(0, 0.36f, 1500, 700, 0.12f, 3),
        ["eMeleeHit1"] = () => Hit(1), ["eMeleeHit2"] = () => Hit(2), ["eMeleeHit3"] = () => Hit(3), ["eMeleeHit4"] = () => Hit(4), ["eMeleeHit5"] = () => Hit(5),
        ["eMissileHit1"] = () => Hit(6), ["eMissileHit2"] = () => Hit(7), ["eMissileHit3"] = () => Hit(8), ["eMissileHit4"] = () => Hit(9),
        ["eBow"] = () => new Track(0.4f).Pluck(0, 130, 0.5f, 0.3f).Noise(0.02f, 0.3f, 0.5f, 0.3f, 3, 0.05f),
        ["eCrossbow"] = () => new Track(0.3f).Pluck(0, 190, 0.6f, 0.2f).Noise(0, 0.08f, 0.6f, 0.5f),
        ["eMix"] = () => Rise(1.4f, 392, 440, 494, 587),
        ["eGem"] = () => Rise(0.8f, 1318, 1568, 1976),
        ["eExplosion"] = () => new Track(1.2f).Noise(0, 1.1f, 0.08f, 2.4f).Tone(0, 0.8f, 90, 30, 0.6f),
        ["eThunder"] = () => new Track(2).Noise(0, 0.3f, 0.6f, 0.7f).Noise(0.1f, 1.8f, 0.05f, 3, 2),
        ["aThunder01"] = () => Thunder(4.5f, 1), ["aThunder02"] = () => Thunder(5, 2), ["aThunder03"] = () => Thunder(6, 3),
        ["sMagic"] = () => new Track(0.9f).Tone(0, 0.8f, 300, 1400, 0.25f, 3, 0.1f).Noise(0, 0.7f, 0.6f, 0.15f),
        ["sHellFire"] = () => new Track(1.2f).Noise(0, 1.1f, 0.14f, 1.5f, 3, 0.2f).Tone(0, 1, 120, 50, 0.4f, 4),
        ["sIce"] = () => Rise(0.7f, 2093, 1760, 2349),
        ["sFlame"] = () => new Track(1).Noise(0, 0.9f, 0.2f, 1.1f, 4, 0.15f),
        ["eMeteorite"] = () => new Track(1.4f).Tone(0, 0.6f, 900, 120, 0.2f, 3, 0.2f).Noise(0.5f, 0.8f, 0.1f, 1.8f, 5),
        ["sKnightSkill4"] = () => new Track(1).Noise(0, 0.3f, 0.4f, 0.5f, 6, 0.1f).Noise(0.25f, 0.3f, 0.5f, 0.5f, 7, 0.1f).Noise(0.5f, 0.45f, 0.6f, 0.5f, 8, 0.1f),
        ["eSwellLife"] = () => Rise(1.6f, 294, 370, 440, 587),
        ["ePiercing"] = () => new Track(0.7f).Pluck(0, 150, 0.4f, 0.3f).Noise(0.02f, 0.6f, 0.7f, 0.35f, 9, 0.05f).Tone(0.02f, 0.5f, 1800, 900, 0.08f, 2),
        ["nBlackSmith"] = () => Anvil(1.4f),
        ["pMaleScream1"] = () => Voice(190, 0.4f), ["pMaleScream2"] = () => Voice(210, 0.35f), ["pMaleScream3"] = () => Voice(170, 0.45f), ["pMaleDie"] = () => Voice(160, 1), ["pMaleScream"] = () => Voice(150, 1.2f),
        ["pFemaleScream1"] = () => Voice(360, 0.35f), ["pFemaleScream2"] = () => Voice(390, 0.4f),
        ["aBird1"] = () => Birds(1.2f, 2),
        ["aBird2"] = () => Birds(1.6f, 3),
        ["aMouse"] = () => new Track(0.5f).Tone(0, 0.07f, 2600, 3300, 0.16f, 2).Tone(0.12f, 0.06f, 2900, 3500, 0.14f, 2).Tone(0.3f, 0.09f, 3100, 2500, 0.12f, 2),
        ["aBat"] = () => Enumerable.Range(0, 5).Aggregate(new Track(0.8f), (track, i) => track.Noise(i * 0.13f, 0.09f, 0.24f, 0.3f, i, 0.03f)).Tone(0.2f, 0.06f, 4200, 3600, 0.1f).Tone(0.5f, 0.06f, 4400, 3700, 0.08f),
        ["eBreak"] = () => Enumerable.Range(0, 6).Aggregate(new Track(0.9f).Noise(0, 0.2f, 0.5f, 0.7f), (track, i) => track.Tone(0.03f + i * 0.1f, 0.07f, 900 - i * 70, 700 - i * 60, 0.2f, 4).Noise(0.03f + i * 0.1f, 0.05f, 0.8f, 0.3f, i)),
        ["aGrate"] = () => new Track(0.8f).Noise(0, 0.5f, 0.5f, 0.35f, 4, 0.05f).Tone(0, 0.5f, 1300, 1500, 0.1f, 7, 0.05f).Tone(0.5f, 0.28f, 500, 180, 0.4f, 5),
    };

    /// <summary>What lies below everything else, as quiet as it is made.</summary>
    static readonly Dictionary<string, Func<Track>> loops = new()
    {
        ["aWind"] = () => new Track(11).Noise(0, 11, 0.03f, 0.2f, steady: true)
            .Noise(0, 5, 0.05f, 0.4f, 2, 2.5f).Noise(3.5f, 5.5f, 0.035f, 0.55f, 3, 3).Noise(7.5f, 4.5f, 0.06f, 0.3f, 4, 2),
        ["aRain"] = () => new Track(4).Noise(0, 4, 0.7f, 0.06f, 2, steady: true).Noise(0, 4, 0.2f, 0.09f, 3, steady: true),
        ["aWater"] = () => new Track(6).Noise(0, 6, 0.1f, 0.12f, 4, steady: true).Noise(0, 3.4f, 0.14f, 0.16f, 5, 1.6f).Noise(2.8f, 3.4f, 0.12f, 0.16f, 6, 1.6f),
        ["aDungeon"] = () => new Track(9).Noise(0, 9, 0.02f, 0.5f, 5, steady: true).Tone(0, 9, 55, 55, 0.04f, 3, 4.5f).Tone(2, 4, 82.5f, 81, 0.025f, 2, 2),
        ["aForest"] = () => Birds(8, 5),
        ["w34/zuri_ambi"] = () => Birds(12, 3).Noise(0, 12, 0.04f, 0.16f, 7, steady: true).Noise(2, 6, 0.09f, 0.2f, 8, 3).Tone(7, 1.6f, 330, 290, 0.03f, 2, 0.4f),
        ["w37/kan_ruin_global"] = () => new Track(10).Noise(0, 10, 0.05f, 0.16f, 3, steady: true).Tone(0, 10, 62, 62, 0.03f, 3, 5).Tone(4, 0.2f, 1400, 700, 0.03f).Tone(7.3f, 0.2f, 1250, 640, 0.03f),
        ["w37/kan_ruin_waterfall"] = () => new Track(5).Noise(0, 5, 0.24f, 0.2f, 4, steady: true).Noise(0, 5, 0.06f, 0.24f, 5, steady: true),
        ["w37/kan_ruin_elec"] = () => new Track(4).Tone(0, 4, 100, 100, 0.04f, 9, 2).Noise(0.4f, 0.08f, 0.9f, 0.3f, 2).Noise(1.5f, 0.14f, 0.9f, 0.24f, 3).Noise(3.1f, 0.06f, 0.9f, 0.3f, 4),
        ["w37/kan_ruin_wheel"] = () => new Track(4).Noise(0, 4, 0.12f, 0.12f, 6, steady: true).Tone(0.2f, 0.7f, 210, 170, 0.05f, 6, 0.2f).Tone(2.2f, 0.7f, 200, 175, 0.05f, 6, 0.2f).Noise(1.1f, 0.3f, 0.2f, 0.4f, 2).Noise(3.1f, 0.3f, 0.2f, 0.4f, 3),
        ["w37/kan_ruin_plant"] = () => new Track(5).Tone(0.3f, 0.2f, 500, 260, 0.08f).Tone(1.9f, 0.16f, 620, 330, 0.07f).Tone(3.4f, 0.2f, 460, 240, 0.08f).Noise(0, 5, 0.1f, 0.06f, 8, steady: true),
        ["w38/kan_relic_global"] = () => new Track(8).Tone(0, 8, 50, 50, 0.06f, 6, 4).Tone(0, 8, 75, 75, 0.03f, 4, 4).Noise(0, 8, 0.03f, 0.3f, 9, steady: true),
        ["w38/kan_relic_gear"] = () => Enumerable.Range(0, 8).Aggregate(new Track(4), (track, i) => track.Noise(i * 0.5f, 0.07f, 0.5f, 0.3f, i).Tone(i * 0.5f, 0.2f, 320 + i % 2 * 60, 300, 0.05f, 5)),
        ["w38/kan_relic_incubator"] = () => Enumerable.Range(0, 9).Aggregate(new Track(5).Noise(0, 5, 0.05f, 0.1f, 2, steady: true), (track, i) => track.Tone(i * 0.52f, 0.14f, 240 + i * 37 % 200, 520, 0.05f)),
        ["desert"] = () => new Track(10).Noise(0, 10, 0.05f, 0.1f, 7, steady: true).Noise(0.5f, 4.5f, 0.16f, 0.12f, 8, 2).Noise(4.5f, 5, 0.11f, 0.16f, 9, 2.4f),
        ["aHeaven"] = () => new Track(12).Noise(0, 12, 0.02f, 0.24f, 10, steady: true).Noise(2, 7, 0.04f, 0.26f, 11, 3.4f)
            .Tone(0, 7, 440, 440, 0.012f, 2, 3).Tone(4, 7, 659, 659, 0.01f, 2, 3).Tone(1.5f, 5, 880, 880, 0.006f, 2, 2.4f),
    };

    /// <summary>The voices of the first monsters: how deep they are, in the order of the game's own list.</summary>
    static readonly (string Name, float Pitch)[] monsters =
    [
        ("mBull", 90), ("mHound", 150), ("mBudge", 420), ("mDarkKnight", 80), ("mWizard", 130), ("mGiant", 55), ("mLarva", 260), ("mHellSpider", 340), ("mGhost", 240), ("mOgre", 70), ("mGorgon", 65), ("mGoblin", 300),
        ("mYeti", 75), ("mIceMonster", 115), ("mHomord", 60), ("mIceQueen", 330), ("mAssassin", 170), ("mWorm", 200),
    ];

    /// <summary>Those of later ones, whose sounds have no common names.</summary>
    static readonly (string Names, float Pitch)[] otherMonsters =
    [
        ("mBalrog1 mBalrog2 mBalrogDie", 58), ("mHydra1 mHydraAttack1", 95), ("mBahamut1", 85), ("mBepar1 mBepar2", 250), ("mGolemDie", 50), ("mutant1 mutant2 mutant_attack1", 105),
        ("blood1 blood_attack1 blood_attack2 blood_die", 160), ("mSvIdle1 mSvIdle2 mSvAttack1 mSvAttack2 mSvDeath", 140), ("mDsIdle1 mDsIdle2 mDsAttack1 mDsAttack2 mDsDeath", 70),
        ("mBSoldierIdle1 mBSoldierIdle2 mBSoldierAttack1 mBSoldierAttack2 mBSoldierDeath", 120), ("mEsisIdle mEsisAttack1 mEsisAttack2 mEsisDeath", 290), ("mDAngelIdle mDAngelAttack mDAngelDeath", 210),
        ("jaikan1 jaikan2 jaikan_attack1 jaikan_attack2 jaikan_die", 180), ("mLizardKing1 mLizardKing2", 110), ("mCursedKing1 mCursedKing2 mCursedKingDie1", 62),
        ("mHunter2 mOrcCapAttack1 mOrcArcherAttack1", 145),
    ];

    /// <summary>Root notes of the chords, in semitones above A, and how many beats there are a minute.</summary>
    static readonly (string Name, int[] Chords, bool Minor, float Speed)[] tunes =
    [
        ("login_theme", [0, 7, 9, 5, 0, 7, 5, 7], false, 96),
        ("main_theme", [3, 8, 10, 3, 0, 8, 10, 10], false, 120),
        ("Pub", [0, 0, 5, 5, 7, 5, 0, 7], false, 150),
        ("Dungeon", [0, 8, 5, 7], true, 76),
        ("Ruzuvo", [0, 3, 10, 5, 0, 3, 7, 7], true, 92),
        ("Church", [0, 5, 7, 0, 9, 5, 7, 0], false, 60),
        ("rodeda", [5, 0, 3, 10], true, 84),
        ("Noria", [0, 4, 5, 7, 9, 5, 0, 7], false, 88),
        ("duruve", [0, 1, 10, 0, 5, 1, 8, 0], true, 104),
        ("ruvuvu", [0, 7, 2, 9, 5, 0, 7, 2], false, 70),
        ("kalima", [0, 1, 0, 8], true, 66),
        ("ImperialGuardianFort", [0, 0, 8, 10], true, 132),
        ("Zuri", [0, 3, 5, 10, 0, 8, 5, 7], true, 100),
        ("zeruvuz_1st", [0, 5, 3, 8], true, 72),
        ("zeruvuz_2nd", [0, 1, 5, 0], true, 112),
        ("iDoppelganger", [0, 8, 1, 7], true, 120),
    ];

    /// <summary>
    /// The seed reaches only the melodies of the tunes. Files are written from several threads at
    /// once, so AssetFolder.Write has to bear that.
    /// </summary>
    public static void Make(AssetFolder assets, int seed)
    {
        Parallel.ForEach(sounds, sound => assets.Write($"Sound/{sound.Key}.wav", sound.Value().ScaleTo(EFFECT).Write()));
        // Loops are not scaled: the volumes in their table are final, and changing one changes how
        // loud the place is.
        Parallel.ForEach(loops, loop => assets.Write($"Sound/{loop.Key}.wav", loop.Value().Write()));
        Parallel.ForEach(monsters, monster =>
        {
            // Five files for each monster, told apart by pitch and length. From mBull with 90
            // hertz come mBull1 at 90, mBullAttack2 at 135 and mBullDie at 72, the longest of
            // them.
            foreach (var (suffix, height, length) in new[] { ("1", 1f, 0.6f), ("2", 1.15f, 0.5f), ("Attack1", 1.4f, 0.35f), ("Attack2", 1.5f, 0.4f), ("Die", 0.8f, 1.1f) })
                assets.Write($"Sound/{monster.Name}{suffix}.wav", Growl(monster.Pitch * height, length).ScaleTo(EFFECT).Write());
        });
        // Flattened to single names first, so that the work is shared out by file and not by
        // monster.
        Parallel.ForEach(otherMonsters.SelectMany(one => one.Names.Split(' ').Select(name => (name, one.Pitch))), sound =>
        {
            // The name decides the kind of cry. "ttack" and "ie" leave out the first letter
            // because both Attack and attack, Die and die occur; the trimmed 1 lets
            // mCursedKingDie1 count as a death. Whatever matches neither is an idle cry at the
            // monster's own pitch.
            var (height, length) = sound.name.Contains("ttack") ? (1.4f, 0.35f) : sound.name.TrimEnd('1').EndsWith("ie") || sound.name.EndsWith("Death") ? (0.8f, 1.1f) : (1, 0.6f);
            // Keeps a second cry from sounding like the first: blood_attack2 has 160 * 1.4 * 1.15,
            // about 258 hertz, against 224 for blood_attack1.
            if (sound.name.EndsWith('2'))
                height *= 1.15f;
            assets.Write($"Sound/{sound.name}.wav", Growl(sound.Pitch * height, length).ScaleTo(EFFECT).Write());
        });
        SkillSounds.Make(assets);
        assets.Write("Sound/mSpider1.wav", Growl(380, 0.4f).ScaleTo(EFFECT).Write());
        // Tune has already scaled its track to MUSIC, so nothing is scaled here.
        Parallel.ForEach(tunes, tune => assets.Write($"Music/{tune.Name}.ogg", Tune(tune.Chords, tune.Minor, tune.Speed, seed).WriteOgg()));
    }

    /// <summary>
    /// Notes enter one after another and ring on together. At least one is needed: a silent track
    /// has a peak of zero, by which ScaleTo would divide.
    /// </summary>
    static Track Rise(float length, params ReadOnlySpan<float> notes)
    {
        var track = new Track(length);
        // The entries share the first 40 % of the length. For pLevelUp, with 1.8 seconds and four
        // notes, they are 0.18 apart; the last begins at 0.54 and lasts 1.24, which leaves 0.02
        // seconds before the end.
        float step = length * 0.4f / notes.Length;
        for (int i = 0; i < notes.Length; i++)
            track.Tone(i * step, length - i * step - 0.02f, notes[i], notes[i], 0.2f, 3);
        return track;
    }

    /// <summary>
    /// Length of the hiss goes by the remainder of 3 and brightness by that of 4, so the two
    /// together repeat only after 12 kinds; the pitch of the thump rises by 14 hertz with each.
    /// </summary>
    static Track Hit(int kind) => new Track(0.3f).Noise(0, 0.1f + kind % 3 * 0.04f, 0.3f + kind % 4 * 0.12f, 0.8f, kind).Tone(0, 0.2f, 150 + kind * 14, 70, 0.5f, 2);

    /// <summary>From afar: a crack that is hardly heard, then a roll that comes and goes.</summary>
    static Track Thunder(float length, int kind)
    {
        var track = new Track(length).Noise(0, 0.5f, 0.22f, 0.5f, kind);
        // Higher kinds have more rolls: 4, 5 and 6 for the three thunders. Each lasts 0.34 of the
        // length but the next begins after 0.16, so they overlap, and each is weaker than the last
        // by 0.4. The seed kind * 7 + i gives every roll a hiss of its own.
        for (int i = 0; i < 3 + kind; i++)
            track.Noise(0.2f + i * length * 0.16f, length * 0.34f, 0.03f + 0.012f * Noise.Random(i, 0, kind), 2.6f - 0.4f * i, kind * 7 + i, length * 0.08f);
        return track;
    }

    /// <summary>
    /// The upper tone is no whole multiple of the lower, about 1.67 times it, which rings like
    /// metal and not like a string. It also dies away sooner.
    /// </summary>
    static Track Anvil(float length) => new Track(length).Tone(0, length - 0.01f, 1870, 1860, 0.2f, 4).Tone(0, length * 0.6f, 3130, 3120, 0.12f, 2).Noise(0, 0.03f, 0.8f, 0.5f);

    /// <summary>
    /// The pitch is the middle of a fall: 190 slides from 228 to 152 hertz. The extra 0.05 seconds
    /// keep the end of the cry from running into its beginning.
    /// </summary>
    static Track Voice(float pitch, float length) => new Track(length + 0.05f).Tone(0, length, pitch * 1.2f, pitch * 0.8f, 0.22f, 8, 0.04f).Noise(0, length, 0.3f, 0.12f);

    /// <summary>
    /// Two tones some 3 % apart beat against each other, which makes the voice rough. At 90 hertz
    /// the second has 92.7, so there are 2.7 beats a second at first; higher voices flutter faster.
    /// </summary>
    static Track Growl(float pitch, float length) => new Track(length + 0.05f).Tone(0, length, pitch, pitch * 0.7f, 0.24f, 9, 0.06f).Tone(0, length, pitch * 1.03f, pitch * 0.72f, 0.2f, 7, 0.06f).Noise(0, length, 0.2f, 0.3f, 3, 0.06f);

    /// <summary>
    /// Makes count calls of three chirps each, for single cries as well as loops. The pitches are
    /// drawn by chirp and count alone, so length does not enter into them.
    /// </summary>
    static Track Birds(float length, int count)
    {
        var track = new Track(length);
        for (int i = 0; i < count * 3; i++)
        {
            // The whole-number division i / 3 gives the call, i % 3 the chirp in it. Birds(1.2f,
            // 2) starts its calls at 0.108 and 0.648 seconds, and the last chirp ends at about
            // 1.04, within the track. Calls have an odd number of chirps, so they go up, down, up
            // and then down, up, down by turns.
            float start = (i / 3 + 0.2f) * length / count * 0.9f + i % 3 * 0.14f, pitch = 2200 + Noise.Random(i, 0, count) * 1600;
            track.Tone(start, 0.11f, pitch, pitch * (i % 2 == 0 ? 1.3f : 0.8f), 0.1f);
        }
        return track;
    }

    /// <summary>A harp over slow chords, some 20 seconds that lead back to their beginning.</summary>
    static Track Tune(int[] chords, bool minor, float speed, int seed)
    {
        const int BEATS = 4;
        float beat = 60 / speed, bar = beat * BEATS;
        // As many whole rounds of the chords as fit into 20 seconds, but at least one; a broken
        // round would not lead back to the first chord. ImperialGuardianFort takes 7.3 seconds a
        // round and gets two, so 8 bars; Church takes 32 and still gets its one.
        int bars = chords.Length * Math.Max((int)(20 / (bar * chords.Length)), 1);
        // Semitones above a root, the last being its octave. The scales have five notes.
        int[] chord = minor ? [0, 3, 7, 12] : [0, 4, 7, 12], scale = minor ? [0, 3, 5, 7, 10, 12] : [0, 2, 4, 7, 9, 12];
        // 0 is the A at 110 hertz, and 12 more double it.
        float Pitch(int semitones) => 110 * MathF.Pow(2, semitones / 12f);

        // Exactly as long as the bars: strings still sounding at the end die away over the
        // beginning, which hides the seam.
        var track = new Track(bars * bar);
        for (int i = 0; i < bars; i++)
        {
            int root = chords[i % chords.Length];
            // The string gives the bass. The tone an octave above swells slowly and lasts a tenth
            // longer than the bar, so that it reaches into the next chord.
            track.Pluck(i * bar, Pitch(root), 0.3f, 3).Tone(i * bar, bar * 1.1f, Pitch(root + 12), Pitch(root + 12), 0.035f, 3, bar * 0.4f);
            for (int half = 0; half < BEATS * 2; half++)
            {
                float start = i * bar + half * beat / 2;
                // Eight half beats over four notes: the chord is climbed twice in each bar.
                track.Pluck(start, Pitch(root + 12 + chord[half % chord.Length]), 0.12f, 1.4f);
                // The melody rests now and then; every other phrase repeats the one before.
                float choice = Noise.Random(half, i / 2 % 4, seed);
                // Melody notes fall on whole beats only. They are counted from the first chord and
                // not from the current root, so the melody keeps its key while the chords move.
                // The factor 97 spreads close values over different notes: 0.5 gives 48, remainder
                // 0, the lowest note; 0.3 gives 29, remainder 5, the octave.
                if (half % 2 == 0 && choice > 0.25f)
                    track.Pluck(start, Pitch(24 + chords[0] + scale[(int)(choice * 97) % scale.Length]), 0.2f, 2);
            }
        }
        // Comes last, because tails carried round to the beginning add to the peak.
        return track.ScaleTo(MUSIC);
    }
}
