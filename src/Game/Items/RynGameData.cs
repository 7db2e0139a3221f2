namespace Orvane;

/// <summary>Names and numbers of items and skills, from the data tables.</summary>
static partial class RynGameData
{
    public static string ItemName(int group, int number) => $"{group}/{number}";
    public static string SkillName(int skill) => $"Skill {skill}";

    /// <summary>How far a skill reaches, in tiles.</summary>
    public static int SkillDistance(int skill) => 3;
}
