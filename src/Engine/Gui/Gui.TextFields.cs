using System.Numerics;
using System.Runtime.CompilerServices;

namespace Orvane.Engine;

partial class Gui
{
    const char DOT = '●';

    // The field that is being edited. Its text belongs to the caller.
    static int focused, caret, anchor;
    static float scrolled;
    static double changedAt;
    static bool isFieldThere;

    /// <summary>What an input method has so far: shown at the caret, not yet part of the text.</summary>
    static string composing = "";

    static char[] dots = [];

    /// <summary>A line of text to edit; gives back the new text. A limit of 0 is none.</summary>
    public static string TextField(Rect area, string text, int limit, in GuiStyle style, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) =>
        Edit(ControlId(file, line), area, text, limit, style, isSecret: false);

    public static string TextField(Rect area, string text, int limit = 0, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) =>
        Edit(ControlId(file, line), area, text, limit, Skin.TextField, isSecret: false);

    /// <summary>As a text field, but shows only dots and gives nothing to the clipboard.</summary>
    public static string PasswordField(Rect area, string text, int limit, in GuiStyle style, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) =>
        Edit(ControlId(file, line), area, text, limit, style, isSecret: true);

    static string Edit(int id, Rect area, string text, int limit, in GuiStyle style, bool isSecret)
    {
        NoteField(id);
        if (wantedName != "" && wantedName == nameOfControl && Enabled)
        {
            wantedName = "";
            if (focused != id)
                BeginEditing(id, text.Length);
        }
        if (focused == id)
        {
            isFieldThere = true;
            FocusedName = nameOfControl;
            caret = Math.Min(caret, text.Length);
            anchor = Math.Min(anchor, text.Length);
        }

        // A password itself is neither shown nor kept by what measures texts.
        var shown = isSecret ? Dots(text.Length) : text;
        switch (KindFor(id))
        {
            case GuiEventKind.Press when Event.Button == 0 && area.Contains(Event.Position):
                int pressed = LetterAt(area, shown, style, focused == id);
                if (focused != id)
                    BeginEditing(id, pressed);
                HotControl = id;
                MoveCaret(pressed, Event.Shift);
                Event.Use();
                break;
            case GuiEventKind.Drag when HotControl == id:
                MoveCaret(LetterAt(area, shown, style, isFocused: true), keepAnchor: true);
                Event.Use();
                break;
            case GuiEventKind.Release when HotControl == id:
                HotControl = 0;
                Event.Use();
                break;
            case GuiEventKind.KeyDown when focused == id && Enabled:
                return TakeKey(text, limit, isSecret);
            case GuiEventKind.Repaint:
                PaintField(id, area, text, style, isSecret);
                break;
        }
        return text;
    }

    static void PaintField(int id, Rect area, string text, in GuiStyle style, bool isSecret)
    {
        if (!IsPainting)
            return;
        bool isFocused = focused == id && Enabled;
        var look = isFocused ? style.Active : LookOf(0, area, style);
        PaintStyled(area, "", style, look);
        if (isFocused)
            text = text.Insert(caret, composing);
        var shown = isSecret ? Dots(text.Length) : text;
        var inner = InnerOf(area, style);
        float height = Fonts.LineHeight(style.FontSize), top = MathF.Round((inner.Height - height) * ((int)style.Align / 3) * 0.5f);
        float before = isFocused ? style.WidthOf(shown[..(caret + composing.Length)]) : 0;
        if (isFocused)
            ScrollTo(before, inner.Width, style.WidthOf(shown));

        BeginGroup(inner);
        float x = StartOf(inner, shown, style, isFocused);
        if (isFocused && caret != anchor)
        {
            var (first, last) = Selection;
            float start = style.WidthOf(shown[..first]);
            Fill(new(x + start, top, style.WidthOf(shown[..last]) - start, height), new(0.36f, 0.52f, 0.78f, 0.7f));
        }
        var color = look.Text.A > 0 ? look.Text : style.Normal.Text;
        PaintText(new(x, top, inner.Width, height), GuiText.Find(shown, style with { Markup = false }, 0), TextAlign.TopLeft, color * ControlColor);
        if (isFocused)
            PaintCaret(new(x + before, top, 1, height), before - style.WidthOf(shown[..caret]), color);
        EndGroup();
    }

    static void PaintCaret(Rect place, float composed, Color color)
    {
        if (composed > 0)
            Fill(new(place.X - composed, place.Bottom - 1, composed, 1), color);
        if ((int)((Clock.Unscaled - changedAt) * 2) % 2 == 0)
            Fill(place, color);
        // Input methods show their choices beside it.
        var (corner, end) = (ToScreen(new(place.X, place.Y)), ToScreen(new(place.Right, place.Bottom)));
        Window.PlaceTextInput(Rect.FromEdges(corner.X, corner.Y, end.X, end.Y));
    }

    /// <summary>Keeps the caret, one unit wide, within what can be seen of the text.</summary>
    static void ScrollTo(float place, float seen, float whole) =>
        scrolled = Maths.Clamp(Maths.Clamp(scrolled, place + 1 - seen, place), 0, MathF.Max(0, whole + 1 - seen));

    /// <summary>Where the text begins: by its alignment if it fits, otherwise as far as it is scrolled.</summary>
    static float StartOf(Rect inner, ReadOnlySpan<char> text, in GuiStyle style, bool isFocused)
    {
        float free = inner.Width - style.WidthOf(text) - 1;
        if (free < 0)
            return isFocused ? -scrolled : 0;
        return MathF.Round(free * ((int)style.Align % 3) * 0.5f);
    }

    /// <summary>The gap between two letters that is nearest to the pointer.</summary>
    static int LetterAt(Rect area, ReadOnlySpan<char> text, in GuiStyle style, bool isFocused)
    {
        var inner = InnerOf(area, style);
        float x = Event.Position.X - inner.X - StartOf(inner, text, style, isFocused), before = 0;
        for (int i = 0; i < text.Length;)
        {
            int next = After(text, i);
            float width = style.WidthOf(text[i..next]);
            if (x < before + width / 2)
                return i;
            before += width;
            i = next;
        }
        return text.Length;
    }

    static ReadOnlySpan<char> Dots(int count)
    {
        if (dots.Length < count)
        {
            dots = new char[Math.Max(count, 32)];
            dots.AsSpan().Fill(DOT);
        }
        return dots.AsSpan(0, count);
    }

    static void BeginEditing(int id, int place)
    {
        focused = id;
        isFieldThere = true;
        caret = anchor = place;
        scrolled = 0;
        composing = "";
        FocusedName = nameOfControl;
        changedAt = Clock.Unscaled;
        Window.BeginTextInput();
    }

    static void EndEditing()
    {
        if (focused == 0)
            return;
        focused = 0;
        FocusedName = composing = "";
        Window.EndTextInput();
    }

    /// <summary>A field that is no longer drawn lets the keyboard go, and a name that nobody answers to is forgotten.</summary>
    static void CheckFocus()
    {
        if (!isFieldThere)
            EndEditing();
        isFieldThere = false;
        if (Clock.Frame > wantedFrame + 1)
            wantedName = "";
    }

    static void ForgetFocus()
    {
        EndEditing();
        wantedName = nextName = nameOfControl = "";
    }
}
