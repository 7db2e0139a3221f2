using System.Runtime.CompilerServices;

namespace Orvane.Engine;

/// <summary>
/// What a label or a button says: a string, a part of one, or an interpolated text. That one is written only while painting,
/// with numbers as players read them, and into a buffer that all of them share.
/// </summary>
[InterpolatedStringHandler]
public ref struct Caption
{
    /// <summary>Room that is enough for nearly every number.</summary>
    const int USUAL_ROOM = 32;

    static char[] buffer = new char[1 << 12];
    static int used;

    /// <summary>Where the text ends in the buffer, while nothing else has been written behind it.</summary>
    int end;

    /// <summary>Stays empty for an interpolated text while nothing is painted.</summary>
    public ReadOnlySpan<char> Text { get; private set; }

    public Caption(int literalLength, int formattedCount, out bool isPainting)
    {
        isPainting = Gui.IsPainting;
        end = used;
    }

    Caption(ReadOnlySpan<char> text) => Text = text;

    public static implicit operator Caption(string? text) => new(text.AsSpan());
    public static implicit operator Caption(ReadOnlySpan<char> text) => new(text);

    public void AppendLiteral(string text) => AppendFormatted(text.AsSpan());
    public void AppendFormatted(string? text) => AppendFormatted(text.AsSpan());

    public void AppendFormatted(ReadOnlySpan<char> text)
    {
        text.CopyTo(Reserve(text.Length));
        Keep(text.Length);
    }

    /// <summary>The constraint lets numbers be written without a box around them.</summary>
    public void AppendFormatted<T>(T value, string? format = null) where T : ISpanFormattable
    {
        int room = USUAL_ROOM, length;
        while (!value.TryFormat(Reserve(room), out length, format, Cultures.Player))
            room *= 2;
        Keep(length);
    }

    public void AppendFormatted(object? value, string? format = null)
    {
        if (value is ISpanFormattable number)
            AppendFormatted<ISpanFormattable>(number, format);
        else
            AppendFormatted(value?.ToString());
    }

    /// <summary>The texts of the last event are not needed any more.</summary>
    internal static void BeginEvent() => used = 0;

    /// <summary>Free places right behind the text. It moves there when another one was written meanwhile.</summary>
    Span<char> Reserve(int count)
    {
        if (end != used || used + count > buffer.Length)
        {
            if (used + Text.Length + count > buffer.Length)
            {
                buffer = new char[Math.Max(buffer.Length, Text.Length + count) * 2];
                used = 0;
            }
            Text.CopyTo(buffer.AsSpan(used));
            end = used += Text.Length;
        }
        return buffer.AsSpan(used);
    }

    void Keep(int count)
    {
        int length = Text.Length + count;
        end = used += count;
        Text = buffer.AsSpan(end - length, length);
    }
}
