using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Numbers as the windows write them. Within an interpolated text of a label they cost no memory: <c>$"Quedan {Numbers.Duration(seconds)}"</c>.
/// </summary>
static class Numbers
{
    /// <summary>A value in tenths: 12345 as 1.234,5 and 120 as 12.</summary>
    public static WrittenNumber Tenths(uint value) => new(NumberForm.Tenths, value);

    /// <summary>In words; beside hours there are no seconds.</summary>
    public static WrittenNumber Duration(uint seconds) => new(NumberForm.Duration, seconds);

    /// <summary>As 01:02:05.</summary>
    public static WrittenNumber Clock(int seconds) => new(NumberForm.Clock, (uint)Math.Max(0, seconds));

    /// <summary>As 02:05, with hours only when there are some.</summary>
    public static WrittenNumber ShortClock(int seconds) => new(seconds < 3600 ? NumberForm.MinuteClock : NumberForm.Clock, (uint)Math.Max(0, seconds));
}

enum NumberForm { Tenths, Duration, Clock, MinuteClock }

/// <summary>A number that knows how it is written.</summary>
readonly record struct WrittenNumber(NumberForm Form, uint Value) : ISpanFormattable
{
    public static implicit operator string(WrittenNumber number) => number.ToString();

    public override string ToString() => $"{this}";
    public string ToString(string? format, IFormatProvider? provider) => ToString();

    public bool TryFormat(Span<char> target, out int length, ReadOnlySpan<char> format, IFormatProvider? provider)
    {
        uint hours = Value / 3600, minutes = Value / 60 % 60, seconds = Value % 60;
        return Form switch
        {
            NumberForm.Tenths when Value % 10 == 0 => target.TryWrite(Cultures.Player, $"{Value / 10:N0}", out length),
            NumberForm.Tenths => target.TryWrite(Cultures.Player, $"{Value / 10:N0},{Value % 10}", out length),
            NumberForm.Clock => target.TryWrite(Cultures.Player, $"{hours:00}:{minutes:00}:{seconds:00}", out length),
            NumberForm.MinuteClock => target.TryWrite(Cultures.Player, $"{minutes:00}:{seconds:00}", out length),
            _ when hours > 0 && minutes > 0 => target.TryWrite($"{hours} h {minutes} min", out length),
            _ when hours > 0 => target.TryWrite($"{hours} h", out length),
            _ when minutes > 0 && seconds > 0 => target.TryWrite($"{minutes} min {seconds} s", out length),
            _ when minutes > 0 => target.TryWrite($"{minutes} min", out length),
            _ => target.TryWrite($"{seconds} s", out length),
        };
    }
}
