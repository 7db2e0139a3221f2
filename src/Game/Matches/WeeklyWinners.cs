using System.Text;
using Orvane.Engine;

namespace Orvane;

/// <summary>Who won in a week. The label names its first and last day.</summary>
readonly record struct WeeklyWinners(string Week, string First, string Second)
{
    const string NOBODY = "—";

    /// <summary>As many weeks as are told and complete, each with its two days and two names. A cut name ends the list.</summary>
    public static WeeklyWinners[] Read(ReadOnlySpan<byte> packet, int countAt, string until, string tag)
    {
        var weeks = new List<WeeklyWinners>();
        int count = countAt < packet.Length ? packet[countAt] : 0, at = countAt + 1;
        while (weeks.Count < count && at + 8 <= packet.Length)
        {
            string week = $"Semana {Day(packet, at)}{until}{Day(packet, at + 4)}";
            at += 8;
            if (!TryName(packet, ref at, out string first) || !TryName(packet, ref at, out string second))
            {
                Log.Warning($"[{tag}] ganadores inválidos: la semana {weeks.Count + 1} está cortada");
                break;
            }
            weeks.Add(new(week, first, second));
        }
        Log.Info($"[{tag}] ganadores: {weeks.Count} semana(s)");
        return [.. weeks];
    }

    static string Day(ReadOnlySpan<byte> packet, int at) => DateTimeOffset.FromUnixTimeSeconds(packet.U32LE(at)).ToString("dd/MM", Cultures.Player);

    /// <summary>A name that the packet cuts is missing; without its length byte nothing can be read.</summary>
    static bool TryName(ReadOnlySpan<byte> packet, ref int at, out string name)
    {
        name = NOBODY;
        if (at >= packet.Length)
            return false;
        int length = packet[at++];
        if (length > 0 && at + length <= packet.Length)
            name = Encoding.UTF8.GetString(packet.Slice(at, length));
        at += length;
        return true;
    }
}
