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

    const double HIDDEN_FOR = 3, FORGOTTEN_AFTER = 30;

    static readonly List<ItemRequest> requests = [];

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

    public static bool IsMovingItem => requests.Exists(static request => request.Errand == ItemErrand.Move && Clock.Game - request.Since < HIDDEN_FOR);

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

    public static void Step()
    {
        while (requests is [var oldest, ..] && Clock.Game - oldest.Since > FORGOTTEN_AFTER)
            requests.RemoveAt(0);
        WornItems.StepPredictedLook();
    }

    public static void ForgetHero()
    {
        requests.Clear();
        usedUntil = -1;
        lastTap = default;
        InfoText = "";
        WornItems.PredictedFrom = null;
    }

    static void ResetItemRequests() => ForgetHero();
}
