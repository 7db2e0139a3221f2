using System.Security.Cryptography;
using System.Text;
using Orvane.Engine;

namespace Orvane;

/// <summary>Brings a player who lost the connection back into the same character, and leads the ways out of the world.</summary>
static partial class AutoReconnect
{
    const int MaxAttempts = 4;
    const string GAVE_UP = "No se pudo reconectar.";

    // In memory only, for as long as the program runs.
    static string password = "";

    // Each reconnection has a number of its own: a cancelled one finds another number here and ends quietly.
    static int run;
    static bool cancelled;
    static TaskCompletionSource<int>? loginTcs;
    static TaskCompletionSource<bool>? listTcs, infoTcs;

    public static string Account { get; private set; } = "";

    /// <summary>Names the account in stored keys, without telling its name.</summary>
    public static string AccountKey => Convert.ToHexString(SHA1.HashData(Encoding.UTF8.GetBytes(Account.ToLowerInvariant())), 0, 8);

    /// <summary>A reconnection or a change of server is under way.</summary>
    public static bool Busy { get; private set; }
    public static bool Failed { get; private set; }
    /// <summary>How it goes, for the player.</summary>
    public static string Progress { get; private set; } = "";

    static bool CanTry => Account != "" && Hero.Name != "";

    internal static void Remember(string account, string password)
    {
        Account = account;
        AutoReconnect.password = password;
    }

    /// <summary>Returns at once; <see cref="Progress"/> tells how it goes.</summary>
    public static void Start()
    {
        if (OfflineQuit || LoggingOut || Busy)
            return;
        Dealings.EndDealings();
        if (!CanTry)
        {
            Failed = true;
            return;
        }
        _ = Reconnect(Begin());
    }

    /// <summary>The player goes another way. A running reconnection touches nothing from here on.</summary>
    public static void Cancel()
    {
        run++;
        cancelled = true;
        Busy = Switching = Failed = false;
        Progress = "";
        DropWaits();
    }

    public static void ResetAfterLogin()
    {
        cancelled = Failed = false;
        Progress = "";
    }

    /// <summary>True when a running reconnection took the answer, or has taken one already.</summary>
    public static bool OnLoginResponse(int code)
    {
        loginTcs?.TrySetResult(code);
        return Busy;
    }

    public static void OnCharacterList()
    {
        if (Busy)
            listTcs?.TrySetResult(true);
    }

    public static void OnCharacterInformation()
    {
        if (Busy)
            infoTcs?.TrySetResult(true);
    }

    public static void Reset()
    {
        run++;
        Account = password = Progress = "";
        Busy = Failed = cancelled = OfflineQuit = Switching = LoggingOut = false;
        charChangeAt = LONG_AGO;
        DropWaits();
    }

    static int Begin()
    {
        Busy = true;
        Failed = cancelled = false;
        return ++run;
    }

    static void End(int mine)
    {
        if (run != mine)
            return;
        Busy = Switching = false;
        DropWaits();
    }

    static bool StillInGame(int mine) => run == mine && !cancelled && GameStateManager.Instance is { State: GameState.InGame };

    static async Task Reconnect(int mine)
    {
        string name = Hero.Name;
        try
        {
            for (int attempt = 1; attempt <= MaxAttempts; attempt++)
            {
                Progress = $"Reconectando... (intento {attempt} de {MaxAttempts})";
                await Wait.Seconds(attempt == 1 ? 0.8 : attempt * 1.5);
                if (!StillInGame(mine))
                    return;

                int result = await TryOnce(name, mine);
                if (result > 0)
                {
                    GoOn();
                    Status.Show("Reconectado.");
                    Log.Info($"[NET] Reconectado con {name} (intento {attempt}).");
                    return;
                }
                if (result < 0)
                    break;
            }
            if (StillInGame(mine))
                GiveUp();
        }
        finally
        {
            End(mine);
        }
    }

    /// <summary>The hero is back in the world; what the server has forgotten or could not tell is made good.</summary>
    static void GoOn()
    {
        Progress = "";
        RynHelper.OnReconnected();
        CashShop.OnReconnected();
    }

    static void GiveUp()
    {
        Failed = true;
        Progress = GAVE_UP;
    }

    static void DropWaits()
    {
        loginTcs = null;
        listTcs = infoTcs = null;
    }
}
