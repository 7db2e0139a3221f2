using Orvane.Engine;

namespace Orvane;

/// <summary>The servers live by the time of Chile: tells it, and shows it as a small clock above the bar.</summary>
sealed partial class ServerClock : Component
{
    const int WINTER = -4 * 3600, SUMMER = -3 * 3600;

    static ServerClock? instance;

    public static void Boot()
    {
        if (instance.Alive())
            return;
        var home = new SceneObject("[ServerClock]");
        home.KeepAcrossScenes();
        instance = home.Add<ServerClock>();
    }

    /// <summary>How far the servers' time is from UTC at this Unix time.</summary>
    public static int ChileOffsetSec(long utcSec)
    {
        var utc = DateTimeOffset.FromUnixTimeSeconds(utcSec).UtcDateTime;
        bool isWinter = utc >= SundayOfChange(utc.Year, 4).AddHours(3) && utc < SundayOfChange(utc.Year, 9).AddHours(4);
        return isWinter ? WINTER : SUMMER;
    }

    public static int ChileSecondOfDay() => SecondOfDay(DateTimeOffset.UtcNow.ToUnixTimeSeconds());

    internal static int SecondOfDay(long utcSec) => (int)((utcSec + ChileOffsetSec(utcSec)) % 86400);

    /// <summary>The Sunday after the first Saturday, which need not be the month's first Sunday.</summary>
    static DateTime SundayOfChange(int year, int month)
    {
        var first = new DateTime(year, month, 1);
        return first.AddDays(DayOfWeek.Saturday - first.DayOfWeek + 1);
    }
}
