using Orvane.Engine;

namespace Orvane;

/// <summary>One window at a time serves all who deal with the hero: merchants, the vault, mix boxes and other players.</summary>
static partial class Dealings
{
    /// <summary>Windows of <see cref="NpcWindow"/> that players open for each other.</summary>
    public const int WinTrade = 100, WinMyShop = 101, WinOtherShop = 102;

    public const int VAULT = 2;
    const double WARN_EVERY = 5;

    /// <summary>Where a window has just opened, a tap may still be meant for what stood there before.</summary>
    const double MOMENT = 0.5;

    static readonly AskedWindow asked = new();
    static bool bagCameAlong;
    static double moveWarnedAt = -WARN_EVERY, openedAt = -MOMENT;

    /// <summary>The hero came from somebody else's window.</summary>
    static bool wasBusy;

    /// <summary>-1 none, 0 and 1 a shop, 2 the vault, 3 the mix box, from 100 on those of players.</summary>
    public static int NpcWindow { get; set; } = -1;

    /// <summary>Too new for taps. Whoever already carries an item knows where he is.</summary>
    public static bool IsNew => Clock.Unscaled - openedAt < MOMENT;

    /// <summary>The player has waited for the window that opened last, and for whatever comes along with it.</summary>
    public static bool IsExpected { get; private set; }

    /// <summary>What lies in the open shop, vault or mix box.</summary>
    public static List<StoreItem> StoreItems { get; } = [];

    /// <summary>Grows whenever <see cref="StoreItems"/> change: what depends on them is worked out only then.</summary>
    public static int StoreChanges { get; set; }

    /// <summary>The type number of the NPC that the hero talked to last.</summary>
    public static int LastTalkNpc { get; private set; } = -1;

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

    /// <summary>The hero speaks to somebody, and so has finished with the last one.</summary>
    public static void OnTalk(int typeNumber)
    {
        // Who speaks to the same person twice sees the same things again.
        wasBusy = NpcWindow >= 0 && LastTalkNpc != typeNumber;
        // From now on the server would sell this one's goods for a press on those of the one before.
        if (NpcWindow >= 0)
            CloseNpc();
        LeavePeople();
        LastTalkNpc = typeNumber;
        asked.Ask();
    }

    /// <summary>Ends all talks. It has to be said before the next deal begins: the server knows one at a time, and would end that one.</summary>
    public static void LeavePeople()
    {
        foreach (var window in HudWindows.Now.People)
        {
            if (window.IsOpen)
                window.Close();
        }
    }

    /// <summary>
    /// Somebody answers who has no such window. Those who answered before him have been left, but on a slow line not yet here. False when
    /// the hero can't leave what he does.
    /// </summary>
    public static bool TurnToOther()
    {
        if (WhyBusy.Length > 0)
            return false;
        CloseNpcWindowLocal();
        ForgetPeople();
        return true;
    }

    /// <summary>The server has ended these talks by itself. Whoever closed their windows later would end what he does then.</summary>
    public static void ForgetPeople()
    {
        foreach (var window in HudWindows.Now.People)
            window.IsOpen = false;
    }

    /// <summary>What lies in the window.</summary>
    public static void OnStoreItems(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 6 || IsListRefused)
            return;
        ClearStore();
        StoreItem.ReadList(packet, 5, StoreItems.Add);
        Vaults.OnContents();
        Log.Info($"[NPC] {StoreItems.Count} ítem(s) en la ventana.");
    }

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

    /// <summary>Closes the window and tells the server. A filled mix box stays open, or its items would be out of reach.</summary>
    public static void CloseNpc()
    {
        const int TRAINER = 4;
        if (IsMixBoxFilled)
        {
            if (!BagItems.MustWait())
                Status.Show("Saca los ítems de la Chaos Machine antes de cerrarla.");
            return;
        }
        int window = NpcWindow;
        CloseNpcWindowLocal();
        if (window == WinTrade)
            Trade.Cancel();
        else if (window == WinOtherShop)
            PlayerShops.CloseOther();
        else if (window != WinMyShop)
            SayDone(hadMixBox: window == CHAOS_MACHINE && MixRecipes.MixType != TRAINER);
    }

    /// <summary>Tells the server that the hero has finished with an NPC.</summary>
    public static void SayDone(bool hadMixBox = false)
    {
        asked.Close();
        NetworkManager.Instance?.Send(Request.Of(hadMixBox ? (byte)0x87 : (byte)0x31));
    }

    /// <summary>Closes the window on this side only.</summary>
    public static void CloseNpcWindowLocal()
    {
        NpcWindow = -1;
        ClearStore();
        if (bagCameAlong)
            HudWindows.Now.Bag.IsOpen = false;
        bagCameAlong = false;
    }

    /// <summary>The connection is gone, and with it whatever the hero did with others.</summary>
    public static void EndDealings()
    {
        CloseNpcWindowLocal();
        ForgetPeople();
        BagItems.ForgetHero();
        Trade.Forget();
        PlayerShops.Forget();
    }

    /// <summary>Opens a window of players in place of any other; false when that one can't be closed.</summary>
    internal static bool OpenPlayerWindow(int window)
    {
        GameHud.EnsureExists();
        if (NpcWindow >= 0 && NpcWindow != window)
            CloseNpc();
        if (NpcWindow >= 0 && NpcWindow != window)
            return false;
        LeavePeople();
        NpcWindow = window;
        BagItems.InfoText = "";
        HudWindows.Now.Bag.IsOpen = true;
        return true;
    }

    /// <summary>The bag opens with the window, and closes with it unless it was open before.</summary>
    public static void OnNpcWindowOpened()
    {
        openedAt = Clock.Unscaled;
        IsExpected = isAskedFor;
        if (IsExpected)
        {
            HudWindows.Now.Deal.Expect();
            HudWindows.Now.Bag.Expect();
        }
        isAskedFor = false;
        bagCameAlong |= !HudWindows.Now.Bag.IsOpen;
        HudWindows.Now.Bag.IsOpen = true;
    }

    /// <summary>What was said about another window's items is not true here.</summary>
    public static void ClearStore()
    {
        BagItems.InfoText = "";
        StoreItems.Clear();
        StoreChanges++;
    }

    static void ForgetHeroNpcWindow()
    {
        NpcWindow = LastTalkNpc = -1;
        ClearStore();
        bagCameAlong = false;
        moveWarnedAt = -WARN_EVERY;
        refusedAt = -LIST_FOLLOWS;
        openedAt = -MOMENT;
        wasBusy = isAskedFor = IsExpected = false;
        asked.Reset();
    }

    static void ResetNpcWindow() => ForgetHeroNpcWindow();
}
