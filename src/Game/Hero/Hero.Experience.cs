namespace Orvane;

partial class Hero
{
    public static long Experience { get; private set; }
    public static long NextExperience { get; private set; }
    public static int MasterLevel { get; private set; }
    public static long MasterExperience { get; private set; }
    public static long MasterNextExperience { get; private set; }
    public static bool MasterStatsKnown { get; private set; }

    public static void OnExperienceGained(ReadOnlySpan<byte> packet) { }

    static void ReadExperience(ReadOnlySpan<byte> characterInformation) { }
    static void ReadRespawnExperience(ReadOnlySpan<byte> packet) { }
    static void RaiseExperienceGoal() { }
    static void ReadMasterExperience(ReadOnlySpan<byte> packet) { }
    static void RaiseMasterLevel(ReadOnlySpan<byte> packet) { }

    static void ResetExperience()
    {
        Experience = NextExperience = MasterExperience = MasterNextExperience = 0;
        MasterLevel = 0;
        MasterStatsKnown = false;
    }
}
