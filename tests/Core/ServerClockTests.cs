/*
 * Checks the server's clock, which follows Chilean time, at the seconds around its changes of
 * offset.
 */
using System.Globalization;

namespace Orvane.Tests;

public class ServerClockTests
{
    /// <summary>
    /// The change falls at local midnight: 03:00 UTC in April, when 24:00 becomes 23:00, and 04:00
    /// UTC in September, when 00:00 becomes 01:00. The second of the day wraps, so midnight UTC in
    /// January gives 21:00.
    /// </summary>
    [Theory]
    [InlineData("2025-04-06 02:59:59", -3, "23:59:59")]
    [InlineData("2025-04-06 03:00:00", -4, "23:00:00")]
    [InlineData("2025-09-07 03:59:59", -4, "23:59:59")]
    [InlineData("2025-09-07 04:00:00", -3, "01:00:00")]
    [InlineData("2024-09-01 12:00:00", -4, "08:00:00")] // September begins on a Sunday: a week later
    [InlineData("2024-09-08 04:00:00", -3, "01:00:00")]
    [InlineData("2026-01-01 00:00:00", -3, "21:00:00")]
    public void Summer_begins_and_ends_on_the_Sunday_after_the_first_Saturday(string utc, int hours, string time)
    {
        long seconds = DateTimeOffset.Parse(utc + "Z", CultureInfo.InvariantCulture).ToUnixTimeSeconds();
        Assert.Equal(hours * 3600, ServerClock.ChileOffsetSec(seconds));
        Assert.Equal(TimeSpan.Parse(time, CultureInfo.InvariantCulture).TotalSeconds, ServerClock.SecondOfDay(seconds));
    }
}
