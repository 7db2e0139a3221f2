using System.Buffers.Binary;
using System.Globalization;
using System.Text;
using Orvane.Engine;

namespace Orvane;

/// <summary>Somewhere the server takes the hero for money.</summary>
readonly record struct WarpPlace(int Number, string Name, int Level, int Price)
{
    /// <summary>This goes for everybody.</summary>
    const int MASTERS_ONLY = 400;

    /// <summary>What the hero needs. Some classes may go earlier.</summary>
    public int NeededLevel =>
        Level != MASTERS_ONLY && Hero.IsEarly ? (int)(Level * 2f / 3) : Level;

    public bool IsTooHigh => Hero.Level < NeededLevel;
    public bool IsTooDear => Hero.Money < Price;
}

/// <summary>All places to which one can warp, and which of them the player prefers.</summary>
static class WarpPlaces
{
    const int RECORD = 84, TEXT = 32;

    static readonly LateFile file = new("Eng/MoveReq_eng.bmd", "[Move] Falta");
    static readonly List<WarpPlace> all = [], ordered = [];
    static readonly HashSet<int> favourites = [];

    /// <summary>Whose favourites these are.</summary>
    static string? account;

    static string Key => "zk.movefav." + AutoReconnect.AccountKey;

    /// <summary>The favourites first, each part in the file's order.</summary>
    public static List<WarpPlace> InOrder()
    {
        if (account != AutoReconnect.Account)
            ReadFavourites();
        return ordered;
    }

    /// <summary>Reads the places, unless that was done before.</summary>
    public static void Load()
    {
        if (all.Count > 0 || file.Read() is not { } data)
            return;
        int count = data.Length < 4 ? 0 : BinaryPrimitives.ReadInt32LittleEndian(data);
        for (int at = 4; all.Count < count && at + RECORD <= data.Length; at += RECORD)
            all.Add(Read(DataTable.Unscrambled(data.AsSpan(at, RECORD))));
        Log.Info($"[Move] {all.Count} destinos de MoveReq_eng.bmd.");
        Order();
    }

    public static bool IsFavourite(int number) => favourites.Contains(number);

    public static void ToggleFavourite(int number)
    {
        if (!favourites.Remove(number))
            favourites.Add(number);
        Preferences.Set(Key, string.Join(',', favourites));
        Preferences.Save();
        Order();
    }

    /// <summary>Asks the server to take the hero there. False when he stays, which he is told.</summary>
    public static bool Go(in WarpPlace place)
    {
        if (Dealings.MustStay() || Payment.MustWait() || !Payment.Send(Request.Of(0x8E, 0x02, 0, 0, 0, 0).Short(place.Number), Reply.Journey))
            return false;
        NetworkManager.ExpectReply();
        Status.Show($"Teletransporte a {place.Name}...");
        Log.Info($"[Move] WarpCommandRequest índice {place.Number} ({place.Name}).");
        return true;
    }

    static WarpPlace Read(ReadOnlySpan<byte> record)
    {
        var name = record.Slice(4, TEXT);
        int end = name.IndexOf((byte)0);
        return new(BinaryPrimitives.ReadInt32LittleEndian(record), Encoding.Latin1.GetString(end < 0 ? name : name[..end]),
            BinaryPrimitives.ReadInt32LittleEndian(record[68..]), BinaryPrimitives.ReadInt32LittleEndian(record[76..]));
    }

    static void ReadFavourites()
    {
        account = AutoReconnect.Account;
        favourites.Clear();
        foreach (string number in Preferences.GetText(Key).Split(','))
        {
            if (int.TryParse(number, CultureInfo.InvariantCulture, out int favourite))
                favourites.Add(favourite);
        }
        Order();
    }

    static void Order()
    {
        ordered.Clear();
        ordered.AddRange(all.Where(place => IsFavourite(place.Number)));
        ordered.AddRange(all.Where(place => !IsFavourite(place.Number)));
    }

    public static void Reset()
    {
        file.Reset();
        all.Clear();
        ordered.Clear();
        favourites.Clear();
        account = null;
    }
}
