namespace Orvane;

/// <summary>Which skill the player has chosen.</summary>
static partial class SkillBar
{
    // The number, not the place: the list changes when the hero learns or forgets.
    static int selectedNumber = -1;

    /// <summary>The place in <see cref="Hero.Skills"/>, -1 for none.</summary>
    public static int SelectedSkill => SkillIndexOf(selectedNumber);

    public static int SelectedSkillNumber => SelectedSkill >= 0 ? selectedNumber : -1;

    /// <summary>Chooses a learned skill by its place in the list; -1 is the plain hit.</summary>
    public static void SelectSkill(int index) =>
        selectedNumber = index >= 0 && index < Hero.Skills.Count ? Hero.Skills[index].Number : -1;

    /// <summary>The place of a learned skill, -1 when it is not learned.</summary>
    public static int SkillIndexOf(int number)
    {
        for (int i = 0; number > 0 && i < Hero.Skills.Count; i++)
        {
            if (Hero.Skills[i].Number == number)
                return i;
        }
        return -1;
    }

    static void ForgetHeroChoice() => selectedNumber = -1;
    static void ResetSkills() => ForgetHeroChoice();
}
