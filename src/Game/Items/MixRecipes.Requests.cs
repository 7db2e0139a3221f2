/*
 * Checks whether a mix can start, builds its packet and handles the Crywolf bonus. CheckBeforeMix
 * reads a finished Result, tests the hero's zen, level and bag, and returns the first reason
 * against mixing. SocketChoices offers the indexes from which the player picks one for MixPacket.
 * The bonus is cleared on request and stored by OnCrywolfBenefit, after which TrySimple adds it to
 * the chance.
 */
using Orvane.Engine;

namespace Orvane;

// What the mix windows ask of the hero and of the server.
partial class MixRecipes
{
    /// <summary>
    /// MOUNT and REMOVE equal the Type of the socket recipes in Bmd. The bag is 8 by 8 cells.
    /// </summary>
    const int MOUNT = 12, REMOVE = 13, BAG_SIDE = 8;

    /// <summary>The player chooses the socket.</summary>
    public static bool IsSocketSlotMix => MixType is MOUNT or REMOVE;

    /// <summary>Why the box can't be mixed; empty when it can.</summary>
    public static string CheckBeforeMix(Result result)
    {
        if (!result.Ready)
            return "You are lack of Combining items.";
        if (result.Zen > Hero.Money)
            return "Not enough Zen to combine items.";
        if (result.Recipe is { } recipe)
        {
            if (Hero.Level < recipe.ReqLevel)
                return $"from above the level {recipe.ReqLevel}, {result.NameLine1} enabled and on.";
            // Recipes of size (-1, -1) skip the room test.
            if (recipe.Size.Width >= 1 && !InventoryHasRoom(recipe.Size.Width, recipe.Size.Height))
                return "Combine items after organizing your inventory.";
        }
        // Only the goblin's mixes follow the server's own rules.
        if (result.Server is not null || MixType > 2)
            return "";
        return "El servidor no acepta esta combinación" + (result.ServerError.Length == 0 ? "." : ": " + result.ServerError);
    }

    /// <summary>The main bag has so many free cells side by side.</summary>
    public static bool InventoryHasRoom(int width, int height)
    {
        Span<bool> isTaken = stackalloc bool[BAG_SIDE * BAG_SIDE];
        foreach (var (slot, item) in Hero.Inventory)
        {
            // Slots before the bag give a negative cell and are skipped, as are those past cell
            // 63.
            int cell = slot - BagItems.FirstBagSlot;
            if (cell < 0 || cell >= isTaken.Length)
                continue;
            var size = RynGameData.ItemSize(item.Group, item.Number);
            // Cell 10 is row 1, column 2, so a 2x3 item fills 10, 11, 18, 19, 26 and 27. Parts
            // outside the grid are cut off.
            for (int y = cell / BAG_SIDE; y < Math.Min(cell / BAG_SIDE + size.Height, BAG_SIDE); y++)
                isTaken.Slice(y * BAG_SIDE + cell % BAG_SIDE, Math.Min(size.Width, BAG_SIDE - cell % BAG_SIDE)).Fill(true);
        }
        // A size above 8 leaves no start position, so the answer is false.
        for (int y = 0; y <= BAG_SIDE - height; y++)
        {
            for (int x = 0; x <= BAG_SIDE - width; x++)
            {
                if (IsFree(isTaken, x, y, width, height))
                    return true;
            }
        }
        return false;
    }

    /// <summary>-1 is no socket.</summary>
    public static byte[] MixPacket(int socket) =>
        socket >= 0 && IsSocketSlotMix ? Request.Of(0x86).Byte(MixType == MOUNT ? 0x2C : 0x2D).Byte(socket) : Request.Of(0x86);

    /// <summary>The sockets among which the player may choose: empty ones to fill, filled ones to empty.</summary>
    public static List<int> SocketChoices(List<StoreItem> machine, bool attach)
    {
        const int EMPTY = 254, NO_SOCKET = 255;
        foreach (var item in machine)
        {
            // The first item with a byte other than 255 decides, and later ones aren't read. For
            // 254, 3, 255, 255, 255 attaching offers index 0, removing offers 1.
            if (TypeOf(item) < ItemOptions.WING && item.Raw is { Length: >= 12 } raw && raw.AsSpan(7, 5).ContainsAnyExcept((byte)NO_SOCKET))
                return [.. Enumerable.Range(0, 5).Where(i => attach ? raw[7 + i] == EMPTY : raw[7 + i] < EMPTY)];
        }
        return [];
    }

    public static void RequestCrywolfBenefit()
    {
        // Cleared first, so an earlier bonus doesn't count while the answer is awaited.
        CrywolfBenefit = 0;
        NetworkManager.Instance?.Send(Request.Of(0xBD, 0x09));
    }

    public static void OnCrywolfBenefit(ReadOnlySpan<byte> packet)
    {
        // The bonus is the fifth byte; a shorter packet leaves the value as it is.
        if (packet.Length <= 4)
            return;
        CrywolfBenefit = packet[4];
        Log.Info($"[Chaos] Crywolf: +{CrywolfBenefit} % de éxito.");
    }

    /// <summary>
    /// The caller keeps the rectangle inside the grid, otherwise Slice throws.
    /// </summary>
    static bool IsFree(ReadOnlySpan<bool> isTaken, int x, int y, int width, int height)
    {
        for (int row = y; row < y + height; row++)
        {
            if (width > 0 && isTaken.Slice(row * BAG_SIDE + x, width).Contains(true))
                return false;
        }
        return true;
    }
}
