namespace Orvane;

partial class GameHud
{
    /// <summary>Numbers of the effects that act on the hero.</summary>
    public static HashSet<int> LocalBuffs { get; } = [];

    public static void OnMagicEffect(ReadOnlySpan<byte> packet, ushort id) { }
    public static void OnLocalSkillAck(int skill) { }
}
