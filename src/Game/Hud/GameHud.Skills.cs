namespace Orvane;

partial class GameHud
{
    /// <summary>A skill that the hero has learned; the index is the server's place for it.</summary>
    public readonly record struct SkillEntry(int Index, int Number, int Level);

    public static List<SkillEntry> Skills { get; } = [];

    /// <summary>The place in <see cref="Skills"/>, -1 for none.</summary>
    public static int SelectedSkill { get; private set; } = -1;

    public static int SelectedSkillNumber => SelectedSkill >= 0 && SelectedSkill < Skills.Count ? Skills[SelectedSkill].Number : -1;

    /// <summary>Skill numbers on the ten quick slots, -1 for none.</summary>
    public static int[] HotSkill { get; } = [-1, -1, -1, -1, -1, -1, -1, -1, -1, -1];

    /// <summary>Chooses a learned skill by its place in the list; -1 is the plain hit.</summary>
    public static void SelectSkill(int index) => SelectedSkill = index;

    public static void OnKeyConfiguration(ReadOnlySpan<byte> packet) { }

    /// <summary>The skill slots that this character had last time.</summary>
    public static void LoadSlotPrefs() { }

    static void ResetSkills()
    {
        Skills.Clear();
        SelectedSkill = -1;
        Array.Fill(HotSkill, -1);
    }
}
