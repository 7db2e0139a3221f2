/*
 * Finds a target for the attack button and steps through the skills. AttackNearest casts skills
 * for the hero himself at once; otherwise it hands a foe to the target manager, or falls back to
 * an area skill on the spot. IsTarget and Distance decide alike for the chosen target and for the
 * search.
 */
using Orvane.Engine;

namespace Orvane;

partial class TouchControls
{
    const int REACH = 10, CYCLED_SKILLS = 9;

    /// <summary>Attacks the chosen target, or the nearest one when that is far away, with the chosen skill or the plain hit.</summary>
    public static void AttackNearest(bool basic)
    {
        if (Hero.Figure is not { } hero)
            return;
        hero.CancelButtonPickup();
        hero.BasicOnly = basic;
        int skill = SkillBar.SelectedSkillNumber;
        var manager = Target.Instance;
        // Needs no foe in reach, so it comes before the search.
        if (!basic && skill >= 0 && PacketBuilder.SelfSkills.Contains(skill))
        {
            hero.CastWhenFree(skill, manager?.CurrentTarget);
            return;
        }

        var chosen = manager?.CurrentTarget is { } last && IsTarget(last) ? last : null;
        // With the chosen foe 14 tiles away, another at 6 is taken instead; if none is in reach,
        // the chosen one stays.
        var target = chosen is not null && Distance(hero, chosen) <= REACH ? chosen : FindNearest(hero) ?? chosen;
        if (target is not null)
            manager?.SetTarget(target);
        else if (basic || !hero.CastAreaSkillInPlace())
            Status.Show("No hay monstruos cerca.");
    }

    public static void CycleSkill()
    {
        int count = Math.Min(Hero.Skills.Count, CYCLED_SKILLS);
        if (count == 0)
        {
            Status.Show("Sin skills.");
            return;
        }
        // An index of -1 is the plain hit. With three skills the round goes -1, 0, 1, 2 and back
        // to -1.
        int next = SkillBar.SelectedSkill + 1;
        SkillBar.SelectSkill(next >= count ? -1 : next);
        Status.Show(next >= count ? "Golpe normal" : RynGameData.SkillName(SkillBar.SelectedSkillNumber));
    }

    /// <summary>The nearest foe that the attack button finds.</summary>
    public static GameEntity? FindNearest(PlayerController hero)
    {
        // One more than the reach, since the test is strict: 10 tiles still count, 11 do not. Of
        // equally near foes the first found wins.
        int nearest = REACH + 1;
        GameEntity? found = null;
        foreach (var figure in Figures.All)
        {
            if (!IsTarget(figure))
                continue;
            int distance = Distance(hero, figure);
            if (distance < nearest)
                (nearest, found) = (distance, figure);
        }
        return found;
    }

    /// <summary>
    /// A diagonal step counts as one: 3 tiles across and 5 down make 5.
    /// </summary>
    static int Distance(GameEntity from, GameEntity to) => Math.Max(Math.Abs(from.TileX - to.TileX), Math.Abs(from.TileY - to.TileY));

    /// <summary>
    /// The pattern also rejects null, so the calls after it get a figure.
    /// </summary>
    static bool IsTarget(GameEntity figure) => figure is { IsHero: false, IsDead: false } && figure.Alive() && Target.IsFoe(figure);
}
