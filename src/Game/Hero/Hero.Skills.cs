using Orvane.Engine;

namespace Orvane;

partial class Hero
{
    const int SKILL_ADDED = 0xFE, SKILL_REMOVED = 0xFF;

    public static void OnSkills(ReadOnlySpan<byte> packet)
    {
        if (packet.Length == 10 && packet[4] is SKILL_ADDED or SKILL_REMOVED)
        {
            int number = packet.U16LE(7);
            Skills.RemoveAll(skill => skill.Number == number);
            if (packet[4] == SKILL_ADDED)
            {
                Skills.Add(new(packet[6], number, packet[9]));
                BagItems.OnSkillAdded(number);
            }
            return;
        }

        if (packet.Length < 6)
            return;
        if (packet[4] == 0 && Skills.Count > 0)
        {
            Log.Info("[Skill] lista vacía del servidor: se conserva la anterior.");
            return;
        }
        Skills.Clear();
        for (int i = 0, at = 6; i < packet[4] && at + 4 <= packet.Length; i++, at += 4)
            Skills.Add(new(packet[at], packet.U16LE(at + 1), packet[at + 3]));
        AddRavenCommands();
        Log.Info($"[Skill] {Skills.Count} skill(s): " + string.Join(", ", Skills.Select(skill => RynGameData.SkillName(skill.Number))));
        SkillBar.LoadSlotPrefs();
    }

    /// <summary>Every dark lord can command the raven, which no list says.</summary>
    static void AddRavenCommands()
    {
        if (Class != HeroClass.Lord)
            return;
        for (int command = 0; command < 4; command++)
        {
            if (!Skills.Exists(skill => skill.Number == 120 + command))
                Skills.Add(new(200 + command, 120 + command, 0));
        }
    }

    // An empty list from the server keeps the old skills, which must not be another character's.
    static void ForgetHeroSkills() => Skills.Clear();
}
