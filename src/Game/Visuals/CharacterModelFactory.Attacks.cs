/*
 * Chooses the number and speed of a player's motion from the mount, the weapons, the class and the
 * skill. Attacks branch on the mount first and then on what the hands hold. Skills are reduced to
 * a root number and looked up in the mount's table, then in the one for walking, which ends in the
 * plain attack. The switches are read from top to bottom, so the order of their arms is part of
 * the rules.
 */
using Orvane.Engine;

namespace Orvane;

// Which motion of a player shows an attack or a skill, and how fast it runs; 1 is 25 frames a second.
partial class CharacterModelFactory
{
    enum Shot { None, Bow, Crossbow }

    /// <summary>
    /// The Dark Horse has one attack whatever the weapon. Mounts without an arm of their own share
    /// AttackOnMount.
    /// </summary>
    public static (int Action, float Speed) AttackActionFor(RynAppearance look) => look.Mount switch
    {
        RynAppearance.MountNone => AttackOnFoot(look),
        RynAppearance.MountFenrir => AttackOnFenrir(look),
        RynAppearance.MountDarkHorse => (84, 0.25f),
        _ => AttackOnMount(look),
    };

    /// <summary>The motion of a skill at the character's own speed.</summary>
    public static (int Action, float Speed) SkillAction(int skill, RynAppearance look)
    {
        // SkillActionBase gives the table's speed, and ActionSpeed turns it into the character's.
        // Callers that need the plain table value use SkillActionBase.
        var (action, speed) = SkillActionBase(skill, look);
        return (action, PcAttackSpeed.ActionSpeed(action, speed));
    }

    public static (int Action, float Speed) SkillActionBase(int skill, RynAppearance look)
    {
        int root = SkillIds.Root(skill);
        // Null from SkillOnMount means that the mount has no motion for this skill, and the table
        // for walking decides. Root 63 gives 94 on a Fenrir and 81 on foot.
        return (look.Mount == RynAppearance.MountNone ? null : SkillOnMount(root, look.Mount)) ?? SkillOnFoot(root, look);
    }

    /// <summary>
    /// For a male class each call draws between 146 and 147, so two calls for one cast can differ.
    /// A caller that needs the same motion twice must keep the result.
    /// </summary>
    public static (int Action, float Speed) MagicPose(RynAppearance look) =>
        IsFemale(look.ServerClass) ? (150, 0.25f) : (Dice.Main.Chance(0.5f) ? 146 : 147, 0.29f);

    /// <summary>
    /// A negative weapon is an empty hand. The constants mark where item ranges begin, and each
    /// range ends before the next constant. A weapon below SPEAR in the first hand gives 39 even if
    /// the second holds a bow. The bow arms come late because Shoots looks at both hands. Wings
    /// change the motion: a bow gives 50 without them and 52 with them.
    /// </summary>
    static (int, float) AttackOnFoot(in RynAppearance look) => (look.Weapon0, look.Weapon1, Shoots(look)) switch
    {
        ( < 0, < 0, _) => (38, 0.6f),
        ( >= 0 and < ItemOptions.SPEAR, _, _) => (39, 0.25f),
        (_, >= 0 and < ItemOptions.SPEAR, _) => (41, 0.25f),
        ( >= ItemOptions.STAFF and < ItemOptions.SHIELD, _, _) => (39, 0.25f),
        ( >= ItemOptions.SPEAR and < ItemOptions.BOW, _, _) => (47, 0.25f),
        (_, _, Shot.Bow) => (look.Wing < 0 ? 50 : 52, 0.3f),
        (_, _, Shot.Crossbow) => (look.Wing < 0 ? 51 : 53, 0.3f),
        _ => (38, 0.6f),
    };

    static (int, float) AttackOnFenrir(in RynAppearance look)
    {
        var baseClass = BaseClass(look.ServerClass);
        // A Lord gets 93 whatever he holds, so that arm comes first. A spear then goes before a
        // bow. Of the values of FenrirHands, 3 matters for a Fighter alone; for other classes it
        // ends at 100.
        return (Shoots(look), FenrirHands(look)) switch
        {
            _ when baseClass == HeroClass.Lord => (93, 0.25f),
            _ when look.Weapon0 is >= ItemOptions.SPEAR and < ItemOptions.BOW => (99, 0.25f),
            (Shot.Bow, _) => (101, 0.3f),
            (Shot.Crossbow, _) => (98, 0.3f),
            (_, 0) => (90, 0.25f),
            (_, 1) => (96, 0.25f),
            (_, 3) when baseClass == HeroClass.Fighter => (282, 0.25f),
            _ => (100, 0.25f),
        };
    }

    static (int, float) AttackOnMount(in RynAppearance look)
    {
        bool isMonk = BaseClass(look.ServerClass) == HeroClass.Fighter;
        // The narrow spear arm must precede the wide one: SPEAR + 4 gives 56 and SPEAR + 5 gives
        // 57. The shooting arms stand before the empty first hand, as the bow may be in the
        // second. The empty hand in turn precedes the TwoHand lookup, which needs a real item
        // code.
        return (look.Weapon0, Shoots(look)) switch
        {
            ( >= ItemOptions.SPEAR and < ItemOptions.SPEAR + 5, _) => (56, 0.25f),
            ( >= ItemOptions.SPEAR and < ItemOptions.BOW, _) => (57, 0.25f),
            (_, Shot.Bow) => (58, 0.3f),
            (_, Shot.Crossbow) => (59, 0.3f),
            ( < 0, _) => (isMonk ? 257 : 54, 0.25f),
            _ when ItemOptions.Get(new ItemCode(look.Weapon0).Group, new ItemCode(look.Weapon0).Number).TwoHand => (isMonk ? 258 : 55, 0.25f),
            _ => (isMonk ? 257 : 54, 0.25f),
        };
    }

    /// <summary>What the character shoots with; ammunition in the first hand counts as its weapon.</summary>
    static Shot Shoots(in RynAppearance look)
    {
        // The first hand wins if both hold an item of the bow range. With neither, -1 is looked
        // up, and an item without a model file counts as no shot.
        int weapon = IsBow(look.Weapon0) ? look.Weapon0 : IsBow(look.Weapon1) ? look.Weapon1 : -1;
        return ItemModelTable.FileOf(weapon) is not { } file ? Shot.None
            : file.StartsWith("CrossBow", StringComparison.Ordinal) ? Shot.Crossbow : Shot.Bow;

        static bool IsBow(int item) => item is >= ItemOptions.BOW and < ItemOptions.STAFF;
    }

    /// <summary>
    /// Arms for certain skills stand above the general ones of each mount: on a Dark Horse root 65
    /// gives 85 and an unlisted root 86. Root 62 has no arm for a Uniria and falls to 68. Other
    /// mounts get null unless the root is 63 or in the first arm.
    /// </summary>
    static (int, float)? SkillOnMount(int root, int mount) => (root, mount) switch
    {
        (60 or 61 or 66 or 78 or 238 or 509 or 518, _) => (mount == RynAppearance.MountFenrir ? 92 : 82, 0.2f),
        (62 or 512 or 516, RynAppearance.MountFenrir) => (97, 0.37f),
        (62 or 512 or 516, RynAppearance.MountDarkHorse) => (87, 0.3f),
        (63, _) => (mount == RynAppearance.MountFenrir ? 94 : 83, 0.3f),
        (65, RynAppearance.MountDarkHorse) => (85, 0.4f),
        (65, RynAppearance.MountFenrir) => (95, 0.4f),
        (_, RynAppearance.MountUniria) => (68, 0.3f),
        (_, RynAppearance.MountDinorant) => (69, 0.3f),
        (_, RynAppearance.MountDarkHorse) => (86, 0.3f),
        (_, RynAppearance.MountFenrir) => (97, 0.37f),
        _ => null,
    };

    /// <summary>
    /// Also serves mounted characters for whom SkillOnMount gave null. An unlisted root shows the
    /// plain attack, which looks at the mount again, so such a rider still gets a riding motion.
    /// </summary>
    static (int, float) SkillOnFoot(int root, in RynAppearance look) => root switch
    {
        (>= 1 and <= 5) or (>= 7 and <= 9) or 11 or 13 or 17 or (>= 26 and <= 28) or (>= 30 and <= 36) or 38 or 40 or 77 => MagicPose(look),
        10 => (154, 0.5f),
        12 or 65 or 519 => (152, 0.4f),
        14 => (153, 0.6f),
        19 => (60, 0.3f),
        20 => (61, 0.3f),
        21 => (62, 0.27f),
        22 => (63, 0.3f),
        23 => (64, 0.24f),
        41 or 55 => (65, 0.24f),
        42 => (66, 0.38f),
        43 => (71, 0.25f),
        44 or 269 => (137, 0.3f),
        47 => (70, 0.3f),
        48 => (67, 0.34f),
        56 => (145, 0.25f),
        57 => (136, 0.4f),
        60 or 61 or 66 or 78 or 238 or 508 or 509 or 514 or 518 => (80, 0.25f),
        62 or 512 or 516 => (87, 0.3f),
        63 => (81, 0.28f),
        64 or 511 or 515 or 517 => (146, 0.29f),
        73 => (138, 0.2f),
        214 => (168, 0.25f),
        215 => (160, 0.25f),
        216 => (164, 0.4f),
        (>= 217 and <= 222) or 461 => (156, 0.3f),
        >= 223 and <= 225 => (172, 0.25f),
        230 => (185, 0.35f),
        232 => (176, 0.3f),
        233 => (177, 0.2f),
        234 => (252, 0.33f),
        236 => (184, 0.69f),
        237 => (183, 0.55f),
        260 => (253, 0.4f),
        261 => (254, 0.4f),
        262 => (255, 0.4f),
        263 => (256, 0.3f),
        264 => (259, 0.3f),
        265 => (258, 0.4f),
        266 => (261, 0.35f),
        267 or 268 => (262, 0.35f),
        _ => AttackActionFor(look),
    };
}
