using System.Runtime.CompilerServices;

namespace Orvane.Engine;

partial class Gui
{
    /// <summary>How many controls a place in the code has made in the present event.</summary>
    record struct Place(int Key, int Event, int Count);

    static Place[] places = new Place[1 << 12];
    static int placeCount;
    static readonly Stack<int> scopes = [];

    static string nextName = "", nameOfControl = "", wantedName = "";
    static int wantedFrame;

    // The text fields that can be written in, in the order in which the last layout made them.
    static readonly List<(int Component, int Id)> fields = [];
    static int component;

    /// <summary>Counts the events, so that they can be told apart.</summary>
    public static int EventNumber { get; private set; }

    /// <summary>The innermost one that was begun, as a number.</summary>
    public static int Scope { get; private set; }

    /// <summary>The control that holds the pointer from its press to the release; 0 for none.</summary>
    public static int HotControl { get; set; }

    /// <summary>The name of the text field that has the keyboard, or "".</summary>
    public static string FocusedName { get; private set; } = "";

    /// <summary>A text field has the keyboard: shortcuts must not react.</summary>
    public static bool IsTyping => focused != 0;

    /// <summary>Names the next control, so that it can be given the focus.</summary>
    public static void NameNext(string name) => nextName = name;

    /// <summary>Gives the keyboard to the field with this name, as soon as it is made; "" takes it from all.</summary>
    public static void Focus(string name)
    {
        (wantedName, wantedFrame) = (name, Clock.Frame);
        if (name == "")
            EndEditing();
    }

    /// <summary>An id that stays the same while other windows open and close: made from the scope, the place of the call and a count there.</summary>
    public static int ControlId([CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        (nameOfControl, nextName) = (nextName, "");
        // The compiler gives all calls of a file the same string object.
        int key = HashCode.Combine(Scope, RuntimeHelpers.GetHashCode(file), line);
        int id = HashCode.Combine(key, CountAt(key));
        return id == 0 ? 1 : id;
    }

    /// <summary>Controls made until the end of the scope count on their own, as those of one window do.</summary>
    public static void BeginScope(string name)
    {
        scopes.Push(Scope);
        Scope = HashCode.Combine(Scope, string.GetHashCode(name));
    }

    /// <summary>The same for one row of a list that may move: a press on it does not become one on the row that takes its place.</summary>
    public static void BeginScope(int row)
    {
        scopes.Push(Scope);
        Scope = HashCode.Combine(Scope, row);
    }

    public static void EndScope() => Scope = scopes.Pop();

    /// <summary>
    /// The event's kind as this control sees it: pointer events are "ignored" while another one is hot, the GUI is not enabled,
    /// or the pointer is on a part of the control that the groups around it hide.
    /// </summary>
    public static GuiEventKind KindFor(int controlId)
    {
        var kind = Event.Kind;
        if (kind is not (GuiEventKind.Press or GuiEventKind.Drag or GuiEventKind.Release or GuiEventKind.Wheel))
            return kind;
        if (!Enabled || HotControl != 0 && HotControl != controlId)
            return GuiEventKind.Ignored;
        return HotControl == 0 && kind is GuiEventKind.Press or GuiEventKind.Wheel && !Clip.Contains(Event.RawPosition.ToVector()) ? GuiEventKind.Ignored : kind;
    }

    /// <summary>Goes on to the next text field of the same component, or back; false when there is no other.</summary>
    static bool FocusBeside(bool back)
    {
        int from = fields.FindIndex(static field => field.Id == focused), to = from;
        if (from < 0)
            return false;
        do
            to = (to + (back ? fields.Count - 1 : 1)) % fields.Count;
        while (fields[to].Component != fields[from].Component);
        if (to == from)
            return false;
        BeginEditing(fields[to].Id, int.MaxValue);
        anchor = 0;
        return true;
    }

    static void NoteField(int id)
    {
        if (Event.Kind == GuiEventKind.Layout && Enabled)
            fields.Add((component, id));
    }

    static void LeaveScopes(int component)
    {
        scopes.Clear();
        Scope = Gui.component = component;
        nextName = "";
    }

    static void BeginCounting()
    {
        if (Event.Kind == GuiEventKind.Layout)
            fields.Clear();
        EventNumber++;
        Caption.BeginEvent();
    }

    static int CountAt(int key)
    {
        if (placeCount > places.Length / 2)
            Grow();
        int i = key & (places.Length - 1);
        while (places[i].Event != 0 && places[i].Key != key)
            i = (i + 1) & (places.Length - 1);
        ref var place = ref places[i];
        if (place.Event == 0)
            placeCount++;
        int count = place.Event == EventNumber ? place.Count + 1 : 0;
        place = new(key, EventNumber, count);
        return count;
    }

    /// <summary>Drops the places of windows that are closed, too.</summary>
    static void Grow()
    {
        var old = places;
        int present = old.Count(place => place.Event == EventNumber);
        places = new Place[Math.Max(old.Length, (int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)present * 4))];
        placeCount = 0;
        foreach (var place in old)
        {
            if (place.Event != EventNumber)
                continue;
            int i = place.Key & (places.Length - 1);
            while (places[i].Event != 0)
                i = (i + 1) & (places.Length - 1);
            places[i] = place;
            placeCount++;
        }
    }
}
