using Orvane.Engine;

namespace Orvane;

// What the attack button does and to whom. The chosen skill and the mode outlive the program.
partial class MobileHud
{
    const int REACH = 10;
    const string CHOSEN = "zk.defskill", MODE = "zk.clickright";

    static readonly List<(int Distance, GameEntity Figure)> near = [];

    // The skill of the last run is chosen again as soon as the hero's skills are known.
    static bool isSkillRestored;
    static int rememberedSkill;

    /// <summary>The attack button uses the chosen skill, not the plain hit.</summary>
    public static bool ClickRight => Preferences.GetInt(MODE, 1) != 0;

    static void ToggleClick()
    {
        Preferences.Set(MODE, ClickRight ? 0 : 1);
        Preferences.Save();
        Status.Show(ClickRight ? "Boton de ataque: clic DERECHO (skill elegida)." : "Boton de ataque: clic IZQUIERDO (golpe basico).");
    }

    static void RememberSkill()
    {
        if (!isSkillRestored)
        {
            if (Hero.Skills.Count == 0)
                return;
            isSkillRestored = true;
            if (SkillBar.SkillIndexOf(Preferences.GetInt(CHOSEN, -1)) is >= 0 and var skill)
                SkillBar.SelectSkill(skill);
            rememberedSkill = SkillBar.SelectedSkillNumber;
        }
        if (SkillBar.SelectedSkillNumber == rememberedSkill)
            return;
        rememberedSkill = SkillBar.SelectedSkillNumber;
        Preferences.Set(CHOSEN, rememberedSkill);
        Preferences.Save();
    }

    /// <summary>From the nearest monster to the farthest one and back.</summary>
    static void ChooseNextTarget()
    {
        Light(Control.Swap);
        if (Hero.Figure is not { } hero || Target.Instance is not { } manager)
            return;
        near.Clear();
        foreach (var figure in Figures.All)
        {
            int distance = Math.Max(Math.Abs(figure.TileX - hero.TileX), Math.Abs(figure.TileY - hero.TileY));
            if (figure is { IsMonster: true, IsDead: false } && figure.Alive() && distance <= REACH)
                near.Add((distance, figure));
        }
        if (near.Count == 0)
        {
            Status.Show("No hay monstruos cerca.");
            return;
        }
        near.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        int current = near.FindIndex(one => one.Figure == manager.CurrentTarget);
        manager.SetTarget(near[(current + 1) % near.Count].Figure);
        near.Clear();
    }

    static void ForgetHeroSkill() => isSkillRestored = false;
    static void ResetChoice() => ForgetHeroSkill();
}
