/*
 * Holds one row of skill numbers for each class, and a row's order matters as much as its content.
 * WhoLearns looks across the rows: skill 4 gives 1, 0, 0, 1, 0, 1, 0.
 */
namespace Orvane.Practice;

/// <summary>What each class can learn.</summary>
static class ClassSkills
{
    /// <summary>By class / 4.</summary>
    static readonly int[][] numbers =
    [
        [17, 4, 1, 2, 3, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 38, 39, 40, 233],
        [19, 20, 21, 22, 23, 41, 42, 43, 47, 48, 18, 44, 232],
        [24, 26, 27, 28, 30, 31, 32, 33, 34, 35, 36, 45, 46, 51, 52, 77, 67, 234, 235],
        [17, 4, 1, 2, 3, 5, 7, 8, 9, 10, 12, 13, 14, 19, 20, 21, 22, 23, 41, 55, 56, 57, 76, 236, 237],
        [60, 61, 62, 63, 64, 65, 66, 78, 238],
        [214, 215, 216, 217, 218, 219, 220, 221, 222, 223, 224, 225, 230, 4, 7, 38],
        [260, 261, 262, 263, 264, 265, 266, 267, 268, 269, 270],
    ];

    public static int Classes => numbers.Length;

    /// <summary>For each class 1 when it can learn the skill.</summary>
    public static byte[] WhoLearns(int skill) => [.. numbers.Select(list => (byte)(list.Contains(skill) ? 1 : 0))];

    /// <summary>
    /// The position in the row becomes the skill's Index: class 4 gets 19 at 0 and 20 at 1. A
    /// number put in the middle shifts those behind it.
    /// </summary>
    public static List<Skill> Of(int characterClass) => [.. numbers[characterClass / 4].Select((number, index) => new Skill(index, number))];
}
