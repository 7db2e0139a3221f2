/*
 * Applies one key event to the edited text and gives back the text that results. TakeKey chooses
 * the action; Insert and Remove build the new string, and the small finders below them work out
 * where a step or a word ends. They share caret and anchor, two indexes from 0 to the text's
 * length with the selection between them, equal when nothing is selected. Every edit brings both
 * together, while moving with Shift leaves the anchor behind.
 */
namespace Orvane.Engine;

// What keys do to the text that is being edited.
partial class Gui
{
    static (int First, int Last) Selection => (Math.Min(caret, anchor), Math.Max(caret, anchor));

    /// <summary>Keys that mean nothing here stay unused, so that the caller can react to them.</summary>
    static string TakeKey(string text, int limit, bool isSecret)
    {
        if (Event.Character != 0)
        {
            string typed = char.IsControl(Event.Character) ? "" : Insert(text, [Event.Character], limit);
            Event.Use();
            return typed;
        }
        // While an input method composes, the keys are its own.
        if (composing != "")
            return text;

        // With Alt, Control types letters on some keyboards.
        bool isCommand = (Event.Modifiers & (Modifiers.Control | Modifiers.Command)) != 0 && (Event.Modifiers & Modifiers.Alt) == 0;
        var key = Event.Key;
        string changed = text;
        switch (key)
        {
            case Key.Left:
                // Without Shift, a selection collapses to its edge instead of moving the caret on:
                // from caret 5 and anchor 2, Left goes to 2, not 4.
                MoveCaret(caret != anchor && !Event.Shift ? Selection.First : isCommand ? WordBefore(text, caret) : Before(text, caret), Event.Shift);
                break;
            case Key.Right:
                MoveCaret(caret != anchor && !Event.Shift ? Selection.Last : isCommand ? WordAfter(text, caret) : After(text, caret), Event.Shift);
                break;
            case Key.Home:
                MoveCaret(0, Event.Shift);
                break;
            case Key.End:
                MoveCaret(text.Length, Event.Shift);
                break;
            case Key.Backspace:
                // At the start of the text the part is (0, 0), so Remove changes nothing, yet the
                // key counts as used.
                changed = caret != anchor ? Remove(text, Selection) : Remove(text, (isCommand ? WordBefore(text, caret) : Before(text, caret), caret));
                break;
            case Key.Delete:
                changed = caret != anchor ? Remove(text, Selection) : Remove(text, (caret, isCommand ? WordAfter(text, caret) : After(text, caret)));
                break;
            // When FocusBeside gives false, Tab falls to the default case and stays unused.
            case Key.Tab when !isCommand && FocusBeside(back: Event.Shift):
                break;
            case Key.A when isCommand:
                (anchor, caret) = (0, text.Length);
                break;
            case Key.C or Key.X when isCommand:
                // Secret text must not reach the clipboard. The key is still used up, and cutting
                // removes nothing.
                if (isSecret || caret == anchor)
                    break;
                Window.Clipboard = text[Selection.First..Selection.Last];
                if (key == Key.X)
                    changed = Remove(text, Selection);
                break;
            case Key.V when isCommand:
                changed = Insert(text, OneLine(Window.Clipboard), limit);
                break;
            default:
                return text;
        }
        changedAt = Clock.Unscaled;
        Event.Use();
        return changed;
    }

    static void MoveCaret(int place, bool keepAnchor)
    {
        caret = place;
        if (!keepAnchor)
            anchor = place;
        changedAt = Clock.Unscaled;
    }

    /// <summary>In place of what is selected, as much as the limit allows.</summary>
    static string Insert(string text, ReadOnlySpan<char> added, int limit)
    {
        var (first, last) = Selection;
        // What is selected makes room: limit 10, 9 characters and 3 of them selected leave 10 - (9
        // - 3) = 4. A limit of 0 or less means none.
        int room = limit <= 0 ? int.MaxValue : limit - (text.Length - (last - first));
        if (added.Length > room)
            added = added[..Math.Max(room, 0)];
        // A letter of two characters must not lose one of them; typed, they arrive one after the other.
        if (added.Length > 0 && char.IsHighSurrogate(added[^1]) && (added.Length > 1 || room < 2))
            added = added[..^1];
        // A second half is kept only behind its first. If the first found no room for both, the
        // second is dropped here too.
        if (added.Length > 0 && char.IsLowSurrogate(added[0]) && (first == 0 || !char.IsHighSurrogate(text[first - 1])))
            added = added[1..];
        // When nothing is left to insert, the selection stays as it was.
        if (added.IsEmpty)
            return text;
        caret = anchor = first + added.Length;
        changedAt = Clock.Unscaled;
        return string.Concat(text.AsSpan(0, first), added, text.AsSpan(last));
    }

    /// <summary>
    /// An empty part only places the caret and drops the selection.
    /// </summary>
    static string Remove(string text, (int First, int Last) part)
    {
        caret = anchor = part.First;
        return part.First == part.Last ? text : text.Remove(part.First, part.Last - part.First);
    }

    static string OneLine(string text) => string.Concat(text.Where(letter => !char.IsControl(letter)));

    /// <summary>
    /// Steps over a surrogate pair as one letter, so that neither the caret nor Backspace splits
    /// it: in "a😀", 3 leads to 1.
    /// </summary>
    static int Before(ReadOnlySpan<char> text, int place) =>
        place >= 2 && char.IsSurrogatePair(text[place - 2], text[place - 1]) ? place - 2 : Math.Max(place - 1, 0);

    static int After(ReadOnlySpan<char> text, int place) =>
        place + 1 < text.Length && char.IsSurrogatePair(text[place], text[place + 1]) ? place + 2 : Math.Min(place + 1, text.Length);

    /// <summary>
    /// Spaces first, then the word, to land on its first letter: in "one two  ", 9 goes to 7 and
    /// then to 4.
    /// </summary>
    static int WordBefore(string text, int place)
    {
        while (place > 0 && text[place - 1] == ' ')
            place--;
        while (place > 0 && text[place - 1] != ' ')
            place--;
        return place;
    }

    /// <summary>
    /// The other order, word and then spaces, also lands on a first letter: in "one two", 0 leads
    /// to 4.
    /// </summary>
    static int WordAfter(string text, int place)
    {
        while (place < text.Length && text[place] != ' ')
            place++;
        while (place < text.Length && text[place] == ' ')
            place++;
        return place;
    }
}
