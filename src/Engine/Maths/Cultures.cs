using System.Globalization;

namespace Orvane.Engine;

/// <summary>The one culture for what players read; parsing and storing use the invariant one.</summary>
public static class Cultures
{
    /// <summary>Spanish: digits grouped by ".", decimals after ",". Built by hand, so that it is equal on every system.</summary>
    public static readonly CultureInfo Player = MakePlayer();

    static CultureInfo MakePlayer()
    {
        var culture = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        culture.NumberFormat.NumberGroupSeparator = ".";
        culture.NumberFormat.NumberDecimalSeparator = ",";
        culture.NumberFormat.PercentGroupSeparator = ".";
        culture.NumberFormat.PercentDecimalSeparator = ",";
        culture.NumberFormat.CurrencyGroupSeparator = ".";
        culture.NumberFormat.CurrencyDecimalSeparator = ",";
        culture.DateTimeFormat.ShortDatePattern = "dd/MM/yyyy";
        culture.DateTimeFormat.DateSeparator = "/";
        return CultureInfo.ReadOnly(culture);
    }
}
