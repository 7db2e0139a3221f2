/*
 * Maps sound numbers to asset paths, and monster models and skills to sound numbers. The three
 * tables are parsed from text once, by the static initializers, and are only read afterwards. A
 * caller takes a number from the constants, Monster or Skill and gives it to RynAudio.Play, which
 * looks up the path in Files and plays nothing when there is none. The death of monster model 1,
 * for example, is the fifth number of its row, 214, which Files ties to mBullDie. The number is
 * the one key between the tables, so a name that moves in Files needs its users changed as well.
 */
using System.Collections.Frozen;
using System.Globalization;

namespace Orvane;

/// <summary>Which file a sound is, and the sounds of monsters and skills.</summary>
static class RynSoundTable
{
    /// <summary>
    /// These repeat positions in Files by hand, and nothing compares the two: CLICK01 is 25 because
    /// iButtonClick stands right after the number 25, and JEWEL01 is 69 because eGem is the second
    /// name after 68. A constant that no longer fits plays another sound or none. Those in
    /// RynAudio.soonNeeded are stricter, since OnCreate reads Files by index and throws when the
    /// entry is absent. ATTACK_MELEE_HIT1, ATTACK_MISSILE_HIT1, BRANDISH_SWORD01, HUMAN_SCREAM01
    /// and FEMALE_SCREAM01 are also bases to which a die roll is added, so the names after them
    /// must stay variants of the same noise.
    /// </summary>
    public const int
        WIND01 = 0, RAIN01 = 1, FOREST01 = 2, DUNGEON01 = 3, TOWER01 = 5, WATER01 = 6, DESERT01 = 7, HUMAN_WALK_GROUND = 8,
        HUMAN_WALK_GRASS = 9, HUMAN_WALK_SNOW = 10, HUMAN_WALK_SWIM = 11, HEAVEN01 = 20, CLICK01 = 25, INTERFACE01 = 28, GET_ITEM01 = 29,
        DROP_ITEM01 = 30, DROP_GOLD01 = 31, DRINK01 = 32, EAT_APPLE01 = 33, BRANDISH_SWORD01 = 60, BRANDISH_SWORD02 = 61,
        BRANDISH_SWORD03 = 62, JEWEL01 = 69, ATTACK_MELEE_HIT1 = 70, ATTACK_MISSILE_HIT1 = 75, BOW01 = 85, CROSSBOW01 = 86, MIX01 = 87,
        CHANGE_UP = 102, HUMAN_SCREAM01 = 105, HUMAN_SCREAM04 = 108, FEMALE_SCREAM01 = 109, FEMALE_SCREAM02 = 110, MAGIC = 118, BONE1 = 123,
        LEVEL_UP = 152, RUN_DARK_HORSE_1 = 451, RUN_DARK_HORSE_2 = 452, RUN_DARK_HORSE_3 = 453, DARKLORD_PAIN = 454, DARKLORD_DEAD = 455,
        ATTACK_SPEAR = 456, DSPIRIT_MISSILE = 464, DSPIRIT_SHOUT = 465, DSPIRIT_RUSH = 466, JEWEL02 = 721;

    /// <summary>Paths below the assets folder, without their endings, by sound.</summary>
    public static readonly FrozenDictionary<int, string> Files = ReadFiles(
        """
        0 aWind aRain aForest aDungeon iTitle aTower aWater desert pWalk(Soil) pWalk(Grass) pWalk(Snow) pSwim aBird1 aBird2 aBat aMouse aGrate aDoor
        aCastleDoor mAssassin1 aHeaven aThunder01 aThunder02 aThunder03
        25 iButtonClick iButtonError iButtonMove iCreateWindow pGetItem pDropItem pDropMoney pDrink pEatApple pHeartBeat pEnergy
        37 iRepair iWhisper
        40 iFMSGAlert iFMailAlert iFLogInAlert
        60 eSwingWeapon1 eSwingWeapon2 eSwingLightSword
        64 eExplosion
        66 eMeteorite
        68 eBreak eGem eMeleeHit1 eMeleeHit2 eMeleeHit3 eMeleeHit4 eMeleeHit5 eMissileHit1 eMissileHit2 eMissileHit3 eMissileHit4
        80 eThunder
        85 eBow eCrossbow eMix eFirecracker1 eFirecracker2 eMedal iEvent3min iEventStart iEventEnd eMonsterBoom1 eMonsterBoom2 pMaleScream eWallFall
        102 nMalonSkillMaster ePhoenixExp
        105 pMaleScream1 pMaleScream2 pMaleScream3 pMaleDie pFemaleScream1 pFemaleScream2 sKnightDefense sKnightSkill1 sKnightSkill2 sKnightSkill3
        sKnightSkill4 sTornado sEvil sMagic sHellFire sIce sFlame sAquaFlash mBone1 mBone2 eRidingSpear eRaidShoot eSwellLife
        129 ePiercing eIceArrow eTelekinesis eSoulBarrier eBloodAttack eHitGate eHitGate2 eHitCristal eDownGate eCrow iBloodCastle iDuelWindow iDuelStart
        eBlastPoison_1 eBlastPoison_2 eSuddenIce_1 eSuddenIce_2 eHellFire2_1 eHellFire2_2 eCombo eRageBlow_1 eRageBlow_2 eRageBlow_3 pLevelUp iChaosCastle
        156 eElec1 eElec2 aChaos aChaosEnd nHarp nMix nBlackSmith
        210 mBull1 mBull2 mBullAttack1 mBullAttack2 mBullDie mHound1 mHound2 mHoundAttack1 mHoundAttack2 mHoundDie mBudge1 mBudgeAttack1 mBudgeDie mSpider1
        225 mDarkKnight1 mDarkKnight2 mDarkKnightAttack1 mDarkKnightAttack2 mDarkKnightDie mWizard1 mWizard2 mWizardAttack1 mWizardAttack2 mWizardDie
        mGiant1 mGiant2 mGiantAttack1 mGiantAttack2 mGiantDie mLarva1 mLarva2 mHellSpider1 mHellSpiderAttack1 mHellSpiderDie mGhost1 mGhost2 mGhostAttack1
        mGhostAttack2 mGhostDie mOgre1 mOgre2 mOgreAttack1 mOgreAttack2 mOgreDie mGorgon1 mGorgon2 mGorgonAttack1 mGorgonAttack2 mGorgonDie mIceMonster1
        mIceMonster2 mIceMonsterDie mWorm1 mWorm2 mWormDie mHomord1 mHomord2 mHomordAttack1 mHomordDie mIceQueen1 mIceQueen2 mIceQueenAttack1
        mIceQueenAttack2 mIceQueenDie mAssassinAttack1 mAssassinAttack2 mAssassinDie mYeti1 mYeti2 mYetiAttack1 mYetiDie mGoblin1 mGoblin2 mGoblinAttack1
        mGoblinAttack2 mGoblinDie mScorpion1 mScorpion2 mScorpionAttack1 mScorpionAttack2 mScorpionDie mBeetle1 mBeetleAttack1 mBeetleDie mHunter1 mHunter2
        mHunterAttack1 mHunterAttack2 mHunterDie mWoodMon1 mWoodMon2 mWoodMonAttack1 mWoodMonAttack2 mWoodMonDie mArgon1 mArgon2 mArgonAttack1 mArgonAttack2
        mArgonDie mGolem1 mGolem2 mGolemAttack1 mGolemAttack2 mGolemDie
        316 mSatanAttack1
        318 mBalrog1 mBalrog2
        322 mBalrogDie mShadow1 mShadow2 mShadowAttack1 mShadowAttack2 mShadowDie
        336 mBali1 mBali2 mBaliAttack1 mBaliAttack2 mBahamut1
        342 mBepar1 mBepar2
        345 mValkyrie1
        347 mValkyrieDie mLizardKing1 mLizardKing2
        351 mHydra1 mHydraAttack1 iron1 iron_attack1 jaikan1 jaikan2 jaikan_attack1 jaikan_attack2 jaikan_die blood1 blood_attack1 blood_attack2 blood_die
        death1 death_attack1 death_die mutant1 mutant2 mutant_attack1 mCursedKing1 mOrcCapAttack1 mOrcArcherAttack1 mCursedKingDie1 mCursedKing2 mDrakan1
        mDrakanAttack1 mDrakanDie mPhantom1 mPhantomAttack1 mPhantomDie mRainner1 mRainnerAttack1 mRainnerDie
        385 mAlquamosAttack1 mAlquamosDie mMolt1 mMoltAttack1 mMoltDie mMegaCrust1 mMegaCrustAttack1 mMegaCrustDie mPhoenix1
        395 mPhoenixAttack1 mMagicSkull mMagicSkull
        399 mBlackSkullDie mBlackSkullAttack mGhaintOrgerDie mRedSkull mRedSkullDie mRedSkullAttack mDAngelIdle mDAngelAttack mDAngelDeath mBSoldierIdle1
        mBSoldierIdle2 mBSoldierAttack1 mBSoldierAttack2 mBSoldierDeath mEsisIdle mEsisAttack1 mEsisAttack2 mEsisDeath mDsIdle1 mDsIdle2 mDsAttack1
        mDsAttack2 mDsDeath mLsIdle1 mLsIdle2 mLsAttack1 mLsAttack2 mLsDeath mNecronIdle1 mNecronIdle2 mNecronAttack1 mNecronAttack2 mNecronDeath mSvIdle1
        mSvIdle2 mSvAttack1 mSvAttack2 mSvDeath mLvIdle1 mLvIdle2 mLvAttack1 mLvAttack2 mLvDeath mRurovuIdle mRurovuAttack1 mRurovuAttack2
        445 BattleCastle/ mSpearMercAttack mSpearMercDeath
        451 pHorseStep1 pHorseStep2 pHorseStep3 pDarkPain pDarkDeath sDarkSpear eFirebust eFirebustBoom eSummon sDarkElecSpikeReady sDarkElecSpike
        sDarkEarthQuake sDarkCritical DSpirit_Missile DSpirit_Shout DSpirit_Rush aKalima aKalima01 aKalima02 aKalimaWaterFall aKalimaStone mDeathBubble
        mRurovuAmbient1 mRurovuAmbient2 mRurovuRoar mRurovuSight mRurovuShudder mRurovuDestory eSkull eGreatPoison eGreatShield
        482 BattleCastle/ aSiegeAmbi RanAmbi1 RanAmbi2 RanAmbi3 RanAmbi4 RanAmbi5 oGuardStoneDis oProtectionDis oSWFire oSWHitG oSWHit oCDoorMove
        mGMercAttack
        495 w31/ aW31 mAWidle1 mAWidle2 mAWattack1 mAWattack2 mAWdeath mLWidle1 mLWidle2 mLWattack1 mLWattack2 mLWdeath mPGidle1 mPGidle2 mPGattack1
        mPGattack2 mPGeff1 mPGdeath mQBidle1 mQBidle2 mQBattack1 mQBattack2 mQBdeath mFGidle1 mFGidle2 mFGattack1 mFGattack2 mFGdeath mELOidle1 mELOattack1
        mELOattack2 mELOeff1 mELOdeath
        527 w35/ crywolf_ambi ww_idle1 ww_idle2 ww_attack1 ww_attack2 ww_death ww_s1_idle1 ww_s1_idle2 ww_s1_attack1 ww_s1_attack2 ww_s1_death ww_s2_idle1
        ww_s2_idle2 ww_s2_attack1 ww_s2_attack2 ww_s2_death ww_s3_idle1 ww_s3_idle2 ww_s3_attack1 ww_s3_attack2 ww_s3_death soram_idle1 soram_idle2
        soram_attack1 soram_attack2 soram_death balram_idle1 balram_idle2 balram_attack1 balram_attack2 balram_death balga_idle1 balga_idle2 balga_at1
        balga_at2 balga_death balga_skill1 balga_skill2 darkelf_idle1 darkelf_idle2 darkelf_at1 darkelf_at2 darkelf_death darkelf_skill1 darkelf_skill2
        dths_idle1 dths_idle2 dths_at1 dths_at2 dths_deat tanker_attack tanker_death spawn_single CW_win CW_lose
        582 w34/ zuri_ambi bg_idle1 bg_idle2 bg_attack1 bg_attack2 bg_death dr_idle1 dr_idle2 dr_attack1 dr_attack2 dr_death dt_idle1 dt_idle2 dt_attack1
        dt_attack2 dt_death fo_idle1 fo_idle2 fo_attack1 fo_attack2 fo_death hm_idle1 hm_idle2 hm_attack1 hm_firelay hm_bloodywind hm_death wq_idle1
        wq_idle2 wq_attack1 wq_attack2 wq_death
        614 w37/ kan_ruin_waterfall kan_ruin_elec kan_ruin_wheel kan_ruin_plant kan_ruin_global ber_idle-01 ber_idle-02 ber_attack-01 ber_attack-02
        ber_death gigan_idle-01 gigan_attack-01 gigan_attack-02 gigan_death geno_idle-01 geno_idle-02 geno_attack-01 geno_attack-02 geno_death kenta_idle-01
        kenta_idle-02 kenta_attack-01 kenta_skill-01 kenta_death blade_idle-01 blade_idle-02 blade_attack-01 blade_attack-02 blade_death sati_idle-01
        sati_idle-02 sati_attack-01 sati_attack-02 sati_death swolf_idle-01 swolf_idle-02 swolf_attack-01 swolf_attack-02 swolf_death ir_idle-01 ir_idle-02
        ir_attack-01 ir_attack-02 ir_death
        658 w38/ kan_relic_gear kan_relic_incubator kan_relic_hole kan_relic_global perso_idle-01 perso_idle-02 perso_attack-01 perso_attack-02 perso_death
        twin_idle-01 twin_idle-02 twin_attack-01 twin_attack-02 twin_death dred_idle-01 dred_idle-02 dred_attack-01 dred_attack-02 dred_death
        677 BattleCastle/ sDStun sDStunCancel sDSwllMana sDTrans sDStunCancel sDMagicCancel sCHaveyBlow sCShockWave sCFireArrow sCMW sCColdAttack
        sCDarkAttack sCDarkAssist
        690 pW_run-01 pW_run-02 pW_run-03 pW_step-01 pW_step-02 pWdeath pWidle1 pWidle2 pWpain1
        700 pWskill
        701 w39/ maya_intro maya_death maya_storm nightmare_intro maya_hand_attack-01 maya_hand_attack-02 kan_boss_crystal kan_boss_disfield kan_boss_field
        kan_boss_gear kan_boss_incubator kan_boss_global nightmare_attack-01 nightmare_skill-01 nightmare_skill-02 nightmare_skill-03 nightmare_death
        nightmare_idle-01 nightmare_idle-02 nightmare_tele
        721 Jewel_Sound xmasjumpsanta xmasjumpsasum xmasjumpsnowman xmasturn newyeardie rurovuitem shieldclash infinityArrow Darklord_firescream
        731 w42/ cage01 cage02 volcano firepillar
        735 w47/ cursedtemple_start01 cursedtemple_statue01 cursedtemple_holy01 cursedtemple_score01 cursedtemple_end01 cursedtemple_idle01
        cursedtemple_move01 cursedtemple_damage01 cursedtemple_death01 cursedtemple_idle02 cursedtemple_Attack01 cursedtemple_damage02 cursedtemple_death02
        748 SE_Ev_rabbit_walk SE_Ev_rabbit_damage SE_Ev_rabbit_death SE_Ev_rabbit_Explosion
        752 w52/ SE_Mon_rabbitstrange_attack01 SE_Mon_rabbitstrange_death01 SE_Mon_rabbitugly_breath01 SE_Mon_rabbitugly_attack01 SE_Mon_rabbitugly_death01
        SE_Mon_wolfhuman_move02 SE_Mon_wolfhuman_attack01 SE_Mon_wolfhuman_death01 SE_Mon_butterflypollution_move01 SE_Mon_butterflypollution_death01
        SE_Mon_curserich_move01 SE_Mon_curserich_attack01 SE_Mon_curserich_death01 SE_Mon_totemgolem_move01 SE_Mon_totemgolem_move02
        SE_Mon_totemgolem_attack01 SE_Mon_totemgolem_attack02 SE_Mon_totemgolem_death01 SE_Mon_beastwoo_move01 SE_Mon_beastwoo_attack01
        SE_Mon_beastwoo_death01 SE_Mon_beastwooleader_move01 SE_Mon_beastwooleader_attack01 SE_Obj_villageprotection01 SE_Obj_waterfallsmall01
        SE_Obj_waterway01 SE_Obj_enterruzuvo01 SE_Obj_watersmall01 SE_Amb_ravine01 SE_Amb_enteratlance01
        782 w57/ Sapi-Attack Sapi-Death Sapi-Attack1 ShadowPawn-Attack ShadowKnight-Attack ShadowRook-Attack Shadow-Death Naipin-Thunder Naipin-Ghost
        Naipin-Blaze Naipin-Attack Naipin-Death
        795 SE_Ch_summoner_skill05_explosion01 SE_Ch_summoner_skill05_explosion03 SE_Ch_summoner_skill06_requiem01 SE_Ch_summoner_skill06_requiem02 Rargle
        SE_Ch_summoner_skill01_lightningof SE_Ch_summoner_skill03_sleep SE_Ch_summoner_skill04_blind SE_Ch_summoner_skill02_ssonze
        SE_Ch_summoner_skill08_chainlightning SE_Ch_summoner_skill07_lifedrain SE_Ch_summoner_weakness SE_Ch_summoner_innovation Berserker
        809 cherryblossom/ Eve_CherryBlossoms01 Eve_CherryBlossoms02
        811 w58w59/ IceWalker_attack IceWalker_move IceGiant_move IceGiant_death Coolertin_attack Coolertin_move IronKnight_move IronKnight_attack
        GiantMammoth_move GiantMammoth_attack GiantMammoth_death Dozedir_attack1 Dozedir_attack2 Dozedir_cure Dozedir_rage Dozedir_word1 Dozedir_word2
        Dozedir_word3 Dozedir_word4
        830 BLOW_OF_DESTRUCTION flame_strike gigantic_storm lightning_shock SwellofMagicPower multi_shot recover caotic
        838 xmas/ Christmas_Fireworks01 DarkSanta_Idle01 DarkSanta_Idle02 DarkSanta_Walk01 DarkSanta_Walk02 DarkSanta_Attack01 DarkSanta_Damage01
        DarkSanta_Damage02 DarkSanta_Death01 SnowMan_Walk01 SnowMan_Attack01 SnowMan_Attack02 SnowMan_Damage01 SnowMan_Death01
        852 w64/ GatekeeperTitus ZombieWarrior_attack ZombieWarrior_damage01 ZombieWarrior_damage02 ZombieWarrior_move01 ZombieWarrior_move02
        ZombieWarrior_death RaisedGladiator_attack RaisedGladiator_damage01 RaisedGladiator_damage02 RaisedGladiator_death RaisedGladiator_move01
        RaisedGladiator_move02 AshesButcher_attack AshesButcher_damage01 AshesButcher_damage02 AshesButcher_death AshesButcher_move01 AshesButcher_move02
        BloodAssassin_attack BloodAssassin_damage01 BloodAssassin_damage02 BloodAssassin_death BloodAssassin_move01 BloodAssassin_move02
        BurningLavaGolem_attack01 BurningLavaGolem_attack02 BurningLavaGolem_damage01 BurningLavaGolem_damage02 BurningLavaGolem_death
        BurningLavaGolem_move01 BurningLavaGolem_move02
        884 UmbMon_Walk01 UmbMon_Walk02 UmbMon_Damage01 UmbMon_Dead
        888 Doppelganger/ Doppelganger_attack Doppelganger_death Butcher_attack Butcher_death Angerbutcher_attack Angerbutcher_death Lugard treasurebox_open
        896 w69w70w71w72/ ImperialGuardianFort_out1 ImperialGuardianFort_out2 ImperialGuardianFort_out3 ImperialGuardianFort_in GaionKalein_move
        GaionKalein_rage GrandWizard_death Jelint_attack1 Jelint_attack3 Jelint_move01 Jelint_move02 Jelint_rage Jelint_death Raymond_attack2 Raymond_rage
        Ercanne_attack3 1Deasuler_attack2 1Deasuler_attack3 2Vermont_attack1 2Vermont_attack2 2Vermont_death 3Cato_attack2 3Cato_move 4Gallia_attack2
        QuaterMaster_attack2 CombatMaster_attack1 CombatMaster_attack2 CombatMaster_attack3 GrandWizard_death AssassinMaster_Death CavalryLeader_attack1
        CavalryLeader_attack2 CavalryLeader_move01 CavalryLeader_move02 GrandWizard_death Priest_stay
        932 Ragefighter/ Rage_Thrust Rage_Thrust_Att Rage_Stamp Rage_Stamp_Att Rage_Giantswing Rage_Giantswing_Att Rage_Darkside Rage_Darkside_Att
        Rage_Dragonlower Rage_Dragonlower_Att Rage_Dragonkick Rage_Dragonkick_Att Rage_Buff_1 Rage_Buff_2
        946 Karutan/ ToxyChainScorpion_attack ToxyChainScorpion_death ToxyChainScorpion_hit BoneScorpion_attack BoneScorpion_death BoneScorpion_hit
        Orcus_move1 Orcus_move2 Orcus_attack_1 Orcus_attack_2 Orcus_death Goloch_move1 Goloch_move2 Goloch_attack Goloch_death Crypta_move1 Crypta_move2
        Crypta_attack Crypta_death Crypos_move1 Crypos_move2 Crypos_attack_1 Crypos_attack_2 Condra_move1 Condra_move2 Condra_attack Condra_death
        NarCondra_attack Karutan_desert_env Karutan_insect_env Kardamahal_entrance_env
        """);

    /// <summary>By a monster's sound model: two for idling, two for attacks, one for its death; -1 is silence.</summary>
    public static readonly FrozenDictionary<int, int[]> Monster = TableText.Read(
        """
        1:210,211,212,213,214 2:215,216,217,218,219 3:220,221,221,221,222 4:225,226,227,228,229 5:230,231,232,233,234 6:235,236,237,238,239
        7:240,241,240,241,241 8:245,246,247,248,249 9:242,243,243,243,244 10:223,223,223,223,223 11:250,251,252,253,254 12:255,256,257,258,259
        13-14:278,278,280,280,281 15:-1,-1,275,276,277 16:260,261,260,260,262 17:266,267,268,268,269 18:263,263,265,265,265 19:270,271,272,273,274
        20:282,283,284,285,286 21:287,288,289,290,291 22:292,292,293,293,294 23:295,296,297,298,299 24:300,301,302,303,304 25:305,306,307,308,309
        26:310,311,312,313,314 27:315,315,316,316,317 28:318,319,320,321,322 29:323,324,325,326,327 30:225,226,227,228,229 31:210,211,212,213,214
        32:333,333,334,334,335 33:336,337,338,339,337 34:340,340,341,341,340 35:342,343,314,314,343 36:345,345,346,346,347 37:348,349,348,349,350
        38:351,351,352,352,351 40:225,226,227,228,229 41:348,349,348,349,350 42:353,353,354,354,354 43:355,356,357,358,359 44:360,360,361,362,363
        45:364,364,365,365,366 46:367,368,369,369,369 47:-1,-1,372,372,214 48:296,296,371,371,214 49:370,374,-1,-1,373 50:387,387,388,388,389
        51:385,385,385,385,386 52:381,-1,382,382,383 53:390,390,391,391,392 54:378,378,379,379,380 55:375,375,376,376,377 56:393,394,395,395,-1
        58:402,-1,404,-1,403 59:398,-1,400,-1,401 60:398,-1,400,-1,399 63:396,-1,-1,-1,397 64:405,405,406,406,407 65:442,442,443,444,-1
        66:408,409,410,411,412 67:413,413,414,415,416 68:417,418,419,420,421 69:427,428,429,430,431 70:432,433,434,435,436 71-72:-1,-1,371,371,-1
        73:-1,-1,372,372,-1 74:-1,-1,-1,-1,442 77:-1,-1,443,443,444 78:-1,-1,445,445,446 87:-1,-1,-1,-1,-1 157:282,283,284,285,286
        """, sounds => Array.ConvertAll(sounds.Split(','), TableText.Int));

    /// <summary>What a skill sounds like when it starts, by the number of its first form.</summary>
    public static readonly FrozenDictionary<int, int> Skill = TableText.Read(
        """
        1:34 2:66 4:66 5:121 7:120 8:116 9:117 10:119 11:118 12:122 16:132 38:142 39:144 40:147 41:115 42:149 43:113 44:683 45:684 46:685 47:125 48:127
        49:114 51:130 52:129 53:127 55-56:114 57:687 60:456 62:462 63:459 64:463 65:461 66:456 67:677 68:678 69:679 70:680 71:678 73:686 74:688 75:689
        76:700 78:730 214:805 215:804 216:800 218:808 219:801 221:806 222:807 223:795 224:797 230:833 232:830 235:835 236:831 237:832 238:837 263:938
        264:940 266-268:944 269:683 330:115 331:149 332:115 333:149 336:113 337:830 356:127 360:127 378:121 384:34 385:117 387:142 388:119 389:120
        403-404:132 416:129 455:804 456:833 458:805 461:802 469:808 481:115 482:114 483:121 487:117 489:120 490:114 509:456 511:463 515:463 517:463 569:944
        572-573:944
        """, TableText.Int);

    /// <summary>A number is the sound that the next name belongs to; the names after it count on. A word with a slash is the folder of that run.</summary>
    static FrozenDictionary<int, string> ReadFiles(string text)
    {
        // Filled with Add and not through the indexer, so a sound number that comes up twice
        // throws instead of quietly replacing a path. This guards against runs that grow into each
        // other: the run at 37 holds two names, 37 and 38, and the next begins at 40. One more
        // name fits as 39; a second would take 40, and adding iFMSGAlert would then fail. Only the
        // numbers must be unique. The same path may stand under several, as mMagicSkull does under
        // 396 and 397, and these then share one cached clip in RynAudio.
        var files = new Dictionary<int, string>();
        // The number that the next name will get. A name uses it and then raises it by one, so 25
        // iButtonClick iButtonError gives 25 and 26; a folder word leaves it alone. A name put
        // into the middle of a run therefore shifts all names behind it in that run, while the
        // constants, Monster and Skill keep the old numbers. New names belong at the end of a run
        // with room behind it, or behind a number of their own. Numbers that are skipped, such as
        // 24, simply have no entry. The starting value has no effect on this text, which opens
        // with an explicit 0.
        int sound = 0;
        // Holds the folder word with its slash, so it can be joined to a name without a separator:
        // 445 BattleCastle/ mSpearMercAttack becomes Sound/BattleCastle/mSpearMercAttack. A number
        // ends the folder's reach, which is why the runs at 445, 482 and 677 each name
        // BattleCastle/ again, and why a folder has to come after its number and not before it.
        // Folders do not nest: a second folder word replaces the first, and a deeper path would
        // have to be one word such as a/b/. Without a new number, a folder word changes the place
        // of the names that follow but not the count.
        string folder = "";
        // A null separator splits at any white space, and the cast is there to pick the overload
        // that takes characters. Line breaks thus mean no more than spaces: aDoor ends a line as
        // 17 and aCastleDoor opens the next as 18. Removing empty entries matters where two
        // separators meet, as in a line break of two characters; an empty word would otherwise be
        // added as a name and push the count on. It also follows that no file name in the table
        // can contain a space. The words must be taken in order, because the meaning of a name
        // depends on the number and folder before it.
        foreach (string word in text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            // The order of the tests decides what a word is: folder, then number, then name for
            // whatever is left. NumberStyles.None accepts digits only, and the invariant culture
            // keeps the result the same on each machine. 1Deasuler_attack2 is therefore a name in
            // spite of its first digit, while a file called just 12 could not be listed, as it
            // would restart the count at 12. A word with a minus sign does not parse either, so a
            // run cannot begin below zero; that keeps -1 free to mean silence in Monster. Digits
            // too large for an int would also end up as a name.
            if (word.EndsWith('/'))
                folder = word;
            else if (int.TryParse(word, NumberStyles.None, CultureInfo.InvariantCulture, out int first))
                (sound, folder) = (first, "");
            else
                files.Add(sound++, "Sound/" + folder + word);
        }
        // Freezing costs more time than filling a plain dictionary and gives faster lookups in
        // return, which suits a table that is built once and read whenever a sound is played. No
        // path is checked against the disk here: RynAudio.Read appends .ogg, then .wav, when a
        // clip is first wanted, and logs a warning if neither is found, so a misspelt name shows
        // up only then. A mistake that throws while parsing is harsher. It happens inside a static
        // initializer, so it surfaces as a TypeInitializationException, and the class stays
        // unusable until the program is restarted.
        return files.ToFrozenDictionary();
    }
}
