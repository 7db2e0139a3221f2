/*
 * Lists the rooms of Blood Castle or Devil Square and lets the player enter the one meant for him.
 * EventEntry.Open sets the EntryKind that decides between the two, and Levels and Rooms follow
 * from it. DrawRooms enables the button of the room that FittingRoom finds and hands a press to
 * EventEntry.Enter, which sends the request.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Chooses the room of an event that one enters. Only the one that fits the hero's level is open to him.</summary>
sealed class EntryWindow() : EventWindow("entry")
{
    /// <summary>From the first to the last level of each room.</summary>
    static readonly (int From, int To)[]
        castle      = [(15, 64), (65, 112), (113, 160), (161, 208), (209, 256), (257, 304), (305, 352), (353, 400)],
        castleEarly = [(10, 44), (45, 92), (93, 140), (141, 188), (189, 236), (237, 284), (285, 332), (333, 400)],
        square      = [(15, 130), (131, 180), (181, 230), (231, 280), (281, 330), (331, 400)],
        squareEarly = [(10, 110), (111, 160), (161, 210), (211, 260), (261, 310), (311, 400)];

    /// <summary>
    /// Rooms count from 0 and the square's tables have six, so this is the one after them and has
    /// no levels.
    /// </summary>
    const int MASTER_SQUARE = 6;

    public override bool IsOpen => Dealings.IsShownIn(this);

    public override void Close() => Dealings.CloseNpc();

    /// <summary>
    /// Each other kind is treated as Devil Square.
    /// </summary>
    static bool IsCastle => EventEntry.EntryKind == EventEntry.BLOOD_CASTLE_ENTRY;
    /// <summary>
    /// The usual tables give the number for early heroes too, so both tables of an event must stay
    /// equally long. That makes 8 castles, and 6 + 1 squares.
    /// </summary>
    static int Rooms => IsCastle ? castle.Length : square.Length + 1;
    static float Step => EventLook.ButtonHeight + 4 * Ui.ScreenDp;
    static float Top => 70 * Ui.ScreenDp;

    /// <summary>
    /// Level 150 belongs to castle index 2 in the usual table, but to index 3 in the early one.
    /// </summary>
    static (int From, int To)[] Levels => (IsCastle, Hero.IsEarly) switch
    {
        (true, false) => castle,
        (true, true) => castleEarly,
        (false, false) => square,
        (false, true) => squareEarly,
    };

    /// <summary>The room for this hero; the first one when none is.</summary>
    static int FittingRoom() => !IsCastle && EventEntry.IsMaster
        ? MASTER_SQUARE
        : Math.Max(0, Array.FindIndex(Levels, static room => Hero.Level >= room.From && Hero.Level <= room.To));

    protected override WindowPlace UsualPlace(float zoom)
    {
        // Must agree with the space that DrawRooms reckons with, or the list is shortened even on
        // a high screen.
        float height = EventLook.ButtonHeight + Top + Rooms * Step + 16;
        return EventLook.Place((Screen.Height - height) / 2, EventLook.Width(250), height);
    }

    protected override void Draw()
    {
        float dp = Ui.ScreenDp, button = EventLook.ButtonHeight;
        EventLook.Panel(Area, 0.9f);
        Gui.Label(new(0, 6, Area.Width, 24 * dp), IsCastle ? "Blood Castle" : "Devil Square", EventLook.Text(11, EventLook.Gold, bold: true));
        var note = new Rect(8, 30 * dp, Area.Width - 16, 36 * dp);
        if (IsCastle)
            Gui.Label(note, $"Necesitas el Invisibility Cloak del nivel del castillo ({EventEntry.DailyLimit} entradas por día).", EventLook.Text(7, Color.White));
        else
            Gui.Label(note, $"Necesitas la Devil's Invitation del nivel de la plaza ({EventEntry.DailyLimit} entradas por día).", EventLook.Text(7, Color.White));
        DrawRooms(button);
        if (EventLook.Button(new(Area.Width / 2 - 70 * dp, Area.Height - button - 8, 140 * dp, button), "Cerrar"))
            Close();
    }

    /// <summary>On a low screen only those around the fitting one.</summary>
    void DrawRooms(float button)
    {
        int fitting = FittingRoom(), rooms = Rooms, shown = rooms, first = 0;
        // At the usual height this equals Rooms * Step; the 1 added below forgives rounding.
        float room = Area.Height - Top - button - 16;
        if (rooms * Step > room + 1)
        {
            shown = Math.Max(1, (int)(room / Step));
            // Puts the fitting room in the middle, but stays within the list. With 8 rooms, 3
            // shown and room 6 fitting, 6 - 1 = 5 is also the last possible start, and 5 to 7
            // appear.
            first = Maths.Clamp(fitting - shown / 2, 0, rooms - shown);
        }
        bool mayEnter = !Payment.IsUnderWay;
        for (int i = first; i < first + shown; i++)
        {
            // The position counts from the first room shown, while i remains the real room number
            // that is sent.
            if (DrawRoom(new(10, Top + Step * (i - first), Area.Width - 20, button), i, i == fitting && mayEnter))
            {
                EventEntry.Enter(i);
                // Enter may have closed the window, so no further room is drawn.
                return;
            }
        }
    }

    static bool DrawRoom(Rect area, int room, bool isFitting)
    {
        // Has to come before the look into Levels, where index 6 would be out of range.
        if (!IsCastle && room == MASTER_SQUARE)
            return EventLook.Button(area, $"Plaza {room + 1}   (personajes master)", 8, isFitting);
        var (from, to) = Levels[room];
        return EventLook.Button(area, $"{(IsCastle ? "Castillo" : "Plaza")} {room + 1}   (nivel {from}-{to})", 8, isFitting);
    }
}
