/*
 * Keeps one draft for whichever field is in use, and names that field in edited. A tap on a drawn
 * field starts it through BeginEntry; then RunEntry updates the draft on a desktop and
 * FollowKeyboard does so on a phone, with ChatKeyboard.Exists deciding between them. LeaveEntry
 * writes the draft to its setting by way of ApplyEntry, while DropEntry only forgets it.
 */
using System.Globalization;
using Orvane.Engine;

namespace Orvane;

// The fields in which the player writes: one at a time. Leaving it in any way applies it, but Escape drops what was written.
partial class HelperWindow
{
    enum Entry { None, SecondsAway, FirstDelay, SecondDelay, ExtraItem }

    const string FIELD = "hlpEdit", NUMBER_BACK = "MacroUI/MacroUI_InputNumber.tga", TEXT_BACK = "MacroUI/MacroUI_InputString.tga";

    Entry edited;
    /// <summary>
    /// Noted while the page is drawn, since RunEntry puts the text field there and tells a press
    /// outside by it.
    /// </summary>
    Rect editedArea;
    string draft = "", extraItem = "";
    bool hasFocus;

    void NumberEntry(float x, float y, float width, Entry entry, int value)
    {
        if (DrawEntry(new(x, y, width, 15), NUMBER_BACK, entry, $"{value}"))
            BeginEntry(entry, value.ToString(CultureInfo.InvariantCulture));
    }

    void TextEntry(float x, float y, float width, Entry entry, string value)
    {
        if (DrawEntry(new(x, y, width, 15), TEXT_BACK, entry, value))
            BeginEntry(entry, value);
    }

    /// <summary>True when the player wants to write there.</summary>
    bool DrawEntry(Rect area, string picture, Entry entry, Caption value)
    {
        Classic.Picture(area, picture);
        if (edited != entry)
            Write(area, value, Color.Black, TextAlign.MiddleCentre);
        else if (ChatKeyboard.Exists)
            Write(area, draft, Color.Black, TextAlign.MiddleCentre);
        else
            editedArea = area;
        // IsTapped comes first so that a tap on the open field is used up too, without starting
        // its draft again.
        return IsTapped(new(area.X - 4, area.Y - 4, area.Width + 8, 23)) && edited != entry;
    }

    void BeginEntry(Entry entry, string text)
    {
        // The field before is applied while edited and draft still belong to it; after the next
        // line its text would be gone.
        LeaveEntry();
        (edited, draft, hasFocus) = (entry, text, false);
        if (!ChatKeyboard.Exists)
        {
            Gui.Focus(FIELD);
            return;
        }
        ChatKeyboard.Close();
        RynHitch.Note("teclado", "helper", 0);
        ChatKeyboard.Device.Open(new(text, "", LimitOf(entry), Corrects: false, ShowsItsOwnLine: true));
    }

    static int LimitOf(Entry entry) => entry == Entry.ExtraItem ? 14 : 2;

    /// <summary>The field of a desktop, once in each event.</summary>
    void RunEntry()
    {
        if (edited == Entry.None || ChatKeyboard.Exists)
            return;
        var e = Gui.Event;
        if (e.Kind == GuiEventKind.KeyDown && e.Key is Key.Enter or Key.PadEnter)
        {
            LeaveEntry();
            e.Use();
            return;
        }
        if (e.RawKind == GuiEventKind.Press && !editedArea.Contains(e.Position))
        {
            LeaveEntry();
            return;
        }
        Gui.NameNext(FIELD);
        draft = Gui.TextField(editedArea, draft, LimitOf(edited), Text(8.5f, Color.Black, TextAlign.MiddleCentre));
        // The focus asked for in BeginEntry may arrive in a later event, so its absence counts as
        // leaving only once the field has had it.
        if (hasFocus && Gui.FocusedName != FIELD)
            LeaveEntry();
        else
            hasFocus = Gui.FocusedName == FIELD;
    }

    /// <summary>The keyboard on a phone's screen.</summary>
    void FollowKeyboard()
    {
        if (edited == Entry.None || !ChatKeyboard.Exists)
            return;
        var keyboard = ChatKeyboard.Device;
        // The chat has taken it over.
        if (ChatKeyboard.Edited != ChatKeyboard.Field.None || keyboard.State is KeyboardState.Cancelled or KeyboardState.LostFocus)
        {
            // The draft is not applied, and the device is left alone because the chat may be using
            // it now.
            edited = Entry.None;
            return;
        }
        draft = keyboard.Text ?? "";
        if (keyboard.State == KeyboardState.Done)
            LeaveEntry();
    }

    protected override bool Refuse()
    {
        // Read before DropEntry clears it. When a field was open, base.Refuse is not called.
        bool isWriting = edited != Entry.None;
        DropEntry();
        return isWriting || base.Refuse();
    }

    void LeaveEntry()
    {
        ApplyEntry();
        DropEntry();
    }

    void DropEntry()
    {
        // The chat uses the same device, so it is closed only while no chat field holds it.
        if (edited != Entry.None && ChatKeyboard.Exists && ChatKeyboard.Edited == ChatKeyboard.Field.None)
            ChatKeyboard.Device.Close();
        edited = Entry.None;
    }

    void ApplyEntry()
    {
        var record = RynHelper.Cfg;
        string text = draft.Trim();
        // Text that is no number gives 0, so an emptied delay becomes 0. The clamps follow: 20
        // seconds away become 15, and -5 becomes 0.
        _ = int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number);
        switch (edited)
        {
            case Entry.SecondsAway: record.MaxSecondsAway = Maths.Clamp(number, 0, 15); break;
            case Entry.FirstDelay: record.Skill1.Delay = Maths.Clamp(number, 0, 99); break;
            case Entry.SecondDelay: record.Skill2.Delay = Maths.Clamp(number, 0, 99); break;
            case Entry.ExtraItem: extraItem = text; break;
        }
    }
}
