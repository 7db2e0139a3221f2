/*
 * Decides from an item's type, level and options whether it may be dropped or put in the vault,
 * and returns the message for the player or an empty string. Dropping runs three tests and reports
 * the first that applies.
 */
namespace Orvane;

// What the client refuses before it asks the server.
partial class ItemOptions
{
    /// <summary>Empty when the item may be dropped.</summary>
    public static string DropBlockReason(in StoreItem item)
    {
        var opt = Read(item);
        if (opt.HarmonyType != 0)
            return "Reinforced item can't be dropped.";
        if (IsHighValue(opt))
            return "You are not allowed to drop this expensive item.";
        return IsDropBan(opt) ? "This item cannot be dropped." : "";
    }

    /// <summary>
    /// The arms depend on their order: the six types on top are never high value, even when
    /// excellent or ancient, and below WING a plain item counts from level 7.
    /// </summary>
    public static bool IsHighValue(in Opt opt) => opt.Type switch
    {
        6720 or 6721 or 6732 or 6736 or 6778 or 6779 => false,
        _ when opt.AncientSet > 0 || opt.Exc != 0 || IsDivine(opt.Type) => true,
        < WING => opt.Level >= 7,
        6676 => opt.Level == 0,
        (>= 6144 and <= 6150) or 6159 or 6174 or 6175 or (>= 6180 and <= 6187) or 6193 or 6194 or (>= 6274 and <= 6287) => true,
        >= 6659 and <= 6661 or 6670 or 6671 or ARCHANGEL or 6686 or 6687 or (>= 6690 and <= 6693) or 6708 or 6709 or (>= 6765 and <= 6771) => true,
        7181 or 7182 or 7184 or 7190 or 7199 or (>= 7209 and <= 7212) or 7280 or 7281 or 7289 or 7290 => true,
        _ => false,
    };

    /// <summary>
    /// Types 7289 and 7290 are also high value, so DropBlockReason gives them the message about
    /// expensive items.
    /// </summary>
    public static bool IsDropBan(in Opt opt) => opt.Type is 6753 or 6754 or 6755 or 7259 or 7289 or 7290;

    /// <summary>Empty when the vault takes the item.</summary>
    public static string StoreBanReason(in StoreItem item)
    {
        int type = item.Code;
        // Some types are banned only in a certain state: 7189 is accepted at level 0 or 3, and
        // 6676 only at level 0.
        bool isBanned = type switch
        {
            (>= 7191 and <= 7194) or ARCHANGEL or 6699 or 6700 or 6701 or 6749 or 6750 or (>= 7233 and <= 7236) or (>= 7319 and <= 7324) => true,
            7189 => item.Level is not (0 or 3),
            7179 => item.Level == 13,
            6676 => item.Level != 0,
            6726 => item.Durability == 1,
            _ => false,
        };
        return isBanned ? "Estos ítems no se pueden guardar en el baúl." : "";
    }
}
