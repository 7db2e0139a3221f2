using System.Collections.Frozen;

namespace Orvane;

/// <summary>Which skill a master skill replaces.</summary>
static class SkillIds
{
    // The longest chain, 517, 515, 511, 64, has three steps.
    const int MOST_STEPS = 4;

    /// <summary>From a master skill to the one that it replaces, which may be a master skill itself.</summary>
    static readonly FrozenDictionary<int, int> Replaced = new (int Master, int Replaced)[]
    {
        (326, 22), (327, 23), (328, 19), (329, 20), (330, 41), (331, 42), (332, 330), (333, 331), (336, 43), (337, 232),
        (339, 43), (340, 232), (342, 43), (343, 232), (346, 344), (356, 48), (360, 356), (363, 48), (378, 5), (379, 3),
        (380, 233), (381, 14), (382, 13), (383, 380), (384, 1), (385, 9), (387, 38), (388, 10), (389, 7), (390, 2),
        (391, 39), (392, 40), (393, 39), (394, 2), (403, 16), (404, 403), (406, 16), (411, 235), (413, 26), (414, 24),
        (416, 52), (417, 27), (418, 414), (420, 28), (422, 420), (423, 417), (424, 51), (431, 235), (441, 77), (454, 219),
        (455, 215), (456, 230), (458, 214), (459, 221), (460, 222), (462, 214), (469, 218), (470, 469), (472, 218), (479, 22),
        (480, 3), (481, 41), (482, 56), (483, 5), (484, 13), (486, 14), (487, 9), (489, 7), (490, 55), (491, 7),
        (492, 236), (493, 55), (494, 236), (496, 237), (508, 61), (509, 66), (511, 64), (512, 62), (514, 508), (515, 511),
        (516, 512), (517, 515), (518, 78), (520, 78), (522, 64), (523, 238), (551, 260), (552, 261), (554, 551), (555, 552),
        (558, 262), (559, 263), (560, 264), (561, 264), (562, 262), (563, 263), (564, 265), (566, 265), (569, 268), (572, 569),
        (573, 267),
    }.ToFrozenDictionary(pair => pair.Master, pair => pair.Replaced);

    /// <summary>The skill that this one replaces, or itself.</summary>
    public static int Next(int skill) => Replaced.GetValueOrDefault(skill, skill);

    /// <summary>The base skill behind a master skill.</summary>
    public static int Root(int skill)
    {
        for (int step = 0; step < MOST_STEPS; step++)
            skill = Next(skill);
        return skill;
    }

    /// <summary>Adds every master skill that stands for one of the set, and gives the same set back.</summary>
    public static HashSet<int> WithMasters(HashSet<int> skills)
    {
        skills.UnionWith(Replaced.Keys.Where(master => skills.Contains(Root(master))).ToArray());
        return skills;
    }
}
