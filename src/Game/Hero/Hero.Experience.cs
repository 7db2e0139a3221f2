using Orvane.Engine;

namespace Orvane;

// The server tells totals. Where a level begins follows from the same formula that it uses.
partial class Hero
{
    const int LAST_NORMAL_LEVEL = 400, MASTER_KIND = 2;
    const long LAST_NORMAL_TOTAL = 3_892_250_000;

    /// <summary>Totals since the first level.</summary>
    public static long Experience { get; private set; }
    public static long NextExperience { get; private set; }
    public static int MasterLevel { get; private set; }
    public static long MasterExperience { get; private set; }
    public static long MasterNextExperience { get; private set; }
    public static bool MasterStatsKnown { get; private set; }

    /// <summary>The hero earns master experience now.</summary>
    public static bool MasterExpActive => MasterStatsKnown && Level >= LAST_NORMAL_LEVEL;

    /// <summary>How far the present level is done, 0 to 1.</summary>
    public static float ExpFraction()
    {
        var (lower, upper) = Band(MasterExpActive);
        long now = MasterExpActive ? MasterExperience : Experience;
        return upper <= lower ? 0 : (float)((double)(Math.Clamp(now, lower, upper) - lower) / (upper - lower));
    }

    /// <summary>The total with which a level begins.</summary>
    public static long NormalLowerBound(int level) => level < 2 ? 0 : Total(level - 1);

    /// <summary>The master total at a level that counts both kinds.</summary>
    public static long MasterBase(int totalLevel) => (Steep(totalLevel) + Plain(totalLevel) - LAST_NORMAL_TOTAL) >> 1;

    public static void OnExperienceGained(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 7)
            return;
        bool isWide = packet.Length >= 16;
        int kind = isWide ? packet[3] : 0;
        long amount = isWide ? packet.U32LE(4) : packet.U16BE(5);
        if (kind > MASTER_KIND || amount == 0)
            return;

        bool isMaster = kind == MASTER_KIND || MasterExpActive;
        string gain = amount.ToString("N0", Cultures.Player);
        Chat.AddSystem(isMaster ? $"Logro de EXP maestro {gain}" : $"Exp. {gain} obtenida");
        var (lower, upper) = Band(isMaster);
        if (isMaster)
            MasterExperience = Math.Clamp(MasterExperience + amount, lower, upper);
        else
            Experience = Math.Clamp(Math.Max(Experience, lower) + amount, lower, upper);
    }

    static void ReadExperience(ReadOnlySpan<byte> characterInformation)
    {
        if (characterInformation.Length < 24)
            return;
        Experience = (long)characterInformation.U64BE(8);
        NextExperience = (long)characterInformation.U64BE(16);
        Log.Info(string.Create(Cultures.Player, $"[Exp] info: {Experience:N0} / {NextExperience:N0}"));
    }

    /// <summary>A total that cannot belong to the present level is no total.</summary>
    static void ReadRespawnExperience(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 24)
            return;
        long total = (long)packet.U64BE(16);
        if (!MasterExpActive)
        {
            if (total >= 0 && (NextExperience <= 0 || total <= NextExperience))
                Experience = total;
        }
        else if (total >= MasterBase(MasterLevel + LAST_NORMAL_LEVEL) && total <= MasterNextExperience)
        {
            MasterExperience = total;
        }
    }

    /// <summary>The server sends no totals with a new level: the old goal is the new start, unless several levels came at once.</summary>
    static void RaiseExperienceGoal() => (Experience, NextExperience) = (Math.Max(NextExperience, NormalLowerBound(Level)), Total(Level));

    static void ReadMasterExperience(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 22)
            return;
        MasterStatsKnown = true;
        MasterLevel = packet.U16LE(4);
        MasterExperience = (long)packet.U64BE(6);
        MasterNextExperience = (long)packet.U64BE(14);
        Log.Info(string.Create(Cultures.Player, $"[Exp] master {MasterLevel}: {MasterExperience:N0} / {MasterNextExperience:N0}"));
    }

    static void RaiseMasterLevel(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 6)
            return;
        MasterStatsKnown = true;
        MasterLevel = packet.U16LE(4);
        (MasterExperience, MasterNextExperience) = (MasterNextExperience, MasterBase(Level + MasterLevel + 1));
    }

    static (long Lower, long Upper) Band(bool isMaster)
    {
        long lower = isMaster ? MasterBase(MasterLevel + LAST_NORMAL_LEVEL) : NormalLowerBound(Level);
        return (lower, Math.Max(lower, isMaster ? MasterNextExperience : NextExperience));
    }

    /// <summary>The total with which a level ends.</summary>
    static long Total(int level) => Plain(level) + (level > 255 ? Steep(level) : 0);

    static long Plain(long level) => 10 * level * level * (level + 9);
    static long Steep(long level) => (1000 * level - 246_000) * (level - 255) * (level - 255);

    static void ForgetHeroExperience()
    {
        Experience = NextExperience = MasterExperience = MasterNextExperience = 0;
        MasterLevel = 0;
        MasterStatsKnown = false;
    }

    static void ResetExperience() => ForgetHeroExperience();
}
