using System.Globalization;
using Orvane.Engine;

namespace Orvane;

partial class Ui2
{
    /// <summary>1234567 as 1.234.567.</summary>
    public static string N0(long v) => v.ToString("N0", Cultures.Player);

    /// <summary>A value in tenths: 12345 as 1.234,5 and 120 as 12.</summary>
    public static string Tenths(uint v) => v % 10 == 0 ? N0(v / 10) : N0(v / 10) + "," + (v % 10).ToString(CultureInfo.InvariantCulture);

    /// <summary>A duration in words; beside hours there are no seconds.</summary>
    public static string Dur(uint s)
    {
        if (s >= 3600)
            return s % 3600 > 59 ? $"{s / 3600} h {s % 3600 / 60} min" : $"{s / 3600} h";
        if (s >= 60)
            return s % 60 != 0 ? $"{s / 60} min {s % 60} s" : $"{s / 60} min";
        return $"{s} s";
    }

    /// <summary>A duration as 01:02:05.</summary>
    public static string Clock(int s) => $"{s / 3600:00}:{s / 60 % 60:00}:{s % 60:00}";
}
