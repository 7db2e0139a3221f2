/*
 * Holds three tables that tie skill numbers to the effects they start: for casts at somebody, over
 * an area and on oneself. The tables are grouped by number into dictionaries, and Aim, Spread and
 * Bless look the cast's skill up there. Run then goes through the rows found, starting each one at
 * once or after its ticks. OnTarget, OnArea and OnFigure pass the skill through SkillIds.Root
 * before they build a cast, so a row must carry the number that comes out of it. Small helpers at
 * the end serve rows that need more than one effect.
 */
using static Orvane.Effect;

namespace Orvane;

/// <summary>
/// Which skill shows what. Master skills show what the skill behind them does. A cast over an area takes its own row, else that of an
/// aimed cast.
/// </summary>
static partial class SkillLooks
{
    /// <summary>
    /// Rows with the same number all run, each on its own clock: skill 57 shows spirals 2 and 3
    /// after 6 ticks, then 0, 1 and 4 after 13. A row with a Frame ignores its ticks and waits for
    /// the caster's clip; if he has no visual, Frame 3 means 7 ticks and 5.5 means 13. The lambda
    /// runs only when the wait is over, so it must bear a caster or target that has changed
    /// meanwhile. A skill with no row here shows nothing when aimed.
    /// </summary>
    static SkillLook[] Aimed =>
    [
        // skill, ticks after the cast, what is seen
        new(1, 6, cast => Show(new PoisonCloud(cast))),
        new(2, 6, cast => Show(new Meteor(OnGround(cast.To)))),
        new(3, 0, cast => Show(new HandLightning(cast))),
        new(4, 6, cast => Show(new FireBall(cast.Caster.Place, cast.To))),
        new(5, 6, cast => Show(new FlameColumn(OnGround(cast.To)))),
        new(7, 6, cast => Show(new IceBurst(cast))),
        new(8, 6, cast => Show(new Storm(cast))),
        new(10, 6, cast => Show(new BurningCircle(cast))),
        new(11, 6, cast => Show(new MagicWave(cast))),
        new(13, 6, cast => Show(new SkyBlast(OnGround(cast.To)))),
        new(13, 6, cast => Show(new SkyBlast(OnGround(cast.To)))),
        new(14, 6, cast => Show(new InfernoRing(cast))),
        new(17, 6, cast => Show(new EnergyBall(cast.Caster.Place + (0, 0, 100), cast.To + (0, 0, 80)))),
        new(19, 0, cast => Show(new WeaponBlur(cast.By, 3, 99))),
        new(20, 0, cast => Show(new WeaponBlur(cast.By, 3, 99))),
        new(21, 0, cast => Show(new WeaponBlur(cast.By, 3, 99))),
        new(22, 0, cast => Show(new WeaponBlur(cast.By, 3, 99))),
        new(23, 0, cast => Show(new WeaponBlur(cast.By, 3, 99))),
        // A blessing that is aimed stays where its receiver stood.
        new(26, 0, cast => Show(new Blessing(new(null, cast.To), 26))),
        new(27, 0, cast => Show(new Blessing(new(null, cast.To), 27))),
        new(28, 0, cast => Show(new Blessing(new(null, cast.To), 28))),
        new(30, 0, cast => Show(new SummonCircle(cast.Caster))),
        new(31, 0, cast => Show(new SummonCircle(cast.Caster))),
        new(32, 0, cast => Show(new SummonCircle(cast.Caster))),
        new(33, 0, cast => Show(new SummonCircle(cast.Caster))),
        new(34, 0, cast => Show(new SummonCircle(cast.Caster))),
        new(35, 0, cast => Show(new SummonCircle(cast.Caster))),
        new(36, 0, cast => Show(new SummonCircle(cast.Caster))),
        new(38, 6, cast => Show(new DecayDrop(OnGround(cast.To)))),
        new(38, 6, cast => Show(new DecayDrop(OnGround(cast.To)))),
        new(40, 0, cast => Show(new NovaRelease(cast.Caster.Place))),
        new(43, 0, cast => Show(new StabStorm(cast))),
        new(44, 0, cast => Show(new SwordForce(cast))),
        new(45, 0, cast => Show(new Javelins(cast))),
        new(46, 0, cast => Show(new DivingArrow(cast))),
        new(47, 0, cast => Show(new Lunge(cast))),
        new(51, 0, cast => Show(new FrostArrow(cast))),
        new(57, 6, cast => Show(new Spirals(cast, 2, 3))),
        new(57, 13, cast => Show(new Spirals(cast, 0, 1, 4))),
        new(58, 0, cast => Show(new NovaRelease(cast.Caster.Place))),
        new(59, 0, cast => Show(new Combo(cast.Caster.Place))),
        new(60, 0, cast => Show(new ForceWave(cast))) { Frame = 3 },
        new(61, 0, cast => Show(new LordFlash(cast))) { Frame = 3 },
        new(61, 0, PiercingPart.Release) { Frame = 3 },
        new(62, 0, cast => Show(new Earthquake(cast))),
        new(63, 0, cast => Show(new LordCircle(cast.Caster))),
        new(64, 0, cast => Show(new HandFlashes(cast))),
        new(65, 0, cast => Show(new ElectricSpike(cast))) { Frame = 5.5f },
        new(66, 0, cast => Show(new ForceWave(cast))) { Frame = 3 },
        new(67, 0, cast => Show(new StunFlash(cast.Caster.Place))),
        new(68, 0, cast => Show(new FallingFlash(cast.Target.Place, 120, new(0.6f, 0.7f, 1), ticks: 7))),
        new(69, 0, cast => Show(new ManaStar(cast.Caster))),
        new(70, 0, cast => Show(new Invisibility(cast.At is null ? new(cast.By, cast.To) : cast.Target))),
        new(76, 6, cast => Show(new PlasmaStorm(cast))),
        new(78, 0, cast => Show(new FireScream(cast))) { Frame = 3 },
        new(214, 0, cast => Show(new DrainingCracks(cast))),
        new(215, 0, cast => Show(new TwinLightning(cast))),
        new(216, 0, SendBlueBall),
        new(216, 6, StrikeBlue),
        new(219, 0, cast => Show(new DazeRings(cast))),
        new(220, 0, cast => Show(new DazeRings(cast))),
        new(221, 0, cast => Show(new Curse(cast.Caster.Place, 221))),
        new(222, 0, cast => Show(new Curse(cast.Caster.Place, 222))),
        new(223, 0, cast => Show(new SummonedCreature(cast))),
        new(224, 0, cast => Show(new SummonedCreature(cast))),
        new(225, 0, cast => Show(new SummonedCreature(cast))),
        new(230, 0, cast => Show(new FallingFire(cast))),
        new(232, 0, cast => Show(new WeaponBlur(cast.By, 3, 8))),
        new(232, 0, cast => Show(new SwordFlood(cast))),
        new(233, 0, cast => Show(new Expansion(cast.Caster))),
        new(235, 0, cast => Show(new ArrowVolley(cast))),
        new(236, 0, cast => Show(new FlameStrike(cast))),
        new(237, 0, cast => Show(new LightningRing(cast))),
        new(260, 0, cast => Show(new WolfFist(cast))),
        new(261, 0, cast => Show(new StampingFist(cast))),
        new(262, 0, cast => Show(new ChainKick(cast))),
        new(263, 0, cast => Show(new ShadowLeap(cast))),
        new(264, 0, cast => Show(new DragonStrike(cast))),
        new(265, 0, cast => Show(new WindKick(cast))),
        new(269, 0, cast => Show(new SwordForce(cast, isCharged: true))),
        // The one master skill that arrives as itself.
        new(519, 0, cast => Show(new ElectricSpike(cast))) { Frame = 5.5f },
    ];

    /// <summary>
    /// Spread asks this table first and turns to the aimed one only if the number is missing here.
    /// Skill 10 has no row, so over an area it shows its aimed BurningCircle; a number in neither
    /// table gets the burst of light. A row added here therefore hides the aimed look for area
    /// casts. None of these numbers has an aimed row, so an aimed cast of skill 9, say, shows
    /// nothing.
    /// </summary>
    static SkillLook[] OverArea =>
    [
        new(9, 0, cast => Show(new Spirits(cast))),
        new(12, 0, cast => Show(new LightBeam(cast))),
        new(24, 0, cast => Shoot(cast, 0, 15, -15)),
        new(39, 0, cast => Show(new Blizzard(cast))),
        new(41, 0, cast => Show(new WeaponWheel(cast))),
        new(42, 0, cast => Show(new Fury(cast.Caster, cast.Heading))),
        new(52, 0, cast => Shoot(cast, 0)),
        new(55, 0, cast => Show(new SwordFan(cast))),
        new(56, 0, cast => Show(new PowerWaves(cast))),
        new(238, 0, cast => Show(new GhostNova(cast))),
        new(270, 0, cast => Show(new FireLine(cast))),
    ];

    /// <summary>
    /// Bless asks only this table, and a missing number gives the column of light. OnFigure builds
    /// such casts with the receiver as both caster and target and with From equal to To, which is
    /// why rows may use cast.From for the place. Blessings here are given the caster himself,
    /// unlike the aimed ones, which get a fixed point. Being here without an aimed row also makes
    /// IsForSelf true: 48 is for oneself only, 30 is not. An aimed row added for 48 would change
    /// that answer.
    /// </summary>
    static SkillLook[] OnSelf =>
    [
        new(6, 0, cast => Show(new TeleportSparks(cast.From))),
        new(15, 0, cast => Show(new TeleportSparks(cast.From))),
        new(16, 0, cast => Show(new GuardingOrbits(cast.Caster))),
        new(26, 0, cast => Show(new Blessing(cast.Caster, 26))),
        new(27, 0, cast => Show(new Blessing(cast.Caster, 27))),
        new(28, 0, cast => Show(new Blessing(cast.Caster, 28))),
        new(30, 0, cast => Show(new SummonCircle(cast.Caster))),
        new(31, 0, cast => Show(new SummonCircle(cast.Caster))),
        new(32, 0, cast => Show(new SummonCircle(cast.Caster))),
        new(33, 0, cast => Show(new SummonCircle(cast.Caster))),
        new(34, 0, cast => Show(new SummonCircle(cast.Caster))),
        new(35, 0, cast => Show(new SummonCircle(cast.Caster))),
        new(36, 0, cast => Show(new SummonCircle(cast.Caster))),
        new(40, 0, cast => Show(new NovaRelease(cast.From))),
        new(48, 0, cast => Show(new LifeStar(cast.Caster))),
        new(58, 0, cast => Show(new NovaRelease(cast.From))),
        new(59, 0, cast => Show(new Combo(cast.From))),
        new(63, 0, cast => Show(new LordCircle(cast.Caster))),
        new(64, 0, cast => Show(new HandFlashes(cast))),
        new(67, 0, cast => Show(new StunFlash(cast.From))),
        new(69, 0, cast => Show(new ManaStar(cast.Caster))),
        new(70, 0, cast => Show(new Invisibility(cast.Caster))),
        new(77, 0, cast => Show(new InfiniteArrow(cast.Caster))),
        new(217, 0, cast => Show(new ShieldGlow(cast.Caster, 217))),
        new(218, 0, cast => Show(new ShieldGlow(cast.Caster, 218))),
        new(221, 0, cast => Show(new Curse(cast.From, 221))),
        new(222, 0, cast => Show(new Curse(cast.From, 222))),
        new(233, 0, cast => Show(new Expansion(cast.Caster))),
        new(234, 0, cast => Show(new Recovery(cast.Caster))),
        new(266, 0, cast => Show(new RageBlessing(cast.Caster, 266))),
        new(267, 0, cast => Show(new RageBlessing(cast.Caster, 267))),
        new(268, 0, cast => Show(new RageBlessing(cast.Caster, 268))),
    ];

    /// <summary>
    /// Shows one arrow per angle, measured in degrees from the cast's heading: 0, 15 and -15 at
    /// heading 90 give 90, 105 and 75. With no angles nothing is shot. The span is used up before
    /// the method returns, so it must not be kept for a delayed effect.
    /// </summary>
    static void Shoot(Cast cast, params ReadOnlySpan<float> aside)
    {
        var arrow = ArrowKind.Of(cast.By);
        foreach (float degrees in aside)
            Show(new Arrow(arrow, cast.From, cast.Heading + degrees));
    }

    /// <summary>
    /// First half of skill 216, run at 0 ticks: the ball leaves the hand for a point 100 above the
    /// cast's goal while a ring opens at the caster. The strike is a row of its own.
    /// </summary>
    static void SendBlueBall(Cast cast)
    {
        Show(new EnergyBall(cast.Hand, cast.To + (0, 0, 100)));
        Puffs.Ring(cast.From + (0, 0, 100), 4, 8, Sheets.Shiny5, new(0.1f, 0.7f, 1), 1.4f, 12);
    }

    /// <summary>
    /// Second half of skill 216, started by its row's 6 ticks and not by the ball's arrival, so a
    /// change to the ball's flight calls for a look at that number. It hits cast.To, the place
    /// named in the cast, even if the target has walked on.
    /// </summary>
    static void StrikeBlue(Cast cast)
    {
        Blast.Hit(cast.To, Element.Lightning);
        Puffs.Ring(cast.To + (0, 0, 90), 7, 10, Sheets.Shiny5, new(0.2f, 0.6f, 1), 1.2f, 12);
    }
}
