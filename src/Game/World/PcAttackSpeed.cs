using Orvane.Engine;

namespace Orvane;

/// <summary>How fast the hero's attacks run, and how soon the next one may follow.</summary>
static partial class PcAttackSpeed
{
    const int ATTACK_STAT = 12, MAGIC_STAT = 13;
    const float FIXED_BONUS = 0.2f, FIXED_FLOOR = 0.5f;

    static double nextReq;
    static int lastLogAs = -1, lastLogMs = -1;

    /// <summary>Speeds follow the hero's stats; otherwise all attack alike.</summary>
    public static bool RealSpeed => Cfg("realSpeed", 1) > 0.5f;

    /// <summary>How many attacks of the helper may wait for the server's answer.</summary>
    public static int HelperMaxPending => Math.Clamp(Maths.Round(Cfg("helperMaxPending", 6)), 2, 20);

    public static int AS => Speed(ATTACK_STAT, Hero.AttackSpeed, attack: true);
    public static int MS => Speed(MAGIC_STAT, Hero.MagicSpeed, attack: false);

    /// <summary>Seconds that must pass between two attacks, however short they are.</summary>
    public static float Floor
    {
        get
        {
            if (!RealSpeed)
                return FIXED_FLOOR;
            float least = Maths.Clamp01(Cfg("minInterval", 0.06f)), server = Maths.Clamp(Cfg("serverFloor", 1), 0, 2);
            return MathF.Max(least, server * MathF.Max(60, 450 - 1.2f * AS) / 1000);
        }
    }

    /// <summary>The playing speed of an attack; everything else keeps its own.</summary>
    public static float ActionSpeed(int action, float otherwise) =>
        Paces.TryGetValue(action, out var pace) ? pace.Base + Bonus(pace.Kind) : otherwise;

    public static bool IsAttackAction(int action) => Paces.ContainsKey(action);

    /// <summary>Asks the server for its own numbers now and then.</summary>
    public static void Tick()
    {
        if (Clock.Game >= nextReq)
        {
            nextReq = Clock.Game + Maths.Clamp(Cfg("statsEvery", 5), 1, 60);
            MasterResets.RequestStats(0.5f);
        }
        if (AS == lastLogAs && MS == lastLogMs)
            return;
        (lastLogAs, lastLogMs) = (AS, MS);
        string source = MasterResets.HasStats ? "servidor" : Hero.AttackSpeed > 0 ? "106" : "agilidad";
        Log.Info(string.Format(Cultures.Player, "[Vel] velocidad de ataque {0} / mágica {1} ({2}) -> espada x{3:0.00}, magia x{4:0.00}, piso {5:0.000} s",
            AS, MS, source, 0.25f + Bonus(K.As1), 0.29f + Bonus(K.Ms2), Floor));
    }

    public static void OnEnterWorld()
    {
        MasterResets.ClearStats();
        Reset();
    }

    public static void Reset()
    {
        nextReq = 0;
        lastLogAs = lastLogMs = -1;
    }

    static float Cfg(string key, float otherwise) => Section.Of("combat").Amount(key, otherwise);

    static int Speed(int stat, int announced, bool attack)
    {
        if (MasterResets.HasStats && MasterResets.Stat(stat) is > 0 and var known)
            return (int)known;
        return announced > 0 ? announced : Hero.Agi / Div(attack);
    }

    /// <summary>So much agility makes one point of speed, by base class.</summary>
    static int Div(bool attack)
    {
        int serverClass = Hero.ServerClass ?? -1;
        return (serverClass < 0 ? HeroClass.Knight : CharacterModelFactory.BaseClass(serverClass)) switch
        {
            HeroClass.Wizard => attack ? 20 : 10,
            HeroClass.Knight or HeroClass.Gladiator => attack ? 15 : 20,
            HeroClass.Elf => 50,
            HeroClass.Lord => 10,
            HeroClass.Fighter => 9,
            _ => 20,
        };
    }

    static float Bonus(K kind) => kind == K.None ? 0 : !RealSpeed ? FIXED_BONUS : kind switch
    {
        K.As1 => AS * 0.004f,
        K.Ms1 => MS * 0.004f,
        K.Ms2 => MS * 0.002f,
        _ => AS * 0.002f,
    };
}
