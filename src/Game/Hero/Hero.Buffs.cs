namespace Orvane;

partial class Hero
{
    /// <summary>Numbers of the effects that act on the hero.</summary>
    public static HashSet<int> LocalBuffs { get; } = [];
    public static bool HasSwellOfMagicPower => false;

    /// <summary>A buff was cast: the server's answer tells whether it took.</summary>
    public static void ExpectSkillAck(int skill) { }

    /// <summary>An effect begins or ends on somebody in view.</summary>
    public static void OnMagicEffect(ReadOnlySpan<byte> packet, ushort id) { }
    public static void OnLocalSkillAck(int skill) { }

    static void ResetBuffs() => LocalBuffs.Clear();
}
