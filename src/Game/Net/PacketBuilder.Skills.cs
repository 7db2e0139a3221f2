namespace Orvane;

// Which request a skill needs. Each set also holds the master skills that stand for one of its own.
partial class PacketBuilder
{
    /// <summary>Cast on oneself or an ally; never an attack.</summary>
    public static readonly HashSet<int> SelfSkills = SkillIds.WithMasters(
    [
        16, 18, 26, 27, 28, 30, 31, 32, 33, 34, 35, 36, 48, 64, 77, 217, 218, 233, 234, 266, 267, 268, 356, 360, 363, 380, 383,
        403, 404, 413, 417, 420, 422, 423, 426, 429, 441, 469, 470, 472, 511,
    ]);

    /// <summary>Those of them that another player may receive.</summary>
    public static readonly HashSet<int> AllySkills = SkillIds.WithMasters([26, 27, 28, 413, 417, 420, 422, 423, 426, 429]);

    public static readonly HashSet<int> AreaSkills = SkillIds.WithMasters(
    [
        5, 8, 9, 10, 12, 13, 14, 24, 38, 39, 41, 42, 52, 55, 56, 62, 65, 67, 76, 78, 214, 215, 223, 224, 225, 230, 232, 235, 236,
        237, 238, 264, 270,
    ]);

    /// <summary>Centred on the target's tile; the others on the caster's.</summary>
    public static readonly HashSet<int> AreaSkillAtTarget = SkillIds.WithMasters([5, 13, 38, 39, 214, 215, 230, 232]);
}
