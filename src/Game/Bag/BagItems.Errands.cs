using Orvane.Engine;

namespace Orvane;

// Requests for items that the server has not answered yet, the oldest first.
partial class BagItems
{
    enum ItemErrand { Move, Drop, Sale }

    readonly record struct ItemRequest(ItemErrand Errand, Storage From, int Slot, Storage To, int ToSlot, string Name)
    {
        public double Since { get; } = Clock.Game;
    }

    readonly record struct UseRequest(StoreItem Item, ItemUse Kind)
    {
        public double Since { get; } = Clock.Game;
    }

    const double HIDDEN_FOR = 3, UNDER_WAY_FOR = 4, USE_WAIT = 5, FORGOTTEN_AFTER = 30;

    static readonly List<ItemRequest> requests = [];

    /// <summary>A refusal doesn't say what it refuses: it is the oldest that was not answered otherwise.</summary>
    static readonly List<UseRequest> uses = [];

    /// <summary>The item is on its way to another place: its cell looks empty for up to 3 s.</summary>
    public static bool IsHidden(Storage storage, int slot)
    {
        foreach (var request in requests)
        {
            if (request.From == storage && request.Slot == slot && Clock.Game - request.Since < HIDDEN_FOR)
                return true;
        }
        return false;
    }

    /// <summary>The server has not said yet where a moved item lies. Whoever judges by what lies somewhere waits for that.</summary>
    public static bool IsMovingItem => requests.Exists(static request => request.Errand == ItemErrand.Move && Clock.Game - request.Since < UNDER_WAY_FOR);

    /// <summary>An item is on its way into a storage.</summary>
    public static bool IsMovingInto(Storage storage) =>
        requests.Exists(request => request.Errand == ItemErrand.Move && request.To == storage && Clock.Game - request.Since < UNDER_WAY_FOR);

    /// <summary>Tells the player to be patient while an item moves.</summary>
    public static bool MustWait()
    {
        if (IsMovingItem)
            Status.Show("Espera: un ítem todavía se está moviendo.");
        return IsMovingItem;
    }

    static void Expect(in ItemRequest request) => requests.Add(request);

    /// <summary>Takes the oldest request of the kind that the answer can mean.</summary>
    static bool Answered(ItemErrand errand, out ItemRequest request, Predicate<ItemRequest>? isMeant = null)
    {
        int at = requests.FindIndex(waiting => waiting.Errand == errand && isMeant?.Invoke(waiting) != false);
        request = at < 0 ? default : requests[at];
        if (at >= 0)
            requests.RemoveAt(at);
        return at >= 0;
    }

    internal static void ExpectUse(in StoreItem item, ItemUse kind) => uses.Add(new(item, kind));

    /// <summary>The server has answered this use, and all before it.</summary>
    static bool Answered(Predicate<UseRequest> isMeant, out UseRequest request)
    {
        uses.RemoveAll(static waiting => Clock.Game - waiting.Since > USE_WAIT);
        int at = uses.FindIndex(isMeant);
        request = at < 0 ? default : uses[at];
        uses.RemoveRange(0, at + 1);
        return at >= 0;
    }

    public static void Step()
    {
        while (requests is [var oldest, ..] && Clock.Game - oldest.Since > FORGOTTEN_AFTER)
            requests.RemoveAt(0);
        WornItems.StepPredictedLook();
    }

    public static void ForgetHero()
    {
        requests.Clear();
        uses.Clear();
        lastTap = default;
        InfoText = "";
        WornItems.PredictedFrom = null;
    }

    static void ResetItemRequests() => ForgetHero();
}
