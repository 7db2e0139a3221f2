/*
 * Keeps the hero's experience and master level as static numbers for the rest of the program. Only
 * Experience can be set from outside the class; the others have private setters.
 */
namespace Orvane;

partial class GameHud
{
    public static long Experience { get; set; }
    public static long NextExperience { get; private set; }
    public static int MasterLevel { get; private set; }
    public static long MasterExperience { get; private set; }
    public static long MasterNextExperience { get; private set; }
    public static bool MasterStatsKnown { get; private set; }

    public static void OnExperienceGained(ReadOnlySpan<byte> packet) { }
    public static void OnCharacterInfoExp(ReadOnlySpan<byte> packet) { }
    public static void OnRespawnExp(ReadOnlySpan<byte> packet) { }
    public static void OnLevelUpExp() { }
    public static void OnMasterStats(ReadOnlySpan<byte> packet) { }
    public static void OnMasterLevelUp(ReadOnlySpan<byte> packet) { }

    /// <summary>
    /// MasterStatsKnown falls together with the numbers, so that the zeros left here do not pass
    /// for known master values.
    /// </summary>
    static void ResetExperience()
    {
        Experience = NextExperience = MasterExperience = MasterNextExperience = 0;
        MasterLevel = 0;
        MasterStatsKnown = false;
    }
}
