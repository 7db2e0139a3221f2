using Orvane.Engine;

namespace Orvane;

/// <summary>The battle pass: its goals, how far the hero is, and which prizes he may claim. All of it comes from the server.</summary>
static partial class BattlePass
{
    const double FASTEST_ASK = 0.6, ASK_AGAIN = 2.5, PATIENCE = 4, CLAIM_PAUSE = 1.05, NOTE_SECONDS = 5;

    /// <summary>How far the hero has come, and where his pass began. Goals below the next one are reached.</summary>
    public readonly record struct Progress(bool IsOn, bool IsVip, int Resets, int Level, int MasterResets, int FirstResets, int FirstLevel, int Next);

    static PassGoal?[] goals = [];
    static string[] titles = [];
    static PrizeState[] usual = [], vip = [];
    static bool hasState;
    static double lastAsk = double.NegativeInfinity, lastClaim = double.NegativeInfinity, noteUntil;
    /// <summary>Since when the server owes an answer; null when it does not.</summary>
    static double? waitingSince;
    static string note = "";

    public static Progress Own { get; private set; }

    /// <summary>All is known that the window shows.</summary>
    public static bool IsComplete => hasState && HasCatalogue;

    /// <summary>The server may not know the battle pass.</summary>
    public static bool IsOverdue => Clock.Game - waitingSince > PATIENCE;

    public static int Count => goals.Length;

    public static string Summary { get; private set; } = "";

    /// <summary>The result of the last claim, for some seconds.</summary>
    public static string Note => Clock.Game < noteUntil ? note : "";

    static bool HasCatalogue => goals.Length > 0 && !goals.Contains(null) && (!hasState || usual.Length == goals.Length);

    public static PassGoal? Goal(int i) => i < goals.Length ? goals[i] : null;

    public static string Title(int i) => titles[i];

    /// <summary>Null when the server has told none.</summary>
    public static PrizeState? StateOf(int goal, bool isVip) => (isVip ? vip : usual) is var states && goal < states.Length ? states[goal] : null;

    /// <summary>For the hero's state, and for the goals while any of them is missing.</summary>
    public static void Ask()
    {
        if (Clock.Game - lastAsk < FASTEST_ASK)
            return;
        lastAsk = Clock.Game;
        waitingSince ??= Clock.Game;
        Send(HasCatalogue ? Request.Of(0xE8, 0x20) : Request.Of(0xE8, 0x20, 0x01));
    }

    public static void Claim(int goal, bool isVip)
    {
        if (Clock.Game - lastClaim < CLAIM_PAUSE)
            return;
        lastClaim = Clock.Game;
        byte row = isVip ? (byte)1 : (byte)0;
        Send(Request.Of(0xE8, 0x21).Byte(goal).Byte(row));
        Log.Info($"[Pase] reclamo meta {goal} fila {row}");
    }

    /// <summary>Asks again while the open window has to wait.</summary>
    public static void Step()
    {
        if (HudWindows.Now.BattlePass.IsOpen && !IsComplete && Clock.Game - lastAsk >= ASK_AGAIN)
            Ask();
    }

    static void Send(byte[] packet) => NetworkManager.Instance?.Send(packet);

    static void ForgetHero()
    {
        (hasState, Own, usual, vip) = (false, default, [], []);
        (lastAsk, lastClaim, waitingSince, noteUntil) = (double.NegativeInfinity, double.NegativeInfinity, null, 0);
    }

    public static void Reset()
    {
        ForgetHero();
        (goals, titles, Summary) = ([], [], "");
    }
}
