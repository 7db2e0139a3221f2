/*
 * Measures plain, unwrapped text by adding up glyph advances, and leaves wrapped or marked-up text
 * to Find, which lays it out once and keeps it in a pool. Each pooled text hangs in two
 * structures: a hash bucket, by which it is found, and a list ordered by last use, from which the
 * stalest is taken for reuse. BeginFrame advances the count by which texts age. A text from Find
 * may be refilled for another once it goes unused, so look it up again in each frame.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>Measures texts, and keeps those that are drawn or wrapped as long as somebody needs them.</summary>
static class GuiText
{
    /// <summary>A text that nobody used for so many frames gives its memory to the next one.</summary>
    const int KEPT_FRAMES = 4, BUCKETS = 4096;

    static readonly ShapedText?[] buckets = new ShapedText?[BUCKETS];
    static ShapedText? newest, oldest;

    // Its own count: the clock's may begin again.
    static int frame;

    internal static void BeginFrame() => frame++;

    /// <summary>Unlike <see cref="Find"/> it keeps nothing: adding up widths is as fast as looking for a text.</summary>
    internal static float Width(ReadOnlySpan<char> text, in GuiStyle style)
    {
        // Tags take no room and change sizes, so only the layout knows the width.
        if (style.Markup)
            return Find(text, style, 0).Size.X;
        float widest = 0, width = 0;
        foreach (var rune in text.EnumerateRunes())
        {
            if (rune.Value == '\n')
                (widest, width) = (MathF.Max(widest, width), 0);
            else
                width += Fonts.Find(rune.Value == '\t' ? ' ' : rune.Value, style.Bold).Advance;
        }
        // The last line has no line break to close it, so it is compared here. Spaces at its end
        // count, unlike in a laid-out text.
        return MathF.Max(widest, width) * style.FontSize;
    }

    internal static float Height(ReadOnlySpan<char> text, float width, in GuiStyle style)
    {
        var padding = style.Padding;
        // 0 would mean no wrapping, so a rectangle narrower than its padding still gets a width of
        // 1.
        width = style.Wrap ? MathF.Max(width - padding.Left - padding.Right, 1) : 0;
        float height = width > 0 || style.Markup
            ? Find(text, style, width).Size.Y
            : (text.Count('\n') + 1) * Fonts.LineHeight(style.FontSize);
        return height + padding.Top + padding.Bottom;
    }

    internal static Vector2 Size(ReadOnlySpan<char> text, in GuiStyle style)
    {
        var padding = style.Padding;
        // With wrapping left on, Height would raise the 0 to 1 and break the text after nearly
        // every letter.
        return new(Width(text, style) + padding.Left + padding.Right, Height(text, 0, style with { Wrap = false }));
    }

    /// <summary>The text laid out for a width; 0 is none.</summary>
    internal static ShapedText Find(ReadOnlySpan<char> text, in GuiStyle style, float width)
    {
        var shape = new TextShape(style.FontSize, style.Bold, style.Markup, width);
        int hash = HashOf(text, shape);
        ref var bucket = ref buckets[hash & (BUCKETS - 1)];
        var found = bucket;
        while (found is not null && !found.Is(hash, shape, text))
            found = found.NextInBucket;

        if (found is null)
        {
            // The list is in order of use, so if its oldest is too fresh, all are. A text last
            // used in frame 10 can be taken from frame 15 on.
            found = oldest is not null && oldest.LastUsedFrame < frame - KEPT_FRAMES ? TakeOldest() : new();
            found.Set(hash, shape, text);
            // Read through the reference only now, because TakeOldest may have just removed the
            // head of this same bucket.
            found.NextInBucket = bucket;
            bucket = found;
            Append(found);
        }
        else if (found.LastUsedFrame != frame && found != newest)
        {
            // Once a frame is enough, as ages are compared in whole frames.
            Unlink(found);
            Append(found);
        }
        found.LastUsedFrame = frame;
        return found;
    }

    static ShapedText TakeOldest()
    {
        var taken = oldest!;
        Unlink(taken);
        // Needs the old hash, so it must run before Set. Walking by reference treats the head like
        // any other link.
        ref var place = ref buckets[taken.Hash & (BUCKETS - 1)];
        while (place != taken)
            place = ref place!.NextInBucket;
        place = taken.NextInBucket;
        return taken;
    }

    static void Append(ShapedText text)
    {
        (text.Older, text.Newer) = (newest, null);
        if (newest is null)
            oldest = text;
        else
            newest.Newer = text;
        newest = text;
    }

    /// <summary>
    /// Leaves the text's own links as they were; Append overwrites them.
    /// </summary>
    static void Unlink(ShapedText text)
    {
        if (text.Older is null)
            oldest = text.Newer;
        else
            text.Older.Newer = text.Newer;
        if (text.Newer is null)
            newest = text.Older;
        else
            text.Newer.Older = text.Older;
    }

    /// <summary>Four letters a step.</summary>
    static int HashOf(ReadOnlySpan<char> text, in TextShape shape)
    {
        const ulong factor = 0x9E3779B97F4A7C15;
        ulong hash = ((ulong)BitConverter.SingleToUInt32Bits(shape.Size) << 31 ^ (shape.Bold ? 1UL << 33 : 0) ^ (shape.Markup ? 1UL << 32 : 0) ^ BitConverter.SingleToUInt32Bits(shape.Width) ^ (ulong)text.Length << 48) * factor;
        foreach (ulong four in MemoryMarshal.Cast<char, ulong>(text))
            hash = (BitOperations.RotateLeft(hash, 5) ^ four) * factor;
        // The cast drops an incomplete group: of 7 letters, 4 go in one step and the last 3
        // singly.
        foreach (char letter in text[(text.Length & ~3)..])
            hash = (BitOperations.RotateLeft(hash, 5) ^ letter) * factor;
        // The upper half is the better mixed one after a multiplication. Equal hashes do no harm,
        // since Is compares the text too.
        return (int)(hash >> 32);
    }
}
