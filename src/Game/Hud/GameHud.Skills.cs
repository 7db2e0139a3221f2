namespace Orvane;

// Which skill the player has chosen, and which lie on the quick slots.
partial class GameHud
{
    /// <summary>The place in <see cref="Hero.Skills"/>, -1 for none.</summary>
    public static int SelectedSkill { get; private set; } = -1;

    public static int SelectedSkillNumber => SelectedSkill >= 0 && SelectedSkill < Hero.Skills.Count ? Hero.Skills[SelectedSkill].Number : -1;

    /// <summary>Skill numbers on the ten quick slots, -1 for none.</summary>
    public static int[] HotSkill { get; } = [-1, -1, -1, -1, -1, -1, -1, -1, -1, -1];

    /// <summary>Chooses a learned skill by its place in the list; -1 is the plain hit.</summary>
    public static void SelectSkill(int index) => SelectedSkill = index;

    /// <summary>The skill slots that this character had last time.</summary>
    public static void LoadSlotPrefs() { }

    static void ReadSkillKeys(ReadOnlySpan<byte> keyConfiguration) { }

    static void ResetSkills()
    {
        SelectedSkill = -1;
        Array.Fill(HotSkill, -1);
    }
}
