using Orvane.Engine;

namespace Orvane;

/// <summary>Personal shops, the own one and those of others.</summary>
static partial class PlayerShops
{
    const string USUAL_NAME = "Mi tienda";
    const int NAME = 10, TITLE = 26;
    const double ANSWER_WITHIN = 10, SAME_PRESS = 0.5;
    const int NOBODY = -1;

    static readonly List<(int Slot, uint Price, double Since)> askedPrices = [];

    /// <summary>Whose shop is on its way; nobody's after some seconds.</summary>
    static (int Id, double Since) asked = (NOBODY, 0);

    /// <summary>When the own shop opened or closed: the second click of a double click doesn't take that back.</summary>
    static double changedAt = -SAME_PRESS;

    /// <summary>The server sells what lies in the own shop.</summary>
    public static bool MyShopOpen { get; private set; }
    /// <summary>The sign above the hero, as the player wrote it.</summary>
    public static string MyShopName { get; set; } = USUAL_NAME;
    /// <summary>What the own shop asks, in zen, by slot of the bag.</summary>
    public static Dictionary<int, uint> Prices { get; } = [];
    /// <summary>The slot that gets the next price; -1 for none.</summary>
    public static int Selected { get; private set; } = -1;
    /// <summary>One line for each sale.</summary>
    public static List<string> SoldLog { get; } = [];

    /// <summary>What stands above the players who sell, by their ids.</summary>
    public static Dictionary<ushort, string> Signs { get; } = [];

    // The shop that the player looks at.
    public static ushort OtherId { get; private set; }
    public static string OtherName { get; private set; } = "";
    public static string OtherShopName { get; private set; } = "";
    public static Dictionary<int, StoreItem> OtherItems { get; } = [];
    public static Dictionary<int, uint> OtherPrices { get; } = [];

    /// <summary>Null for what no personal shop offers.</summary>
    public static uint? PriceOf(Storage storage, int slot)
    {
        var prices = storage switch { Storage.OwnShop => Prices, Storage.OtherShop => OtherPrices, _ => null };
        return prices is not null && prices.TryGetValue(slot, out uint price) ? price : null;
    }

    /// <summary>Opens the own shop's window in place of any other, or closes it.</summary>
    public static void ToggleMyShop()
    {
        if (Dealings.NpcWindow == Dealings.WinMyShop)
        {
            Dealings.CloseNpc();
        }
        else if (Dealings.OpenPlayerWindow(Dealings.WinMyShop))
        {
            HudWindows.Now.Deal.Expect();
            HudWindows.Now.Bag.Expect();
        }
    }

    /// <summary>An item of the own shop was chosen for a new price.</summary>
    public static void Select(int slot) => Selected = slot;

    public static void SetPrice(int slot, uint price)
    {
        if (NetworkManager.Instance is not { } network)
            return;
        askedPrices.RemoveAll(static asked => Clock.Game - asked.Since > ANSWER_WITHIN);
        askedPrices.Add((slot, price, Clock.Game));
        network.Send(Request.Marked(0x3F, 0x01).Byte(slot).Int(price));
    }

    public static void Open()
    {
        if (Clock.Game - changedAt >= SAME_PRESS)
            NetworkManager.Instance?.Send(Request.Marked(0x3F, 0x02).Text(string.IsNullOrWhiteSpace(MyShopName) ? USUAL_NAME : MyShopName, TITLE));
    }

    public static void Close()
    {
        if (Clock.Game - changedAt >= SAME_PRESS)
            NetworkManager.Instance?.Send(Request.Marked(0x3F, 0x03));
    }

    /// <summary>Asks to see another player's shop.</summary>
    public static void View(GameEntity? target)
    {
        // One window comes for each request, the second one perhaps when the player has closed the first.
        if (!target.Alive() || asked.Id == target.ServerId && Clock.Game - asked.Since < ANSWER_WITHIN)
            return;
        // The other's shop stays the one that is open until these goods arrive.
        asked = (target.ServerId, Clock.Game);
        NetworkManager.Instance?.Send(Request.Marked(0x3F, 0x05).Id(target.ServerId).Ascii(target.DisplayName ?? "", NAME));
    }

    public static void Buy(int slot)
    {
        if (!Payment.MustWait())
            Payment.Send(Request.Marked(0x3F, 0x06).Id(OtherId).Ascii(OtherName, NAME).Byte(slot), new Reply(0x3F, 0x06));
    }

    /// <summary>The player has seen enough of the other's shop.</summary>
    public static void CloseOther()
    {
        NetworkManager.Instance?.Send(Request.Marked(0x3F, 0x07).Id(OtherId).Ascii(OtherName, NAME));
        OtherItems.Clear();
        OtherPrices.Clear();
    }

    /// <summary>Nothing of this outlives the connection; the server closes the shop with it.</summary>
    public static void Forget()
    {
        (MyShopOpen, changedAt) = (false, -SAME_PRESS);
        Selected = -1;
        Prices.Clear();
        askedPrices.Clear();
        Signs.Clear();
        asked = (NOBODY, 0);
        OtherItems.Clear();
        OtherPrices.Clear();
    }

    static void ForgetHero()
    {
        Forget();
        MyShopName = USUAL_NAME;
        SoldLog.Clear();
    }

    public static void Reset()
    {
        ForgetHero();
        (OtherId, OtherName, OtherShopName) = (0, "", "");
    }
}
