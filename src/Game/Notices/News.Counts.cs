/*
 * Decides which configured news a hero may see. Configured gives the list, Concerns checks switch,
 * dates, expiry, level and class, and IsWithinCounts adds the limits on showings, which Fill
 * leaves out for the menu. Count writes to Preferences what IsWithinCounts and EndFor read back
 * later, under keys that hold the account and the item's id.
 */
using System.Globalization;
using Orvane.Engine;

namespace Orvane;

// Who sees which news, and how often. Each account on this computer has its own counts.
partial class News
{
    const string DAY = "yyyyMMdd";

    static readonly HashSet<string> expired = [];
    static List<NewsItem> configured = [];
    static int configuredVersion = -1;

    /// <summary>As the operators name the classes; empty for one they have no name for.</summary>
    static string ClassKey => Hero.ServerClass switch
    {
        <= 3            => "dw",
        >= 4 and <= 7   => "dk",
        >= 8 and <= 11  => "elf",
        12 or 13        => "mg",
        16 or 17        => "dl",
        >= 20 and <= 23 => "sum",
        24 or 25        => "rf",
        _               => "",
    };

    public static void Reset()
    {
        expired.Clear();
        (configured, configuredVersion) = ([], -1);
    }

    static List<NewsItem> Configured()
    {
        // The list is read again when the configuration has another version than the one it was
        // read from.
        if (configuredVersion == UiConfig.Version)
            return configured;
        (configured, configuredVersion) = (NewsItem.Read(UiConfig.News), UiConfig.Version);
        Log.Info($"[Avisos] config: {configured.Count} avisos ({configured.Count(item => item.Enabled)} activos).");
        return configured;
    }

    static bool Concerns(NewsItem item)
    {
        var now = DateTime.UtcNow;
        if (!item.Enabled || now < item.Start || now > item.End)
            return false;
        if (IsExpired(item))
        {
            // Add is true just the first time, so an expired item is logged once until Reset,
            // however often it is checked.
            if (expired.Add(item.Id))
                Log.Info("[Avisos] vencido: " + item.Id);
            return false;
        }
        int level = Hero.Level;
        // With MinLevel 50 and MaxLevel 0, level 400 passes, since a MaxLevel below 1 sets no
        // upper bound.
        return level >= item.MinLevel && (item.MaxLevel < 1 || level <= item.MaxLevel) && (item.Classes.Length == 0 || item.Classes.Contains(ClassKey));
    }

    /// <summary>
    /// With MaxShows 3, stored counts of 0, 1 and 2 pass and 3 does not. The day is the UTC one, so
    /// it changes at midnight UTC.
    /// </summary>
    static bool IsWithinCounts(NewsItem item) =>
        (item.MaxShows < 1 || Preferences.GetInt(Key("n", item)) < item.MaxShows) && (!item.OncePerDay || Preferences.GetText(Key("d", item)) != Today);

    static void Count(NewsItem item)
    {
        // Written at the first counted showing and then left alone, or each showing would put off
        // the end.
        if (item.HoursFromFirstSeen > 0 && Preferences.GetText(Key("fs", item)) == "")
            Preferences.Set(Key("fs", item), DateTime.UtcNow.Ticks.ToString(CultureInfo.InvariantCulture));
        Preferences.Set(Key("n", item), Preferences.GetInt(Key("n", item)) + 1);
        Preferences.Set(Key("d", item), Today);
        Preferences.Save();
    }

    /// <summary>When it stops being news for this account; null for never, and before it was seen.</summary>
    static DateTime? EndFor(NewsItem item)
    {
        if (item.HoursFromFirstSeen <= 0 || !long.TryParse(Preferences.GetText(Key("fs", item)), CultureInfo.InvariantCulture, out long ticks))
            return null;
        // Half of MaxValue lies near the year 5000 and NewsItem reads at most 1,000,000 hours,
        // about 114 years, so AddHours cannot overflow.
        return ticks > 0 && ticks < DateTime.MaxValue.Ticks / 2 ? new DateTime(ticks, DateTimeKind.Utc).AddHours(item.HoursFromFirstSeen) : null;
    }

    /// <summary>
    /// A comparison with null is false, so an item without an end does not expire here.
    /// </summary>
    static bool IsExpired(NewsItem item) => DateTime.UtcNow >= EndFor(item);

    static string Today => DateTime.UtcNow.ToString(DAY, CultureInfo.InvariantCulture);

    static string Key(string what, NewsItem item) => $"av.{what}.{AutoReconnect.AccountKey}.{item.Id}";
}
