using System.Globalization;
using System.Text;
using Orvane.Engine;

namespace Orvane;

partial class MasterTree
{
    const int USUAL_DECIMALS = 6, MOST_DECIMALS = 9;

    /// <summary>
    /// Fills values into a text from a file, as "+%d" or "%.2f%%". Sign, width and whatever else stands before the kind of a value change nothing.
    /// </summary>
    public static string Format(string format, params ReadOnlySpan<double> values)
    {
        var text = new StringBuilder();
        int used = 0;
        for (int i = 0; i < format.Length; i++)
        {
            if (format[i] != '%' || i + 1 == format.Length)
            {
                text.Append(format[i]);
                continue;
            }
            i++;
            if (format[i] == '%')
            {
                text.Append('%');
                continue;
            }
            int decimals = ReadDecimals(format, ref i);
            if (i == format.Length)
                break;
            double value = used < values.Length ? values[used++] : 0;
            text.Append(Write(value, format[i], decimals));
        }
        return text.ToString();
    }

    /// <summary>Goes on to the letter that ends the placeholder. The digits behind the last point count.</summary>
    static int ReadDecimals(string format, ref int at)
    {
        int decimals = USUAL_DECIMALS;
        bool isCounting = false;
        for (; at < format.Length && (char.IsAsciiDigit(format[at]) || format[at] is '.' or '-' or '+'); at++)
        {
            if (format[at] == '.')
                (decimals, isCounting) = (0, true);
            else if (!char.IsAsciiDigit(format[at]))
                isCounting = false;
            else if (isCounting)
                decimals = Math.Min(MOST_DECIMALS, 10 * decimals + format[at] - '0');
        }
        return decimals;
    }

    static string Write(double value, char kind, int decimals) => kind switch
    {
        'd' or 'i' or 'u' => Math.Round(value).ToString("0", Cultures.Player),
        'f' => value.ToString("F" + decimals.ToString(CultureInfo.InvariantCulture), Cultures.Player),
        _ => value.ToString(Cultures.Player),
    };
}
