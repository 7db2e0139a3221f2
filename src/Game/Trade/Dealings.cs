using Orvane.Engine;

namespace Orvane;

/// <summary>
/// With whom the hero deals. He does so with one at a time, and only this record knows it: windows show the deal and end it, and each answer
/// of the server passes <see cref="Answer"/>.
/// </summary>
static partial class Dealings
{
    /// <summary>Windows of <see cref="NpcWindow"/> that players open for each other.</summary>
    public const int WinTrade = 100, WinMyShop = 101, WinOtherShop = 102;

    public const int VAULT = 2, CHAOS_MACHINE = 3;
    const double WARN_EVERY = 5;

    /// <summary>Where a window has just opened, a tap may still be meant for what stood there before.</summary>
    const double MOMENT = 0.5;

    /// <summary>The window that shows it, null while none does; its number in <see cref="DealWindow"/>; and what ends it at the server, null when nothing stands open there.</summary>
    sealed record Deal(GameWindow? Window = null, int Number = -1, Action? SayGoodbye = null);

    static readonly Deal none = new();
    static Deal present = none;

    static bool bagCameAlong;
    static double moveWarnedAt = -WARN_EVERY, openedAt = -MOMENT;

    /// <summary>-1 none, 0 and 1 a shop, 2 the vault, 3 the mix box, from 100 on those of players.</summary>
    public static int NpcWindow => present.Number;

    /// <summary>Too new for taps. Whoever already carries an item knows where he is.</summary>
    public static bool IsNew => Clock.Unscaled - openedAt < MOMENT;

    /// <summary>What lies in the open shop, vault or mix box.</summary>
    public static List<StoreItem> StoreItems { get; } = [];

    /// <summary>Grows whenever <see cref="StoreItems"/> change: what depends on them is worked out only then.</summary>
    public static int StoreChanges { get; set; }

    /// <summary>Why the hero can neither talk to somebody else nor travel now; empty when he can. What lies with somebody would be out of reach.</summary>
    public static string WhyBusy => ReasonToStay(IsMixBoxFilled);

    static bool HoldsItems => NpcWindow == CHAOS_MACHINE && StoreItems.Count > 0;

    /// <summary>What is on its way into the box counts, too.</summary>
    public static bool IsMixBoxFilled => HoldsItems || NpcWindow == CHAOS_MACHINE && BagItems.IsMovingInto((Storage)MixRecipes.MixStorage);

    static string ReasonToStay(bool isBoxFilled) =>
        isBoxFilled ? "Primero saca los ítems de la Chaos Machine." : NpcWindow == WinTrade ? "Primero termina el comercio." : "";

    /// <summary>Tells the player why the hero can't go on a journey now; false when he can.</summary>
    public static bool MustStay()
    {
        if (BagItems.MustWait())
            return true;
        string reason = Hero.Figure is { IsDead: true } ? "No puedes viajar estando muerto." : WhyBusy;
        if (reason.Length > 0)
            Status.Show(reason);
        return reason.Length > 0;
    }

    public static bool IsShownIn(GameWindow window) => present.Window == window;

    /// <summary>The deal goes on in this window, or in none.</summary>
    internal static void ShowIn(GameWindow? window, int number = -1) => present = present with { Window = window, Number = number };

    /// <summary>Whoever walks away from an NPC closes its window.</summary>
    public static void CloseNpcOnMove()
    {
        if (NpcWindow is < 0 or >= WinTrade)
            return;
        if (!IsMixBoxFilled)
        {
            CloseNpc();
        }
        else if (!BagItems.IsMovingItem && Clock.Game - moveWarnedAt > WARN_EVERY)
        {
            moveWarnedAt = Clock.Game;
            Status.Show("Saca los ítems de la Chaos Machine antes de irte.");
        }
    }

    /// <summary>Ends the deal, here and at the server. False for a filled mix box: it stays open, or its items would be out of reach.</summary>
    public static bool CloseNpc()
    {
        if (IsMixBoxFilled)
        {
            if (!BagItems.MustWait())
                Status.Show("Saca los ítems de la Chaos Machine antes de cerrarla.");
            return false;
        }
        hasTurnedAway |= IsAwaited;
        var ended = present;
        CloseNpcWindowLocal();
        ended.SayGoodbye?.Invoke();
        return true;
    }

    /// <summary>Whoever trades with a player has finished with everybody else. False when he can't, which he is told.</summary>
    internal static bool LeaveToTrade()
    {
        if (WhyBusy is { Length: > 0 } reason)
        {
            Status.Show(reason);
            return false;
        }
        return CloseNpc();
    }

    /// <summary>Something has arrived in a mix box that nobody sees any more. It comes back when the hero has finished with the box, and with every other NPC.</summary>
    internal static void EmptyForgottenBox()
    {
        if (NpcWindow < WinTrade)
            CloseNpcWindowLocal();
        SayMixed();
    }

    /// <summary>The server has ended the deal, or forgets it by itself.</summary>
    public static void CloseNpcWindowLocal()
    {
        present = none;
        ClearStore();
        if (bagCameAlong)
            HudWindows.Now.Bag.IsOpen = false;
        bagCameAlong = false;
    }

    /// <summary>The connection is gone, and with it whatever the hero did with others.</summary>
    public static void EndDealings()
    {
        CloseNpcWindowLocal();
        ForgetTalk();
        BagItems.ForgetHero();
        Trade.Forget();
        PlayerShops.Forget();
    }

    /// <summary>Opens a window of players in place of any other; false when that one can't be closed.</summary>
    internal static bool OpenPlayerWindow(int window, Action? goodbye = null)
    {
        GameHud.EnsureExists();
        if (NpcWindow != window && !CloseNpc())
            return false;
        present = new(HudWindows.Now.Deal, window, goodbye);
        BagItems.InfoText = "";
        HudWindows.Now.Bag.IsOpen = true;
        return true;
    }

    /// <summary>What was said about another window's items is not true here.</summary>
    public static void ClearStore()
    {
        BagItems.InfoText = "";
        StoreItems.Clear();
        StoreChanges++;
    }

    static void ForgetHeroDeal()
    {
        present = none;
        ClearStore();
        ForgetTalk();
        bagCameAlong = false;
        (moveWarnedAt, openedAt) = (-WARN_EVERY, -MOMENT);
    }

    static void ResetDeal() => ForgetHeroDeal();
}
